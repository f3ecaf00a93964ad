import type { DeepLinkQuery } from '../shell/deepLink/parseDeepLink';

declare module '../shell/navigation/routeParams' {
  interface RouteParams {
    CouponV2: {
      fromDeepLink?: boolean;
      couponPath?: string;
      couponId?: number;
      currentStatus?: string;
      skuHash?: string;
    };
    WebView: {
      url?: string;
      title?: string;
      key?: string;
      hideHeader?: boolean;
      deepLinkQuery?: DeepLinkQuery;
    };
  }
}
