import { hongkong } from './hongkong.mjs';

/**
 * @typedef {object} Channel
 * @property {number} id
 * @property {string} name
 * @property {string} icon name of the drawing on the channel's icon
 * @property {string} colour
 * @property {import('./catalogue.mjs').ChannelContent} content
 */

/** @type {Channel[]} */
export const channels = [{ id: 2, name: '港聞', icon: 'city', colour: '#d64545', content: hongkong }];
