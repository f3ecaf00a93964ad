import { URLSearchParams } from '../../../platform/url';
import { isInternalLink, parseLink } from '../../shell/deepLink/webLink';
import type { RouteParams } from '../../shell/navigation/routeParams';

interface CouponSite {
  /** An address on the coupon site; only its scheme and host count. */
  couponHomeV2Url?: string;
  /** Signs the member in. */
  token?: string | null;
}

/** The address of a coupon page. */
export function composeCouponURI(
  params: RouteParams['CouponV2'],
  { couponHomeV2Url = '', token }: CouponSite,
): string {
  const { couponDemoURL = '', couponId, couponPath, currentStatus, enableCouponDemo } = params;
  if (params.goToMyCoupon) return params.goToMyCoupon;
  const base = parseLink(enableCouponDemo ? couponDemoURL : couponHomeV2Url);
  if (!base) return '';

  const site = `${base.protocol}//${base.host}`;
  const path = [couponPath, couponId, params.skuHash].join('/').split('/').filter(Boolean);
  // The address of another site may come with a link: the member's token is not for everyone.
  const isOwnSite = base.host === parseLink(couponHomeV2Url)?.host || isInternalLink(site);
  const query = new URLSearchParams({
    ...(token && isOwnSite && { accountIdToken: token }),
    ...(params.fromDeepLink && { fromDeepLink: 'true' }),
    ...(currentStatus && { currentStatus }),
  }).toString();
  return [site, ...path.map(encodeURIComponent)].join('/') + (query && `?${query}`);
}
