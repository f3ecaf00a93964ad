/*
 * Builds the two menus that the newsfeed routes serve, both as trees of items with an id, a label,
 * an action and children. The home menu is a hand-ordered mix of fixed tabs, looked-up channels,
 * one zone and the first hot tag, while the other menu is derived wholly from the zones and
 * channels. Nothing is kept between calls.
 */
import { channels, zones } from '../content/channels.mjs';
import { hotTags } from '../content/lookups.mjs';

const FIXED = 'APP_CHANNEL_FIXED';
const DEFAULT = 'APP_CHANNEL_DEFAULT';

/** Tabs of the home screen. @param {string} origin @param {import('../world.mjs').World} world */
export function homeMenu(origin, world) {
  // Gives a list of one or none, so that flatMap drops an id without a channel instead of leaving
  // a hole among the tabs.
  const channel = (/** @type {number} */ id) => {
    const found = channels.find((candidate) => candidate.id === id);
    return found ? [{ name: found.name, type: 'CATEGORY', link: String(id), desc: DEFAULT }] : [];
  };
  const tag = hotTags(world.articles)[0];
  const entries = [
    { name: '推薦', type: 'DEFINED_ACTION', link: 'app_suggest', desc: FIXED },
    { name: '熱門', type: 'DEFINED_ACTION', link: 'app_popular', desc: FIXED },
    { name: '自選', type: 'DEFINED_ACTION', link: 'app_my_content', desc: FIXED },
    ...[2, 24, 19, 21].flatMap(channel),
    { name: '專題', type: 'CATEGORY', link: '35', desc: DEFAULT },
    ...[3, 12, 15].flatMap(channel),
    { name: zones[2].name, type: 'ZONE', link: String(zones[2].id), desc: DEFAULT },
    ...[22, 26, 28].flatMap(channel),
    { name: `#${tag.tagName}`, type: 'TAG', link: String(tag.tagId), desc: '' },
    { name: '天氣', type: 'CUSTOM_URL', link: `${origin}/web/weather`, desc: '' },
  ];
  // Ids follow the final position, so a dropped channel moves each later id down by one.
  return entries.map(({ name, type, link, desc }, index) => ({
    id: index + 1,
    publishName: name,
    actionType: type,
    actionLink: link,
    desc,
    children: [],
  }));
}

/** Zones with their channels, for shortcuts and followed channels. @param {string} origin */
export function dynamicMenu(origin) {
  // Children keep the order of channels, not that of zone.channelIds.
  return zones.map((zone) => ({
    id: zone.id,
    publishName: zone.name,
    actionType: 'ZONE',
    actionLink: String(zone.id),
    channelIcon: `${origin}/images/icon/${zone.icon}.svg`,
    children: channels
      .filter(({ id }) => zone.channelIds.includes(id))
      .map(({ id, name, icon }) => ({
        id,
        publishName: name,
        actionType: 'CATEGORY',
        actionLink: String(id),
        channelIcon: `${origin}/images/icon/${icon}.svg`,
        children: [],
      })),
  }));
}
