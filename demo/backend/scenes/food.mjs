/*
 * Draws food seen from above as strings of SVG markup. Each exported scene fixes a centre and a
 * radius first, sizes its main parts from them and joins the pieces with +, so the order of the
 * terms is the paint order: table, plate, food, then loose items. Choices come from the random
 * object passed in, which the helpers share, so adding, removing or moving a draw can change what
 * later draws get. Exports become entries in the scenes record of index.mjs, so helpers stay
 * unexported and a scene name must not repeat one from another file.
 */
import { backdrop, circle, ellipse, path, rect, repeat, stroke } from './shapes.mjs';

/** @typedef {import('./index.mjs').Scene} Scene */
/** @typedef {import('./shapes.mjs').Random} Random */

const tables = [
  ['#b9825a', '#96623f'],
  ['#e9dfcf', '#d3c3aa'],
  ['#3f5f5a', '#2c4642'],
  ['#6b7a8f', '#4c5a70'],
  ['#d9a08a', '#c07f68'],
];

/** Table seen from above, with its grain. @param {Random} random @param {number} width @param {number} height */
function table(random, width, height) {
  // One pick yields both tones, so they stay a matching pair. The nine lines start at index *
  // height / 9, which on a 900 high canvas gives 0, 100 and so on to 800.
  const [light, dark] = random.pick(tables);
  return (
    backdrop(width, height, [light, dark]) +
    `<g opacity=".18">${repeat(9, (index) => rect(0, (index * height) / 9, width, 3, '#000'))}</g>`
  );
}

/** @param {number} x @param {number} y @param {number} radius @param {string} [glaze] */
const plate = (x, y, radius, glaze = '#fbf9f3') =>
  ellipse(x + radius * 0.05, y + radius * 0.08, radius * 1.03, radius * 1.03, '#000', 0.22) +
  circle(x, y, radius, glaze) +
  circle(x, y, radius * 0.82, '#000', 0.05) +
  circle(x, y, radius * 0.78, glaze);

/** @param {number} x @param {number} y @param {number} tall @param {string} colour */
const chopsticks = (x, y, tall, colour) =>
  stroke(`M${x} ${y}l${tall * 0.12} ${tall}M${x + 24} ${y}l${tall * 0.1} ${tall}`, colour, 9);

/** @param {Random} random @param {number} x @param {number} y @param {number} radius @param {string[]} colours @param {number} count @param {number} size */
const scatter = (random, x, y, radius, colours, count, size) =>
  repeat(count, () => {
    // The square root spreads the pieces evenly over the disc. A draw of 0.25 gives half the
    // radius, so a quarter of the pieces fall in the inner half, which holds a quarter of the
    // area; without the root they would crowd the middle.
    const [turn, far] = [random.between(0, 6.28), Math.sqrt(random.next()) * radius];
    return ellipse(
      x + Math.cos(turn) * far,
      y + Math.sin(turn) * far,
      size * random.between(0.7, 1.3),
      size * random.between(0.5, 0.9),
      random.pick(colours),
    );
  });

/** Rice or roast on a plate with small dishes around it. @type {Scene} */
export function dish(random, width, height) {
  // The cap takes over above a height of 825. Below it the plate spans 0.12 to 0.92 of the height,
  // and its shadow still ends inside the canvas at about 0.96.
  const radius = Math.min(height * 0.4, 330);
  const [x, y] = [width * random.between(0.42, 0.58), height * 0.52];
  // Indexes the list of three foods below, so a fourth entry needs a higher upper bound here.
  const kind = random.integer(0, 2);
  // The entries are functions and only the chosen one is called, so the other two make no draws.
  // In the first, the slices turn from -28 to -3 degrees around the plate centre, which fans them
  // out.
  const food = [
    // Rice with slices of roast and greens.
    () =>
      scatter(random, x - radius * 0.2, y, radius * 0.42, ['#fffdf5', '#f4efdf', '#fff'], 160, 10) +
      repeat(
        6,
        (index) =>
          `<g transform="rotate(${-28 + index * 5} ${x} ${y})">${rect(x + radius * 0.02, y - radius * 0.42 + index * radius * 0.13, radius * 0.5, radius * 0.11, '#8f3b24', 12)}${rect(x + radius * 0.04, y - radius * 0.4 + index * radius * 0.13, radius * 0.46, radius * 0.05, '#c9714a', 8)}</g>`,
      ) +
      repeat(7, (index) =>
        stroke(
          `M${x - radius * 0.52 + index * 16} ${y + radius * 0.3}q26 40 70 ${38 - index * 3}`,
          random.pick(['#4f8a3f', '#6fae55', '#3f7436']),
          13,
        ),
      ),
    // Dumplings in a basket.
    () =>
      circle(x, y, radius * 0.78, '#d9a865') +
      circle(x, y, radius * 0.7, '#f0d8a8') +
      repeat(7, (index) => {
        // Six dumplings sit 1.047 radians (60 degrees) apart on a ring and the seventh, at index
        // 6, takes the middle. Neighbours are 0.44 of the radius apart and 0.38 wide, so they do
        // not touch.
        const [turn, far] = [index * 1.047, index === 6 ? 0 : radius * 0.44];
        const [px, py, size] = [x + Math.cos(turn) * far, y + Math.sin(turn) * far, radius * 0.19];
        return (
          circle(px, py + 5, size, '#000', 0.15) +
          circle(px, py, size, '#fdf8ec') +
          repeat(8, (fold) =>
            stroke(
              `M${px} ${py}L${px + Math.cos(fold * 0.785) * size * 0.7} ${py + Math.sin(fold * 0.785) * size * 0.7}`,
              '#dfd2b8',
              4,
            ),
          ) +
          circle(px, py, size * 0.18, random.pick(['#f2a13a', '#7cb342']))
        );
      }),
    // A mixed fry with an egg on top.
    () =>
      scatter(random, x, y, radius * 0.6, ['#e8b04a', '#f6d27a', '#d98a3a', '#fff3d6'], 150, 13) +
      scatter(random, x, y, radius * 0.55, ['#4f8a3f', '#d9483b', '#e8743b'], 36, 11) +
      path(
        `M${x - radius * 0.3} ${y}q-20 -90 70 -90q60 -30 110 30q50 60 -10 110q-60 50 -120 20q-50 0 -50 -70Z`,
        '#fffdf8',
      ) +
      circle(x + 16, y - 8, radius * 0.13, '#f7a823') +
      circle(x + 4, y - 20, radius * 0.035, '#fff', 0.8),
  ][kind]();
  // The food string is already built here, so its draws come before the table's pick although it
  // is painted later. The side plates may cross the canvas edge: at 1000 by 900 the left one has
  // its centre at 80 and a radius of 112.
  return (
    table(random, width, height) +
    plate(width * 0.08, height * 0.2, radius * 0.34, '#dfe8ea') +
    circle(width * 0.08, height * 0.2, radius * 0.22, '#7a2f1f') +
    plate(width * 0.94, height * 0.84, radius * 0.4, '#f4ead6') +
    scatter(random, width * 0.94, height * 0.84, radius * 0.26, ['#6fae55', '#4f8a3f', '#a6cf7a'], 40, 11) +
    plate(x, y, radius) +
    food +
    chopsticks(width * 0.88, height * 0.08, height * 0.56, '#4a2f26')
  );
}

/** @type {Scene} */
export function noodles(random, width, height) {
  const radius = Math.min(height * 0.42, 340);
  const [x, y] = [width * random.between(0.44, 0.56), height * 0.52];
  const broth = random.pick(['#d98f3f', '#c2562f', '#e8cf95', '#8a5230']);
  // Slightly more than the 0.78 inner disc of the plate, so the broth covers that disc and leaves
  // a thin part of the darker ring around it.
  const inner = radius * 0.8;
  return (
    table(random, width, height) +
    plate(x, y, radius, random.pick(['#2f4858', '#f4efe2', '#a83a2e'])) +
    circle(x, y, inner, broth) +
    repeat(26, (index) => {
      // Starting points lean to the left because the strands run mostly to the right. Offsets
      // scale with the bowl but strand lengths are plain pixels, and nothing clips them.
      const [dx, dy] = [random.between(-0.6, 0.5) * inner, random.between(-0.5, 0.6) * inner];
      // The t command mirrors the previous control point, which keeps the bend smooth. Strands 0,
      // 3, 6 and so on get the darker tone, as index % 3 is 0 there.
      return stroke(
        `M${x + dx} ${y + dy}q${random.between(20, 90)} ${random.between(-60, 60)} ${random.between(30, 110)} ${random.between(-20, 30)}t${random.between(-60, 30)} ${random.between(10, 46)}`,
        index % 3 ? '#f7e2a6' : '#ecca7a',
        8,
      );
    }) +
    circle(x - inner * 0.45, y - inner * 0.35, inner * 0.25, '#fffaf0') +
    circle(x - inner * 0.45, y - inner * 0.35, inner * 0.14, '#f4a62a') +
    repeat(3, (index) =>
      ellipse(
        x + inner * 0.35 + index * 22,
        y - inner * 0.4 + index * 40,
        inner * 0.26,
        inner * 0.15,
        index % 2 ? '#c77f66' : '#b56a52',
      ),
    ) +
    repeat(24, () =>
      circle(
        x + random.between(-0.6, 0.6) * inner,
        y + random.between(-0.1, 0.7) * inner,
        7,
        random.pick(['#5fa04a', '#86c06a']),
      ),
    ) +
    rect(x - inner * 0.1, y - inner * 0.95, inner * 0.3, inner * 0.42, '#23402f', 5) +
    chopsticks(width * 0.9, height * 0.1, height * 0.6, '#2b2422')
  );
}

/** @type {Scene} */
export function dessert(random, width, height) {
  const radius = Math.min(height * 0.38, 320);
  const [x, y] = [width / 2, height * 0.54];
  const cream = random.pick(['#f9d3dc', '#fdf3dc', '#cfe6c4', '#8a5a44']);
  const berries = random.pick([
    ['#d9314a', '#f0566b'],
    ['#f2a13a', '#f7c35f'],
    ['#4a4f9a', '#6a70bf'],
  ]);
  // The top reuses the upper corners of the side face, so the two meet without a gap. Cake and
  // cups are both built before the choice between them, which costs no draws since neither uses
  // random.
  const cake =
    path(
      `M${x - radius * 0.5} ${y + radius * 0.3}V${y - radius * 0.12}L${x + radius * 0.52} ${y - radius * 0.3}V${y + radius * 0.2}Z`,
      '#f0cf95',
    ) +
    repeat(2, (index) =>
      stroke(
        `M${x - radius * 0.49} ${y + radius * (0.02 + index * 0.14)}L${x + radius * 0.51} ${y + radius * (-0.14 + index * 0.15)}`,
        cream,
        13,
      ),
    ) +
    path(
      `M${x - radius * 0.5} ${y - radius * 0.12}L${x - radius * 0.08} ${y - radius * 0.5}L${x + radius * 0.52} ${y - radius * 0.3}Z`,
      cream,
    );
  const cups = repeat(3, (index) => {
    // Puts the three cups at -0.52, 0 and 0.52 of the radius. The widest swirl spans 0.44, which
    // leaves a gap of 0.08 between cups.
    const cx = x + (index - 1) * radius * 0.52;
    return (
      path(
        `M${cx - radius * 0.19} ${y + radius * 0.02}h${radius * 0.38}l${-radius * 0.06} ${radius * 0.3}h${-radius * 0.26}Z`,
        '#d98a5a',
      ) +
      repeat(4, (swirl) =>
        ellipse(cx, y - swirl * radius * 0.09, radius * (0.22 - swirl * 0.05), radius * 0.075, cream),
      ) +
      circle(cx, y - radius * 0.36, radius * 0.055, berries[0])
    );
  });
  return (
    table(random, width, height) +
    plate(x, y, radius) +
    (random.chance(0.6) ? cake : cups) +
    repeat(8, () => {
      // The vertical range keeps the berries in front of the dessert. The farthest corner is about
      // 0.81 of the radius from the centre, still on the plate.
      const [bx, by] = [x + random.between(-0.55, 0.5) * radius, y + random.between(0.38, 0.6) * radius];
      return circle(bx, by, radius * 0.06, random.pick(berries)) + circle(bx - 5, by - 6, 5, '#fff', 0.5);
    }) +
    repeat(5, () => ellipse(x + random.between(-0.3, 0.3) * radius, y + radius * 0.52, 17, 8, '#6fae55')) +
    stroke(`M${width * 0.92} ${height * 0.2}v${height * 0.5}`, '#cfd4d6', 13) +
    ellipse(width * 0.92, height * 0.18, 25, 46, '#cfd4d6')
  );
}

/** @type {Scene} */
export function coffee(random, width, height) {
  const radius = Math.min(height * 0.3, 250);
  // Held left of the middle to leave room for the sheet, which starts at 0.7 of the width.
  const [x, y] = [width * random.between(0.36, 0.46), height * 0.52];
  // Neither branch draws again after the chance. The first stacks five leaves from -0.5 to 0.3 of
  // the radius, each narrower than the one above; the second is a single heart.
  const art = random.chance(0.5)
    ? repeat(5, (index) =>
        path(
          `M${x} ${y - radius * (0.5 - index * 0.2)}q${-radius * (0.5 - index * 0.06)} ${radius * 0.04} ${-radius * (0.34 - index * 0.04)} ${radius * 0.2}q${radius * 0.2} ${radius * 0.02} ${radius * (0.34 - index * 0.04)} ${-radius * 0.06}q${radius * 0.14} ${radius * 0.08} ${radius * (0.34 - index * 0.04)} ${radius * 0.06}q${radius * 0.16} ${-radius * 0.16} ${-radius * (0.34 - index * 0.04)} ${-radius * 0.2}Z`,
          '#f8e8cf',
        ),
      )
    : path(
        `M${x} ${y + radius * 0.46}C${x - radius * 0.9} ${y - radius * 0.1} ${x - radius * 0.4} ${y - radius * 0.6} ${x} ${y - radius * 0.2}C${x + radius * 0.4} ${y - radius * 0.6} ${x + radius * 0.9} ${y - radius * 0.1} ${x} ${y + radius * 0.46}Z`,
        '#f8e8cf',
      );
  // The handle goes before the cup, which hides its inner end from 0.8 to 1 radius. The beans turn
  // around one shared point, so a shift of up to 70 either way and a turn of 0 to 180 degrees
  // spread them in all directions.
  return (
    table(random, width, height) +
    plate(x, y, radius * 1.36, '#f4efe4') +
    rect(x + radius * 0.8, y - radius * 0.12, radius * 0.55, radius * 0.24, '#fff', 24) +
    circle(x, y, radius, '#fff') +
    circle(x, y, radius * 0.87, '#a9683f') +
    circle(x, y, radius * 0.8, '#bd7c4e') +
    art +
    rect(width * 0.7, height * 0.18, width * 0.24, height * 0.5, '#fbf7ee', 8) +
    repeat(7, (index) =>
      rect(
        width * 0.73,
        height * 0.25 + index * height * 0.05,
        width * (index % 3 === 2 ? 0.1 : 0.18),
        5,
        '#b9b2a4',
        3,
      ),
    ) +
    repeat(
      6,
      () =>
        `<g transform="rotate(${random.integer(0, 180)} ${width * 0.8} ${height * 0.84})">${ellipse(width * 0.8 + random.between(-70, 70), height * 0.84, 20, 13, '#5b3a28')}</g>`,
    )
  );
}
