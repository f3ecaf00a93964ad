/**
 * Draws the app's pictures into App/Images: `cd tools/images && npm install && node make.mjs [sheet.png]`.
 * With a file name it also writes all of them on one sheet, on light and on dark.
 *
 * Icons come from lucide-static (ISC), brand marks from simple-icons (CC0), characters from Noto Sans HK (OFL);
 * the rest is drawn here.
 */
import { readFileSync } from 'node:fs';
import { readdir, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import sharp from 'sharp';
import { icons } from './icons.mjs';
import { onboardingPictures, scenes } from './scenes.mjs';
import { surfaces } from './surfaces.mjs';

/**
 * Found from this module's own place, so the script writes to the same folders from whichever
 * directory it is started.
 */
const folder = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '../../App/Images');
const onboardingFolder = path.resolve(folder, '../Config/Onboarding/Images');
const SCALES = [1, 3];
const CSS_DPI = 96;

/**
 * On equal names the later table wins without a word.
 */
const pictures = { ...icons, ...scenes, ...surfaces };

const svg = ({ width, height, body }) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`;

/**
 * At 96 dots per inch one SVG unit becomes one pixel. Raising the density to 288 for scale 3 draws
 * the vectors anew at that size instead of enlarging pixels.
 */
const render = (drawing, scale) => sharp(Buffer.from(svg(drawing)), { density: CSS_DPI * scale });

/**
 * Compares in both directions, and the error lists both kinds of mismatch at once.
 */
function checkNames() {
  const tables = ['images.ts', 'themeImages.ts'].map((file) => readFileSync(path.join(folder, file), 'utf8'));
  const wanted = new Set(
    [...tables.join('').matchAll(/require\('\.\/([\w]+)\.png'\)/g)].map((match) => match[1]),
  );
  const missing = [...wanted].filter((name) => !pictures[name]);
  const unused = Object.keys(pictures).filter((name) => !wanted.has(name));
  if (missing.length || unused.length) {
    throw new Error(`No drawing for: ${missing.join(' ')}\nIn no table: ${unused.join(' ')}`);
  }
}

/**
 * Deletes qrBg.gif too, which drawTicketGround makes again. The onboarding folder isn't cleared.
 */
async function removeOld() {
  const files = await readdir(folder);
  await Promise.all(
    files.filter((file) => /\.(png|gif)$/.test(file)).map((file) => rm(path.join(folder, file))),
  );
}

async function drawInto(target, drawings) {
  for (const [name, drawing] of Object.entries(drawings)) {
    for (const scale of SCALES) {
      const file = path.join(target, `${name}${scale === 1 ? '' : `@${scale}x`}.png`);
      await render(drawing, scale)
        .png({ compressionLevel: 9, effort: 10, palette: true, quality: 95 })
        .toFile(file);
    }
  }
}

/** The moving ground behind a ticket's code: it shows that the ticket isn't a screenshot. */
async function drawTicketGround() {
  const side = 240;
  const stripe = 40;
  const frames = 10;
  // The bands start from -280 to 240 at the bottom and lean 240 to the right. The one at -280
  // looks superfluous but fills the upper left corner in the last frames, when all are moved by up
  // to 36.
  const bands = Array.from(
    { length: 14 },
    (_band, index) =>
      `<path d="M${(index - 7) * stripe} ${side}l${side}-${side}h${stripe / 2}l-${side} ${side}z" fill="#CFDCFF"/>`,
  ).join('');
  // Each step moves the bands by 4. Ten steps make 40, exactly one stripe, so the last frame runs
  // into the first without a jump.
  const frame = (step) =>
    `<svg xmlns="http://www.w3.org/2000/svg" width="${side}" height="${side}"><rect width="${side}" height="${side}" fill="#EDF2FF"/><g transform="translate(${(step * stripe) / frames} 0)">${bands}</g></svg>`;
  const images = Array.from({ length: frames }, (_frame, step) => Buffer.from(frame(step)));
  await sharp(images, { join: { animated: true } })
    .gif({ colours: 16, delay: Array(frames).fill(80), loop: 0 })
    .toFile(path.join(folder, 'qrBg.gif'));
}

async function writeSheet(file) {
  const cell = { width: 150, height: 118 };
  const columns = 12;
  const names = Object.keys(pictures);
  const rows = Math.ceil(names.length / columns);
  const width = columns * cell.width;
  const layers = [];
  for (const [index, name] of names.entries()) {
    const drawing = pictures[name];
    // Fits a drawing into 64 by 84, inside its half of the cell, and enlarges it by half at most:
    // an icon of 24 becomes 36 wide, the logo of 56 becomes 64.
    const scale = Math.min(1.5, 64 / drawing.width, 84 / drawing.height);
    const image = await render(drawing, 3)
      .resize(Math.max(1, Math.round(drawing.width * scale)))
      .png()
      .toBuffer();
    const left = (index % columns) * cell.width;
    const top = Math.floor(index / columns) * cell.height;
    const label = `<svg xmlns="http://www.w3.org/2000/svg" width="${cell.width}" height="${cell.height}"><rect width="75" height="104" fill="#fff"/><rect x="75" width="75" height="104" fill="#1E1E1E"/><text x="2" y="114" font-size="8.5" font-family="sans-serif">${name}</text></svg>`;
    // The label carries the light and dark grounds, so it must come before the images, which are
    // laid on in order.
    layers.push({ input: Buffer.from(label), left, top });
    layers.push(
      { input: image, left: left + 5, top: top + 8 },
      { input: image, left: left + 80, top: top + 8 },
    );
  }
  const sheet = sharp({ create: { width, height: rows * cell.height, channels: 3, background: '#ccc' } });
  await writeFile(file, await sheet.composite(layers).png().toBuffer());
}

// Must run before removeOld: a mismatch then stops the script while the old pictures are still
// there.
checkNames();
await removeOld();
await drawInto(folder, pictures);
await drawInto(onboardingFolder, onboardingPictures);
await drawTicketGround();
if (process.argv[2]) {
  await writeSheet(process.argv[2]);
}
// The one added is qrBg.gif; onboarding pictures aren't counted.
console.log(`${Object.keys(pictures).length + 1} pictures in App/Images`);
