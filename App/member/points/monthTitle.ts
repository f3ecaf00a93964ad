/*
 * Makes the heading for a month key as groupByMonth builds it.
 */
import { t } from '../../localisation/i18n';

interface MonthTitle {
  month: string;
  year?: string;
}

/** For a month given as "MM-yyyy"; nothing for anything else. */
export function getMonthTitle(monthKey: string, now = new Date()): MonthTitle | undefined {
  const [month, year] = monthKey.split('-').map((text) => Number.parseInt(text, 10));
  // Text parses to NaN, which fails both comparisons, so "-soon" ends here; the negated form
  // matters.
  if (!(month >= 1 && month <= 12)) return undefined;
  if (year !== now.getFullYear()) return { month: t('month', { count: month }), year: `(${year})` };
  return { month: month === now.getMonth() + 1 ? t('thisMonth') : t('month', { count: month }) };
}
