/*
 * Answers requests for the weather, search suggestions and a member's channel preferences. The
 * weather is fixed except for the origin in its icon addresses, while suggestions are taken from
 * the shared world at each request. The preference routes read and change account.channels, which
 * holds a list of ids under each lower-case channel type, and reply with the whole record.
 */
import { feedItem } from '../content/feeds.mjs';
import { issueItem } from '../content/issues.mjs';
import { byPopularity } from '../content/lookups.mjs';
import { route } from '../http.mjs';
import { forMember } from './membership.mjs';

/** @param {string} origin */
function weather(origin) {
  // Both variants share a path; the image route looks only for the presence of dark, not its
  // value.
  const icon = (/** @type {string} */ name) => ({
    light: `${origin}/images/weather/${name}.svg`,
    dark: `${origin}/images/weather/${name}.svg?dark=1`,
  });
  const kind = (/** @type {string} */ name, /** @type {string} */ text) => ({
    icon: icon(name),
    text: { default: text },
  });
  // The parts refer to each other: the 51 in rhrread.icon is a key of weathers, and each code in
  // warnsum is a key of warningInfo. For WRAIN the code is WRAINA, so the key and the code aren't
  // interchangeable.
  return {
    rhrread: {
      temperature: {
        data: [
          { place: '天文台', value: 24, unit: 'C' },
          { place: '京士柏', value: 23, unit: 'C' },
          { place: '沙田', value: 25, unit: 'C' },
        ],
      },
      humidity: { data: [{ place: '天文台', value: 78, unit: 'percent' }] },
      icon: [51],
    },
    warnsum: {
      WHOT: { name: '酷熱天氣警告', code: 'WHOT', actionCode: 'ISSUE' },
      WTS: { name: '雷暴警告', code: 'WTS', actionCode: 'EXTEND' },
      WRAIN: { name: '暴雨警告信號', code: 'WRAINA', actionCode: 'CANCEL' },
    },
    static: {
      content: {
        weathers: {
          50: kind('sunny', '陽光充沛'),
          51: kind('partly-cloudy', '間有陽光'),
          60: kind('cloudy', '多雲'),
          63: kind('rain', '有雨'),
          65: kind('thunder', '雷暴'),
        },
        warningInfo: {
          WHOT: { icon: icon('warning-hot'), name: '酷熱天氣警告' },
          WTS: { icon: icon('warning-thunder'), name: '雷暴警告' },
          WRAINA: { icon: icon('warning-rain'), name: '黃色暴雨警告信號' },
        },
        warningPriority: ['WTCSGNL', 'WRAIN', 'WTS', 'WHOT', 'WCOLD'],
      },
    },
  };
}

/**
 * In the suggestions the issue goes in at index 3, right after the three articles marked hot, so
 * nine articles make ten items.
 */
export const gatewayRoutes = [
  route('GET', '/site-gateway/v2/weather', ({ origin }) => weather(origin)),
  route('GET', '/site-gateway/v2/search/prediction', ({ world }) => ({
    items: byPopularity(world.articles)
      .slice(0, 9)
      .map((article, index) => feedItem(article, index < 3 ? ['hot'] : []))
      .toSpliced(3, 0, issueItem(world.issues[1])),
    buCards: world.unitCards.slice(0, 2),
  })),
  route(
    'GET',
    '/site-gateway/v2/pgcUserPref',
    forMember((_context, account) => account.channels),
  ),
  route(
    'POST',
    '/site-gateway/v2/pgcUserPref',
    forMember(({ body }, account) => {
      const kind = String(body.channelType).toLowerCase();
      const id = Number(body.channelId);
      // The Set drops duplicates: adding 3 to [3, 5] leaves [3, 5]. A type without a list starts
      // with an empty one.
      account.channels[kind] = [...new Set([...(account.channels[kind] ?? []), id])];
      return account.channels;
    }),
  ),
  route(
    'DELETE',
    '/site-gateway/v2/pgcUserPref',
    forMember(({ body }, account) => {
      const kind = String(body.channelType).toLowerCase();
      // Ids are stored as numbers, so the body's id is converted before comparing. Removing from
      // an absent type leaves an empty list there.
      account.channels[kind] = (account.channels[kind] ?? []).filter((id) => id !== Number(body.channelId));
      return account.channels;
    }),
  ),
];
