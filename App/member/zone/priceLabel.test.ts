/*
 * Checks the price label for each way of paying. Unreadable amounts drop out: with points 'soon'
 * only the cash is left, without a plus sign, and unknown type 4 gives an empty label.
 */
import { MEMBER_ZONE_CARD_LIST } from './memberZone';
import { getPriceLabel } from './priceLabel';

test.each([
  [{ exchange_type: 1, points: '12000' }, '12,000 積分'],
  [{ exchange_type: 2, cash: 1234.5 }, '$1,234.5'],
  [{ exchange_type: 3, points: 12000, cash: '120' }, '12,000 積分+ \n$120.0'],
  [{ exchange_type: 3, points: 'soon', cash: 120 }, '$120.0'],
  [{ exchange_type: 1, points: '' }, ''],
  [{ exchange_type: 4, points: 1 }, ''],
])('%j costs "%s"', (price, label) => {
  expect(getPriceLabel({ cardType: MEMBER_ZONE_CARD_LIST.MEMBER_CARD, id: 1, ...price })).toBe(label);
});
