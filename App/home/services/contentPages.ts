/*
 * Describes the remote content pages as plain data: which keys a page has and what kind of value
 * each field holds. The shapes for the service menu and the splash screen are passed as reply to
 * the requests in appRemoteConfigApi.
 */
import { needed, type Shape, withOneOf } from '../../utilities/keepShape';

/**
 * Shared by services, shortcuts and menu banners through list below, so a field added here applies
 * to all of them. satisfies checks the object against Shape while as const keeps the literal
 * types.
 */
const entry = {
  id: 'value',
  title: 'text',
  image: 'text',
  url: 'text',
  isPopUp: 'flag',
  remarks: 'text',
  additionalData: { linkAction: 'text', linkId: 'value' },
} as const satisfies Shape;

const list = { items: [withOneOf(entry, 'id', 'title', 'image', 'url')] } as const;

// What the pages of the remote content service hold: a list that is empty may be missing.
export const serviceEntryPage = { data: needed({ 'zelo:service_entry': list }) };
export const shortcutPage = {
  data: needed({ 'zelo:shortcut': list, 'zelo:pinnedShortcut': list }),
};
export const serviceMenuPage = {
  data: needed({ 'zelo:menu:service': list, 'zelo:menu:banner': list }),
};
export const splashScreenPage = {
  data: needed({
    'zelo:splash_screen': { items: [{ image: 'text', publishStartAt: 'value', publishEndAt: 'value' }] },
  }),
};
export const introPage = {
  data: needed({
    'zelo:intro:banner': {
      items: [{ id: 'value', description: 'text', image: 'text', url: 'text', cta: 'text' }],
    },
  }),
};
