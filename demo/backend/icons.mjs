/** White glyphs on a canvas of 100 by 100, with the colours behind them. @type {Record<string, [string, string, string]>} */
const glyphs = {
  bag: [
    '#e86f9a',
    '#c2436f',
    '<path d="M26 40h48l5 40H21z"/><path d="M38 46V34a12 12 0 0 1 24 0v12" fill="none" stroke="#fff" stroke-width="6"/>',
  ],
  ball: [
    '#f08a3c',
    '#d1602a',
    '<circle cx="50" cy="50" r="29"/><path d="M50 36l13 10-5 15H42l-5-15zM50 21v15M63 46l14-5M58 61l9 12M42 61l-9 12M37 46l-14-5" fill="#d1602a" stroke="#d1602a" stroke-width="4"/>',
  ],
  book: ['#8d6bd0', '#6544ad', '<path d="M20 28q16-6 28 3v46q-12-8-28-3zM80 28q-16-6-28 3v46q12-8 28-3z"/>'],
  bowl: [
    '#f2a13a',
    '#db7420',
    '<path d="M18 48h64q0 22-18 30H36Q18 70 18 48z"/><path d="M38 20q8 8 0 18M52 16q8 10 0 22M66 20q8 8 0 18" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round"/>',
  ],
  cart: [
    '#2fa37c',
    '#1b7a5b',
    '<path d="M16 24h12l9 34h36l8-24H33" fill="none" stroke="#fff" stroke-width="7" stroke-linejoin="round"/><circle cx="42" cy="73" r="7"/><circle cx="68" cy="73" r="7"/>',
  ],
  chart: [
    '#3d7fd0',
    '#255cab',
    '<rect x="22" y="54" width="13" height="24" rx="2"/><rect x="43" y="40" width="13" height="38" rx="2"/><rect x="64" y="24" width="13" height="54" rx="2"/>',
  ],
  city: [
    '#e0524a',
    '#b9332f',
    '<path d="M18 80V46h18v34zM40 80V22h21v58zM65 80V38h17v42z"/><path d="M46 32h9M46 44h9M46 56h9M71 48h6M71 60h6M24 56h6M24 67h6" stroke="#c9403a" stroke-width="4"/>',
  ],
  coupon: [
    '#ef6f53',
    '#cc4a30',
    '<path d="M16 32h68v12a7 7 0 0 0 0 14v12H16V58a7 7 0 0 0 0-14z"/><path d="M42 62l18-22" stroke="#cc4a30" stroke-width="5"/><circle cx="42" cy="43" r="5" fill="#cc4a30"/><circle cx="60" cy="59" r="5" fill="#cc4a30"/>',
  ],
  game: [
    '#7a62d6',
    '#553fb0',
    '<path d="M30 32h40q14 0 16 20t-5 24q-8 2-16-12H35Q27 78 19 76q-7-4-5-24t16-20z"/><path d="M35 42v14M28 49h14" stroke="#553fb0" stroke-width="5"/><circle cx="63" cy="45" r="4" fill="#553fb0"/><circle cx="71" cy="53" r="4" fill="#553fb0"/>',
  ],
  globe: [
    '#2f93b5',
    '#1b6d8c',
    '<g fill="none" stroke="#fff" stroke-width="6"><circle cx="50" cy="50" r="29"/><ellipse cx="50" cy="50" rx="13" ry="29"/><path d="M21 50h58"/></g>',
  ],
  heart: [
    '#e8566f',
    '#c23350',
    '<path d="M50 79Q18 56 20 39q4-17 19-14 8 2 11 9 3-7 11-9 15-3 19 14 2 17-30 40z"/>',
  ],
  leaf: [
    '#58a857',
    '#3a843c',
    '<path d="M24 72Q12 28 78 22q4 58-42 54l-7 8-6-5z"/><path d="M32 68Q46 46 64 36" stroke="#3a843c" stroke-width="4" fill="none"/>',
  ],
  map: [
    '#3aa6a0',
    '#24807b',
    '<path d="M50 84Q26 56 26 42a24 24 0 0 1 48 0q0 14-24 42z"/><circle cx="50" cy="42" r="9" fill="#24807b"/>',
  ],
  member: [
    '#e0a52f',
    '#b97f14',
    '<path d="M18 70l-4-38 19 14 17-24 17 24 19-14-4 38z"/><rect x="19" y="74" width="62" height="7" rx="3"/>',
  ],
  music: ['#d2609f', '#aa3d7a', '<path d="M38 26l38-8v44a10 9 0 1 1-7-8V34l-24 5v32a10 9 0 1 1-7-8z"/>'],
  news: [
    '#4a63c8',
    '#3146a0',
    '<path d="M20 26h50v44a6 6 0 0 0 12 0V38h-6" fill="none" stroke="#fff" stroke-width="6"/><path d="M20 26v44q0 6 6 6h50" fill="none" stroke="#fff" stroke-width="6"/><path d="M30 38h30M30 50h30M30 62h18" stroke="#fff" stroke-width="6"/>',
  ],
  phone: [
    '#5a6c86',
    '#3b4b62',
    '<rect x="32" y="17" width="36" height="66" rx="7"/><rect x="37" y="26" width="26" height="43" fill="#3b4b62"/><circle cx="50" cy="76" r="3" fill="#3b4b62"/>',
  ],
  plane: [
    '#3b9fe0',
    '#1f76b5',
    '<path d="M82 22q6 7-6 18L66 50l6 28-7 6-12-24-13 12 1 11-5 4-6-13-13-6 4-5 11 1 12-13L20 39l6-7 28 6 10-10q11-12 18-6z"/>',
  ],
  star: ['#b565c9', '#8c41a1', '<path d="M50 17l10 22 24 3-18 16 5 24-21-12-21 12 5-24-18-16 24-3z"/>'],
  sun: [
    '#f4b53c',
    '#e08e1c',
    '<circle cx="50" cy="50" r="16"/><path d="M50 16v10M50 74v10M16 50h10M74 50h10M26 26l7 7M67 67l7 7M74 26l-7 7M33 67l-7 7" stroke="#fff" stroke-width="7" stroke-linecap="round"/>',
  ],
  ticket: [
    '#3f6fe0',
    '#2650b5',
    '<path d="M16 32h68v12a7 7 0 0 0 0 14v12H16V58a7 7 0 0 0 0-14z"/><path d="M62 36v32" stroke="#2650b5" stroke-width="4" stroke-dasharray="5 5"/>',
  ],
  wallet: [
    '#7d6a56',
    '#5c4b3a',
    '<rect x="18" y="30" width="62" height="46" rx="7"/><path d="M24 30l40-10v10" /><rect x="58" y="46" width="26" height="15" rx="6" fill="#5c4b3a"/><circle cx="67" cy="53.500" r="3.500"/>',
  ],
  work: [
    '#5f8f6f',
    '#40704f',
    '<rect x="17" y="36" width="66" height="42" rx="6"/><path d="M38 36v-9h24v9" fill="none" stroke="#fff" stroke-width="6"/><path d="M17 54h66" stroke="#40704f" stroke-width="4"/>',
  ],
};

/** @param {string} brows @param {string} mouth @param {string} [more] */
const face = (brows, mouth, more = '') =>
  `<circle cx="50" cy="50" r="42" fill="#ffcb4c"/><g fill="none" stroke="#664500" stroke-width="5" stroke-linecap="round"><path d="${brows}"/><path d="${mouth}"/></g><circle cx="36" cy="44" r="5" fill="#664500"/><circle cx="64" cy="44" r="5" fill="#664500"/>${more}`;

/** Reactions stand by themselves. @type {Record<string, string>} */
const reactions = {
  like: '<circle cx="50" cy="50" r="42" fill="#2f6fe4"/><path d="M27 46h12v28H27zM43 46l11-22q9 1 7 10l-2 9h13q6 2 4 9l-5 17q-2 5-7 5H43z" fill="#fff"/>',
  happy: face('M28 33q7-6 13-2M59 31q7-4 13 2', 'M30 58q20 24 40 0'),
  touched: face(
    'M28 36q6-6 14-3M58 33q8-3 14 3',
    'M40 66q10-7 20 0',
    '<path d="M31 52q-9 14 0 18 9-4 0-18z" fill="#5dadec"/>',
  ),
  angry: face('M27 32l15 7M73 32l-15 7', 'M36 68q14-13 28 0').replace('#ffcb4c', '#f4764f'),
};

/** @param {string} content */
const svg = (content) =>
  Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="192" height="192" viewBox="0 0 100 100">${content}</svg>`,
  );

/** @param {string} name @param {boolean} plain without its colours */
export function icon(name, plain) {
  // Reactions are looked up first, so a name added to both tables would give the reaction and hide
  // the glyph.
  const reaction = reactions[name];
  // The plain form is the same drawing behind a grey filter at half strength, so a new reaction
  // needs no second drawing. No square is painted here: the disc of radius 42 leaves the corners
  // transparent.
  if (reaction) return svg(plain ? `<g opacity=".5" style="filter:grayscale(1)">${reaction}</g>` : reaction);
  // From here on `plain` plays no part: a glyph looks the same with or without it.
  const glyph = glyphs[name];
  // An unknown name gives undefined instead of an error, so a caller has to check before using the
  // result as a buffer.
  if (!glyph) return undefined;
  // The second colour often returns inside the shape to cut out details, as '#24807b' does for the
  // hole in `map`; change both together.
  const [light, dark, shape] = glyph;
  // The gradient runs from the top left to the bottom right corner. The square comes before the
  // shape because SVG paints in document order. White is inherited from the group, so a shape
  // names a fill only where it differs, such as "none" for outlines.
  return svg(
    `<linearGradient id="g" x2="1" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient>` +
      `<rect width="100" height="100" fill="url(#g)"/><g fill="#fff">${shape}</g>`,
  );
}

/**
 * Only the starting point is absolute, so `y` moves the whole cloud: 8 puts its base at 78, lower
 * down, and -8 at 62.
 */
const cloud = (/** @type {string} */ fill, y = 0) =>
  `<path d="M26 ${70 + y}a15 15 0 0 1 1-30 21 21 0 0 1 40-5 18 18 0 0 1 7 35z" fill="${fill}"/>`;
/**
 * Steps of 0.785, about an eighth of a turn, spread the eight rays around the disc. They run from
 * r + 7 to r + 15: for `sunAt(50, 50, 22)` the first goes from x 79 to 87 at y 50. Keep the centre
 * at least r + 15, plus half the stroke, from the edges, or rays get cut off.
 */
const sunAt = (/** @type {number} */ x, /** @type {number} */ y, /** @type {number} */ r) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="#f9b233"/><g stroke="#f9b233" stroke-width="5" stroke-linecap="round">${Array.from(
    { length: 8 },
    (_, index) => {
      const [dx, dy] = [Math.cos(index * 0.785), Math.sin(index * 0.785)];
      return `<path d="M${x + dx * (r + 7)} ${y + dy * (r + 7)}L${x + dx * (r + 15)} ${y + dy * (r + 15)}"/>`;
    },
  ).join('')}</g>`;
/**
 * Fixed in place from y 54 to 97, so it does not follow the cloud's shift. In `thunder` the
 * cloud's base lies at 62, and the bolt must be added after it to show in front.
 */
const bolt = '<path d="M53 54L38 80h11l-5 17 19-25H52l7-18z" fill="#f9b233"/>';
/**
 * Each drop falls from y 76 to 90 and leans 5 to the left. The clouds above are raised by 6, to a
 * base of 64, which leaves a gap.
 */
const drops =
  '<path d="M34 76l-5 14M50 76l-5 14M66 76l-5 14" stroke="#3b9fe0" stroke-width="6" stroke-linecap="round"/>';
/**
 * The card leaves a margin of 4 on each side. The thermometer of `warning-hot` repeats its card's
 * colour for the mercury, so the two must change together.
 */
const warning = (/** @type {string} */ colour, /** @type {string} */ shape) =>
  `<rect x="4" y="4" width="92" height="92" rx="14" fill="${colour}"/>${shape}`;

/** @param {string} name @param {boolean} dark */
export function weatherIcon(name, dark) {
  // Dark mode takes the lighter grey so that clouds stand out. It changes the four drawings with a
  // grey cloud; `sunny` and the warnings stay the same.
  const grey = dark ? '#c9d3de' : '#9fb0c0';
  /** @type {Record<string, string>} */
  const drawings = {
    sunny: sunAt(50, 50, 22),
    'partly-cloudy': sunAt(64, 36, 17) + cloud(grey, 8),
    cloudy: cloud(grey),
    rain: cloud(grey, -6) + drops,
    thunder: cloud(grey, -8) + bolt,
    'warning-hot': warning(
      '#d9483b',
      '<path d="M42 20a8 8 0 0 1 16 0v36a16 16 0 1 1-16 0z" fill="#fff"/><path d="M50 34v36" stroke="#d9483b" stroke-width="7"/><circle cx="50" cy="69" r="9" fill="#d9483b"/>',
    ),
    'warning-thunder': warning('#3b4b62', '<path d="M56 12L28 56h18l-8 32 34-46H52z" fill="#ffd45f"/>'),
    'warning-rain': warning('#f4b53c', `<g transform="translate(0 -4)">${cloud('#fff', -6)}${drops}</g>`),
  };
  // As in `icon`, an unknown name gives undefined; only a drawing that exists is wrapped into a
  // buffer.
  return drawings[name] && svg(drawings[name]);
}
