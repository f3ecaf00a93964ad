import type { InAppPromptMessage, PromptMessageId } from './promptMessageState';

/** What one card shows; a message of the live feed is one as it arrives. */
export interface PromptMessageData {
  id?: PromptMessageId;
  contents?: { zh_hk?: string };
  imageUrl?: string;
  url?: string;
  linkButtonText?: string;
  /** Closes by itself unless this is false. */
  autoDismiss?: boolean;
  autoDismissDuration?: number;
  feedType?: string;
}

export function parsePromptMessageData(
  { actions, body, icon, id }: InAppPromptMessage,
  autoDismiss = false,
): PromptMessageData {
  const link = actions?.find(({ action, url }) => action === 'click' && url);
  return {
    autoDismiss,
    contents: { zh_hk: body },
    id,
    imageUrl: icon,
    linkButtonText: link?.title,
    url: link?.url,
  };
}

export const getIdsFromMessages = (messages: readonly InAppPromptMessage[]): PromptMessageId[] =>
  messages.map(({ id }) => id).filter((id) => id !== undefined && id !== null && id !== '');
