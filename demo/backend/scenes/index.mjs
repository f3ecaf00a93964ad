import * as city from './city.mjs';
import * as food from './food.mjs';
import * as nature from './nature.mjs';
import * as people from './people.mjs';
import * as things from './things.mjs';

/** Paints a canvas of the given size. @typedef {(random: import('./shapes.mjs').Random, width: number, height: number) => string} Scene */

/** @type {Record<string, Scene>} */
export const scenes = { ...city, ...food, ...nature, ...people, ...things };
