import { i18n, t } from '../../localisation/i18n';
import type { MemberCardItem } from './memberZone';

type Price = number | string | null | undefined;

const toNumber = (price: Price): number =>
  price === null || price === undefined || price === '' ? Number.NaN : Number(price);

/** Empty without a readable number, as `cashText`. */
function pointsText(points: Price): string {
  const amount = toNumber(points);
  return Number.isFinite(amount) ? `${i18n.numberToDelimited(amount)} ${t('point')}` : '';
}

function cashText(cash: Price): string {
  const amount = toNumber(cash);
  return Number.isFinite(amount) ? i18n.numberToCurrency(amount, { precision: 1 }) : '';
}

/** How an offer is paid for: points, cash, or both on a line each. */
export function getPriceLabel({ cash, exchange_type: type, points }: MemberCardItem): string {
  switch (Number(type)) {
    case 1:
      return pointsText(points);
    case 2:
      return cashText(cash);
    case 3:
      return [pointsText(points), cashText(cash)].filter(Boolean).join('+ \n');
    default:
      return '';
  }
}
