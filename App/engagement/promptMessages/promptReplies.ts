import { needed } from '../../utilities/keepShape';

/** Where and how a message shows is checked by `readMessages`: without that, it would show everywhere. */
export const messagesReply = {
  messages: [{ id: 'value', body: needed('text'), icon: 'text' }],
} as const;

/** A message of the live feed. */
export const livePrompt = {
  id: 'value',
  contents: { zh_hk: 'text' },
  imageUrl: 'text',
  url: 'text',
  linkButtonText: 'text',
  autoDismiss: 'flag',
  autoDismissDuration: 'value',
} as const;
