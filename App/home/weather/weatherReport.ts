/**
 * Turns a weather reply into the temperature, icon and warnings to show. readWeather looks up the
 * first icon code of the current report among the fixed entries under `static` and leaves the rest
 * to readTemperature and readWarnings. A reply with no current report at all gives no temperature
 * and a null icon instead of an error.
 */
type IconPair = { light?: string; dark?: string };
type WeatherEntry = { icon?: IconPair; text?: { default?: string } };
type WarningEntry = { icon?: IconPair };

/** What the weather service sends, as far as it is read. */
export type WeatherReply = {
  rhrread?: {
    temperature: { data: { place?: string; value?: number | string }[] };
    icon: (number | string)[];
  };
  warnsum?: Record<string, { code?: string; actionCode?: string }>;
  static?: {
    content?: {
      weathers?: Record<string, WeatherEntry>;
      warningInfo?: Record<string, WarningEntry>;
      warningPriority?: string[];
    };
  };
};

export type WeatherReport = {
  temperature?: number;
  weatherIconInfo: (WeatherEntry & { code: number | string }) | null;
  weatherWarnings: (WarningEntry & { code: string })[];
};

/** The station that stands for the whole city. */
const MAIN_STATION = '京士柏';
const CANCELLED = 'CANCEL';

function readTemperature({ rhrread }: WeatherReply): number | undefined {
  const stations = rhrread?.temperature.data ?? [];
  const main = stations.find(({ place }) => place === MAIN_STATION)?.value;
  // `||` passes over a 0 or an empty text from the main station: with 18 at the first station and
  // 0 at the main one, the result is 18. A 0 at the first station stays 0.
  const value = main || stations[0]?.value;
  return value === undefined || value === '' || value === null ? undefined : Number(value);
}

function readWarnings({ static: fixed, warnsum }: WeatherReply): WeatherReport['weatherWarnings'] {
  const { warningInfo, warningPriority } = fixed?.content ?? {};
  if (!warnsum || !warningInfo || !warningPriority) return [];
  // Goes through two lookups: the type finds its entry in warnsum, and the code in that entry,
  // such as WRAINA for WRAIN, finds the icons. An empty list makes flatMap leave the type out.
  return warningPriority.flatMap((type) => {
    const { actionCode, code } = warnsum[type] ?? {};
    const info = code && warningInfo[code];
    return info && actionCode !== CANCELLED ? [{ ...info, code }] : [];
  });
}

/** Throws on a reply whose current report lacks its temperature or its icon. */
export function readWeather(reply: WeatherReply): WeatherReport {
  // An empty icon list gives undefined and so a null weatherIconInfo. The tests against undefined
  // keep a code of 0 usable.
  const code = reply.rhrread?.icon[0];
  const weather = code === undefined ? undefined : reply.static?.content?.weathers?.[code];
  return {
    temperature: readTemperature(reply),
    weatherIconInfo: weather && code !== undefined ? { ...weather, code } : null,
    weatherWarnings: readWarnings(reply),
  };
}
