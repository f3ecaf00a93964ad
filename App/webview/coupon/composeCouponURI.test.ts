/*
 * Checks the addresses composed from route parameters against one configured site: how the path
 * and query are put together, and which hosts receive the token.
 */
import { composeCouponURI } from './composeCouponURI';

/**
 * The port, path and query are there to be dropped, as no expected address keeps them. The `&` in
 * the token must come out as `%26`, or it would end the parameter early.
 */
const site = { couponHomeV2Url: 'https://coupon.example:8080/home?a=1', token: 'a&b' };
const demo = { enableCouponDemo: true, couponPath: '/mycoupon' };

test.each([
  [{}, 'https://coupon.example?accountIdToken=a%26b'],
  [
    { couponPath: '/mycoupon', currentStatus: 'USED', fromDeepLink: true },
    'https://coupon.example/mycoupon?accountIdToken=a%26b&fromDeepLink=true&currentStatus=USED',
  ],
  [{ couponPath: '/sku/', skuHash: 'x1' }, 'https://coupon.example/sku/x1?accountIdToken=a%26b'],
  [{ couponPath: '/coupon', couponId: 12 }, 'https://coupon.example/coupon/12?accountIdToken=a%26b'],
  [{ goToMyCoupon: 'https://elsewhere.example/x/' }, 'https://elsewhere.example/x/'],
  // The member's token stays with the service.
  [{ ...demo, couponDemoURL: 'https://bad.example' }, 'https://bad.example/mycoupon'],
  [{ ...demo, couponDemoURL: 'https://coupon.example@bad.example' }, 'https://bad.example/mycoupon'],
])('%j opens %s', (params, expected) => {
  expect(composeCouponURI(params, site)).toBe(expected);
});
