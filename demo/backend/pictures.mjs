import { seededRandom } from './random.mjs';
import { scenes } from './scenes/index.mjs';

/** Longer side of the largest version of a picture, in pixels. */
const FULL_WIDTH = 1920;

/** @param {string} scene @param {number} seed @param {number} width @param {number} height @param {number | undefined} shownWidth */
function draw(scene, seed, width, height, shownWidth) {
  const paint = scenes[scene] ?? scenes.harbour;
  // Every scene paints on a canvas 1000 wide, so that details keep their size whatever is asked for.
  const canvasHeight = Math.round((1000 * height) / width);
  const outWidth = Math.min(shownWidth ?? width, FULL_WIDTH);
  const outHeight = Math.round((outWidth * height) / width);
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${outWidth}" height="${outHeight}" ` +
    `viewBox="0 0 1000 ${canvasHeight}" preserveAspectRatio="xMidYMid slice">` +
    `${paint(seededRandom(seed * 7919 + 13), 1000, canvasHeight)}</svg>`
  );
}

/** @type {Map<string, Buffer>} */
const drawn = new Map();

/**
 * A picture in the width its address asks for.
 * @param {string} scene @param {string} name seed and size, as "17-1200x800.svg"
 * @param {string | null} version for example "w640" or "w640r16_9"
 * @returns {Buffer | undefined}
 */
export function picture(scene, name, version) {
  const parts = /^(\d+)-(\d{1,4})x(\d{1,4})\.svg$/.exec(name);
  if (!parts) return undefined;
  const key = `${scene}/${name}/${version}`;
  let result = drawn.get(key);
  if (!result) {
    const [, seed, width, height] = parts.map(Number);
    const [, shownWidth, ratioWidth, ratioHeight] =
      /^w(\d+)(?:r(\d+)(?:_(\d+))?)?$/.exec(version ?? '') ?? [];
    const shape = ratioWidth ? [Number(ratioWidth), Number(ratioHeight ?? 1)] : [width, height];
    const full = ratioWidth ? [width, Math.round((width * shape[1]) / shape[0])] : shape;
    result = Buffer.from(
      draw(
        scene,
        seed,
        full[0] || 1,
        full[1] || 1,
        version === 'xxsmall' ? 96 : Number(shownWidth) || undefined,
      ),
    );
    if (drawn.size > 2000) drawn.clear();
    drawn.set(key, result);
  }
  return result;
}
