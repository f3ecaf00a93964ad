/*
 * Checks that the four steps of a payment's start run in order, that the first refusal ends them
 * with its own code, and that an exception gives the general one.
 */
import { type WeChatPayRequest, weChat } from '../../platform/weChat';
import { startWeChatPayment } from './weChatPayment';

const STEPS = ['register', 'isInstalled', 'isPaymentSupported', 'pay'] as const;
const payment = { requestId: 'p1', payRequestData: { prepayId: '1' } as WeChatPayRequest };

test.each([
  ['register', '03'],
  ['isInstalled', '01'],
  ['isPaymentSupported', '02'],
  ['pay', '04'],
] as const)('a refusal at the step "%s" ends the start with code %s', async (refusing, code) => {
  // Every step but one agrees. Refusing at `isPaymentSupported`, index 2, must leave three steps
  // asked and `pay` untouched.
  const steps = STEPS.map((step) => jest.spyOn(weChat, step).mockResolvedValue(step !== refusing));
  await expect(startWeChatPayment(payment)).rejects.toBe(code);
  const asked = steps.filter((step) => step.mock.calls.length > 0);
  expect(asked).toHaveLength(STEPS.indexOf(refusing) + 1);
});

test('a payment is handed over as the page made it; without the WeChat module there is none', async () => {
  for (const step of STEPS) jest.spyOn(weChat, step).mockResolvedValue(true);
  await expect(startWeChatPayment(payment)).resolves.toBe(true);
  expect(weChat.pay).toHaveBeenCalledWith(payment.payRequestData);
  // A rejection, unlike a plain `false`, gives '00' and not the '01' of this step.
  jest.spyOn(weChat, 'isInstalled').mockRejectedValue(new Error('no module'));
  await expect(startWeChatPayment(payment)).rejects.toBe('00');
});
