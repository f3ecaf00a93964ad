import { needed, type Shape } from '../../utilities/keepShape';

const entry = {
  id: 'value',
  title: needed('name'),
  image: 'text',
  url: 'text',
  isPopUp: 'flag',
  remarks: 'text',
  additionalData: { linkAction: 'text', linkId: 'value' },
} as const satisfies Shape;

const list = { items: [entry] } as const;

/** A banner says what it says in its picture. */
const banner = { ...entry, title: 'text', image: needed('name') } as const;

// What the pages of the remote content service hold: a list that is empty may be missing.
export const serviceEntryPage = { data: needed({ 'zelo:service_entry': list }) };
export const shortcutPage = {
  data: needed({ 'zelo:shortcut': list, 'zelo:pinnedShortcut': list }),
};
export const serviceMenuPage = {
  data: needed({ 'zelo:menu:service': list, 'zelo:menu:banner': { items: [banner] } }),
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
