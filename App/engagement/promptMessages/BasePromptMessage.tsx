/*
 * Turns the data of one prompt message into a card and reports what happens to it. Fields that are
 * not text become empty before they reach the toast. A press is tracked first, then a link is
 * stored for the app to follow, and last the presenter is asked to close the card.
 */
import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { accountIdSelector } from '../../session/sessionSelectors';
import { updateInternalDeepLink } from '../../shell/deepLink/deepLinkState';
import { useAppDispatch, useAppStore } from '../../shell/store/hooks';
import type { PromptMessageData } from './promptMessageData';
import { promptMessageHandle } from './promptMessageHandle';
import { Toast } from './Toast';

interface BasePromptMessageProps {
  data: PromptMessageData;
  /**
   * Must be the id under which the presenter shows this card, as a close for another id is
   * ignored.
   */
  messageId: number;
  slideDuration: number;
}

/** Live messages come as anybody has sent them. */
const textOrNothing = (value: unknown) => (typeof value === 'string' ? value : '');

export const BasePromptMessage = memo(function BasePromptMessage({
  data,
  messageId,
  slideDuration,
}: BasePromptMessageProps) {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  // An absent or malformed value ends up as '', which the code below treats as no link or no
  // picture.
  const [message, imageUrl, linkButtonText, url] = [
    data.contents?.zh_hk,
    data.imageUrl,
    data.linkButtonText,
    data.url,
  ].map(textOrNothing);

  // Gathered once at mounting, so the events of one card agree even if the account or the props
  // change while it is up. With an empty url, for example, deeplinked stays false.
  const [facts] = useState(() => ({
    account_id: accountIdSelector(store.getState()) ?? null,
    auto_dismiss: data.autoDismiss ?? true,
    deeplinked: Boolean(url),
    feed_type: data.feedType ?? null,
    message,
    message_id: data.id ?? '',
    message_order: messageId,
    service_type: null,
    with_image: Boolean(imageUrl),
  }));
  const track = (action: string, buttonText: string | null) =>
    Tracker.trackEvent(EVT_CATEGORY.PROMPT_MESSAGE, action, { ...facts, btn_text: buttonText });
  // Only asks for the closing: the presenter slides the banner out, and this component does not
  // remove itself.
  const close = () => promptMessageHandle.close({ messageId });

  // biome-ignore lint/correctness/useExhaustiveDependencies: reported once, as it comes up
  useEffect(() => {
    track(EVT_ACTION.PROMPT_MESSAGE_REACH, null);
  }, []);

  return (
    <View style={styles.card}>
      <Toast
        icon={imageUrl}
        linkButtonText={linkButtonText}
        message={message}
        slideDuration={slideDuration}
        url={url}
        onPressClose={(_event, buttonText) => {
          track(EVT_ACTION.PROMPT_MESSAGE_CLICK_BUTTON, buttonText);
          close();
        }}
        onPressLink={(_event, buttonText) => {
          track(EVT_ACTION.PROMPT_MESSAGE_CLICK_BUTTON, buttonText);
          // Dispatched before closing; without a link the button merely closes the card.
          if (url) dispatch(updateInternalDeepLink(url));
          close();
        }}
      />
    </View>
  );
});

const styles = StyleSheet.create({ card: { flex: 1, flexDirection: 'row', justifyContent: 'center' } });
