/*
 * Draws shadows, placeholders and page skeletons at fixed sizes, once on import, in the form
 * `picture` returns. The helpers get plain colours instead of a theme, so light and dark variants
 * are separate entries in `surfaces`.
 */
import { ink, outline, picture, place, wordmark, wordmarkCanvas } from './shapes.mjs';

/** A strip that fades from black of the given strength to nothing, towards `to`. */
function fade(width, height, strength, to) {
  // An SVG gradient runs from left to right unless told otherwise, so `up` and `down` must also
  // set `x2` to 0, or the fade would be slanted. The first stop is the dark end: for `up` it lies
  // at the bottom. Only these three directions exist.
  const direction = { up: 'y1="1" y2="0" x2="0"', down: 'y2="1" x2="0"', left: 'x1="1" x2="0"' }[to];
  return picture(
    width,
    height,
    `<linearGradient id="fade" ${direction}><stop stop-opacity="${strength}"/><stop offset="1" stop-opacity="0"/></linearGradient><rect width="${width}" height="${height}" fill="url(#fade)"/>`,
  );
}

const name = (width, height, color, share = 0.42) => {
  // `place` divides by 24, so this size makes the 62 units of the wordmark fill `share` of the
  // width. For 160 x 90 that is 67.2 wide, with a size of about 26, and the name is about 32.5
  // high.
  const size = (width * share * 24) / wordmarkCanvas[0];
  return place(
    wordmark(color),
    (width - width * share) / 2,
    (height - (size * wordmarkCanvas[1]) / 24) / 2,
    size,
  );
};
/** Only the name, for callers that bring their own ground and tint. */
const bare = (width, height) => picture(width, height, name(width, height, ink.neutral));
const grounded = (width, height, ground, color) =>
  picture(
    width,
    height,
    `<rect width="${width}" height="${height}" fill="${ground}"/>${name(width, height, color)}`,
  );

const pictureHolder = (ground, color) =>
  picture(
    120,
    90,
    `<rect width="120" height="90" fill="${ground}"/>${place(outline('image', { color, stroke: 1.6 }), 44, 29, 32)}`,
  );

function pageSkeleton(card, block) {
  const bar = (x, y, width, height, radius = 4) =>
    `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${block}"/>`;
  // The long bar ends at 144 + 188 = 332, flush with the big block above (28 + 304). A row is 72
  // high, so those at 258 and 364 stay inside the lower card, which ends at 468.
  const row = (y) =>
    `${bar(28, y, 104, 72, 6)}${bar(144, y + 4, 188, 12)}${bar(144, y + 24, 150, 12)}${bar(144, y + 52, 70, 10)}`;
  return picture(
    360,
    480,
    `<rect x="12" y="12" width="336" height="216" rx="10" fill="${card}"/>${bar(28, 28, 304, 140, 8)}${bar(28, 182, 260, 12)}${bar(28, 204, 160, 10)}<rect x="12" y="240" width="336" height="228" rx="10" fill="${card}"/>${row(258)}${row(364)}`,
  );
}

export const surfaces = {
  shadowUp: fade(16, 4, 0.12, 'up'),
  shadowUpToolBar: fade(16, 8, 0.14, 'up'),
  shadowBottom: fade(16, 8, 0.14, 'down'),
  shadowHoriMenu: fade(16, 40, 0.18, 'left'),
  gradientMaskBottom: fade(8, 120, 0.72, 'up'),
  bgGrey1Px: picture(1, 1, '<rect width="1" height="1" fill="#E0E0E0"/>'),
  thumbnailPlaceholder_l: bare(160, 90),
  thumbnailPlaceholder_s_4_3: bare(80, 60),
  thumbnailPlaceholder_s: bare(64, 48),
  thumbnailPlaceholder_square: bare(80, 80),
  thumbPlaceHolderSquare: grounded(80, 80, '#DFE3EA', '#A4ABB8'),
  notiPreviewPlaceholder: grounded(320, 160, '#E9EDF5', '#B4BDCD'),
  notiPreviewPlaceholderDark: grounded(320, 160, '#2C2F36', '#5B616D'),
  notiPreviewPlaceholderSquare: grounded(80, 80, '#E9EDF5', '#B4BDCD'),
  notiPreviewPlaceholderSquareDark: grounded(80, 80, '#2C2F36', '#5B616D'),
  placeholder: pictureHolder('#E9EDF5', '#A4ABB8'),
  placeholderDark: pictureHolder('#2C2F36', '#6A717E'),
  webChannelSkeleton: pageSkeleton('#FFFFFF', '#E6E9EF'),
  webChannelSkeletonDark: pageSkeleton('#1E1E1E', '#33363D'),
};
