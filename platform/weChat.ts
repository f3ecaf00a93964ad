import { DeviceEventEmitter, NativeModules } from 'react-native';

export interface WeChatPayRequest {
  appId: string;
  partnerId: string;
  prepayId: string;
  nonceStr: string;
  package: string;
  timestamp: string;
  sign: string;
}

export interface WeChatReport {
  /** "onWeChatPaymentResponse" for the end of a payment. */
  eventType: string;
  /** Of a payment: `respCode`, `statusDesc`, `returnKey` and `type`, and nothing else. The page gets them all. */
  data: Record<string, string>;
}

type Callback = (isDone: boolean) => void;

interface WeChatModule {
  registerApp(appId?: string, universalLink?: string, callback?: Callback): void;
  isWeChatAppInstalled(callback: Callback): void;
  isWeChatAppSupport(callback: Callback): void;
  pay(request: WeChatPayRequest, callback: Callback): void;
}

const module = () => NativeModules.RNWeChat as WeChatModule;

/** Each asks the WeChat app, or the piece of it in this one, and tells whether it said yes. */
export const weChat = {
  register: (appId?: string, universalLink?: string): Promise<boolean> =>
    new Promise((resolve) => module().registerApp(appId, universalLink, resolve)),
  isInstalled: (): Promise<boolean> => new Promise((resolve) => module().isWeChatAppInstalled(resolve)),
  isPaymentSupported: (): Promise<boolean> => new Promise((resolve) => module().isWeChatAppSupport(resolve)),
  pay: (request: WeChatPayRequest): Promise<boolean> =>
    new Promise((resolve) => module().pay(request, resolve)),
  /** Hears what WeChat reports later on. Gives the function that stops the listening. */
  addListener(eventName: string, listener: (report: WeChatReport) => void): () => void {
    const subscription = DeviceEventEmitter.addListener(eventName, listener);
    return () => subscription.remove();
  },
};
