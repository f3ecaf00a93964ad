/*
 * Turns message data into items that the mounted presenter can show, each with a card element, a
 * running number and its timings. For stored messages the path runs from the last message through
 * the handle's parser and `createPromptMessage` to `show`.
 */
import { BasePromptMessage } from './BasePromptMessage';
import type { PromptMessageData } from './promptMessageData';
import { type PromptMessageItem, promptMessageHandle } from './promptMessageHandle';
import type { InAppPromptMessage, PromptMessageId } from './promptMessageState';

/**
 * Goes to both the card and its item, so that the presenter and the fade work with the same time.
 */
const SLIDE_MS = 200;
const DISMISS_AFTER_MS = 4000;

/** Nothing while no presenter is mounted. */
export function createPromptMessage(data: PromptMessageData): PromptMessageItem | undefined {
  const messageId = promptMessageHandle.getMessageId();
  // The handle answers 0 without a presenter, so a presenter has to number its cards from 1.
  if (!messageId) return undefined;
  return {
    autoDismiss: data.autoDismiss ?? true,
    autoDismissDuration: data.autoDismissDuration ?? DISMISS_AFTER_MS,
    element: <BasePromptMessage data={data} messageId={messageId} slideDuration={SLIDE_MS} />,
    messageId,
    slideDuration: SLIDE_MS,
  };
}

/** Shows the last of the messages and then reports its id; the others wait for another occasion. */
export function presentMultiplePromptMessages(
  messages: readonly InAppPromptMessage[],
  autoDismiss = false,
  onShown?: (ids: PromptMessageId[]) => void,
): void {
  // An empty list gives undefined here, and nothing is shown or reported.
  const message = messages.at(-1);
  if (!message) return;
  const item = createPromptMessage(promptMessageHandle.parsePromptMessageData(message, autoDismiss));
  if (!item) return;
  // Holds the id of the shown message only, so the others are not reported as shown.
  const ids = promptMessageHandle.getIdsFromMessages([message]);
  promptMessageHandle.show({ ...item, onShow: () => onShown?.(ids) });
}
