/*
 * Lets a tester paste a payment request as JSON, start a WeChat payment with it and read both
 * outcomes on screen. The press handler parses the text, awaits the payment call and stores a
 * reply for success or failure. A separate listener stores the payment response event, which
 * arrives by its own path and so has its own state.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { type WeChatPayRequest, weChat } from '../../../../platform/weChat';
import { type AppDesign, useAppDesign } from '../../../design/kit';
import { t } from '../../../localisation/i18n';
import { getBaseReplyResponse, startWeChatPayment, WeChatEvent } from '../../../webview/weChatPayment';
import { TestButton, TestInput } from './TestForm';

const REQUEST_ID = 'DebugModeWeChat';

/**
 * Wraps the parsed value so that valid JSON such as null or 0 still gives a truthy object. Blank
 * or malformed text gives undefined, which makes pay stop without doing anything.
 */
function parseJson(text: string): { value: unknown } | undefined {
  try {
    return text.trim() ? { value: JSON.parse(text) } : undefined;
  } catch {
    return undefined;
  }
}

/**
 * JSON.stringify would give undefined for undefined, so an outcome not yet known becomes an empty
 * string.
 */
const indent = (value: unknown) => (value === undefined ? '' : JSON.stringify(value, null, 2));

export function DebugModeWeChat() {
  const { style } = useAppDesign(createStyle);
  const [text, setText] = useState('');
  const [reply, setReply] = useState<object>();
  const [result, setResult] = useState<object>();

  // Subscribes once per mount. What addListener returns goes back to React as the effect's cleanup
  // for unmounting.
  useEffect(
    () =>
      weChat.addListener(WeChatEvent.onWeChatEvent, ({ eventType, data }) => {
        if (eventType === WeChatEvent.onWeChatPaymentResponse) setResult(data);
      }),
    [],
  );

  const pay = async () => {
    const request = parseJson(text);
    if (!request) return;
    const payment = { requestId: REQUEST_ID, payRequestData: request.value as WeChatPayRequest };
    try {
      await startWeChatPayment(payment);
      setReply(getBaseReplyResponse(payment, true));
    } catch (errorCode) {
      // errorCode is set after the spread, so the caught value replaces a field of that name in
      // the base reply.
      setReply({ ...getBaseReplyResponse(payment, false), errorCode });
    }
  };
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={style.screen}>
      <Text style={style.text}>{t('debug.debugModeWeChatInput')}</Text>
      <TestInput value={text} onChangeText={setText} />
      <TestButton activeOpacity={1} title={t('debug.debugModeWeChatPayBtn')} onPress={pay} />
      <Text style={style.text}>{indent(reply)}</Text>
      <Text style={style.text}>{indent(result)}</Text>
    </ScrollView>
  );
}

const createStyle = ({ theme: { colors } }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background.L0 },
    text: { margin: 10, color: colors.typographyAndIcon.P1 },
  });
