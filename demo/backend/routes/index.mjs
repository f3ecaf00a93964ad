import { imageRoutes } from './images.mjs';
import { newsfeedRoutes } from './newsfeed.mjs';

/** @type {import('../http.mjs').Route[]} */
export const routes = [...newsfeedRoutes, ...imageRoutes];
