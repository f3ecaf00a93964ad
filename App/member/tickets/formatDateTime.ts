import dayjs from 'dayjs';
import { t } from '../../localisation/i18n';
import { utcToLocalDateTime } from '../../utilities/dateTime';

/** An event's time on the reader's clock; empty when it can't be read. */
export const formatDateTime = (value: string | Date | undefined): string =>
  value !== undefined && dayjs(value).isValid()
    ? utcToLocalDateTime(value, t('ticketing.eventDateFormat'))
    : '';
