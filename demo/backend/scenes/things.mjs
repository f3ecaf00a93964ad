/*
 * Draws still pictures as SVG markup. Each exported function takes a random source and the canvas
 * size, settles its random colours and positions, and returns one string of elements with no
 * enclosing svg tag. Elements are painted in the order they are joined, so the backdrop comes
 * first and whatever must cover something else comes later. Gradients are written inline and
 * referred to by id, so ids within one picture must differ, and backdrop already takes "back".
 * Heights mostly follow the canvas, but several scenes use fixed horizontal positions that suit a
 * canvas about 1000 wide.
 */
import { backdrop, circle, cottons, ellipse, gradient, path, rect, repeat, stroke } from './shapes.mjs';

/** @typedef {import('./index.mjs').Scene} Scene */

/** @type {Scene} */
export function chart(random, width, height) {
  const rising = random.chance(0.85);
  const [up, down] = ['#3ecf8e', '#ff6b6b'];
  const tone = rising ? up : down;
  // SVG y grows downwards, so a rising chart starts low on the canvas at 0.7 of the height and a
  // falling one starts high at 0.34. Both then have room to travel.
  let level = height * (rising ? 0.7 : 0.34);
  const days = Array.from({ length: 26 }, () => {
    const open = level;
    // The random part averages out and the 0.013 drift sets the trend. Over 26 days it adds up to
    // about 0.34 of the height, so a rising chart tends from 0.7 towards 0.36.
    level += random.between(-1, 1) * height * 0.06 + (rising ? -1 : 1) * height * 0.013;
    // The limit is applied before the level is stored as the close. The next day opens at that
    // same value, so the candles join up and their bodies stay between 0.14 and 0.8 of the height.
    // Only the thin wicks can reach up to 30 further.
    level = Math.min(Math.max(level, height * 0.14), height * 0.8);
    return {
      open,
      close: level,
      high: Math.min(open, level) - random.between(4, 30),
      low: Math.max(open, level) + random.between(4, 30),
    };
  });
  // Left edge of a day's candle. The 26 candles run from 50 to 937.5 whatever the width.
  const x = (/** @type {number} */ index) => 50 + index * 35.5;
  // Points sit near the middle of each 21 wide candle and 24 below its close, so the shaded area's
  // edge stays clear of the closing level. The join leaves out the leading M, which the path below
  // adds.
  const line = days
    .map(({ close }, index) => `${Math.round(x(index) + 10)} ${Math.round(close + 24)}`)
    .join('L');
  // The area path follows the closes, drops to the bottom edge and returns to the x of the first
  // point before closing. The suffixes 66 and 00 are alpha digits added to a six-digit colour, so
  // tone must stay in that form. The pale bars at the bottom are given the full canvas height and
  // run past the lower edge, so only their y decides how tall they look.
  return (
    backdrop(
      width,
      height,
      random.pick([
        ['#0f1b33', '#1d3357'],
        ['#10241f', '#1f443a'],
        ['#221a33', '#3a2d57'],
      ]),
    ) +
    repeat(6, (index) => rect(0, height * (0.14 + index * 0.13), width, 1.5, '#ffffff26')) +
    gradient('area', [`${tone}66`, `${tone}00`]) +
    path(`M${line}V${height}H${x(0) + 10}Z`, 'url(#area)') +
    days
      .map(({ open, close, high, low }, index) => {
        // A smaller y is a higher price, so a close below the open in number is a gain.
        const colour = close < open ? up : down;
        // The wick goes first so that the body covers its middle. The body is at least 4 high,
        // which keeps a day with almost no change visible.
        return (
          rect(x(index) + 9, high, 3, low - high, colour) +
          rect(x(index), Math.min(open, close), 21, Math.max(Math.abs(open - close), 4), colour, 3)
        );
      })
      .join('') +
    days
      .map((_day, index) =>
        rect(x(index), height - random.between(14, height * 0.12), 21, height, '#ffffff30'),
      )
      .join('')
  );
}

/** Coins and notes. @type {Scene} */
export function money(random, width, height) {
  const floor = height * 0.84;
  const piles = repeat(6, (pile) => {
    const x = 150 + pile * 142;
    // Piles grow to the right: the first has 2 coins plus the random extra, the last 12 plus the
    // extra.
    const count = 2 + pile * 2 + random.integer(0, 2);
    return repeat(count, (coin) => {
      // Coins are stacked from the table upwards, so each one covers the back of the one beneath.
      // The step is 22.2 at a height of 600 and stops growing at 24, and the dark ellipse 9 below
      // the bright one shows as the coin's rim.
      const y = floor - coin * Math.min(height * 0.037, 24);
      return (
        ellipse(x, y, 58, 19, '#b5832a') +
        ellipse(x, y - 9, 58, 19, '#f2c14e') +
        ellipse(x, y - 9, 42, 12, '#e0a93a')
      );
    });
  });
  // The table begins 14 above the piles' base line, so the lowest coins lie on its surface and not
  // on its edge. The arrowhead uses relative moves from the end of the curve: back 60, forward to
  // the tip, then down 60. It therefore follows the tip if the curve is changed.
  return (
    backdrop(
      width,
      height,
      random.pick([
        ['#dcebe4', '#b5d3c6'],
        ['#e9e4f2', '#cabfe0'],
        ['#f6ead0', '#e9d2a0'],
      ]),
    ) +
    rect(0, floor - 14, width, height - floor + 14, '#8a6a4a') +
    piles +
    stroke(
      `M120 ${height * 0.6}Q${width * 0.5} ${height * 0.5} ${width * 0.86} ${height * 0.16}m-60 4l60 -4l-8 60`,
      '#d9483b',
      13,
    )
  );
}

/** @type {Scene} */
export function phone(random, width, height) {
  const tall = Math.min(height * 0.84, 760);
  const wide = tall * 0.49;
  // Shuffled once outside device, so two phones in one picture share the same colours.
  const tones = random.shuffle(['#ff8c61', '#5fb0dc', '#f2c14e', '#8d6bd0', '#5fc096', '#e86f9a']);
  // Draws one phone with its left edge at x, turned about its own centre. The shadow is inside the
  // group and turns with it. The gradient id is built from the turn without its sign, so 9 and -7
  // give wall9 and wall7; two phones with different colours would need turns of different size.
  // The 12 icons fill three rows of four, with numbers 0, 5 and 10 in white.
  const device = (/** @type {number} */ x, /** @type {number} */ turn) => {
    const y = (height - tall) / 2;
    const cell = wide / 4.4;
    return (
      `<g transform="rotate(${turn} ${x + wide / 2} ${height / 2})">` +
      rect(x + 14, y + 16, wide, tall, '#00000030', wide * 0.13) +
      rect(x, y, wide, tall, '#1c1f26', wide * 0.13) +
      gradient(`wall${Math.abs(turn)}`, [tones[0], tones[3]]) +
      rect(x + 10, y + 10, wide - 20, tall - 20, `url(#wall${Math.abs(turn)})`, wide * 0.1) +
      rect(x + wide * 0.36, y + 20, wide * 0.28, 14, '#1c1f26', 8) +
      rect(x + wide * 0.1, y + tall * 0.1, wide * 0.8, tall * 0.2, '#ffffffd0', 16) +
      circle(x + wide * 0.25, y + tall * 0.2, wide * 0.09, tones[2]) +
      repeat(2, (index) =>
        rect(x + wide * 0.42, y + tall * 0.165 + index * 26, wide * (0.4 - index * 0.14), 11, '#7c8494', 5),
      ) +
      repeat(12, (index) =>
        rect(
          x + wide * 0.11 + (index % 4) * cell * 0.9,
          y + tall * 0.38 + Math.floor(index / 4) * cell * 1.15,
          cell * 0.7,
          cell * 0.7,
          index % 5 === 0 ? '#fff' : tones[index % 6],
          cell * 0.18,
        ),
      ) +
      '</g>'
    );
  };
  // In the pair, the left phone is joined last and lies on top wherever the two overlap.
  return (
    backdrop(
      width,
      height,
      random.pick([
        ['#eef2f8', '#cbd7ea'],
        ['#fdeee3', '#f3cfb8'],
        ['#e6f4ee', '#bfe0d2'],
        ['#2a2f45', '#4c5578'],
      ]),
    ) +
    circle(width * 0.2, height * 0.3, 210, '#fff', 0.2) +
    (random.chance(0.5)
      ? device(width * 0.54, 9) + device(width * 0.24, -7)
      : device(width * 0.5 - wide / 2, random.integer(-8, 8)))
  );
}

/** @type {Scene} */
export function circuit(random, width, height) {
  const glow = random.pick(['#5fd0ff', '#6bffb0', '#ffb45e', '#c39bff']);
  const [cx, cy, size] = [width / 2, height / 2, Math.min(height * 0.2, 170)];
  const traces = repeat(30, (index) => {
    const upright = index % 2 === 0;
    // Spreads 15 positions evenly along a side, from -0.85 to 0.85 of size. An even index and the
    // odd one after it share a position, one on a horizontal side and the other on a vertical one.
    const at = ((Math.floor(index / 2) % 15) / 14 - 0.5) * size * 1.7;
    // Together with upright this deals the traces round the chip: indexes 0 to 3 start at the top,
    // left, bottom and right, then the order repeats. Index 5 starts on the left side, about 0.61
    // of size above the centre.
    const away = index % 4 < 2 ? -1 : 1;
    const reach = random.between(0.5, 1.4) * size;
    const bend = random.between(-1, 1) * size;
    const [sx, sy] = upright ? [cx + at, cy + away * size] : [cx + away * size, cy + at];
    const [mx, my] = upright ? [sx, sy + away * reach] : [sx + away * reach, sy];
    // The last piece moves sideways by bend and outwards by the same amount, which makes a 45
    // degree corner. Taking the absolute value keeps it heading away from the chip whichever way
    // it bends.
    const [ex, ey] = upright
      ? [mx + bend, my + away * Math.abs(bend)]
      : [mx + away * Math.abs(bend), my + bend];
    return stroke(`M${sx} ${sy}L${mx} ${my}L${ex} ${ey}`, glow, 4, 'opacity=".65"') + circle(ex, ey, 9, glow);
  });
  // Traces come before the chip so that its body covers their rounded inner ends.
  return (
    backdrop(
      width,
      height,
      random.pick([
        ['#0c1f2e', '#14384a'],
        ['#1b1436', '#33255e'],
        ['#0f2a22', '#1d4a3c'],
      ]),
    ) +
    traces +
    circle(cx, cy, size * 1.7, glow, 0.13) +
    rect(cx - size, cy - size, size * 2, size * 2, '#20242f', 22) +
    rect(cx - size * 0.72, cy - size * 0.72, size * 1.44, size * 1.44, '#2f3646', 14) +
    rect(cx - size * 0.45, cy - size * 0.45, size * 0.9, size * 0.9, glow, 20) +
    circle(cx, cy, size * 0.24, '#fff', 0.8)
  );
}

/** @type {Scene} */
export function robot(random, width, height) {
  const tone = random.pick(['#f4f4f2', '#ffd9c2', '#cfe6f4', '#d9f0dc']);
  const eye = random.pick(['#5fd0ff', '#ffb45e', '#6bffb0']);
  // Unit for all parts of the figure. The body ends 96 units below y, so with y at 0.16 of the
  // height the figure ends at about 0.976 of it. The cap of 6.4 takes over above a height of
  // roughly 750.
  const [cx, u] = [width / 2, Math.min(height * 0.0085, 6.4)];
  const y = height * 0.16;
  // The arms are joined before the body, which hides the ends where they meet it. The left arm
  // curves down and the right one is raised.
  return (
    backdrop(
      width,
      height,
      random.pick([
        ['#6f8fd0', '#b9cdf0'],
        ['#f0a66a', '#fbdcb4'],
        ['#4f9a94', '#b0dcd4'],
        ['#8d6bd0', '#d3c2f2'],
      ]),
    ) +
    circle(cx, height * 0.5, height * 0.44, '#fff', 0.2) +
    stroke(`M${cx} ${y}v${u * 10}`, '#5b6478', u * 1.6) +
    circle(cx, y, u * 3.4, eye) +
    rect(cx - u * 28, y + u * 10, u * 56, u * 38, tone, u * 12) +
    rect(cx - u * 21, y + u * 17, u * 42, u * 22, '#232a3a', u * 9) +
    circle(cx - u * 9, y + u * 27, u * 4.2, eye) +
    circle(cx + u * 9, y + u * 27, u * 4.2, eye) +
    stroke(`M${cx - u * 5} ${y + u * 34}q${u * 5} ${u * 3} ${u * 10} 0`, eye, u * 1.1) +
    stroke(
      `M${cx - u * 26} ${y + u * 62}q${-u * 14} ${u * 8} ${-u * 8} ${u * 22}M${cx + u * 26} ${y + u * 62}q${u * 18} ${-u * 6} ${u * 12} ${-u * 20}`,
      '#8d97a8',
      u * 5,
    ) +
    rect(cx - u * 24, y + u * 52, u * 48, u * 44, tone, u * 9) +
    rect(cx - u * 12, y + u * 60, u * 24, u * 14, '#8d97a8', u * 3) +
    repeat(3, (index) =>
      circle(cx - u * 7 + index * u * 7, y + u * 67, u * 2, random.pick(['#ff6b6b', '#ffd45f', '#6bffb0'])),
    )
  );
}

/** Flasks on a bench. @type {Scene} */
export function lab(random, width, height) {
  const bench = height * 0.8;
  const flasks = repeat(4, (index) => {
    const [x, u] = [140 + index * 235, Math.min(height * 0.0062, 4.4)];
    const tone = random.pick(['#5fc096', '#f2a13a', '#5fb0dc', '#d86c8a', '#a56bff']);
    // Odd places get a round-ended tube, even ones a cone-shaped flask. The flask outline starts
    // at the left of the neck, runs clockwise and stands on the bench between -22 and 22 units
    // from x. The coloured liquid is a separate shape about one unit inside the glass, so both
    // must be changed together.
    return index % 2
      ? rect(x - u * 9, bench - u * 56, u * 18, u * 56, '#ffffffa0', u * 9) +
          rect(x - u * 7, bench - u * 32, u * 14, u * 30, tone, u * 7)
      : path(
          `M${x - u * 6} ${bench - u * 60}h${u * 12}v${u * 22}l${u * 20} ${u * 36}q0 ${u * 2} ${-u * 4} ${u * 2}h${-u * 44}q${-u * 4} 0 ${-u * 4} ${-u * 2}l${u * 20} ${-u * 36}Z`,
          '#ffffffa0',
        ) +
          path(`M${x - u * 15} ${bench - u * 20}h${u * 30}l${u * 9} ${u * 17}h${-u * 48}Z`, tone) +
          repeat(4, () =>
            circle(x + random.between(-10, 10) * u, bench - random.between(6, 34) * u, u * 1.8, '#fff', 0.7),
          );
  });
  return (
    backdrop(width, height, ['#cfe3ea', '#eef4f2']) +
    repeat(
      3,
      (index) =>
        rect(60 + index * 320, height * 0.08, 250, height * 0.2, '#b5cdd6', 8) +
        repeat(4, (jar) =>
          rect(84 + index * 320 + jar * 54, height * 0.12, 36, height * 0.13, random.pick(cottons), 6),
        ),
    ) +
    rect(0, bench, width, height - bench, '#f8f6ef') +
    rect(0, bench, width, 10, '#c9c2b0') +
    flasks
  );
}

/** Tools on a wall above a bench. @type {Scene} */
export function workshop(random, width, height) {
  const bench = height * 0.76;
  return (
    backdrop(width, height, ['#e0c39a', '#cda878']) +
    repeat(8, (index) => rect(0, (index * bench) / 8, width, 3, '#00000018')) +
    repeat(5, (index) => {
      const [x, y, tone] = [
        110 + index * 190,
        height * 0.14,
        random.pick(['#c93a3a', '#2a5fa8', '#3b8d5b', '#f2b134']),
      ];
      // The later part overlaps the earlier one to hide the joint: the coloured grip covers the
      // lower end of the shaft, and the wide head covers the top 12 of the wooden handle.
      return index % 2
        ? rect(x - 9, y, 18, height * 0.24, '#8a8f98', 5) +
            rect(x - 17, y + height * 0.2, 34, height * 0.2, tone, 12)
        : rect(x - 11, y + 30, 22, height * 0.34, '#7a5236', 8) + rect(x - 52, y, 104, 42, '#8a8f98', 8);
    }) +
    rect(0, bench, width, height - bench, '#8a5c3a') +
    rect(0, bench, width, 16, '#a8733f') +
    rect(width * 0.3, bench - height * 0.13, width * 0.4, height * 0.13, '#f0dfc0', 6) +
    repeat(12, () =>
      stroke(`M${random.between(100, 900)} ${bench - 6}q14 -24 28 0q-4 14 -16 6`, '#f0dfc0', 5),
    )
  );
}

/** @type {Scene} */
export function book(random, width, height) {
  const shelf = height * 0.3;
  const rows = repeat(3, (row) => {
    // Lower edge of the row's books. At a height of 600 the boards lie at 194, 374 and 554; the
    // tallest book is 162, which fits the 165 between boards.
    const floor = shelf * (row + 1) + 14;
    let x = 20;
    let spines = '';
    // Each turn moves on by at least 27, so the loop ends. A book started just before the limit
    // may stick out past the right edge by up to 12.
    while (x < width - 40) {
      const [wide, tall] = [random.between(24, 52), random.between(0.62, 0.9) * shelf];
      const tone = random.pick([...cottons, '#c9a24b', '#5f6f52', '#a83a2e']);
      // Tilts the book to the right about its lower left corner. This pushes the other lower
      // corner below the shelf line, by about 7 for the widest book.
      const lean = random.chance(0.07) ? `transform="rotate(8 ${x} ${floor})"` : '';
      spines += `<g ${lean}>${rect(x, floor - tall, wide, tall, tone, 4)}${rect(x + 4, floor - tall * 0.84, wide - 8, 6, '#ffffff90', 2)}${rect(x + 4, floor - tall * 0.2, wide - 8, 4, '#ffffff90', 2)}</g>`;
      x += wide + (random.chance(0.08) ? 70 : 3);
    }
    // The board goes on after the books, so its thickness of 15 hides the sunken corners of
    // leaning ones.
    return spines + rect(0, floor, width, 15, '#8a5c3a');
  });
  return backdrop(width, height, ['#5b4033', '#3f2c24']) + rows;
}

/** A letter, a pen and a stamp on a desk. @type {Scene} */
export function letter(random, width, height) {
  const [x, y, wide, tall] = [width * 0.18, height * 0.22, width * 0.56, height * 0.52];
  const tone = random.pick(['#f4e3c0', '#e9e4f2', '#dcebe4']);
  // Letter and pen have their own rotated groups, so positions inside are those before turning.
  // The filled flap, its outline and the seal all use the point at 0.56 of the envelope's height
  // and must move together.
  return (
    backdrop(width, height, ['#a87a55', '#8a5c3a']) +
    `<g transform="rotate(-6 ${width / 2} ${height / 2})">` +
    rect(x + 12, y + 16, wide, tall, '#00000030', 8) +
    rect(x, y, wide, tall, tone, 8) +
    path(`M${x} ${y}L${x + wide / 2} ${y + tall * 0.56}L${x + wide} ${y}Z`, '#ffffff90') +
    stroke(`M${x} ${y}L${x + wide / 2} ${y + tall * 0.56}L${x + wide} ${y}`, '#b89c70', 4) +
    circle(x + wide / 2, y + tall * 0.56, 34, '#b5402f') +
    circle(x + wide / 2, y + tall * 0.56, 22, '#cf5a48') +
    '</g>' +
    `<g transform="rotate(24 ${width * 0.86} ${height * 0.5})">${rect(width * 0.84, height * 0.16, 28, height * 0.5, '#23304a', 14)}${rect(width * 0.84, height * 0.4, 28, 12, '#c9a24b')}${path(`M${width * 0.84} ${height * 0.66}h28l-14 50Z`, '#c9a24b')}</g>`
  );
}

/** A living room. @type {Scene} */
export function room(random, width, height) {
  const floor = height * 0.76;
  const wall = random.pick([
    ['#e9dccb', '#f3ebdf'],
    ['#cfdcd6', '#e6eeea'],
    ['#e8cfc4', '#f6e6de'],
    ['#cdd6e4', '#e8edf4'],
  ]);
  const sofa = random.pick(['#5f7f8f', '#b5654a', '#6f8f6a', '#8d7aa8', '#d9a24b']);
  const u = Math.min(height / 100, 6.6);
  // Left edge of the sofa's back, which is 80 units wide and so centred on the canvas. The arms
  // reach 7 units beyond it on both sides.
  const x = width * 0.5 - u * 40;
  // Furniture follows the floor and rug so that it stands in front of them. The plant's leaves fan
  // out by index - 3: the middle one rises 120 and the outermost 60. Their minus sign is written
  // in the text, so that number must stay positive if leaves are added.
  return (
    backdrop(width, height, wall) +
    rect(width * 0.08, height * 0.12, width * 0.24, height * 0.38, '#fff', 4) +
    gradient('view', ['#8fc1e3', '#e6f1e9']) +
    rect(width * 0.09, height * 0.135, width * 0.22, height * 0.35, 'url(#view)') +
    rect(width * 0.197, height * 0.12, 8, height * 0.38, '#fff') +
    rect(width * 0.52, height * 0.14, 130, height * 0.2, '#fff', 4) +
    circle(width * 0.52 + 65, height * 0.24, 36, random.pick(cottons)) +
    rect(0, floor, width, height - floor, '#c49a6c') +
    ellipse(width * 0.5, height * 0.9, width * 0.36, height * 0.07, '#f4ecdc') +
    rect(x, floor - u * 30, u * 80, u * 28, sofa, u * 6) +
    rect(x - u * 7, floor - u * 20, u * 14, u * 24, sofa, u * 5) +
    rect(x + u * 73, floor - u * 20, u * 14, u * 24, sofa, u * 5) +
    rect(x + u * 5, floor - u * 12, u * 34, u * 12, '#ffffff40', u * 3) +
    rect(x + u * 41, floor - u * 12, u * 34, u * 12, '#ffffff40', u * 3) +
    rect(x + u * 8, floor - u * 25, u * 14, u * 14, random.pick(cottons), u * 2) +
    stroke(`M${width * 0.9} ${floor}V${height * 0.34}`, '#5b5552', 8) +
    path(`M${width * 0.9 - 60} ${height * 0.36}l26 ${-height * 0.13}h68l26 ${height * 0.13}Z`, '#f8e2a8') +
    rect(width * 0.04, floor - 50, 74, 76, '#b5654a', 10) +
    repeat(7, (index) =>
      stroke(
        `M${width * 0.04 + 37} ${floor - 46}q${(index - 3) * 16} -80 ${(index - 3) * 34} -${120 - Math.abs(index - 3) * 20}`,
        random.pick(['#4f8a55', '#6fae72', '#3d7048']),
        13,
      ),
    )
  );
}

/** Seats before a bright screen. @type {Scene} */
export function cinema(random, width, height) {
  const glow = random.pick([
    ['#f0a66a', '#7a3f6a'],
    ['#8fc1e3', '#2a4a7a'],
    ['#f4d58a', '#a8543f'],
    ['#9cd0b0', '#2f5d6a'],
  ]);
  // The dark hills on the screen have fixed widths of 260, 290 and 170. These add up to 720, which
  // matches the screen only when the canvas is 1000 wide. The pale shape below spreads from the
  // screen's lower edge to the full width of the floor.
  return (
    backdrop(width, height, ['#14101f', '#2a1f33']) +
    gradient('film', glow) +
    rect(width * 0.14, height * 0.08, width * 0.72, height * 0.46, 'url(#film)', 6) +
    circle(width * random.between(0.3, 0.7), height * 0.24, 44, '#fff6d8', 0.9) +
    path(
      `M${width * 0.14} ${height * 0.54}V${height * 0.44}q140 -80 260 -10q150 -90 290 0q90 -40 170 0v${height * 0.1}Z`,
      '#00000060',
    ) +
    path(`M${width * 0.14} ${height * 0.54}h${width * 0.72}L${width} ${height}H0Z`, '#ffffff12') +
    repeat(3, (row) =>
      repeat(9, (seat) => {
        // Rows run from back to front, with seats of 70, 90 and 110, and each nearer row covers
        // the lower part of the one behind. The shift of 50 per row staggers them: seat 2 of row 1
        // starts at 2 * 115.2 - 50 = 180.4.
        const [size, y] = [70 + row * 20, height * (0.68 + row * 0.13)];
        const x = seat * (size * 1.28) - row * 50;
        // The head is joined before its seat, so the seat back hides its lower part and the viewer
        // is seen from behind.
        const head = random.chance(0.6) ? circle(x + size / 2, y - size * 0.14, size * 0.24, '#0a0812') : '';
        return head + rect(x, y, size, height * 0.2, row % 2 ? '#7a2436' : '#8f2c40', size * 0.2);
      }),
    )
  );
}
