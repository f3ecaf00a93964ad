/*
 * Starts a payment through the WeChat module in four steps, each awaited before the next.
 * `findFailure` turns the first step that answers false into its code and any exception into the
 * unknown error; `startWeChatPayment` throws that code.
 */
import { type WeChatPayRequest, weChat } from '../../platform/weChat';
import { getBuildConfig } from '../Config/buildConfig';

export const WeChatEvent = {
  onWeChatEvent: 'onWeChatEvent',
  onWeChatPaymentResponse: 'onWeChatPaymentResponse',
} as const;

export const WeChatError = {
  unknownError: '00',
  appNotInstalled: '01',
  appVersionNotSupported: '02',
  apiRegisterFail: '03',
  apiSendPayFail: '04',
} as const;
type WeChatErrorCode = (typeof WeChatError)[keyof typeof WeChatError];

export interface WeChatPayment {
  /** The page's own name for the payment. */
  requestId: string;
  payRequestData: WeChatPayRequest;
}

export const getBaseReplyResponse = (
  { requestId }: Pick<WeChatPayment, 'requestId'>,
  isTriggerOk: boolean,
) => ({
  isTriggerOk,
  requestId,
});

/**
 * Resolves to undefined when all went well, and never rejects because of a step.
 */
async function findFailure({ payRequestData }: WeChatPayment): Promise<WeChatErrorCode | undefined> {
  const appId = getBuildConfig('WECHAT_PAY_APP_ID');
  const universalLink = getBuildConfig('WECHAT_PAY_UNIVERSAL_LINK');
  try {
    if (!(await weChat.register(appId, universalLink))) return WeChatError.apiRegisterFail;
    if (!(await weChat.isInstalled())) return WeChatError.appNotInstalled;
    if (!(await weChat.isPaymentSupported())) return WeChatError.appVersionNotSupported;
    if (!(await weChat.pay(payRequestData))) return WeChatError.apiSendPayFail;
    return undefined;
  } catch {
    return WeChatError.unknownError;
  }
}

/** Hands the payment to the WeChat app; rejects with a `WeChatErrorCode`. How it ended comes later, as an event. */
export async function startWeChatPayment(payment: WeChatPayment): Promise<true> {
  const failure = await findFailure(payment);
  // Even '00' is a non-empty string and so counts as a failure here; a numeric 0 would pass for
  // success. The bare code is thrown, not an `Error`, so there is no `message` to read.
  if (failure) throw failure;
  return true;
}
