import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import opentype from 'opentype.js';

const require = createRequire(import.meta.url);
const fontFile = require.resolve('@expo-google-fonts/noto-sans-hk/700Bold/NotoSansHK_700Bold.ttf');
const font = opentype.parse(readFileSync(fontFile).buffer);
/** From the top of a Chinese character's square to its baseline. */
const BASELINE_EM = 0.88;

/** `neutral` reads on light and on dark, for icons that are drawn untinted in both. */
export const ink = {
  neutral: '#767C86',
  pale: '#B9BEC6',
  black: '#1A1E28',
  white: '#FFFFFF',
  blue: '#0033E8',
  blueOnDark: '#5294FF',
  blueOnBoth: '#3D74F5',
  red: '#FF495C',
  green: '#1FA971',
  gold: '#FFB92E',
};

function readParts(file) {
  const svg = readFileSync(require.resolve(file), 'utf8');
  return svg.match(/<(path|rect|circle|ellipse|line|polyline|polygon)\b[^>]*>/g);
}

const lucideParts = (name) => readParts(`lucide-static/icons/${name}.svg`);
export const brandPath = (name) => readParts(`simple-icons/icons/${name}.svg`).join('');

/** A picture of the given size in layout units, drawn on a canvas that may have its own units. */
export function picture(width, height, body, canvas = [width, height]) {
  const scale = Math.min(width / canvas[0], height / canvas[1]);
  const left = (width - canvas[0] * scale) / 2;
  const top = (height - canvas[1] * scale) / 2;
  return { width, height, body: `<g transform="translate(${left} ${top}) scale(${scale})">${body}</g>` };
}

/** An outline icon on its 24 x 24 grid; `fill` colours the parts numbered in `filled`. */
export function outline(name, { color = ink.neutral, stroke = 1.8, fill, filled = [0] } = {}) {
  const parts = lucideParts(name).map((part, index) =>
    fill && filled.includes(index) ? part.replace(/\s*\/>$/, ` fill="${fill}"/>`) : part,
  );
  return `<g fill="none" stroke="${color}" stroke-width="${stroke}" stroke-linecap="round" stroke-linejoin="round">${parts.join('')}</g>`;
}

let masks = 0;

/** The same icon filled; the parts numbered in `cut` are cut out of it, those in `lines` stay lines. */
export function solid(name, { color = ink.neutral, stroke = 1.8, cut = [], lines = [] } = {}) {
  const parts = lucideParts(name);
  const pick = (numbers) => numbers.map((number) => parts[number]).join('');
  const filled = [...parts.keys()].filter((number) => !cut.includes(number) && !lines.includes(number));
  masks += 1;
  return `<mask id="cut${masks}" maskUnits="userSpaceOnUse" x="0" y="0" width="24" height="24"><g stroke-width="${stroke}" stroke-linecap="round" stroke-linejoin="round"><g fill="#fff" stroke="#fff">${pick(filled)}</g><g fill="none" stroke="#fff">${pick(lines)}</g><g fill="none" stroke="#000">${pick(cut)}</g></g></mask><rect width="24" height="24" fill="${color}" mask="url(#cut${masks})"/>`;
}

/** Puts a drawing of the 24 x 24 grid into a square of `size` at `x`, `y`. */
export const place = (body, x, y, size) =>
  `<g transform="translate(${x} ${y}) scale(${size / 24})">${body}</g>`;

/** A white icon on a coloured disc. */
export const disc = (name, color, options) =>
  `<circle cx="12" cy="12" r="12" fill="${color}"/>${place(outline(name, { color: ink.white, stroke: 2.2, ...options }), 5, 5, 14)}`;

/** Words as outlines, so that the pictures come out the same whatever fonts a machine has. */
export const characters = (text, x, y, size, color) =>
  `<path fill="${color}" d="${font.getPath(text, x, y + BASELINE_EM * size, size).toPathData(3)}"/>`;

/** The name "zelo" on a canvas of 62 x 30. */
export const wordmarkCanvas = [62, 30];
export const wordmark = (color, dot = color) =>
  `<g fill="none" stroke="${color}" stroke-width="4.4" stroke-linecap="round" stroke-linejoin="round"><path d="M4 10H15L4 24H15"/><path d="M20.8 17H34A6.8 7 0 1 0 31.6 22.4"/><path d="M40.6 4.4V24"/><circle cx="52.6" cy="17" r="6.9"/></g><circle cx="52.6" cy="17" r="1.9" fill="${dot}"/>`;

/** The first letter on its own, on the 24 x 24 grid. */
export const mark = (color, stroke = 3.4) =>
  `<path d="M7 7H17L7 17H17" fill="none" stroke="${color}" stroke-width="${stroke}" stroke-linecap="round" stroke-linejoin="round"/>`;

export const coin = (rim, face, letter) =>
  `<circle cx="12" cy="12" r="11" fill="${rim}"/><circle cx="12" cy="12" r="8.6" fill="${face}"/>${place(mark(letter, 3.6), 4.8, 4.8, 14.4)}`;
