import { t } from '../../localisation/i18n';
import { parseEditDobExtra, utcToLocalDateTime } from '../../utilities/dateTime';

/** The profile has a year and month with a hyphen; right after a login, a date without any. */
const STORED_DATE = /^([12]\d{3})-?(0[1-9]|1[0-2])(-?\d{2})?$/;

/** The month as the reader writes it; empty when there is none that can be read. */
export function formatBirthMonth(stored: string | undefined): string {
  const [, year, month] = STORED_DATE.exec(stored ?? '') ?? [];
  return year
    ? utcToLocalDateTime(parseEditDobExtra(`${year}-${month}`), t('editProfile.dob.displayDateFormat'))
    : '';
}
