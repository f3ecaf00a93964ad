/**
 * Pieces that scenes are put together from. All give SVG text; colours are CSS colours.
 * @typedef {import('../random.mjs').Random} Random
 */

const round = (/** @type {number} */ value) => Math.round(value * 10) / 10;

/** @param {number} x @param {number} y @param {number} width @param {number} height @param {string} fill @param {number} [radius] */
export const rect = (x, y, width, height, fill, radius = 0) =>
  `<rect x="${round(x)}" y="${round(y)}" width="${round(width)}" height="${round(height)}" fill="${fill}"${radius ? ` rx="${round(radius)}"` : ''}/>`;

/** @param {number} x @param {number} y @param {number} radius @param {string} fill @param {number} [opacity] */
export const circle = (x, y, radius, fill, opacity = 1) =>
  `<circle cx="${round(x)}" cy="${round(y)}" r="${round(radius)}" fill="${fill}"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;

/** @param {number} x @param {number} y @param {number} rx @param {number} ry @param {string} fill @param {number} [opacity] */
export const ellipse = (x, y, rx, ry, fill, opacity = 1) =>
  `<ellipse cx="${round(x)}" cy="${round(y)}" rx="${round(rx)}" ry="${round(ry)}" fill="${fill}"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;

/** @param {string} d @param {string} fill @param {string} [more] attributes */
export const path = (d, fill, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`;

/** @param {string} d @param {string} colour @param {number} width @param {string} [more] */
export const stroke = (d, colour, width, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

/** @param {string} id @param {string[]} colours top to bottom @param {boolean} [sideways] */
export const gradient = (id, colours, sideways = false) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="${sideways ? 1 : 0}" y2="${sideways ? 0 : 1}">` +
  colours
    .map(
      (colour, index) =>
        `<stop offset="${round((index * 100) / (colours.length - 1))}%" stop-color="${colour}"/>`,
    )
    .join('') +
  '</linearGradient>';

/** A background of its own. @param {number} width @param {number} height @param {string[]} colours @param {string} [id] */
export const backdrop = (width, height, colours, id = 'back') =>
  gradient(id, colours) + rect(0, 0, width, height, `url(#${id})`);

/** @param {number} count @param {(index: number) => string} make */
export const repeat = (count, make) =>
  Array.from({ length: Math.max(0, Math.floor(count)) }, (_, index) => make(index)).join('');

/** Hours of the day: sky from top to bottom, far and near land, water, lit windows, sun or moon. */
export const hours = [
  {
    sky: ['#4f8fd0', '#9fcdf0', '#e6f3fa'],
    far: '#9db9cf',
    mid: '#6f93af',
    near: '#45677f',
    water: ['#6fa9cc', '#2f6a92'],
    light: '#dcebf5',
    sun: '#fff8dc',
    night: false,
  },
  {
    sky: ['#3b6fb5', '#8fb8de', '#f6dfc0'],
    far: '#a9b7cb',
    mid: '#7d8fae',
    near: '#4e5f80',
    water: ['#8fb0c8', '#3d6688'],
    light: '#fff0cf',
    sun: '#fff1c4',
    night: false,
  },
  {
    sky: ['#4a3f78', '#c9688a', '#f8b26a'],
    far: '#8d6288',
    mid: '#65456f',
    near: '#3d2c50',
    water: ['#d98a78', '#4c3a66'],
    light: '#ffd98a',
    sun: '#ffe2a0',
    night: false,
  },
  {
    sky: ['#0b1533', '#1d2f5e', '#4a5a8c'],
    far: '#2c3b66',
    mid: '#1d294d',
    near: '#111a35',
    water: ['#2a3a66', '#0c1430'],
    light: '#ffd873',
    sun: '#f4f1de',
    night: true,
  },
  {
    sky: ['#5fa3b8', '#a9d3d2', '#f3ecd2'],
    far: '#9fc0b8',
    mid: '#6d9a93',
    near: '#3f6c68',
    water: ['#8cc0bd', '#3b7a80'],
    light: '#f6f2dc',
    sun: '#fffbe4',
    night: false,
  },
];
/** @typedef {typeof hours[number]} Hour */

/** @param {Random} random @param {number} width @param {number} height @param {Hour} hour @param {number} [horizon] share of the height */
export function sky(random, width, height, hour, horizon = 0.6) {
  const x = random.between(0.15, 0.85) * width;
  const y = random.between(0.12, 0.38) * height * (horizon + 0.4);
  const cloud = () => {
    const cx = random.between(0, width);
    const cy = random.between(0.06, 0.4) * height;
    const size = random.between(50, 120);
    return (
      ellipse(cx, cy, size * 1.6, size * 0.28, '#fff', 0.35) +
      ellipse(cx - size * 0.4, cy - size * 0.16, size * 0.7, size * 0.28, '#fff', 0.35)
    );
  };
  const stars = () =>
    circle(random.between(0, width), random.between(0, height * 0.5), random.between(0.8, 2.2), '#fff', 0.8);
  return (
    backdrop(width, height, hour.sky, 'sky') +
    circle(x, y, 105, hour.sun, 0.16) +
    circle(x, y, 70, hour.sun, 0.3) +
    circle(x, y, hour.night ? 30 : 44, hour.sun, 0.95) +
    (hour.night ? repeat(50, stars) : repeat(5, cloud))
  );
}

/** A line of hills. @param {Random} random @param {number} width @param {number} height of the canvas @param {number} base @param {number} tall @param {string} fill */
export function ridge(random, width, height, base, tall, fill) {
  const [a, b, c] = [random.between(0, 6), random.between(0, 6), random.between(0, 6)];
  const [fast, slow] = [random.between(1.4, 2.6), random.between(3.5, 6)];
  const points = Array.from({ length: 61 }, (_, index) => {
    const at = index / 60;
    const rise =
      0.55 +
      0.3 * Math.sin(at * fast * Math.PI + a) +
      0.13 * Math.sin(at * slow * Math.PI + b) +
      0.04 * Math.sin(at * 31 + c);
    return `${round(at * width)} ${round(base - rise * tall)}`;
  });
  return path(`M0 ${height}L${points.join('L')}L${width} ${height}Z`, fill);
}

/** Towers with windows. @param {Random} random @param {number} width @param {number} base @param {number} least @param {number} most @param {string} fill @param {Hour} hour @param {string} id */
export function skyline(random, width, base, least, most, fill, hour, id) {
  const lit = hour.night || random.chance(0.3) ? 0.75 : 0.28;
  let towers = '';
  let windows = '';
  for (let x = random.between(-30, 0); x < width; ) {
    const wide = random.between(34, 92);
    const tall = random.between(least, most) * (random.chance(0.12) ? 1.35 : 1);
    const top = base - tall;
    const shape = random.integer(0, 5);
    if (shape === 0)
      towers += path(
        `M${round(x)} ${round(base)}V${round(top)}L${round(x + wide)} ${round(top + wide * 0.4)}V${round(base)}Z`,
        fill,
      );
    else towers += rect(x, top, wide, tall, fill, shape === 1 ? 8 : 0);
    if (shape === 2) towers += rect(x + wide / 2 - 2, top - tall * 0.18, 4, tall * 0.2, fill);
    if (shape === 3) towers += rect(x + wide * 0.2, top - 12, wide * 0.6, 14, fill);
    windows += rect(x + 6, top + (shape === 0 ? wide * 0.4 : 0) + 10, wide - 12, tall - 10, `url(#${id})`);
    x += wide + random.between(-4, 14);
  }
  const cell = random.integer(11, 15);
  const panes =
    rect(1, 2, 5, 6, hour.light) +
    rect(cell + 1, cell + 2, 5, 6, hour.light) +
    (hour.night ? rect(cell * 2 + 1, 2, 5, 6, '#ffb45e') : '');
  return (
    towers +
    `<pattern id="${id}" width="${cell * 3}" height="${cell * 2}" patternUnits="userSpaceOnUse">${panes}</pattern>` +
    `<g opacity="${lit}">${windows}</g>`
  );
}

/** Water down to the lower edge. @param {Random} random @param {number} width @param {number} height @param {number} top @param {Hour} hour */
export function water(random, width, height, top, hour) {
  const glints = repeat(42, () => {
    const y = random.between(top + 6, height);
    const near = (y - top) / (height - top);
    return rect(
      random.between(-40, width),
      y,
      random.between(20, 90) * (0.4 + near),
      1.5 + near * 3,
      hour.light,
      2,
    );
  });
  return (
    gradient('water', hour.water) +
    rect(0, top, width, height - top, 'url(#water)') +
    `<g opacity=".28">${glints}</g>`
  );
}

export const cottons = [
  '#e4572e',
  '#2e86ab',
  '#f2b134',
  '#3b8d5b',
  '#8d5a97',
  '#f4f1de',
  '#d86c8a',
  '#35506b',
];
const skins = ['#f2c9a1', '#e8b48a', '#d99f75', '#f6d5b5'];
const hairs = ['#22201f', '#3a2a22', '#1b1f2a', '#5b4033', '#8f8a86'];

/**
 * Somebody standing, seen from the front or back; `tall` from feet to crown.
 * @param {Random} random @param {number} x @param {number} feet @param {number} tall @param {string} [dark] one colour for a silhouette
 */
export function person(random, x, feet, tall, dark) {
  const unit = tall / 8;
  const [skin, hair, top, legs] = dark
    ? [dark, dark, dark, dark]
    : [
        random.pick(skins),
        random.pick(hairs),
        random.pick(cottons),
        random.pick(['#2f3b52', '#4b4f58', '#6b5a4a', '#23252b']),
      ];
  const step = random.between(0.1, 0.6) * unit;
  return (
    stroke(
      `M${round(x - unit * 0.35)} ${round(feet - unit * 3.7)}L${round(x - unit * 0.35 - step)} ${round(feet)}`,
      legs,
      round(unit * 0.68),
    ) +
    stroke(
      `M${round(x + unit * 0.35)} ${round(feet - unit * 3.7)}L${round(x + unit * 0.35 + step)} ${round(feet)}`,
      legs,
      round(unit * 0.68),
    ) +
    stroke(
      `M${round(x - unit * 0.8)} ${round(feet - unit * 6.1)}L${round(x - unit * 1.15)} ${round(feet - unit * 3.9)}M${round(x + unit * 0.8)} ${round(feet - unit * 6.1)}L${round(x + unit * 1.15)} ${round(feet - unit * 3.9)}`,
      top,
      round(unit * 0.5),
    ) +
    rect(x - unit, feet - unit * 6.5, unit * 2, unit * 3.2, top, unit * 0.7) +
    circle(x, feet - unit * 7.25, unit * 0.72, skin) +
    path(
      `M${round(x - unit * 0.76)} ${round(feet - unit * 7.2)}a${round(unit * 0.76)} ${round(unit * 0.82)} 0 0 1 ${round(unit * 1.52)} 0q${round(-unit * 0.7)} ${round(-unit * 0.5)} ${round(-unit * 1.52)} 0Z`,
      hair,
    )
  );
}

/** @param {Random} random @param {number} width @param {number} feet @param {number} tall @param {number} count @param {string} [dark] */
export const crowd = (random, width, feet, tall, count, dark) =>
  repeat(count, (index) =>
    person(
      random,
      ((index + random.between(0.2, 0.8)) * width) / count,
      feet + random.between(-8, 8),
      tall * random.between(0.88, 1.08),
      dark,
    ),
  );

/** A round tree or a bush. @param {Random} random @param {number} x @param {number} foot @param {number} tall @param {string[]} [greens] */
export function tree(random, x, foot, tall, greens = ['#3f7d4f', '#55965f', '#6fae72']) {
  const crown = repeat(7, () =>
    circle(
      x + random.between(-0.26, 0.26) * tall,
      foot - tall * random.between(0.5, 0.86),
      tall * random.between(0.13, 0.2),
      random.pick(greens),
    ),
  );
  return rect(x - tall * 0.03, foot - tall * 0.55, tall * 0.06, tall * 0.55, '#6b4f3a') + crown;
}
