/*
 * Draws scenes with people, or with things they wear and use, as strings of SVG markup. Positions
 * hang on a floor, rail or track line that each scene works out first, and terms are joined from
 * back to front. Figures come from the person and crowd helpers or from local functions that build
 * a body upwards from its feet in units of its height. Many rows use plain pixel steps that add up
 * to about 1000, while other parts follow the width, so a much wider canvas leaves those rows
 * short of the right edge.
 */
import {
  backdrop,
  circle,
  cottons,
  crowd,
  ellipse,
  gradient,
  path,
  person,
  rect,
  repeat,
  stroke,
} from './shapes.mjs';

/** @typedef {import('./index.mjs').Scene} Scene */

/** @type {Scene} */
export function stage(random, width, height) {
  // Shuffled once, then used by position, so neighbouring beams differ and the light sticks repeat
  // the same colours.
  const lights = random.shuffle(['#ff5fa2', '#5fd0ff', '#ffd45f', '#a56bff', '#6bffb0']);
  const floor = height * 0.64;
  const beams = repeat(7, (index) => {
    // Beams leave the top at even steps, from the middle of each seventh of the width, but land
    // anywhere along the floor.
    const [from, to] = [(index + 0.5) * (width / 7), random.between(0, width)];
    // Widens from 12 at the top to 180 at the foot. The foot goes 20 below the floor line, where
    // the dark stage strip painted later covers it.
    return path(`M${from - 6} 0h12L${to + 90} ${floor + 20}h-180Z`, lights[index % 5], 'opacity=".3"');
  });
  const x = width * random.between(0.4, 0.6);
  // The side performers depend on one chance and come as a pair. The audience goes last, since it
  // stands in front of everything else.
  return (
    backdrop(width, height, ['#170f2e', '#3a1f5c', '#23133f']) +
    beams +
    ellipse(x, floor, width * 0.4, height * 0.05, '#fff', 0.2) +
    rect(0, floor, width, height * 0.05, '#0f0a20') +
    person(random, x, floor + 6, height * 0.36) +
    (random.chance(0.6)
      ? person(random, x - 190, floor + 2, height * 0.31) + person(random, x + 190, floor + 2, height * 0.31)
      : '') +
    repeat(36, () =>
      circle(
        random.between(0, width),
        random.between(0, floor),
        random.between(2, 6),
        random.pick(lights),
        0.8,
      ),
    ) +
    repeat(17, (index) => {
      // Heads are 62 apart, while shoulders are 2.8 times the size, at least 78 wide, so the row
      // usually closes into one dark mass.
      const [px, py, size] = [
        index * 62 + random.between(-12, 12),
        height * random.between(0.84, 0.96),
        random.between(28, 40),
      ];
      // An empty string stands for no arm: it adds nothing to the markup and also counts as false
      // in the next test.
      const arm = random.chance(0.6)
        ? stroke(
            `M${px + size * 0.8} ${py + size}l${random.between(4, 22)} ${-size * 2.7}`,
            '#0a0616',
            size * 0.4,
          )
        : '';
      // Only a raised arm gets a stick. With a size of 30 the arm ends 51 above the head's centre
      // and the stick starts at 42, so the two overlap like a grip.
      const stick = arm ? stroke(`M${px + size + 6} ${py - size * 1.4}l5 -38`, lights[index % 5], 8) : '';
      return (
        circle(px, py, size, '#0a0616') +
        rect(px - size * 1.4, py + size * 0.8, size * 2.8, height * 0.2, '#0a0616', size) +
        arm +
        stick
      );
    })
  );
}

/** A pitch with its stands, and players. @type {Scene} */
export function stadium(random, width, height) {
  const grass = height * 0.44;
  // The first two colours after the shuffle become the two teams, which therefore never match, and
  // part of the stand wears them too.
  const kit = random.shuffle(['#d9314a', '#2a5fa8', '#fff', '#f2b134', '#1f7a5c']);
  // Odd rows shift by 13, half a seat, so the heads interlock. Nine rows run from 0.1 to 0.356 of
  // the height, ending above the grass.
  const seats = repeat(9, (row) =>
    repeat(40, (seat) =>
      circle(
        seat * 26 + (row % 2) * 13,
        height * 0.1 + row * height * 0.032,
        8,
        random.pick([kit[0], kit[1], '#f3c9a4', '#35405a', '#e9e6dc']),
      ),
    ),
  );
  const player = (
    /** @type {number} */ x,
    /** @type {number} */ feet,
    /** @type {number} */ tall,
    /** @type {string} */ shirt,
  ) => {
    // The figure is about eight units tall and measured up from feet, so the same function serves
    // near and far players. At 240 tall a unit is 30 and the head's centre is 222 above the feet.
    const u = tall / 8;
    // Limbs come before the clothes, so the shorts and the shirt hide where the legs and arms
    // begin.
    return (
      ellipse(x, feet, u * 1.8, u * 0.4, '#000', 0.25) +
      stroke(
        `M${x - u * 0.3} ${feet - u * 3.4}L${x - u * 1.4} ${feet - u * 1.4}L${x - u * 2.3} ${feet - u * 2}M${x + u * 0.3} ${feet - u * 3.4}L${x + u * 1} ${feet - u * 1.6}L${x + u * 0.7} ${feet}`,
        '#f0c8a0',
        u * 0.7,
      ) +
      rect(x - u * 0.9, feet - u * 4.2, u * 1.8, u * 1.4, '#2b3340', u * 0.3) +
      stroke(
        `M${x - u * 0.7} ${feet - u * 6}L${x - u * 1.9} ${feet - u * 4.6}M${x + u * 0.7} ${feet - u * 6}L${x + u * 2} ${feet - u * 5.4}`,
        shirt,
        u * 0.65,
      ) +
      rect(x - u, feet - u * 6.6, u * 2, u * 2.8, shirt, u * 0.5) +
      circle(x, feet - u * 7.4, u * 0.75, '#f0c8a0') +
      path(`M${x - u * 0.8} ${feet - u * 7.4}a${u * 0.8} ${u * 0.85} 0 0 1 ${u * 1.6} 0Z`, '#2b2422')
    );
  };
  // Shared by the ball and the two near players, who stand 90 to its left and 170 to its right, so
  // the group moves together.
  const ball = [width * random.between(0.4, 0.6), height * 0.9];
  // The gradient's name must match the url(#grass) that fills the pitch. The mown stripes are 230
  // apart at the bottom and 130 at the top, which makes them converge with distance. Players go
  // from far to near, so the larger ones cover the smaller.
  return (
    backdrop(width, height, ['#2c4a78', '#7fa3cf']) +
    rect(0, height * 0.06, width, grass - height * 0.06, '#4a5876') +
    seats +
    rect(0, grass - 16, width, 18, '#f4f1e6') +
    gradient('grass', ['#4f9a4a', '#6fbf5a']) +
    rect(0, grass, width, height - grass, 'url(#grass)') +
    repeat(5, (index) =>
      path(
        `M${index * 230 - 100} ${height}L${index * 130 + 180} ${grass}h65L${index * 230 + 15} ${height}Z`,
        '#fff',
        'opacity=".09"',
      ),
    ) +
    stroke(`M0 ${height * 0.66}H${width}`, '#fff', 5, 'opacity=".7"') +
    ellipse(width / 2, height * 0.66, 150, height * 0.07, 'none') +
    `<ellipse cx="${width / 2}" cy="${height * 0.66}" rx="150" ry="${height * 0.07}" fill="none" stroke="#fff" stroke-width="5" opacity=".7"/>` +
    player(width * 0.16, height * 0.66, height * 0.24, kit[1]) +
    player(width * 0.84, height * 0.7, height * 0.26, kit[0]) +
    player(ball[0] - 90, height * 0.93, height * 0.44, kit[0]) +
    player(ball[0] + 170, height * 0.95, height * 0.44, kit[1]) +
    circle(ball[0], ball[1], height * 0.03, '#fff') +
    circle(ball[0], ball[1], height * 0.011, '#2b3340')
  );
}

/** @type {Scene} */
export function runner(random, width, height) {
  const track = height * 0.6;
  // One tone is listed twice, so an even pick chooses it two times out of three.
  const tone = random.pick(['#c2543f', '#3f6fa8', '#c2543f']);
  const run = (
    /** @type {number} */ x,
    /** @type {number} */ feet,
    /** @type {number} */ tall,
    /** @type {string} */ shirt,
  ) => {
    const u = tall / 8;
    // Neither foot reaches the ground line, and the shadow lies a little below it, which makes the
    // runner look airborne. The torso turns 12 degrees clockwise and the head is set 0.9 units to
    // the right to follow that lean.
    return (
      ellipse(x, feet + u * 0.3, u * 2.4, u * 0.35, '#000', 0.25) +
      stroke(
        `M${x} ${feet - u * 3.6}L${x - u * 1.6} ${feet - u * 2.4}L${x - u * 3.1} ${feet - u * 3}M${x} ${feet - u * 3.6}L${x + u * 1.7} ${feet - u * 2.8}L${x + u * 1.3} ${feet - u * 0.4}`,
        '#eec39a',
        u * 0.68,
      ) +
      stroke(
        `M${x - u * 3.1} ${feet - u * 3}l${-u * 0.5} ${u * 0.5}M${x + u * 1.3} ${feet - u * 0.2}h${u * 0.7}`,
        '#f2f25a',
        u * 0.7,
      ) +
      stroke(
        `M${x + u * 0.5} ${feet - u * 6}L${x + u * 1.8} ${feet - u * 4.8}L${x + u * 2.6} ${feet - u * 6}M${x + u * 0.2} ${feet - u * 6}L${x - u * 1.5} ${feet - u * 5.2}L${x - u * 1.3} ${feet - u * 3.9}`,
        '#eec39a',
        u * 0.5,
      ) +
      `<g transform="rotate(12 ${x} ${feet - u * 5})">${rect(x - u * 0.9, feet - u * 6.6, u * 1.8, u * 3.3, shirt, u * 0.6)}</g>` +
      circle(x + u * 0.9, feet - u * 7.4, u * 0.75, '#eec39a') +
      path(
        `M${x + u * 0.1} ${feet - u * 7.3}a${u * 0.8} ${u * 0.85} 0 0 1 ${u * 1.5} ${-u * 0.4}Z`,
        '#2b2422',
      )
    );
  };
  // The square of the index spreads the lane lines: on a 900 high canvas they lie about 0, 19, 76,
  // 170 and 302 below the first, and grow from 3 to 7 thick, so the track seems to come closer.
  // The track also covers the lower part of the bushes.
  return (
    backdrop(
      width,
      height,
      random.pick([
        ['#8fc1e3', '#eaf3f4'],
        ['#f0a66a', '#fbe3b8'],
        ['#27365f', '#6f86b5'],
      ]),
    ) +
    repeat(14, (index) =>
      circle(index * 78, track - 20, 76, random.pick(['#4f8a5a', '#6aa56f', '#3d7048'])),
    ) +
    rect(0, track, width, height - track, tone) +
    repeat(5, (index) => rect(0, track + 18 + index * index * height * 0.021, width, 3 + index, '#fff')) +
    run(width * 0.72, height * 0.78, height * 0.4, random.pick(cottons)) +
    run(width * 0.4, height * 0.92, height * 0.58, random.pick(cottons))
  );
}

/** Water lanes with swimmers. @type {Scene} */
export function swim(random, width, height) {
  // Five lanes need four ropes. A rope is 14 thick and starts 7 above the boundary, which centres
  // it there, while swimmers sit at half lanes: 90, 270 and so on for a height of 900.
  const lane = height / 5;
  return (
    backdrop(width, height, ['#2fa3c7', '#1b7fb0']) +
    repeat(46, () =>
      stroke(
        `M${random.between(0, width)} ${random.between(0, height)}q22 -12 44 0t44 0`,
        '#bfe9f5',
        4,
        'opacity=".5"',
      ),
    ) +
    repeat(4, (index) =>
      repeat(21, (float) =>
        rect(
          float * 50,
          (index + 1) * lane - 7,
          40,
          14,
          float % 4 === 0 ? '#f2b134' : index % 2 ? '#d9314a' : '#fff',
          7,
        ),
      ),
    ) +
    repeat(5, (index) => {
      // One swimmer per lane. The cap comes last and covers the front end of the body and the
      // start of the arm.
      const [x, y] = [random.between(0.2, 0.8) * width, (index + 0.5) * lane];
      return (
        ellipse(x - 70, y, 120, 20, '#e9f9fd', 0.55) +
        ellipse(x - 40, y, 62, 17, '#eec39a') +
        stroke(`M${x} ${y - 8}q44 -40 84 -16`, '#eec39a', 15) +
        circle(x + 24, y, 23, random.pick(['#d9314a', '#f2f25a', '#fff', '#23252b']))
      );
    })
  );
}

/** Head and shoulders, without a face. @type {Scene} */
export function portrait(random, width, height) {
  const [skin, hair] = [
    random.pick(['#f2c9a1', '#e8b48a', '#d99f75', '#f6d5b5']),
    random.pick(['#22201f', '#3a2a22', '#5b4033', '#8f8a86', '#2b2440']),
  ];
  const wear = random.pick(cottons);
  // All parts of the head are fractions of r, which stops growing above a height of 1050.
  const [x, y, r] = [width / 2, height * 0.42, Math.min(height * 0.2, 210)];
  const long = random.chance(0.5);
  // Long hair is painted before the shoulders and face, the fringe after them, so the hair wraps
  // around the head. The neck follows the clothes, so its lower part shows as a neckline. In the
  // glasses the lenses, centred at 0.38 with a radius of 0.26, end 0.12 from the middle, which is
  // where the bridge of 0.24 starts and stops.
  return (
    backdrop(
      width,
      height,
      random.pick([
        ['#f6c5a8', '#f8e6d4'],
        ['#a9cfd8', '#e6f1ef'],
        ['#c3b5e0', '#f0e9f6'],
        ['#f4d58a', '#fbf1d6'],
        ['#9cc5a6', '#e9f3e4'],
      ]),
    ) +
    circle(width * random.between(0.1, 0.3), height * 0.3, 150, '#fff', 0.25) +
    circle(width * random.between(0.7, 0.95), height * 0.7, 210, '#fff', 0.2) +
    (long ? rect(x - r * 1.18, y - r * 0.5, r * 2.36, r * 2.5, hair, r) : '') +
    path(
      `M${x - r * 2.1} ${height}q0 ${-r * 1.9} ${r * 1.5} ${-r * 2.1}h${r * 1.2}q${r * 1.5} ${r * 0.2} ${r * 1.5} ${r * 2.1}Z`,
      wear,
    ) +
    rect(x - r * 0.34, y + r * 0.7, r * 0.68, r * 0.95, skin, r * 0.3) +
    ellipse(x, y, r * 0.88, r * 1.04, skin) +
    path(
      `M${x - r * 0.98} ${y + r * 0.1}q${-r * 0.1} ${-r * 1.4} ${r * 0.98} ${-r * 1.34}q${r * 1.1} 0 ${r * 0.98} ${r * 1.34}q${-r * 0.14} ${-r * 0.6} ${-r * 0.6} ${-r * 0.74}q${-r * 0.7} ${r * 0.3} ${-r * 1.36} ${r * 0.74}Z`,
      hair,
    ) +
    (random.chance(0.35)
      ? `<g fill="none" stroke="#2b2422" stroke-width="7"><circle cx="${x - r * 0.38}" cy="${y + r * 0.1}" r="${r * 0.26}"/><circle cx="${x + r * 0.38}" cy="${y + r * 0.1}" r="${r * 0.26}"/><path d="M${x - r * 0.12} ${y + r * 0.1}h${r * 0.24}"/></g>`
      : '') +
    circle(x - r * 0.37, y + r * 0.12, r * 0.065, '#2b2422') +
    circle(x + r * 0.37, y + r * 0.12, r * 0.065, '#2b2422') +
    stroke(`M${x - r * 0.24} ${y + r * 0.52}q${r * 0.24} ${r * 0.18} ${r * 0.48} 0`, '#b5654a', 7)
  );
}

/** @type {Scene} */
export function fashion(random, width, height) {
  const rail = height * 0.14;
  const clothes = repeat(6, (index) => {
    const [x, tone, long] = [100 + index * 160, random.pick(cottons), random.between(0.36, 0.58) * height];
    const dress = random.chance(0.45);
    // A dress is as long as the drawn length, split 0.36 above the waist and 0.64 below. A top
    // uses only 0.6 of it, under a fixed part for shoulders and sleeves.
    const body = dress
      ? path(`M${x - 34} ${rail + 56}h68l-6 ${long * 0.36}l46 ${long * 0.64}h-148l46 ${-long * 0.64}Z`, tone)
      : path(
          `M${x - 30} ${rail + 54}h60l52 46l-24 46l-20 -16v${long * 0.6}h-76v${-long * 0.6}l-20 16l-24 -46Z`,
          tone,
        );
    // 0 gives stripes, 1 gives dots and 2 leaves the garment plain. Both patterns begin 130 below
    // the rail, level with the armpits of a top.
    const pattern = random.integer(0, 2);
    // The hanger goes before the garment, which covers part of its arms, and the pattern goes on
    // top of the cloth.
    return (
      stroke(`M${x} ${rail}v26l-44 30M${x} ${rail + 26}l44 30`, '#8a6a4a', 6) +
      body +
      (pattern === 0 ? repeat(4, (line) => rect(x - 34, rail + 130 + line * 34, 68, 8, '#fff')) : '') +
      (pattern === 1
        ? repeat(8, (dot) => circle(x - 20 + (dot % 2) * 40, rail + 130 + dot * 20, 7, '#fff'))
        : '')
    );
  });
  return (
    backdrop(
      width,
      height,
      random.pick([
        ['#f4e9e1', '#e6d0c2'],
        ['#e4ebe8', '#c6d5cf'],
        ['#ece6f2', '#d3c8e0'],
      ]),
    ) +
    rect(0, height * 0.88, width, height * 0.12, '#c9a982') +
    rect(40, rail - 6, width - 80, 12, '#5b5552', 6) +
    clothes +
    repeat(3, (index) => {
      // Shoes stand at 200, 490 and 780. The upper's steps of 50, 60 and 14 add up to the sole's
      // 124, so both parts end together.
      const x = 200 + index * 290;
      const tone = random.pick(cottons);
      return (
        path(`M${x} ${height * 0.93}q30 -44 50 -40q20 36 60 34q16 4 14 20h-124Z`, tone) +
        rect(x, height * 0.945, 124, 8, '#fff', 4)
      );
    })
  );
}

/** Bottles, brushes and a lipstick. @type {Scene} */
export function beauty(random, width, height) {
  const floor = height * 0.82;
  const soft = random.pick([
    ['#fbe3e0', '#f3c3c0'],
    ['#e6f0ea', '#bcd8ca'],
    ['#f6ecd8', '#e6cfa4'],
    ['#ebe4f4', '#cdbfe2'],
  ]);
  // Five shuffled tones for three bottles, so no two bottles match.
  const tones = random.shuffle(['#d86c8a', '#c9a24b', '#8fb0a9', '#fff', '#b5654a']);
  // Stands on the floor line, with x as its left edge, not its centre. The neck reaches 0.04 of
  // the height into the body, which is painted over it so no gap shows. The last two digits of the
  // label colour are its opacity, about 0.69.
  const bottle = (
    /** @type {number} */ x,
    /** @type {number} */ wide,
    /** @type {number} */ tall,
    /** @type {string} */ tone,
  ) =>
    ellipse(x + wide / 2, floor, wide * 0.7, 14, '#000', 0.12) +
    rect(x + wide * 0.3, floor - tall - tall * 0.3, wide * 0.4, tall * 0.34, '#c9a24b', 6) +
    rect(x, floor - tall, wide, tall, tone, wide * 0.18) +
    rect(x + wide * 0.12, floor - tall * 0.92, wide * 0.12, tall * 0.8, '#fff', 8) +
    rect(x + wide * 0.22, floor - tall * 0.6, wide * 0.56, tall * 0.26, '#ffffffb0', 5);
  // Left edge of the lipstick; the bottle function has its own x and does not see this one.
  const x = width * 0.66;
  // Parts of the lipstick overlap on purpose of a clean joint: the gold tube reaches 0.01 of the
  // height into the black case. The brush tip likewise covers the last 0.015 of its handle.
  return (
    backdrop(width, height, soft) +
    circle(width * 0.5, height * 0.5, height * 0.42, '#fff', 0.4) +
    rect(0, floor, width, height - floor, '#fff8') +
    bottle(width * 0.14, 130, height * 0.4, tones[0]) +
    bottle(width * 0.31, 100, height * 0.27, tones[1]) +
    bottle(width * 0.45, 150, height * 0.34, tones[2]) +
    rect(x, floor - height * 0.2, 74, height * 0.2, '#2b2422', 6) +
    rect(x + 8, floor - height * 0.3, 58, height * 0.11, '#c9a24b') +
    path(
      `M${x + 14} ${floor - height * 0.3}v${-height * 0.13}l46 ${-height * 0.06}v${height * 0.19}Z`,
      '#c2334f',
    ) +
    stroke(`M${width * 0.83} ${floor}L${width * 0.87} ${floor - height * 0.36}`, '#5b4033', 14) +
    ellipse(width * 0.878, floor - height * 0.42, 32, height * 0.075, '#e8a6b0')
  );
}

/** @type {Scene} */
export function game(random, width, height) {
  const neon = random.shuffle(['#ff5fa2', '#5fd0ff', '#ffd45f', '#a56bff', '#6bffb0']);
  // Holds left, top, width and height. The frame, the picture and the objects on it are placed
  // from these four values, so they move as one.
  const screen = [width * 0.22, height * 0.12, width * 0.56, height * 0.44];
  // The frame is 14 larger on each side and painted first, leaving a border around the picture.
  // The two bars of the cross pad measure 66 by 22 and share one centre, 33 right and 11 below
  // their anchor. The four buttons sit a quarter turn apart and take the first four neon colours.
  return (
    backdrop(width, height, ['#1b1433', '#33235c']) +
    circle(width / 2, height * 0.34, height * 0.5, neon[0], 0.15) +
    rect(screen[0] - 14, screen[1] - 14, screen[2] + 28, screen[3] + 28, '#0d0a1a', 16) +
    gradient('screen', ['#2c5f9e', '#7fd0c0', '#f4e3a0']) +
    rect(screen[0], screen[1], screen[2], screen[3], 'url(#screen)', 6) +
    repeat(6, (index) =>
      rect(
        screen[0] + index * (screen[2] / 6),
        screen[1] + screen[3] - random.between(24, 110),
        screen[2] / 6 - 8,
        130,
        '#3b8d5b',
        4,
      ),
    ) +
    rect(screen[0] - 14, screen[1] + screen[3], screen[2] + 28, 92, '#1b1433') +
    circle(screen[0] + screen[2] * 0.3, screen[1] + screen[3] * 0.4, 24, neon[1]) +
    repeat(5, (index) =>
      circle(screen[0] + screen[2] * (0.45 + index * 0.09), screen[1] + screen[3] * 0.4, 8, '#ffd45f'),
    ) +
    path(
      `M${width * 0.3} ${height * 0.74}q${width * 0.2} -40 ${width * 0.4} 0q70 30 70 150q-30 50 -90 -30q-40 -40 -90 -40h-120q-50 0 -90 40q-60 80 -90 30q0 -120 70 -150Z`,
      '#f0eef6',
    ) +
    rect(width * 0.345, height * 0.8, 66, 22, '#4a4166', 5) +
    rect(width * 0.345 + 22, height * 0.8 - 22, 22, 66, '#4a4166', 5) +
    repeat(4, (index) =>
      circle(
        width * 0.64 + Math.cos(index * 1.571) * 30,
        height * 0.81 + Math.sin(index * 1.571) * 30,
        14,
        neon[index],
      ),
    )
  );
}

/** People at work around a table. @type {Scene} */
export function classroom(random, width, height) {
  const floor = height * 0.8;
  const board = random.pick(['#2f5d50', '#f8f8f4', '#35506b']);
  // The line colour follows the board so that it stays visible: blue on the near-white board,
  // cream on the two dark ones. The test compares text, so changing that board colour means
  // changing it in both places.
  const chalk = board === '#f8f8f4' ? '#2a6fb0' : '#f4f1de';
  // The board is inset 14 on each side of its frame, 184 = 170 + 14 and 632 = 660 - 28, and is
  // centred on 500 whatever the width. The standing person comes after the board, and the crowd
  // last, so it is in front of both.
  return (
    backdrop(width, height, ['#f4e8d3', '#ecd9bb']) +
    rect(170, height * 0.1, 660, height * 0.4, '#9c7450', 8) +
    rect(184, height * 0.1 + 14, 632, height * 0.4 - 28, board, 4) +
    stroke(`M230 ${height * 0.38}L330 ${height * 0.24}L430 ${height * 0.32}L540 ${height * 0.2}`, chalk, 7) +
    `<circle cx="690" cy="${height * 0.29}" r="${height * 0.08}" fill="none" stroke="${chalk}" stroke-width="7"/>` +
    rect(0, floor, width, height - floor, '#c9a982') +
    person(random, 610, floor + 8, height * 0.5) +
    crowd(random, width, height * 1.22, height * 0.55, 6)
  );
}
