import { entertainment } from './entertainment.mjs';
import { finance } from './finance.mjs';
import { food } from './food.mjs';
import { health } from './health.mjs';
import { hongkong } from './hongkong.mjs';
import { lifestyle } from './lifestyle.mjs';
import { shopping } from './shopping.mjs';
import { sports } from './sports.mjs';
import { technology } from './technology.mjs';
import { travel } from './travel.mjs';
import { women } from './women.mjs';
import { world } from './world.mjs';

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
export const channels = [
  { id: 2, name: '港聞', icon: 'city', content: hongkong },
  { id: 24, name: '娛樂', icon: 'star', content: entertainment },
  { id: 12, name: '飲食', icon: 'bowl', content: food },
  { id: 19, name: '國際', icon: 'globe', content: world },
  { id: 3, name: '體育', icon: 'ball', content: sports },
  { id: 15, name: '旅遊', icon: 'plane', content: travel },
  { id: 21, name: '財經', icon: 'chart', content: finance },
  { id: 13, name: '生活', icon: 'leaf', content: lifestyle },
  { id: 22, name: '科技', icon: 'phone', content: technology },
  { id: 26, name: '女生', icon: 'bag', content: women },
  { id: 28, name: '健康', icon: 'heart', content: health },
  { id: 442, name: '網購攻略', icon: 'cart', content: shopping },
];

/** @type {Zone[]} */
export const zones = [
  { id: 101, name: '新聞', icon: 'news', channelIds: [2, 19, 21] },
  { id: 102, name: '娛樂體育', icon: 'music', channelIds: [24, 3] },
  { id: 103, name: '生活圈', icon: 'sun', channelIds: [13, 12, 15, 28] },
  { id: 104, name: '潮流', icon: 'game', channelIds: [22, 26, 442] },
];

export const zoneOf = (/** @type {number} */ channelId) =>
  zones.find(({ channelIds }) => channelIds.includes(channelId)) ?? zones[0];
