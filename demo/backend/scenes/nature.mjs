/*
 * Draws outdoor scenes, flowers and a pet as strings of SVG markup, built from the helpers in
 * shapes.mjs. The scenes work out shared anchors first, such as a ground line, a centre or a unit
 * length, and hang the rest on them, so moving an anchor moves everything tied to it. Terms are
 * joined from back to front, and later shapes hide the ends and edges of earlier ones. Where a
 * scene uses an entry of hours, the same entry feeds the sky and the layers behind the subject,
 * which keeps their colours in tune. The entries are taken by position, so reordering hours would
 * change these pictures.
 */
import {
  backdrop,
  circle,
  ellipse,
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
export function mountain(random, width, height) {
  // The entry at index 3 is left out here, as it is in the other scenes of this file.
  const hour = random.pick([hours[0], hours[1], hours[2], hours[4]]);
  // This compares object identity, so it relies on pick returning the very entry of hours and not
  // a copy. That hour brings its own three tones; the others share fixed greens that darken
  // towards the viewer.
  const greens = hour === hours[2] ? [hour.far, hour.mid, hour.near] : ['#93b5a4', '#5f9075', '#3a6b50'];
  const trail = height * 0.84;
  // Ridges go from far to near with lower and lower base lines, 0.62, 0.74, 0.88 and 1.02 of the
  // height, so each can cover the foot of the one before. The trees come before the last ridge,
  // which can hide their feet, and the two people come after it.
  return (
    sky(random, width, height, hour) +
    ridge(random, width, height, height * 0.62, height * 0.34, hour.far) +
    ridge(random, width, height, height * 0.74, height * 0.32, greens[0]) +
    ridge(random, width, height, height * 0.88, height * 0.3, greens[1]) +
    repeat(9, () =>
      tree(random, random.between(0, width), height * random.between(0.84, 0.92), height * 0.12, [
        greens[1],
        greens[2],
      ]),
    ) +
    ridge(random, width, height, height * 1.02, height * 0.2, greens[2]) +
    person(random, width * random.between(0.25, 0.4), trail + height * 0.06, height * 0.15) +
    person(random, width * random.between(0.42, 0.5), trail + height * 0.07, height * 0.15)
  );
}

/** @type {Scene} */
export function sunset(random, width, height) {
  const hour = hours[2];
  // The sun is centred 20 above this line, so the ridge and the water must be painted after it to
  // cover its lower part.
  const shore = height * 0.62;
  const x = width * random.between(0.3, 0.7);
  // Each reflection bar starts 6 further right and is 12 narrower than the one above, so all stay
  // centred under the sun: the first runs from x - 90 to x + 90, the ninth from x - 42 to x + 42.
  return (
    backdrop(width, height, hour.sky) +
    circle(x, shore - 20, 190, '#ffe2a0', 0.2) +
    circle(x, shore - 20, 120, '#fff0c4', 0.9) +
    ridge(random, width, height, shore, height * 0.16, hour.mid) +
    water(random, width, height, shore, hour) +
    repeat(9, (index) =>
      rect(x - 90 + index * 6, shore + 12 + index * 18, 180 - index * 12, 6, '#ffe9b5', 3),
    ) +
    repeat(26, () => {
      const at = random.between(0, width);
      // The blades start 5 below the canvas, which keeps their lower ends out of view, and rise 80
      // to 170.
      return stroke(
        `M${at} ${height + 5}q${random.between(-20, 20)} -60 ${random.between(-30, 30)} ${-random.between(80, 170)}`,
        '#2c2140',
        4,
      );
    }) +
    repeat(5, (index) =>
      stroke(`M${x - 200 + index * 34} ${height * 0.2 + (index % 3) * 16}q9 -9 16 0q8 -9 16 0`, '#3d2c50', 3),
    )
  );
}

/** @type {Scene} */
export function beach(random, width, height) {
  const tops = ['#e4572e', '#f2b134', '#2e86ab', '#f4f1de', '#d86c8a'];
  const edge = height * 0.4;
  // Fills from the top of the canvas down to a wavy edge. Each of the five repeats goes 200 to the
  // left, one bulge down and one up, for 1000 in all, so the wave reaches the left edge only on a
  // canvas up to 1000 wide.
  const wave = (/** @type {number} */ lower, /** @type {string} */ fill) =>
    path(`M0 0H${width}V${lower}${repeat(5, () => 'q-50 34 -100 0t-100 0')}Z`, fill);
  const shades = repeat(7, (index) => {
    // Columns are 138 apart and shift by up to 20, so two neighbours can come within 98 of each
    // other. Sizes go up to 66, so they may overlap, and the later one then lies on top.
    const [x, y, size] = [
      90 + index * 138 + random.between(-20, 20),
      height * random.between(0.58, 0.9),
      random.between(44, 66),
    ];
    const colour = random.pick(tops);
    // The four white wedges start a quarter turn apart (1.571) and are an eighth of a turn wide
    // (0.785), so white and the drawn colour alternate in eight equal parts. The shadow goes first
    // and the towel is partly under the canopy.
    return (
      ellipse(x + 16, y + 18, size, size, '#a68a58', 0.35) +
      rect(x + size * 0.6, y + size * 0.2, 34, 76, random.pick(tops), 5) +
      circle(x, y, size, colour) +
      repeat(4, (slice) =>
        path(
          `M${x} ${y}L${x + size * Math.cos(slice * 1.571)} ${y + size * Math.sin(slice * 1.571)}A${size} ${size} 0 0 1 ${x + size * Math.cos(slice * 1.571 + 0.785)} ${y + size * Math.sin(slice * 1.571 + 0.785)}Z`,
          '#fff',
          'opacity=".75"',
        ),
      )
    );
  });
  // Every wave fills from the top, so the deepest one must come first; in the reverse order the
  // white foam would cover all the blues.
  return (
    backdrop(width, height, ['#f2deb0', '#e6c98d']) +
    wave(edge + 34, '#fff') +
    wave(edge + 16, '#8fd6d6') +
    wave(edge - 40, '#4fb3c4') +
    wave(edge - 120, '#2b8fb0') +
    shades
  );
}

/** @type {Scene} */
export function blossom(random, width, height) {
  // This name hides the imported sky helper inside the function, so the helper cannot be called
  // here.
  const sky = random.pick([
    ['#9cc9ea', '#eef5f8'],
    ['#f3d6de', '#fdf4f2'],
    ['#b9d8d0', '#f5f7ec'],
  ]);
  const pinks = ['#f7b7c8', '#f490ad', '#fbd9e1', '#e8739a'];
  // A negative bend arches the branch upwards and a positive one lets it sag. The flowers are
  // built first but joined after the stroke, so they sit on the wood.
  const branch = (/** @type {number} */ y, /** @type {number} */ bend) => {
    const flowers = repeat(24, (index) => {
      const at = index / 24;
      // The sine only approximates the drawn curve. Halfway along, the branch is about 0.78 of the
      // bend away from y while the flowers follow nearly the full bend; with a bend of 90 that is
      // some 20 off, well inside the random 46 either way.
      const [x, fy] = [at * width * 0.9, y + bend * Math.sin(at * 3) + random.between(-46, 46)];
      // Drawn once per flower, so its five petals, 1.257 radians or a fifth of a turn apart, share
      // one size and colour.
      const [size, tone] = [random.between(11, 20), random.pick(pinks)];
      return (
        repeat(5, (petal) =>
          circle(x + Math.cos(petal * 1.257) * size, fy + Math.sin(petal * 1.257) * size, size * 0.72, tone),
        ) + circle(x, fy, size * 0.4, '#ffe08a')
      );
    });
    return (
      stroke(
        `M-10 ${y}C${width * 0.3} ${y + bend} ${width * 0.6} ${y + bend} ${width * 0.92} ${y + bend * 0.2}`,
        '#6b4a3d',
        13,
      ) + flowers
    );
  };
  return (
    backdrop(width, height, sky) +
    branch(height * 0.3, -height * 0.1) +
    branch(height * 0.62, height * 0.12) +
    repeat(30, () =>
      ellipse(random.between(0, width), random.between(0, height), 7, 4, random.pick(pinks), 0.8),
    )
  );
}

/** @type {Scene} */
export function flower(random, width, height) {
  const tones = ['#e4572e', '#f2b134', '#d86c8a', '#8d5a97', '#fff', '#5b8fd0'];
  const vase = random.pick(['#5f8f99', '#d9a24b', '#b5654a', '#e6e1d3']);
  const cx = width * random.between(0.4, 0.6);
  const neck = height * 0.62;
  const stems = repeat(13, (index) => {
    // Index 6 stands in the middle, so the heads fan out from -264 to 264 around the vase before
    // the random shift.
    const [x, y] = [cx + (index - 6) * 44 + random.between(-14, 14), height * random.between(0.12, 0.42)];
    const [size, tone] = [random.between(24, 42), random.pick(tones)];
    // The stem starts 30 below the neck, where the vase later covers it. Petal centres are about
    // 0.57 of the size apart while each petal is 0.88 wide, so the eight overlap into a closed
    // ring.
    return (
      stroke(`M${cx} ${neck + 30}Q${cx + (x - cx) * 0.3} ${neck - 60} ${x} ${y}`, '#4f8a55', 6) +
      repeat(8, (petal) =>
        circle(
          x + Math.cos(petal * 0.785) * size * 0.75,
          y + Math.sin(petal * 0.785) * size * 0.75,
          size * 0.44,
          tone,
        ),
      ) +
      circle(x, y, size * 0.42, '#f6d27a')
    );
  });
  // The vase follows the stems to hide their ends. Its foot is at 0.62 + 0.14 + 0.14 = 0.9 of the
  // height, below the table edge at 0.86, so it stands on the table.
  return (
    backdrop(
      width,
      height,
      random.pick([
        ['#f3ebe0', '#e4d3bd'],
        ['#dce8e6', '#b9d0cc'],
        ['#f6e3e0', '#e8c4bf'],
      ]),
    ) +
    rect(0, height * 0.86, width, height * 0.14, '#b48a62') +
    stems +
    path(
      `M${cx - 46} ${neck}h92q-14 50 22 ${height * 0.14}q20 ${height * 0.12} -24 ${height * 0.14}h-88q-44 -10 -24 ${-height * 0.14}q36 ${-height * 0.09} 22 ${-height * 0.14}Z`,
      vase,
    )
  );
}

/** Old roofs, a gate and hills: somewhere to travel to. @type {Scene} */
export function temple(random, width, height) {
  const hour = random.pick([hours[1], hours[2], hours[4]]);
  const ground = height * 0.84;
  const cx = width * random.between(0.35, 0.65);
  const tiers = repeat(4, (tier) => {
    // Tiers shrink from 300 to 144 wide and climb by 0.13 of the height while a wall is only 0.1
    // tall. The lower roof fills the 0.03 left between, and the wall above is painted over its
    // top.
    const [wide, y] = [300 - tier * 52, ground - height * 0.12 - tier * height * 0.13];
    // The roof starts 24 outside the tier and its steps add up to the width plus 48, so it
    // overhangs by 24 on both sides. Changing one of its horizontal steps breaks that balance.
    return (
      rect(cx - wide * 0.34, y, wide * 0.68, height * 0.1, '#d9c7a6') +
      rect(cx - wide * 0.34, y, wide * 0.68, 8, '#b5402f') +
      repeat(3, (door) =>
        rect(cx - wide * 0.22 + door * wide * 0.16, y + height * 0.03, wide * 0.1, height * 0.06, '#6b3a2c'),
      ) +
      path(
        `M${cx - wide / 2 - 24} ${y + 8}q${wide * 0.2} -6 ${wide * 0.3} ${-height * 0.05}h${wide * 0.4 + 48}q${wide * 0.1} ${height * 0.045} ${wide * 0.3} ${height * 0.05}Z`,
        '#3a4450',
      )
    );
  });
  return (
    sky(random, width, height, hour) +
    ridge(random, width, height, ground, height * 0.5, hour.far) +
    ridge(random, width, height, ground, height * 0.28, hour.mid) +
    tiers +
    rect(0, ground, width, height - ground, '#a8a58c') +
    repeat(10, () =>
      tree(
        random,
        random.between(0, width),
        ground + random.between(0, 40),
        height * 0.22,
        random.pick([
          ['#d9703a', '#e8943f', '#c24a32'],
          ['#f4b6c6', '#f08fab', '#fbdbe2'],
          ['#4f8a5a', '#6aa56f', '#3d7048'],
        ]),
      ),
    ) +
    person(random, cx - 60, height * 0.97, height * 0.18) +
    person(random, cx + 10, height * 0.97, height * 0.18)
  );
}

/** @type {Scene} */
export function plane(random, width, height) {
  const hour = random.pick([hours[0], hours[1], hours[2]]);
  // The unit u sizes the whole aircraft and stops growing above a height of 700. The body runs
  // from -62 to 64 units, which is 882 long at the cap of 7.
  const [x, y, u] = [width * 0.5, height * 0.46, Math.min(height / 100, 7)];
  const tone = random.pick(['#2a6fb0', '#c8473b', '#1f7a5c', '#8d5a97']);
  // Clouds stay outside the rotated group and so remain level. A negative angle turns
  // anticlockwise in SVG, which lifts the right end. The tail fin precedes the body, which hides
  // its root, while the wing and windows follow it.
  return (
    sky(random, width, height, hour) +
    repeat(9, () =>
      ellipse(
        random.between(0, width),
        height * random.between(0.74, 1),
        random.between(120, 240),
        random.between(30, 60),
        '#fff',
        0.75,
      ),
    ) +
    `<g transform="rotate(-11 ${x} ${y})">` +
    path(`M${x - u * 58} ${y - u * 20}l${u * 9} 0l${u * 12} ${u * 17}h${-u * 17}Z`, tone) +
    path(
      `M${x - u * 62} ${y}q${u * 4} ${-u * 7} ${u * 20} ${-u * 7}h${u * 82}q${u * 20} ${u * 1} ${u * 24} ${u * 7}q${-u * 6} ${u * 7} ${-u * 24} ${u * 7}h${-u * 76}q${-u * 20} 0 ${-u * 26} ${-u * 14}Z`,
      '#fbfbf8',
    ) +
    path(`M${x - u * 2} ${y + u * 3}l${-u * 32} ${u * 30}h${u * 11}l${u * 42} ${-u * 30}Z`, '#c3ccd3') +
    repeat(14, (index) => rect(x - u * 30 + index * u * 5, y - u * 3, u * 2.4, u * 3, '#5f7d92', u)) +
    '</g>'
  );
}

/** @type {Scene} */
export function pet(random, width, height) {
  const fur = random.pick(['#e0a060', '#5b5552', '#f2ead8', '#b98a64', '#8f8f96']);
  // The pale fur is almost the same as the usual belly colour, so it gets a darker belly. The text
  // must match the entry in the list above exactly.
  const belly = fur === '#f2ead8' ? '#e3b98a' : '#f6efe2';
  const cat = random.chance(0.55);
  const [cx, cy, r] = [width / 2, height * 0.5, Math.min(height * 0.23, 200)];
  // One string holds both ears, mirrored around cx, and the place where it is painted depends on
  // cat. Only the pointed pair takes the fur colour.
  const ears = cat
    ? path(
        `M${cx - r * 0.95} ${cy - r * 0.3}L${cx - r * 0.85} ${cy - r * 1.35}L${cx - r * 0.2} ${cy - r * 0.85}ZM${cx + r * 0.95} ${cy - r * 0.3}L${cx + r * 0.85} ${cy - r * 1.35}L${cx + r * 0.2} ${cy - r * 0.85}Z`,
        fur,
      )
    : ellipse(cx - r * 0.98, cy, r * 0.3, r * 0.66, '#6b4a3a') +
      ellipse(cx + r * 0.98, cy, r * 0.3, r * 0.66, '#6b4a3a');
  // Pointed ears go before the head, which covers their base; hanging ears go after it, to lie on
  // top. The eye highlights are both shifted right by 0.04 of r and up by 0.05, not mirrored, as
  // if lit from one side.
  return (
    backdrop(
      width,
      height,
      random.pick([
        ['#cfe3e0', '#f4f0dd'],
        ['#f6d9c4', '#fbf1e3'],
        ['#d5dcf0', '#f3f1f8'],
      ]),
    ) +
    rect(0, height * 0.84, width, height * 0.16, '#d8b98f') +
    ellipse(cx, height * 0.92, r * 1.25, r * 1.05, fur) +
    ellipse(cx, height * 0.98, r * 0.7, r * 0.85, belly) +
    (cat ? ears : '') +
    circle(cx, cy, r, fur) +
    (cat ? '' : ears) +
    ellipse(cx, cy + r * 0.42, r * 0.5, r * 0.38, belly) +
    circle(cx - r * 0.42, cy - r * 0.08, r * 0.13, '#26221f') +
    circle(cx + r * 0.42, cy - r * 0.08, r * 0.13, '#26221f') +
    circle(cx - r * 0.38, cy - r * 0.13, r * 0.04, '#fff') +
    circle(cx + r * 0.46, cy - r * 0.13, r * 0.04, '#fff') +
    ellipse(cx, cy + r * 0.24, r * 0.12, r * 0.08, '#3a2a26') +
    stroke(
      `M${cx} ${cy + r * 0.3}v${r * 0.12}q${-r * 0.16} ${r * 0.16} ${-r * 0.28} 0M${cx} ${cy + r * 0.42}q${r * 0.16} ${r * 0.16} ${r * 0.28} 0`,
      '#3a2a26',
      5,
    )
  );
}

/** Somebody at rest in a park. @type {Scene} */
export function wellness(random, width, height) {
  const hour = hours[random.pick([0, 1, 4])];
  const ground = height * 0.8;
  // The unit u stops growing above a height of about 641, while the figure's base line stays at
  // 0.88 of the height.
  const [cx, u] = [width / 2, Math.min(height * 0.0078, 5)];
  const wear = random.pick(['#2e86ab', '#8d5a97', '#d86c8a', '#3b8d5b']);
  // Trees stand 6 below the ground line and the grass painted next hides that part. The figure is
  // stacked upwards from its base: the torso ends 44 units up, just where the head of radius 11
  // centred at 55 begins.
  return (
    sky(random, width, height, hour) +
    skyline(random, width, ground, height * 0.08, height * 0.24, hour.far, hour, 'far') +
    repeat(8, () => tree(random, random.between(0, width), ground + 6, height * 0.3)) +
    rect(0, ground, width, height - ground, '#8fbf7f') +
    ellipse(cx, height * 0.9, u * 62, u * 9, random.pick(['#e4a6b6', '#9fc7dc', '#f0d08a'])) +
    stroke(
      `M${cx - u * 34} ${height * 0.88}Q${cx} ${height * 0.96} ${cx + u * 34} ${height * 0.88}`,
      '#35405a',
      u * 12,
    ) +
    rect(cx - u * 12, height * 0.88 - u * 44, u * 24, u * 42, wear, u * 9) +
    stroke(
      `M${cx - u * 12} ${height * 0.88 - u * 36}L${cx - u * 29} ${height * 0.88 - u * 5}M${cx + u * 12} ${height * 0.88 - u * 36}L${cx + u * 29} ${height * 0.88 - u * 5}`,
      '#f2c9a1',
      u * 6,
    ) +
    circle(cx, height * 0.88 - u * 55, u * 11, '#f2c9a1') +
    path(
      `M${cx - u * 11.5} ${height * 0.88 - u * 55}a${u * 11.5} ${u * 12} 0 0 1 ${u * 23} 0q${-u * 11} ${-u * 8} ${-u * 23} 0Z`,
      '#2b2422',
    ) +
    circle(cx, height * 0.88 - u * 68, u * 5, '#2b2422')
  );
}
