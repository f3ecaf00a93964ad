/*
 * Presents the prompt messages of a zone when they arrive in the store, then marks them as read
 * and clears them through the callback that receives their ids.
 */
import { useEffect, useMemo, useRef } from 'react';
import { presentMultiplePromptMessages } from '../../engagement/promptMessages/createPromptMessage';
import {
  clearInAppPromptMessages,
  filterChannelMessageSelector,
  type InAppPromptMessage,
  markPromptMessagesAsRead,
} from '../../engagement/promptMessages/promptMessageState';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';

/**
 * One shared array: a new one on each call would look like a change to the store hook and run the
 * effect again.
 */
const NO_MESSAGES: InAppPromptMessage[] = [];

/** Shows the reader, once, what there is to say to readers of the zone. */
export function useZonePromptMessage(zoneId: string | number | undefined): void {
  const dispatch = useAppDispatch();
  const selectMessages = useMemo(
    () => (zoneId === undefined ? () => NO_MESSAGES : filterChannelMessageSelector('issue', 'zone', zoneId)),
    [zoneId],
  );
  const messages = useAppSelector(selectMessages);
  const hasShown = useRef(false);
  useEffect(() => {
    if (messages.length === 0 || hasShown.current) return;
    // Set before presenting, because the callback's dispatches can change the messages and start
    // this effect again.
    hasShown.current = true;
    presentMultiplePromptMessages(messages, false, (ids) => {
      dispatch(markPromptMessagesAsRead(ids));
      dispatch(clearInAppPromptMessages(ids));
    });
  }, [dispatch, messages]);
}
