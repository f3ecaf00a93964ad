/*
 * Draws city pictures as SVG markup: each scene takes a random source, a width and a height and
 * returns one string of shapes. SVG paints later shapes over earlier ones, so the order of the
 * joined strings is the order from back to front. Parts built before the return take their random
 * values before the sky does, so moving them changes which value goes to which shape. Heights are
 * mostly shares of the picture, while many horizontal steps are fixed and fill about 1000 units.
 */
import {
  backdrop,
  circle,
  cottons,
  crowd,
  ellipse,
  gradient,
  hours,
  path,
  person,
  rect,
  repeat,
  ridge,
  sky,
  skyline,
  stroke,
  tree,
  water,
} from './shapes.mjs';

/** @typedef {import('./index.mjs').Scene} Scene */

/** @type {Scene} */
export function harbour(random, width, height) {
  // One hour goes to the sky, hills, buildings and water alike, so that their colours agree.
  const hour = random.pick(hours);
  const shore = height * random.between(0.6, 0.68);
  const boat = random.between(200, 800);
  // The waterline of the vessel, 45% of the way from the shore to the bottom edge: with a height
  // of 600 and the shore at 360 it lies at 468.
  const deck = shore + (height - shore) * 0.45;
  // Either of two vessels, both centred on boat: a hull with two red sails, or a green hull with
  // two decks. The seven windows of the latter run from boat - 66 to boat + 66, so a change of
  // their number or step needs a new start to stay centred.
  const junk = random.chance(0.5)
    ? path(`M${boat - 70} ${deck}q70 34 140 0l-14 26h-112Z`, '#4d2f2a') +
      path(
        `M${boat - 46} ${deck - 6}q-10 -70 34 -112q14 60 6 112ZM${boat + 2} ${deck - 6}q-6 -90 46 -136q18 76 6 136Z`,
        '#c8473b',
      )
    : path(`M${boat - 95} ${deck}h190l-22 28h-146Z`, '#2f6b4a') +
      rect(boat - 74, deck - 26, 148, 27, '#f5f3ea', 5) +
      rect(boat - 50, deck - 46, 98, 22, '#2f6b4a', 5) +
      repeat(7, (index) => rect(boat - 66 + index * 20, deck - 20, 12, 11, '#5d7f92', 2));
  // The far buildings get the greater heights, so they show above the near ones. The near row's
  // base lies 4 units below the shore and the water is painted after it, which makes the two
  // overlap.
  return (
    sky(random, width, height, hour) +
    ridge(random, width, height, shore, height * 0.3, hour.far) +
    skyline(random, width, shore, height * 0.12, height * 0.3, hour.mid, hour, 'far') +
    skyline(random, width, shore + 4, height * 0.05, height * 0.17, hour.near, hour, 'near') +
    water(random, width, height, shore, hour) +
    junk
  );
}

/** @type {Scene} */
export function night(random, width, height) {
  // A fixed entry, not a draw: the light is the same in every picture of this scene.
  const hour = hours[3];
  const ground = height * 0.86;
  return (
    sky(random, width, height, hour) +
    skyline(random, width, ground, height * 0.28, height * 0.62, hour.mid, hour, 'far') +
    skyline(random, width, ground, height * 0.12, height * 0.36, hour.near, hour, 'near') +
    rect(0, ground, width, height - ground, '#0c1124') +
    repeat(6, (index) => {
      // Six lamps at 60, 240 and so on up to 960. The faint halo comes first, then the post, and
      // the bulb covers the top of the post.
      const x = 60 + index * 180;
      return (
        circle(x, ground - 90, 46, '#ffd873', 0.1) +
        rect(x - 2, ground - 90, 4, 94, '#3b4468') +
        circle(x, ground - 90, 8, '#ffe7a3')
      );
    }) +
    crowd(random, width, height - 12, height * 0.16, 5, '#05081a')
  );
}

/** @type {Scene} */
export function estate(random, width, height) {
  const hour = hours[random.integer(0, 1)];
  // In each set the first two tones are walls, taken in turn by neighbouring blocks, and the third
  // is the strip along a block's left edge.
  const tones = random.pick([
    ['#e8a598', '#f3d9c4', '#d9786c'],
    ['#9ccbc0', '#e9efd9', '#5f9e94'],
    ['#f1cd85', '#f8ecd0', '#d9a24b'],
    ['#a9b8df', '#e6eaf5', '#7587bd'],
  ]);
  const ground = height * 0.88;
  const count = random.integer(3, 5);
  // Each block has an equal slot. With a width of 1000 and four blocks a slot is 250: the wall
  // starts 8 in and is 234 wide, which leaves 16 between blocks.
  const wide = width / count;
  const blocks = repeat(count, (block) => {
    const x = block * wide + 8;
    const top = height * random.between(0.08, 0.26);
    // Only whole rows of 30 count, so the lowest windows end at least 5 above the ground. From a
    // top of 100 to a ground of 528 there are 14 rows, the last from 500 to 515.
    const rows = Math.floor((ground - top) / 30);
    const flats = repeat(rows, (row) =>
      repeat(4, (column) => {
        // Four columns share the slot less 38. In a slot of 250 they are 53 apart and each window
        // is 43 wide, so the last one ends 18 short of the wall's right edge.
        const [fx, fy] = [x + 14 + column * ((wide - 38) / 4), top + 10 + row * 30];
        // Two cloths hang from the window's lower edge, at fy + 15, under roughly one window in
        // six. This draw comes before the one that lights the window.
        const washing = random.chance(0.16)
          ? rect(fx + 2, fy + 15, 7, 10, random.pick(cottons)) +
            rect(fx + 11, fy + 15, 7, 8, random.pick(cottons))
          : '';
        return rect(fx, fy, (wide - 38) / 4 - 10, 15, random.chance(0.2) ? '#fff3c9' : '#4d6a80') + washing;
      }),
    );
    // The flats must follow the wall and its strip, or the wall would hide them.
    return (
      rect(x, top, wide - 16, ground - top, tones[block % 2], 3) +
      rect(x, top, 9, ground - top, tones[2]) +
      flats
    );
  });
  return (
    sky(random, width, height, hour) +
    blocks +
    rect(0, ground, width, height - ground, '#b9ad97') +
    repeat(5, () => tree(random, random.between(0, width), ground + 12, height * 0.16)) +
    crowd(random, width, height - 10, height * 0.12, 4)
  );
}

/** A street between shops with plain signs. @type {Scene} */
export function street(random, width, height) {
  // The list goes on after these four, as the village scene shows, but a street never gets a later
  // hour.
  const hour = random.pick([hours[0], hours[1], hours[2], hours[3]]);
  // The point towards which the walls, signs and road narrow. It moves sideways by chance, so one
  // side of the street can be wider than the other.
  const [cx, cy] = [width * random.between(0.42, 0.58), height * 0.52];
  const walls = random.shuffle(['#c9b79c', '#a8b5a2', '#c49a85', '#9aa9b8', '#d6c6a8']);
  const signs = repeat(9, (index) => {
    const left = index % 2 === 0;
    // Nearness to the viewer, from 11/12 for the first sign down to 1/4 for the ninth. It sets
    // both size and distance from the middle: the first is about 110 in size, the last about 40
    // and much closer to cx.
    const depth = 1 - (index + 1) / 12;
    const x = left ? cx - depth * cx * 0.82 : cx + depth * (width - cx) * 0.82;
    const size = depth * 105 + 14;
    const y = cy - depth * height * random.between(0.2, 0.46);
    const tone = random.pick(['#d93a3a', '#1f7a5c', '#f0b429', '#2a5fa8', '#e86f9a']);
    // A left sign reaches right from x and a right one reaches left to x, so both hang towards the
    // middle of the street. The two small circles take the sign's own tone, on the pale panel.
    return (
      rect(left ? x : x - size * 0.5, y, size * 0.5, size * 1.15, tone, 5) +
      rect((left ? x : x - size * 0.5) + size * 0.1, y + size * 0.12, size * 0.3, size * 0.9, '#fff8e6', 4) +
      circle((left ? x : x - size * 0.5) + size * 0.25, y + size * 0.38, size * 0.08, tone) +
      circle((left ? x : x - size * 0.5) + size * 0.25, y + size * 0.72, size * 0.08, tone)
    );
  });
  // Builds one wall with its lines, dark shop fronts and awning. The far end stops 70 from cx,
  // where the road's far corners lie too, so both numbers must change together. The awning's
  // colour is drawn in each call, and the two sides may differ.
  const side = (/** @type {boolean} */ left, /** @type {string} */ wall) => {
    const edge = left ? 0 : width;
    const near = left ? cx - 70 : cx + 70;
    return (
      path(
        `M${edge} ${-height * 0.2}L${near} ${cy - height * 0.22}V${cy + 20}L${edge} ${height * 0.92}Z`,
        wall,
      ) +
      repeat(4, (row) => {
        // The dashed lines are 20% of the height apart at the picture's edge but 5% at the far
        // end, which gives the wall its depth. For a height of 600 that is 120 against 30.
        const from = -height * 0.05 + row * height * 0.2;
        const to = cy - height * 0.17 + row * height * 0.05;
        return stroke(`M${edge} ${from}L${near} ${to}`, '#fff', 5, 'opacity=".35" stroke-dasharray="34 22"');
      }) +
      path(
        `M${edge} ${height * 0.62}L${near} ${cy + 2}V${cy + 20}L${edge} ${height * 0.92}Z`,
        '#4a4038',
        'opacity=".75"',
      ) +
      path(
        `M${edge} ${height * 0.58}L${near} ${cy - 2}v6L${edge} ${height * 0.66}Z`,
        random.pick(['#d95d4f', '#3d8f7c', '#e8b04a']),
      )
    );
  };
  // The walls cover the edges of the road, and the signs go over the walls. The lower, larger
  // crowd comes last because it stands nearer and must cover the smaller one.
  return (
    sky(random, width, height, hour, 0.5) +
    skyline(random, width, cy + 20, height * 0.1, height * 0.28, hour.mid, hour, 'far') +
    rect(0, cy + 18, width, height, '#a39a8c') +
    path(`M${cx - 70} ${cy + 18}H${cx + 70}L${width} ${height}H0Z`, '#6d6a6a') +
    path(`M${cx - 5} ${cy + 20}h10l46 ${height}h-102Z`, '#e9e2cf', 'opacity=".25"') +
    side(true, walls[0]) +
    side(false, walls[1]) +
    signs +
    crowd(random, width, height * 0.7, height * 0.16, 5) +
    crowd(random, width, height * 0.97, height * 0.36, 3)
  );
}

/** @type {Scene} */
export function rain(random, width, height) {
  // A copy of the first hour with greyer tones. The spread leaves the shared entry untouched and
  // keeps the fields not named here, so the helpers still find all they read from an hour.
  const hour = {
    ...hours[0],
    sky: ['#51606f', '#7f8f9c', '#b4bec4'],
    mid: '#71808c',
    near: '#55636f',
    light: '#f7dca0',
    sun: '#8b98a3',
  };
  const ground = height * 0.74;
  const umbrellas = repeat(6, (index) => {
    // Each umbrella stays in the middle part of its own sixth of the width: at 1200 the first lies
    // between 60 and 140. As size is half the canopy's width, neighbours can still overlap.
    const x = (index + random.between(0.3, 0.7)) * (width / 6);
    const size = random.between(58, 92);
    const y = height * random.between(0.62, 0.72);
    // The canopy is painted over the person and the handle over both. Its lower edge runs back in
    // three scallops of 0.66, 0.67 and 0.67 sizes, which add up to the full width of two sizes;
    // other shares would leave the edge uneven.
    return (
      person(random, x, y + size * 2.7, size * 2.6, '#2c3742') +
      path(
        `M${x - size} ${y}a${size} ${size * 0.85} 0 0 1 ${size * 2} 0q${-size / 3} ${-size * 0.2} ${-size * 0.66} 0q${-size / 3} ${-size * 0.2} ${-size * 0.67} 0q${-size / 3} ${-size * 0.2} ${-size * 0.67} 0Z`,
        random.pick(cottons),
      ) +
      stroke(`M${x} ${y - size * 0.9}V${y + size * 0.9}`, '#2c3742', 4)
    );
  });
  // The streaks come last, in one group at 40% opacity, so they fall over the umbrellas too. They
  // start as high as 20 above the picture, and each runs 34 down and 9 to the left.
  return (
    sky(random, width, height, hour) +
    skyline(random, width, ground, height * 0.2, height * 0.5, hour.mid, hour, 'far') +
    rect(0, ground, width, height - ground, '#5a6872') +
    repeat(14, () =>
      ellipse(
        random.between(0, width),
        random.between(ground + 10, height),
        random.between(30, 100),
        5,
        '#c9d6dd',
        0.35,
      ),
    ) +
    umbrellas +
    `<g opacity=".4">${repeat(90, () => {
      const [x, y] = [random.between(-40, width), random.between(-20, height)];
      return `<path d="M${Math.round(x)} ${Math.round(y)}l-9 34" stroke="#e6eef3" stroke-width="2"/>`;
    })}</g>`
  );
}

/** A road with something on wheels. @param {(x: number, ground: number, unit: number) => string} vehicle @returns {Scene} */
const onTheRoad = (vehicle) => (random, width, height) => {
  // Returns a scene that sets up the road and hands the vehicle its left edge, the ground line and
  // a unit. The unit is 1.1% of the height but at most 7: a height of 600 gives 6.6, and from
  // about 637 it no longer grows. The vehicle is drawn last, over trees and road.
  const hour = random.pick(hours);
  const ground = height * 0.86;
  return (
    sky(random, width, height, hour) +
    skyline(random, width, ground - 40, height * 0.2, height * 0.5, hour.mid, hour, 'far') +
    repeat(6, () => tree(random, random.between(0, width), ground - 30, height * 0.2)) +
    rect(0, ground - 40, width, height, hour.night ? '#2a2e3d' : '#77777c') +
    repeat(8, (index) => rect(index * 140 + 20, ground + 30, 80, 6, '#f1ead6', 3)) +
    vehicle(width * random.between(0.18, 0.3), ground, Math.min(height * 0.011, 7))
  );
};

/**
 * The dark tyre goes first, and the hub, at 45% of its radius, covers the middle.
 */
const wheel = (/** @type {number} */ x, /** @type {number} */ y, /** @type {number} */ radius) =>
  circle(x, y, radius, '#23252b') + circle(x, y, radius * 0.45, '#b8bcc4');

/**
 * A pane fills 82% of its step and the rest is the gap: a step of 60 gives panes of 49.2. The last
 * pane is followed by a gap as well, which counts when a row is fitted to a body.
 */
const panes = (
  /** @type {number} */ count,
  /** @type {number} */ x,
  /** @type {number} */ y,
  /** @type {number} */ step,
  /** @type {number} */ tall,
) => repeat(count, (index) => rect(x + index * step, y, step * 0.82, tall, '#cfe4ee', 5));

/**
 * All measures are in units of u from the left edge and up from the ground. Six panes at steps of
 * 10 start at 4 and end at 62.2, inside the body of 66. The wheels, 3 up with a radius of 4, reach
 * 1 below the ground line.
 */
export const tram = onTheRoad(
  (x, ground, u) =>
    rect(x, ground - u * 58, u * 66, u * 52, '#1f7a5c', u * 3) +
    rect(x, ground - u * 34, u * 66, u * 4, '#f5ecd2') +
    panes(6, x + u * 4, ground - u * 53, u * 10, u * 15) +
    panes(6, x + u * 4, ground - u * 28, u * 10, u * 12) +
    rect(x + u * 6, ground - u * 8, u * 54, u * 5, '#15392d') +
    wheel(x + u * 18, ground - u * 3, u * 4) +
    wheel(x + u * 48, ground - u * 3, u * 4),
);
/**
 * The upper row has eight panes and ends at 82.2 of 86 units; the lower has seven and leaves the
 * front plain. The pale band at 31 to 28.5 fits between the rows, which end at 33 and begin at 27.
 */
export const bus = onTheRoad(
  (x, ground, u) =>
    rect(x, ground - u * 50, u * 86, u * 45, '#c93a3a', u * 4) +
    panes(8, x + u * 4, ground - u * 46, u * 10, u * 13) +
    panes(7, x + u * 4, ground - u * 27, u * 10, u * 12) +
    rect(x, ground - u * 31, u * 86, u * 2.5, '#f8e6c4') +
    wheel(x + u * 18, ground - u * 4, u * 6) +
    wheel(x + u * 68, ground - u * 4, u * 6),
);
/**
 * The cabin tops out at 33 units, exactly where the yellow sign stands. The body is drawn after
 * the cabin and panes and starts at 20, so it hides their lower edges, at 18 and 19.
 */
export const taxi = onTheRoad(
  (x, ground, u) =>
    path(
      `M${x + u * 14} ${ground - u * 18}q${u * 6} ${-u * 15} ${u * 14} ${-u * 15}h${u * 18}q${u * 8} 0 ${u * 17} ${u * 15}Z`,
      '#e9e9ec',
    ) +
    rect(x + u * 31, ground - u * 37, u * 11, u * 4, '#ffd24d', 4) +
    panes(2, x + u * 22, ground - u * 29, u * 17, u * 10) +
    rect(x, ground - u * 20, u * 78, u * 15, '#cf3434', u * 5) +
    circle(x + u * 74, ground - u * 14, u * 2, '#fff2b8') +
    wheel(x + u * 17, ground - u * 4, u * 6) +
    wheel(x + u * 60, ground - u * 4, u * 6),
);
/**
 * Both windows are one path, from 20 to 37 and from 40 to 61 units, and the 3 between them show
 * the cabin as a pillar. The body starts at 19 and covers their foot at 18, so it has to come
 * later.
 */
export const car = onTheRoad(
  (x, ground, u) =>
    path(
      `M${x + u * 12} ${ground - u * 17}q${u * 12} ${-u * 16} ${u * 24} ${-u * 16}h${u * 8}q${u * 14} 0 ${u * 24} ${u * 16}Z`,
      '#35475f',
    ) +
    path(
      `M${x + u * 20} ${ground - u * 18}q${u * 8} ${-u * 12} ${u * 17} ${-u * 12}v${u * 12}ZM${x + u * 40} ${ground - u * 30}h${u * 4}q${u * 9} 0 ${u * 17} ${u * 12}h${-u * 21}Z`,
      '#cfe4ee',
    ) +
    rect(x, ground - u * 19, u * 82, u * 14, '#4d7fb8', u * 6) +
    rect(x + u * 77, ground - u * 15, u * 5, u * 3, '#fff', 2) +
    wheel(x + u * 18, ground - u * 4, u * 6.5) +
    wheel(x + u * 63, ground - u * 4, u * 6.5),
);

/** @type {Scene} */
export function train(random, width, height) {
  const tone = random.pick(['#c8473b', '#2a6fb0', '#3b8d5b', '#8d5a97']);
  const floor = height * 0.76;
  // Every third place stays empty, which leaves five people, at 90, 226, 498, 634 and 906. They
  // are built here but painted last, in front of the band and the straps.
  const passengers = repeat(7, (index) =>
    index % 3 === 2 ? '' : person(random, 90 + index * 136, floor + height * 0.12, height * 0.46),
  );
  // A strap's ring is two discs: one in the train's tone, then a smaller one in the backdrop's
  // upper colour, which looks like a hole. A change of that colour has to be made in both places.
  return (
    backdrop(width, height, ['#dfe6ea', '#f4f5f2']) +
    rect(0, 0, width, height * 0.14, '#c5cfd5') +
    repeat(4, (index) => rect(index * 260 + 30, height * 0.05, 200, 8, '#fff', 4)) +
    repeat(
      4,
      (index) =>
        rect(index * 260 + 30, height * 0.22, 200, height * 0.26, '#6f97ad', 14) +
        rect(index * 260 + 46, height * 0.25, 60, height * 0.2, '#a9c8d6', 8),
    ) +
    rect(0, height * 0.56, width, height * 0.14, tone, 8) +
    rect(0, floor, width, height - floor, '#8b949b') +
    repeat(
      9,
      (index) =>
        stroke(`M${index * 120 + 50} ${height * 0.14}v${height * 0.07}`, '#9aa5ac', 5) +
        circle(index * 120 + 50, height * 0.24, 16, tone) +
        circle(index * 120 + 50, height * 0.24, 9, '#dfe6ea'),
    ) +
    passengers
  );
}

/** @type {Scene} */
export function ferry(random, width, height) {
  const hour = hours[random.integer(0, 2)];
  const shore = height * 0.52;
  const [x, deck] = [width * random.between(0.14, 0.24), height * 0.76];
  // The hull is 98 units long, so the cap of 6.6 keeps it under 647 however tall the picture is. A
  // height of 600 gives 6.3.
  const u = Math.min(height * 0.0105, 6.6);
  // The decks come before the hull, whose top edge at 8 units covers the lower deck's foot at 7.
  // The six pale ellipses follow, 18 units apart, to lie over the bottom of the hull.
  return (
    sky(random, width, height, hour) +
    ridge(random, width, height, shore, height * 0.22, hour.far) +
    skyline(random, width, shore, height * 0.06, height * 0.2, hour.mid, hour, 'far') +
    water(random, width, height, shore, hour) +
    rect(x + u * 14, deck - u * 34, u * 70, u * 13, '#f6f4ea', u * 2) +
    panes(8, x + u * 17, deck - u * 31, u * 8, u * 7) +
    rect(x + u * 4, deck - u * 21, u * 90, u * 14, '#f6f4ea', u * 2) +
    panes(10, x + u * 8, deck - u * 18, u * 8.4, u * 7) +
    rect(x + u * 44, deck - u * 44, u * 9, u * 11, '#f0b429', 4) +
    path(`M${x} ${deck - u * 8}h${u * 98}l${-u * 11} ${u * 14}h${-u * 78}Z`, '#256b4c') +
    repeat(6, (index) => ellipse(x + index * u * 18, deck + u * 7, u * 13, u * 1.6, '#fff', 0.7))
  );
}

/** @type {Scene} */
export function hospital(random, width, height) {
  const floor = height * 0.78;
  // The tree is painted on the blue pane and the white bar over the tree, so it seems to stand
  // outside the window. The two red bars cross at 65 by 65 within the white square of 130, its
  // exact centre.
  return (
    backdrop(width, height, ['#e9f3f3', '#cfe3e3']) +
    rect(0, floor, width, height - floor, '#a9c4c6') +
    rect(120, height * 0.14, 300, height * 0.36, '#8fc3d6', 10) +
    tree(random, 220, height * 0.5, height * 0.28) +
    rect(120, height * 0.31, 300, 6, '#fff') +
    rect(600, height * 0.16, 130, 130, '#fff', 18) +
    rect(648, height * 0.16 + 24, 34, 82, '#d9534f', 6) +
    rect(624, height * 0.16 + 48, 82, 34, '#d9534f', 6) +
    rect(80, floor - 60, 330, 26, '#5f8f99', 10) +
    repeat(3, (index) => rect(100 + index * 130, floor - 40, 12, 60, '#4d727a')) +
    person(random, 620, height * 0.97, height * 0.6) +
    person(random, 800, height * 0.97, height * 0.55)
  );
}

/** @type {Scene} */
export function village(random, width, height) {
  // Only a draw of 3 gives the third hour; the other values give the fifth.
  const hour = hours[random.integer(1, 4) === 3 ? 2 : 4];
  const shore = height * 0.6;
  const houses = repeat(6, (index) => {
    // Houses start about 168 apart. With the greatest shifts and a width of 160 two of them can
    // overlap by 16, and the later one is then in front.
    const [x, wide] = [index * 168 + random.between(-10, 14), random.between(120, 160)];
    const tall = height * random.between(0.13, 0.2);
    const wall = random.pick(['#b8c4c2', '#d9b38c', '#8fb0a9', '#cfc7b0']);
    // The stilts go down from the shore line, and the wall, 6 deeper than its height, covers their
    // tops. Dividing by 3 spreads four legs evenly, 12 in from either side, and the roof juts out
    // 10 beyond each wall.
    return (
      repeat(4, (leg) => rect(x + 12 + leg * ((wide - 30) / 3), shore, 6, height * 0.14, '#5b4636')) +
      rect(x, shore - tall, wide, tall + 6, wall) +
      path(
        `M${x - 10} ${shore - tall}l${wide / 2 + 10} ${-height * 0.07}l${wide / 2 + 10} ${height * 0.07}Z`,
        random.pick(['#a5493d', '#52707a', '#7a6a58']),
      ) +
      rect(x + 18, shore - tall * 0.7, 28, tall * 0.42, '#3f5560') +
      rect(x + wide - 48, shore - tall * 0.75, 26, tall * 0.75, '#6b4f3a')
    );
  });
  // The houses follow the water so that their stilts stand in front of it.
  return (
    sky(random, width, height, hour) +
    ridge(random, width, height, shore, height * 0.34, hour.far) +
    ridge(random, width, height, shore, height * 0.2, hour.mid) +
    water(random, width, height, shore + 4, hour) +
    houses +
    path(`M${width * 0.6} ${height * 0.86}q80 34 170 0l-24 28h-122Z`, '#7a3f33')
  );
}

/** @type {Scene} */
export function office(random, width, height) {
  const hour = hours[random.pick([0, 1, 3])];
  const floor = height * 0.8;
  // Desks of 240 begin at 70, 380 and 690. The person comes first, so that desk and screen hide
  // part of the body. The coloured panel sits 6 inside the dark frame, and the stand is centred
  // under it.
  const desks = repeat(3, (index) => {
    const x = 70 + index * 310;
    return (
      person(random, x + 120, floor + height * 0.1, height * 0.48) +
      rect(x, floor - height * 0.12, 240, 14, '#d8b98f', 4) +
      rect(x + 14, floor - height * 0.12, 10, height * 0.26, '#9c8464') +
      rect(x + 216, floor - height * 0.12, 10, height * 0.26, '#9c8464') +
      rect(x + 30, floor - height * 0.29, 96, height * 0.14, '#2b3340', 6) +
      rect(
        x + 36,
        floor - height * 0.28,
        84,
        height * 0.12,
        random.pick(['#6fb1d8', '#8fd0b5', '#f0c27a']),
        3,
      ) +
      rect(x + 74, floor - height * 0.15, 8, height * 0.03, '#2b3340')
    );
  });
  // Sky and buildings fill the back, and the pale uprights, 245 apart, with the bar along the top
  // turn them into a view through windows.
  return (
    sky(random, width, height, hour) +
    skyline(random, width, floor, height * 0.2, height * 0.55, hour.mid, hour, 'far') +
    repeat(5, (index) => rect(index * 245, 0, 14, floor, '#eef0f0')) +
    rect(0, 0, width, height * 0.06, '#eef0f0') +
    rect(0, floor, width, height - floor, '#bfae98') +
    desks
  );
}

/** @type {Scene} */
export function market(random, width, height) {
  const counter = height * 0.62;
  const fruits = ['#e4572e', '#f2b134', '#7cb342', '#c2185b', '#f57c00', '#9ccc65'];
  const boxes = repeat(5, (box) => {
    const x = 24 + box * 194;
    // The remainder wraps round the six colours: box 4 with a draw of 5 gives 9, hence colour 3.
    // Each box draws for itself, so neighbours may match.
    const fruit = fruits[(box + random.integer(0, 5)) % fruits.length];
    // Fifteen fruits lie in three rows of five, each with a highlight up and to the left. The box
    // front starts at counter + 56 and so covers the lower part of the third row, centred at
    // counter + 54.
    return (
      repeat(
        15,
        (index) =>
          circle(x + 24 + (index % 5) * 33, counter + 10 + Math.floor(index / 5) * 22, 18, fruit) +
          circle(x + 18 + (index % 5) * 33, counter + 4 + Math.floor(index / 5) * 22, 5, '#fff', 0.45),
      ) +
      rect(x, counter + 56, 180, height * 0.13, '#a8733f', 5) +
      rect(x, counter + 76, 180, 5, '#8a5c30')
    );
  });
  const awning = random.pick(['#d93a3a', '#1f7a5c', '#2a5fa8']);
  // The people come before the boxes and so stand behind them. The awning is last, over
  // everything: thirteen strips of 80 from -10 to 1030, the even ones in the drawn colour and the
  // odd ones cream.
  return (
    backdrop(width, height, ['#3d3a45', '#7a6655']) +
    repeat(
      4,
      (index) =>
        circle(130 + index * 250, height * 0.26, 130, '#ffd873', 0.16) +
        path(`M${95 + index * 250} ${height * 0.26}q35 -60 70 0Z`, '#c93a3a') +
        circle(130 + index * 250, height * 0.26 + 4, 15, '#fff0b8'),
    ) +
    person(random, 320, counter + 60, height * 0.44) +
    person(random, 690, counter + 60, height * 0.46) +
    boxes +
    repeat(13, (index) =>
      path(`M${index * 80 - 10} 0h80v${height * 0.11}a40 26 0 0 1 -80 0Z`, index % 2 ? '#f8f2e2' : awning),
    )
  );
}

/** @type {Scene} */
export function globe(random, width, height) {
  // The radius is 38% of the height, 228 at 600, and stops growing at 330.
  const [cx, cy, radius] = [width / 2, height * 0.52, Math.min(height * 0.38, 330)];
  // Each of nine patches is four ellipses scattered round one centre, which gives an uneven coast.
  // A centre can lie up to about 1.1 radii from the middle, so land may spill past the sea until
  // the clip path cuts it.
  const land = repeat(9, () => {
    const [x, y] = [cx + random.between(-0.8, 0.8) * radius, cy + random.between(-0.75, 0.75) * radius];
    return repeat(4, () =>
      ellipse(
        x + random.between(-40, 40),
        y + random.between(-26, 26),
        random.between(24, 66),
        random.between(16, 44),
        '#6fb98f',
      ),
    );
  });
  const routes = repeat(5, () => {
    // Each end gets a start plus up to 0.7 radii. The first x runs from -0.7 to 0 and the second
    // from 0.2 to 0.9, so a route always leads from left to right.
    const [x1, y1, x2, y2] = [-0.7, -0.5, 0.2, -0.5].map(
      (at) => at * radius + random.between(0, radius * 0.7),
    );
    // The control point lies midway between the ends and 0.4 radii above the higher one, so each
    // route bows upwards.
    return (
      stroke(
        `M${cx + x1} ${cy + y1}Q${cx + (x1 + x2) / 2} ${cy + Math.min(y1, y2) - radius * 0.4} ${cx + x2} ${cy + y2}`,
        '#ffd873',
        4,
        'stroke-dasharray="2 12"',
      ) +
      circle(cx + x1, cy + y1, 8, '#ff8c61') +
      circle(cx + x2, cy + y2, 8, '#ff8c61')
    );
  });
  // The land goes inside the clipped group, but the routes stay outside it, so their arcs may rise
  // beyond the ball. The sea's fill and the clip are found by their ids, sea and ball, which must
  // match the references.
  return (
    backdrop(
      width,
      height,
      random.pick([
        ['#101b3b', '#2f4a80'],
        ['#2a2140', '#6a4a80'],
        ['#0f3a4a', '#3a8a8f'],
      ]),
    ) +
    repeat(60, () =>
      circle(random.between(0, width), random.between(0, height), random.between(0.8, 2.4), '#fff', 0.7),
    ) +
    circle(cx, cy, radius * 1.12, '#9fd0ee', 0.14) +
    gradient('sea', ['#5fb0dc', '#1f5f9c']) +
    circle(cx, cy, radius, 'url(#sea)') +
    `<clipPath id="ball"><circle cx="${cx}" cy="${cy}" r="${radius}"/></clipPath><g clip-path="url(#ball)">${land}</g>` +
    routes
  );
}
