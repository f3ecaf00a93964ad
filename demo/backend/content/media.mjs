/**
 * @param {string} origin
 * @param {string} scene @param {number} seed @param {number} width @param {number} height @param {string} [caption]
 */
export const media = (origin, scene, seed, width, height, caption = '') => ({
  mediaId: 9_000_000 + seed,
  originalWidth: width,
  originalHeight: height,
  caption,
  cdnUrl: `${origin}/images/photo/${scene}/${seed}-${width}x${height}.svg`,
});
