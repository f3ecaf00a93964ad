import { seededRandom } from '../random.mjs';
import { coasts } from './coasts.mjs';
import { hills, railways, towns, waters } from './places.mjs';

/** @typedef {[number, number]} Point in px from the tile's corner */

const TILE = 256;
const EARTH_KM = 40_075;
const LATITUDE = 22.3;
/** From this zoom on the map shows streets, and the names of all stations. */
const STREET_ZOOM = 13;
const SIGNS = '"PingFang HK","Noto Sans HK","Noto Sans CJK HK",sans-serif';

const land = coasts.map((coast) => coast.split(/\s+/).map((point) => point.split(',').map(Number)));

/** The stations of all lines, each once. */
const stations = [...new Map(railways.flatMap((line) => line.stations).map((row) => [row[0], row])).values()];
const majorStations = new Set([
  '中環',
  '銅鑼灣',
  '尖沙咀',
  '旺角',
  '觀塘',
  '荃灣',
  '沙田',
  '大埔墟',
  '東涌',
  '柴灣',
  '元朗',
  '屯門',
  '天水圍',
  '錦上路',
]);

/** A closed coast through the middles of its points: round where the data has corners. @param {Point[]} points */
function coastPath(points) {
  const middle = (/** @type {Point} */ a, /** @type {Point} */ b) =>
    `${(a[0] + b[0]) / 2},${(a[1] + b[1]) / 2}`;
  const curves = points.map(
    (point, index) => `Q${point} ${middle(point, points[(index + 1) % points.length])}`,
  );
  return `M${middle(points[points.length - 1], points[0])}${curves.join('')}Z`;
}

/** A grid of streets as it grows around a station. @param {Point} center @param {number} pixelsPerKm @param {number} seed */
function streets([x, y], pixelsPerKm, seed) {
  const random = seededRandom(seed);
  const reach = 0.5 * pixelsPerKm;
  let lines = '';
  for (const [direction, gap] of [
    ['h', 0.085],
    ['v', 0.16],
  ]) {
    for (
      let offset = -reach;
      offset < reach;
      offset += Number(gap) * pixelsPerKm * random.between(0.8, 1.3)
    ) {
      const half = Math.sqrt(reach ** 2 - offset ** 2);
      lines += direction === 'h' ? `M${-half},${offset}h${2 * half}` : `M${offset},${-half}v${2 * half}`;
    }
  }
  const turn = random.integer(-35, 35);
  return `<path transform="translate(${x} ${y}) rotate(${turn})" d="${lines}"/>`;
}

/**
 * A tile of a drawn map of Hong Kong, in the numbering that web maps share.
 * @param {number} z @param {number} x @param {number} y
 */
export function mapTile(z, x, y) {
  const worldSize = TILE * 2 ** z;
  const pixelsPerKm = worldSize / EARTH_KM / Math.cos((LATITUDE * Math.PI) / 180);
  /** @returns {Point} */
  const at = (/** @type {number} */ latitude, /** @type {number} */ longitude) => {
    const sine = Math.sin((latitude * Math.PI) / 180);
    const across = (longitude + 180) / 360;
    const down = 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI);
    return [
      Math.round((across * worldSize - x * TILE) * 10) / 10,
      Math.round((down * worldSize - y * TILE) * 10) / 10,
    ];
  };
  const isNear = (/** @type {Point} */ point) => point.every((value) => value > -TILE && value < 2 * TILE);
  const sign = (/** @type {Point} */ [left, top], /** @type {string} */ name, /** @type {string} */ look) =>
    `<text x="${left}" y="${top}" ${look}>${name}</text>`;
  const isClose = z >= STREET_ZOOM;

  const landPath = land
    .map((coast) => coastPath(coast.map(([longitude, latitude]) => at(latitude, longitude))))
    .join('');
  const green = hills
    .map(([, latitude, longitude, reach]) => {
      const [left, top] = at(latitude, longitude);
      return `<ellipse cx="${left}" cy="${top}" rx="${reach * pixelsPerKm}" ry="${reach * pixelsPerKm * 0.7}"/>`;
    })
    .join('');
  const grid = isClose
    ? stations
        .map(([, latitude, longitude], index) => ({ center: at(latitude, longitude), index }))
        .filter(({ center }) => isNear(center))
        .map(({ center, index }) => streets(center, pixelsPerKm, index + 1))
        .join('')
    : '';
  const rails = railways
    .map((line) => {
      const points = line.stations.map(([, latitude, longitude]) => at(latitude, longitude)).join(' ');
      return `<polyline points="${points}" stroke="${line.colour}"/>`;
    })
    .join('');
  const stops = stations
    .map(([name, latitude, longitude]) => ({ name, point: at(latitude, longitude) }))
    .filter(({ point }) => isNear(point))
    .map(({ name, point: [left, top] }) => {
      const label =
        isClose || majorStations.has(name)
          ? sign([left, top - 7], name, 'font-weight="600" fill="#3b4351"')
          : '';
      return `<circle cx="${left}" cy="${top}" r="${isClose ? 4 : 2.5}" fill="#fff" stroke="#3b4351" stroke-width="1.5"/>${label}`;
    })
    .join('');
  const names = [
    ...waters.map(([name, ...place]) =>
      sign(at(...place), name, 'fill="#4d88a8" font-style="italic" letter-spacing="2"'),
    ),
    ...towns.map(([name, ...place]) => sign(at(...place), name, 'fill="#3b4351" font-weight="600"')),
    ...hills.map(([name, latitude, longitude]) =>
      sign(at(latitude, longitude), `▲ ${name}`, 'fill="#5b7d4e" font-size="10"'),
    ),
  ].join('');

  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${TILE}" height="${TILE}">` +
    `<clipPath id="land"><path d="${landPath}"/></clipPath><radialGradient id="green"><stop offset=".5" stop-color="#cfe3bd"/><stop offset="1" stop-color="#cfe3bd" stop-opacity="0"/></radialGradient>` +
    `<rect width="${TILE}" height="${TILE}" fill="#bfdcea"/><path d="${landPath}" fill="#f3f0e8" stroke="#a5c6d6" stroke-width="1.5"/>` +
    `<g clip-path="url(#land)"><g fill="url(#green)">${green}</g>` +
    `<g fill="none" stroke="#fff" stroke-width="${isClose ? (z - 11) * 0.9 : 1}">${grid}</g></g>` +
    `<g fill="none" stroke-width="${isClose ? 3.5 : 2}" stroke-linejoin="round" stroke-linecap="round" opacity=".75">${rails}</g>` +
    `<g font-family='${SIGNS}' font-size="12" text-anchor="middle" stroke="#fff" stroke-width="3" stroke-opacity=".8" paint-order="stroke">${names}${stops}</g></svg>`
  );
}
