/** @typedef {import('./random.mjs').Random} Random */
/** @type {Record<string, (random: Random, width: number, height: number) => string>} */
export const scenes = {
  harbour: (_random, width, height) => `<rect width="${width}" height="${height}" fill="#7fb2d8"/>`,
};
