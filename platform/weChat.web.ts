/*
 * Says yes to each question about WeChat and plays a payment through with a dialog. The button
 * pressed there decides the outcome, which goes out as an event on the window, apart from what
 * `pay` returns.
 */
import { showAlert } from './alert';
import { listenToHost } from './browser/hostEvents';
import type { weChat as AndroidWeChat, WeChatReport } from './weChat';

const PAID = { respCode: '0', statusDesc: 'success' };
const CANCELLED = { respCode: '-2', statusDesc: 'cancelled' };

function reportPayment(outcome: typeof PAID) {
  const detail: WeChatReport = {
    eventType: 'onWeChatPaymentResponse',
    data: { ...outcome, returnKey: '', type: 'pay' },
  };
  window.dispatchEvent(new CustomEvent('zelo:onWeChatEvent', { detail }));
}

/** A dialog stands in for WeChat's own payment page. */
export const weChat: typeof AndroidWeChat = {
  register: async () => true,
  isInstalled: async () => true,
  isPaymentSupported: async () => true,
  pay: async () => {
    showAlert('WeChat Pay', '這是示範付款，不會扣款。', [
      { text: '取消', onPress: () => reportPayment(CANCELLED) },
      { text: '付款', onPress: () => reportPayment(PAID) },
    ]);
    // Tells only that the request was taken. It comes without waiting for a button, so the outcome
    // has to be heard through the event.
    return true;
  },
  addListener: listenToHost,
};
