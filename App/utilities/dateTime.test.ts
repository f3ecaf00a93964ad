/*
 * Pins the texts and limits of the date helpers against a clock that stands still, so that
 * expected texts follow from a fixed distance in seconds. Several rows lie one second to either
 * side of a limit to show where it falls.
 */
import {
  appendSeparator,
  convertDateObjToTarget,
  convertMinsToDateObj,
  DATE,
  distanceBetweenTimes,
  distanceFromNow,
  getCurrentMSTimeStamp,
  getDayDiffFromNow,
  getFormattedDateString,
  isDobValid,
  parseDob,
  parseDobExtra,
  parseEditDobExtra,
  remainingTime,
  secondToDuration,
} from './dateTime';

const NOW_S = 1_700_000_000;
const MINUTE_S = 60;
const HOUR_S = 3600;

beforeEach(() => {
  // The extra 999 ms put the clock at the end of its second. A time 59 seconds back is then 59.999
  // seconds away and still no whole minute.
  jest.useFakeTimers({ now: NOW_S * 1000 + 999 });
});
afterEach(() => {
  jest.useRealTimers();
});

// A time ahead of the clock also reads as just now. The last row builds its text with the
// formatter, because the date depends on the machine's time zone.
test.each([
  [-HOUR_S, '剛剛'],
  [59, '剛剛'],
  [59 * MINUTE_S + 59, '59分鐘前'],
  [HOUR_S, '1小時前'],
  [24 * HOUR_S - 1, '23小時前'],
  [24 * HOUR_S, getFormattedDateString(NOW_S - 24 * HOUR_S, 'yyyy.M.d')],
])('%i seconds ago', (seconds, text) => {
  expect(distanceFromNow(NOW_S - seconds, 'yyyy.M.d')).toBe(text);
});

test('a time may be a date, or the text a date becomes in the saved state', () => {
  const date = new Date((NOW_S - 2 * HOUR_S) * 1000);
  expect(distanceFromNow(date, '')).toBe('2小時前');
  expect(distanceFromNow(JSON.parse(JSON.stringify(date)), '')).toBe('2小時前');
  expect(getDayDiffFromNow(new Date((NOW_S - 50 * HOUR_S) * 1000))).toBe(2);
  // 0 counts as no time here, not as the start of 1970.
  expect([0, null, undefined, ''].map((time) => distanceFromNow(time, ''))).toEqual(['', '', '', '']);
});

// 120 seconds ahead are 119.001 from the clock, one whole minute, which counts as ended; 121 leave
// two.
test.each([
  [-5, '已完結'],
  [2 * MINUTE_S, '已完結'],
  [2 * MINUTE_S + 1, '尚餘 0小時 2分'],
  [24.5 * HOUR_S + 1, '尚餘 24小時 30分'],
  [25 * HOUR_S + 1, '尚餘 1日 1小時'],
])('%i seconds left', (seconds, text) => {
  expect(remainingTime(NOW_S + seconds)).toBe(text);
});

test.each([
  [-59, '剛剛'],
  [30, ' 1 分鐘後'],
  [-90, ' 1 分鐘前'],
  [3 * HOUR_S, ' 3 小時後'],
  [-49 * HOUR_S, ' 2 日前'],
])('%i seconds from the reference', (seconds, text) => {
  expect(distanceBetweenTimes(NOW_S + seconds, NOW_S)).toBe(text);
});

test('patterns with Unicode symbols', () => {
  // Built from local parts and formatted in local time, so the result holds in any time zone.
  const seconds = new Date(2024, 2, 5, 7, 8).getTime() / 1000;
  expect(getFormattedDateString(seconds, 'yyyy年M月d日 HH:mm')).toBe('2024年3月5日 07:08');
  expect(getFormattedDateString(seconds, 'yyyy-MM-dd')).toBe('2024-03-05');
});

test('durations and time stamps', () => {
  expect([0, 125, 3600, 36000].map(secondToDuration)).toEqual(['00:00', '02:05', '1:00:00', '10:00:00']);
  expect(getCurrentMSTimeStamp()).toBe(NOW_S);
  expect(convertMinsToDateObj(1505)).toEqual({ day: 1, hour: 1, min: 5 });
  expect(convertDateObjToTarget(DATE.HOUR, { day: 1, hour: 1, min: 5 })).toBe(25);
});

test('birth dates', () => {
  expect(['1990/05', '2011-12', '1990/13', '1990/5', '1990.05', '3990/05'].map(isDobValid)).toEqual([
    true,
    true,
    false,
    false,
    false,
    false,
  ]);
  expect(parseDob('20170101')).toEqual(new Date(2017, 0, 1));
  expect(parseDobExtra('201712')).toEqual(new Date(2017, 11, 1));
  expect(parseEditDobExtra('1990/05')).toEqual(new Date(1990, 4, 1));
  expect(() => parseDob('2017011')).toThrow('20170101');
  expect(() => parseDobExtra('20170101')).toThrow('201701');
  expect(appendSeparator('1990', 'forward', '/')).toBe('1990/');
  expect(appendSeparator('1990', 'backward', '/')).toBe('1990');
});
