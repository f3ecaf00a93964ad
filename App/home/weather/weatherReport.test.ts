/*
 * Runs readWeather on small replies and checks the chosen temperature, the order and choice of
 * warnings, and the failure on an incomplete report.
 */
import { readWeather, type WeatherReply } from './weatherReport';

/**
 * The empty icon list has to be there: readWeather takes its first element and would throw without
 * the list.
 */
const stations = (...data: { place: string; value?: number }[]): WeatherReply => ({
  rhrread: { temperature: { data }, icon: [] },
});

test.each([
  ['the main station', stations({ place: 'A', value: 18 }, { place: '京士柏', value: 21 }), 21],
  [
    'the first when the main one reads 0',
    stations({ place: 'A', value: 18 }, { place: '京士柏', value: 0 }),
    18,
  ],
  ['the first without a main one', stations({ place: 'A', value: 18 }, { place: 'B', value: 20 }), 18],
  ['none without a report', {}, undefined],
])('the temperature is that of %s', (_case, reply, expected) => {
  expect(readWeather(reply).temperature).toBe(expected);
});

test('warnings in force show in the order of their priority, as far as they are known', () => {
  const sun = { icon: { light: 'sun' }, text: { default: '陽光充沛' } };
  // WTS comes before WHOT in the priority, though warnsum has them the other way round. WRAIN
  // drops out as cancelled, WCOLD because warningInfo has no entry for it, and WFIRE because the
  // priority list doesn't name it. Of the two icons the first, 50, is used.
  const reply: WeatherReply = {
    rhrread: { temperature: { data: [] }, icon: [50, 51] },
    warnsum: {
      WHOT: { code: 'WHOT', actionCode: 'ISSUE' },
      WRAIN: { code: 'WRAINA', actionCode: 'CANCEL' },
      WTS: { code: 'WTS' },
      WCOLD: { code: 'WCOLD' },
      WFIRE: { code: 'WFIREY' },
    },
    static: {
      content: {
        weathers: { 50: sun },
        warningInfo: { WHOT: {}, WRAINA: {}, WTS: {}, WFIREY: {} },
        warningPriority: ['WRAIN', 'WTS', 'WCOLD', 'WHOT'],
      },
    },
  };
  expect(readWeather(reply)).toEqual({
    temperature: undefined,
    weatherIconInfo: { ...sun, code: 50 },
    weatherWarnings: [{ code: 'WTS' }, { code: 'WHOT' }],
  });
});

test('a report without its icon list counts as failed', () => {
  // The type demands `icon`, hence the cast. Since rhrread itself exists, reading the first
  // element of the absent list throws.
  const reply = { rhrread: { temperature: { data: [] } } } as unknown as WeatherReply;
  expect(() => readWeather(reply)).toThrow();
});
