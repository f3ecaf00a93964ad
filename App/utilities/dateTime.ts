/*
 * Turns times into the texts the app shows, and typed birth dates into date objects. Times to show
 * go through `toDayjs`, which takes a bare number as seconds; they are then formatted in local
 * time or measured in whole units from now or from a reference. Differences are cut towards zero,
 * so the limits below compare completed minutes, hours and days.
 */
import dayjs, { type Dayjs } from 'dayjs';
import { t } from '../localisation/i18n';

/** Unix seconds, a date object, or the ISO text a date becomes in the saved state. */
export type Time = number | Date | string;

export const DATE = { DAY: 'day', HOUR: 'hour', MIN: 'min' } as const;
type DateUnit = (typeof DATE)[keyof typeof DATE];
interface Duration {
  day?: number;
  hour?: number;
  min?: number;
}

const MINUTES_PER_HOUR = 60;
const MINUTES_PER_DAY = 24 * MINUTES_PER_HOUR;

/**
 * Gives milliseconds, the unit that dayjs and `Date` expect of a number.
 */
export const toUnixTimestamp = (seconds: number): number => seconds * 1000;

/**
 * Only numbers are scaled: one already in milliseconds would land a thousand times too far from
 * 1970.
 */
const toDayjs = (time: Time): Dayjs => dayjs(typeof time === 'number' ? toUnixTimestamp(time) : time);

/** The app's patterns use Unicode field symbols, where year and day are small letters. */
function format(time: Time, pattern: string): string {
  const date = toDayjs(time);
  // dayjs reads a small `d` as the weekday, so `yyyy.M.d` has to become `YYYY.M.D`. `M` and `m`
  // keep their case, as it tells months from minutes. A time that can't be read gives an empty
  // text.
  return date.isValid() ? date.format(pattern.replace(/[yd]/g, (symbol) => symbol.toUpperCase())) : '';
}

export const getFormattedDateString = (seconds: number, pattern: string): string => format(seconds, pattern);
export const utcToLocalDateTime = (time: Time, pattern: string): string => format(time, pattern);
export const getFormattedDate = (date: Time): string => format(date, t('dateFormat'));
/**
 * dayjs counts months from 0.
 */
export const getMonthFromTimestamp = (seconds: number): number => toDayjs(seconds).month() + 1;
export const getYearFromTimestamp = (seconds: number): number => toDayjs(seconds).year();

export const getDayDiffFromNow = (date: Time): number => dayjs().diff(toDayjs(date), 'day');
export const getMSDiffFromNow = (date: Time): number => dayjs().diff(toDayjs(date));
/** Whole seconds, whatever the name says. */
export const getCurrentMSTimeStamp = (): number => Math.floor(Date.now() / 1000);

export function distanceFromNow(time: Time | null | undefined, pattern: string): string {
  if (!time) {
    return '';
  }
  const now = dayjs();
  const minutes = now.diff(toDayjs(time), 'minute');
  // A time ahead of now gives 0 or less and ends here too.
  if (minutes < 1) {
    return t('justNow');
  }
  if (minutes < MINUTES_PER_HOUR) {
    return t('minuteAgo', { count: minutes });
  }
  const hours = now.diff(toDayjs(time), 'hour');
  return hours < 24 ? t('hourAgo', { count: hours }) : format(time, pattern);
}

export function remainingTime(end: Time): string {
  const now = dayjs();
  const minutes = toDayjs(end).diff(now, 'minute');
  const hours = toDayjs(end).diff(now, 'hour');
  // Anything under two minutes has one whole minute at most and already counts as ended.
  if (minutes <= 1) {
    return t('remainingTime.ended');
  }
  // 24 hours and 30 minutes still read as hours: 1470 minutes less 24 * 60 leave 30. Days begin at
  // 25 whole hours, which give 1 day and 1 hour.
  if (hours <= 24) {
    return t('remainingTime.hourFormat', { hours, minutes: minutes - hours * MINUTES_PER_HOUR });
  }
  const days = toDayjs(end).diff(now, 'day');
  return t('remainingTime.dayFormat', { days, hours: hours - days * 24 });
}

export function distanceBetweenTimes(time: Time, reference: Time): string {
  const [from, to] = [toDayjs(reference), toDayjs(time)];
  const seconds = to.diff(from, 'second');
  // Only the reference itself and the 59 whole seconds before it count as just now; a time one
  // second after it goes on and reads as one minute.
  if (seconds > -60 && seconds <= 0) {
    return t('justNow');
  }
  const suffix = to.isBefore(from) ? t('ago') : t('after');
  const minutes = Math.abs(to.diff(from, 'minute'));
  if (minutes < MINUTES_PER_HOUR) {
    // 30 seconds ahead are 0 whole minutes, hence the lower limit of 1.
    return t('minute', { count: Math.max(1, minutes) }) + suffix;
  }
  const hours = Math.abs(to.diff(from, 'hour'));
  return hours < 24
    ? t('hour', { count: hours }) + suffix
    : t('day', { count: Math.abs(to.diff(from, 'day')) }) + suffix;
}

const twoDigits = (value: number): string => String(value).padStart(2, '0');

/**
 * 3725 seconds give 1:02:05. Hours are left out when there are none, and they aren't padded.
 */
export function secondToDuration(seconds: number): string {
  const hours = Math.floor(seconds / 3600);
  const minutesAndSeconds = `${twoDigits(Math.floor((seconds % 3600) / 60))}:${twoDigits(seconds % 60)}`;
  return hours > 0 ? `${hours}:${minutesAndSeconds}` : minutesAndSeconds;
}

export function parseDob(text: string): Date {
  if (text.length !== 8) {
    throw new Error('only accept dob as format: 20170101');
  }
  // `Date` counts months from 0 and takes the parts as local time, so the result is local
  // midnight.
  return new Date(Number(text.slice(0, 4)), Number(text.slice(4, 6)) - 1, Number(text.slice(6)));
}

export function parseDobExtra(text: string): Date {
  if (text.length !== 6) {
    throw new Error('only accept dob as format: 201701');
  }
  // Without a day, `Date` takes the first of the month.
  return new Date(Number(text.slice(0, 4)), Number(text.slice(4)) - 1);
}

/** Year and month with any one separator between them. */
export const parseEditDobExtra = (text: string): Date =>
  new Date(Number(text.slice(0, 4)), Number(text.slice(5)) - 1);

/**
 * The month needs both digits: `1990/05` passes, `1990/5` doesn't.
 */
export const isDobValid = (text: string): boolean => /[12]\d{3}[/-](0[1-9]|1[0-2])/.test(text);

/** Puts the separator after the year as soon as its fourth digit is typed. */
export const appendSeparator = (
  text: string,
  direction: 'forward' | 'backward',
  separator: string,
): string => (text.length === 4 && direction === 'forward' ? text + separator : text);

/**
 * Adds the parts up in minutes before rounding down, so smaller parts count towards the larger
 * unit: 1 day, 1 hour and 5 minutes are 1505 minutes, or 25 hours.
 */
export function convertDateObjToTarget(unit: DateUnit, { day = 0, hour = 0, min = 0 }: Duration): number {
  const minutes = day * MINUTES_PER_DAY + hour * MINUTES_PER_HOUR + min;
  switch (unit) {
    case DATE.DAY:
      return Math.floor(minutes / MINUTES_PER_DAY);
    case DATE.HOUR:
      return Math.floor(minutes / MINUTES_PER_HOUR);
    case DATE.MIN:
      return Math.floor(minutes);
    default:
      return 0;
  }
}

/**
 * 1505 minutes give 1 day; the 65 left over give 1 hour, and 5 minutes remain.
 */
export const convertMinsToDateObj = (minutes = 0): Required<Duration> => ({
  day: Math.floor(minutes / MINUTES_PER_DAY),
  hour: Math.floor((minutes % MINUTES_PER_DAY) / MINUTES_PER_HOUR),
  min: Math.round(minutes % MINUTES_PER_HOUR),
});
