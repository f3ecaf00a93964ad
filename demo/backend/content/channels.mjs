import { hongkong } from './hongkong.mjs';

/**
 * @typedef {object} Channel
 * @property {number} id
 * @property {string} name
 * @property {string} icon name of the drawing on the channel's icon
 * @property {import('./catalogue.mjs').ChannelContent} content
 *
 * @typedef {{id: number, name: string, icon: string, channelIds: number[]}} Zone several channels under one name
 */

/** @type {Channel[]} */
export const channels = [{ id: 2, name: '港聞', icon: 'city', content: hongkong }];

/** @type {Zone[]} */
export const zones = [
  { id: 101, name: '新聞', icon: 'news', channelIds: [2, 19, 21] },
  { id: 102, name: '娛樂體育', icon: 'star', channelIds: [24, 3] },
  { id: 103, name: '生活', icon: 'leaf', channelIds: [13, 12, 15, 28] },
  { id: 104, name: '潮流', icon: 'phone', channelIds: [22, 26, 442] },
];

export const zoneOf = (/** @type {number} */ channelId) =>
  zones.find(({ channelIds }) => channelIds.includes(channelId)) ?? zones[0];
