import type { DeepLinkQuery } from '../shell/deepLink/parseDeepLink';

declare module '../shell/navigation/routeParams' {
  interface RouteParams {
    CouponV2: {
      fromDeepLink?: boolean;
      couponPath?: string;
      couponId?: number;
      currentStatus?: string;
      skuHash?: string;
      hideHeader?: boolean;
      /** Another coupon site, for demonstrations. */
      couponDemoURL?: string;
      enableCouponDemo?: boolean;
      /** A whole address, opened as it is. */
      goToMyCoupon?: string;
    };
    WebView: {
      url?: string;
      title?: string;
      key?: string;
      hideHeader?: boolean;
      /** An HTML fragment to show, with an empty `url`. */
      scriptTag?: string;
      baseUrl?: string;
      /** The page's name in analytics. */
      screenName?: string;
      deepLinkQuery?: DeepLinkQuery;
    };
  }
}
