/*
 * Draws illustrations as SVG text and exports two maps from picture name to the size and body that
 * `picture` returns. Most drawing functions take a palette and give back markup; `scene` picks the
 * palette, paints `stage` first and then its things in order, so later ones cover earlier ones.
 * Coordinates in a scene belong to a 160 x 160 square, which `picture` scales to the wanted size.
 * Banners, backgrounds and thumbnails go round `scene` and use coordinates of their own.
 * Everything is drawn once, on import, which is also when the icon files are read.
 */
import { characters, coin, ink, outline, picture, place, solid, wordmark } from './shapes.mjs';

/** `both` stands on light and on dark pages alike. */
const palettes = {
  light: {
    ground: '#E6EDFF',
    shade: '#CFDCFF',
    paper: '#FFFFFF',
    line: '#B9C9F2',
    main: '#2C5BF0',
    soft: '#F2F6FF',
  },
  dark: {
    ground: '#222E4A',
    shade: '#30406A',
    paper: '#3D4E7C',
    line: '#7388C2',
    main: '#8DB6FF',
    soft: '#2A3859',
  },
  both: {
    ground: '#5E86F036',
    shade: '#5E86F045',
    paper: '#F7F9FF',
    line: '#B9C9F2',
    main: '#2C5BF0',
    soft: '#E6EDFF',
  },
};

/**
 * Keyed by icon name. An icon that isn't listed, such as `heart`, gets the gold that `badge` falls
 * back to.
 */
const badgeColor = { x: ink.red, 'triangle-alert': ink.gold, check: ink.green };

/**
 * Here `x` and `y` are the centre, while `place` wants the top left corner: the icon takes 0.58 of
 * the size, so it starts 0.29 of it to the left and above. At size 34 that is 9.86 units. The
 * triangle is raised by another 3 % of the size, about one unit. The result is finished text that
 * needs no palette.
 */
const badge = (name, x, y, size = 34) =>
  `<circle cx="${x}" cy="${y}" r="${size / 2}" fill="${badgeColor[name] ?? ink.gold}"/>${place(outline(name, { color: ink.white, stroke: 3 }), x - size * 0.29, y - size * 0.29 - (name === 'triangle-alert' ? size * 0.03 : 0), size * 0.58)}`;

/**
 * The crosses and one dot take the given colour; the two gold dots are the same in all themes.
 */
const sparks = (color) =>
  `<g fill="none" stroke="${color}" stroke-width="3" stroke-linecap="round"><path d="M22 40v9M17.5 44.5h9"/><path d="M137 32v7M133.5 35.5h7"/></g><circle cx="143" cy="96" r="3.5" fill="${ink.gold}"/><circle cx="20" cy="104" r="3" fill="${color}"/><circle cx="118" cy="17" r="2.5" fill="${ink.gold}"/>`;

/**
 * The disc reaches down to 78 + 60 = 138, just where the flat shadow below it begins (143 - 5), so
 * moving one means moving the other.
 */
const stage = (colors) =>
  `<circle cx="80" cy="78" r="60" fill="${colors.ground}"/><ellipse cx="80" cy="143" rx="44" ry="5" fill="${colors.shade}"/>${sparks(colors.line)}`;

/**
 * `turn` is in degrees about the card's own middle, so a turned card stays where it was put.
 */
const card = (colors, x, y, width, height, turn = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="8" fill="${colors.paper}" stroke="${colors.line}" stroke-width="1.5" transform="rotate(${turn} ${x + width / 2} ${y + height / 2})"/>`;

/**
 * `gap` counts from the top of one bar to the top of the next. The bars are 5 high, so the usual
 * 11 leaves 6 units between them, and a gap of 5 or less would join them.
 */
const lines = (colors, x, y, widths, gap = 11) =>
  widths
    .map(
      (width, index) =>
        `<rect x="${x}" y="${y + index * gap}" width="${width}" height="5" rx="2.5" fill="${colors.line}"/>`,
    )
    .join('');

/**
 * The contents are turned by the same 3 degrees about the same point as the front card, whose
 * middle is 45 + 35 = 80 and 32 + 45 = 77. If the card is moved, resized or turned differently,
 * the group's `rotate` must follow, or the contents sit askew on it.
 */
const newspaper = (colors) =>
  `${card(colors, 45, 32, 70, 90, -7)}${card(colors, 45, 32, 70, 90, 3)}<g transform="rotate(3 80 77)"><rect x="53" y="41" width="54" height="30" rx="4" fill="${colors.shade}"/><path d="M57 71l13-16 10 11 7-7 14 12z" fill="${colors.main}" fill-opacity=".75"/><circle cx="97" cy="49" r="4" fill="${ink.gold}"/>${lines(colors, 53, 79, [54, 46, 30])}</g>`;

/**
 * `x` and `y` are the middle of the lens. The handle comes first so that the ring covers its upper
 * end. `scene` passes only the palette, so in the search pictures the lens stands at the default
 * 94, 92, where the badge of `searchError` is centred too.
 */
const magnifier = (colors, x = 94, y = 92) =>
  `<g transform="translate(${x} ${y})"><path d="M16 16l18 18" stroke="${colors.main}" stroke-width="9" stroke-linecap="round"/><circle r="21" fill="${colors.soft}" fill-opacity=".9" stroke="${colors.main}" stroke-width="6"/></g>`;

/**
 * Five lines, 13 apart, start at 44 and end at 101, inside a card that ends at 124. More than six
 * would run out of it.
 */
const page = (colors, widths = [48, 40, 48, 28, 44]) =>
  `${card(colors, 42, 30, 70, 94)}${lines(colors, 52, 44, widths, 13)}`;

/** One large icon of the family in two tones. */
const object = (name, filled) => (colors) =>
  place(outline(name, { color: colors.main, stroke: 1.3, fill: colors.paper, filled }), 36, 34, 88);

/**
 * Ignores the palette it is called with: the coin has the same colours in each theme.
 */
const coinObject = () => place(coin('#F0A100', '#FFC94D', '#8A5A00'), 44, 40, 72);

/**
 * The wrench shares its middle, 80 and 87, with the inner pane.
 */
const screen = (colors) =>
  `<path d="M64 36l16 18 16-18" fill="none" stroke="${colors.main}" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/><rect x="32" y="54" width="96" height="66" rx="10" fill="${colors.main}"/><rect x="39" y="61" width="82" height="52" rx="5" fill="${colors.soft}"/>${place(outline('wrench', { color: colors.main, stroke: 1.7 }), 63, 70, 34)}`;

/**
 * `inside` is painted last and isn't clipped, so it has to keep to the display by itself: 58 to
 * 102 across, 31 to 123 down. Without it the display stays empty, as when `scene` calls this with
 * a palette alone.
 */
const phone = (colors, inside = '') =>
  `<rect x="53" y="24" width="54" height="106" rx="11" fill="${colors.main}"/><rect x="58" y="31" width="44" height="92" rx="6" fill="${colors.paper}"/>${inside}`;

/**
 * A thing is either finished markup, such as a badge, or a function that still needs the colours.
 */
const scene = (theme, ...things) => {
  const colors = palettes[theme];
  // Functions get the palette and nothing else, so their other parameters must have defaults or be
  // bound beforehand, as `object` does.
  return stage(colors) + things.map((thing) => (typeof thing === 'string' ? thing : thing(colors))).join('');
};
/**
 * Canvas and size are equal here, so nothing is scaled or shifted.
 */
const square = (theme, ...things) => picture(160, 160, scene(theme, ...things));
/**
 * Draws the same things once for each theme. Both names are given in full because the dark one
 * can't be derived: most add `Dark`, but `emptyStateNews` adds `DarkMode`.
 */
const pair = (name, darkName, ...things) => ({
  [name]: square('light', ...things),
  [darkName]: square('dark', ...things),
});

/**
 * Each call of `solid` takes a new mask number, so the two tutorial pictures made from this differ
 * in their mask ids.
 */
const swipe = (colors) =>
  phone(
    colors,
    `<rect x="63" y="38" width="34" height="24" rx="4" fill="${colors.line}"/>${lines(colors, 63, 68, [34, 26])}${place(solid('pointer', { color: colors.main }), 68, 84, 30)}`,
  );

/** Two people's cards that become one. */
const merging = picture(
  156,
  81,
  `<rect x="8" y="14" width="52" height="54" rx="12" fill="#DCE6FF"/>${place(outline('user-round', { color: '#2C5BF0', fill: '#FFFFFF' }), 18, 24, 32)}<rect x="96" y="14" width="52" height="54" rx="12" fill="#FFE9BF"/>${place(outline('user-round', { color: '#C27C00', fill: '#FFFFFF' }), 106, 24, 32)}<circle cx="78" cy="41" r="15" fill="${ink.blueOnBoth}"/>${place(outline('merge', { color: ink.white, stroke: 2.4 }), 69, 32, 18)}`,
);

/**
 * Both circles reach beyond the 369 x 90 area, the right one to 318 + 62 = 380, and rely on the
 * clip path in `prompt` to be cut off.
 */
const strip = (colors) =>
  `<circle cx="318" cy="20" r="62" fill="${colors.shade}"/><circle cx="30" cy="84" r="44" fill="${colors.shade}" fill-opacity=".6"/>`;

/** Glows behind the profile card and passes into the screen's own colours above and below. */
const profileGround = (top, glow, bottom) =>
  picture(
    375,
    200,
    `<linearGradient id="profile" x2="0" y2="1"><stop stop-color="${top}"/><stop offset=".55" stop-color="${glow}"/><stop offset="1" stop-color="${bottom}"/></linearGradient><radialGradient id="light"><stop stop-color="#6FA0FF" stop-opacity=".35"/><stop offset="1" stop-color="#6FA0FF" stop-opacity="0"/></radialGradient><rect width="375" height="200" fill="url(#profile)"/><ellipse cx="310" cy="100" rx="150" ry="88" fill="url(#light)"/><ellipse cx="40" cy="116" rx="110" ry="70" fill="url(#light)"/>`,
  );

/** The way to one of the service's other offerings, with its name. */
const serviceBanner = (name, icon, from, to) =>
  picture(
    343,
    72,
    `<linearGradient id="banner" x2="1" y2=".4"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient><rect width="343" height="72" fill="url(#banner)"/><circle cx="296" cy="34" r="70" fill="#fff" fill-opacity=".12"/><circle cx="214" cy="92" r="34" fill="#fff" fill-opacity=".08"/>${characters(name, 20, 25, 21, ink.white)}${place(outline(icon, { color: ink.white, fill: '#FFFFFF33', stroke: 1.4 }), 276, 15, 42)}`,
  );

/**
 * Uses a palette without `stage`, as the motif is a wide strip. The clip path cuts the circles and
 * rounds the corners.
 */
const prompt = (theme) => {
  const colors = palettes[theme];
  return picture(
    369,
    90,
    `<clipPath id="prompt"><rect width="369" height="90" rx="10"/></clipPath><g clip-path="url(#prompt)"><rect width="369" height="90" fill="${colors.ground}"/>${strip(colors)}${place(outline('bell', { color: colors.main, fill: colors.paper, filled: [1], stroke: 1.4 }), 304, 20, 46)}${place(outline('gift', { color: colors.main, fill: colors.paper, filled: [1, 3], stroke: 1.4 }), 18, 30, 36)}</g>`,
  );
};

/**
 * `x` and `y` are the top left corner, unlike in `badge`. The icon leaves a fifth of the size free
 * on each side: at 11 it is 6.6 wide with margins of 2.2.
 */
const tile = (colors, name, x, y, size = 15) =>
  `<rect x="${x}" y="${y}" width="${size}" height="${size}" rx="4" fill="${colors.main}"/>${place(outline(name, { color: ink.white, stroke: 2.2 }), x + size * 0.2, y + size * 0.2, size * 0.6)}`;

/**
 * Takes 34 units in height: the block ends at `y` + 17 and the second line at `y` + 34. Stories at
 * 38 and 74 therefore stay 2 units apart.
 */
const story = (colors, y) =>
  `<rect x="62" y="${y}" width="36" height="17" rx="3" fill="${colors.shade}"/>${lines(colors, 62, y + 21, [36, 24], 8)}`;

/**
 * `inside` is not shifted along with the card: its coordinates are those of the whole scene, so
 * moving a card means moving its contents too.
 */
const floating = (colors, x, y, width, height, inside) =>
  `<g>${card(colors, x, y, width, height)}${inside}</g>`;

/** The pages that introduce the app, each a phone with what the page tells of. */
const onboardingScenes = {
  // Three tiles to a row: index 4, `cpu`, lands in column 1 and row 1, at 74.4 and 55. The last
  // row ends at 81, above the story at 86.
  onboardingShortcut: (colors) =>
    phone(
      colors,
      ['newspaper', 'utensils', 'plane', 'ticket', 'cpu', 'trophy', 'heart-pulse', 'shopping-bag', 'plus']
        .map((name, index) =>
          tile(colors, name, 61 + (index % 3) * 13.4, 40 + Math.floor(index / 3) * 15, 11),
        )
        .join('') + story(colors, 86),
    ),
  // The bar is wider than the phone on purpose of its coordinates: 36 to 124 against 53 to 107.
  // Its icons keep 10 units from either end and 6 from top and bottom.
  onboardingLcsBar: (colors) =>
    phone(colors, story(colors, 38) + story(colors, 74)) +
    floating(
      colors,
      36,
      86,
      88,
      28,
      place(solid('thumbs-up', { color: colors.main }), 46, 92, 16) +
        place(outline('message-circle', { color: colors.main, stroke: 2.2 }), 72, 92, 16) +
        place(outline('share-2', { color: colors.main, stroke: 2.2 }), 98, 92, 16),
    ),
  // The two cards stick out on opposite sides and share their inner offsets: the icon is 6 right
  // and 4 down from the corner, the badge's middle 35 right and 11 down.
  onboardingMyContent: (colors) =>
    phone(colors, story(colors, 38) + story(colors, 74)) +
    floating(
      colors,
      84,
      40,
      46,
      22,
      place(outline('plane', { color: colors.main, stroke: 2.2 }), 90, 44, 14) + badge('check', 119, 51, 13),
    ) +
    floating(
      colors,
      30,
      84,
      46,
      22,
      place(outline('utensils', { color: colors.main, stroke: 2.2 }), 36, 88, 14) +
        badge('check', 65, 95, 13),
    ),
  // The coins are added after the phone, not passed as its `inside`, and overlap its right and
  // left edges.
  onboardingMe: (colors) =>
    phone(
      colors,
      `${place(outline('circle-user-round', { color: colors.main, stroke: 1.6 }), 66, 40, 28)}${lines(colors, 64, 74, [32, 32, 20], 11)}`,
    ) +
    place(coin('#F0A100', '#FFC94D', '#8A5A00'), 94, 88, 30) +
    place(coin('#F0A100', '#FFC94D', '#8A5A00'), 36, 64, 20),
  // The disc has the same colour as the phone's frame, which it overlaps; the paper-coloured ring
  // keeps the two apart.
  onboardingBrowsingHistory: (colors) =>
    phone(colors, story(colors, 38) + story(colors, 74)) +
    `<circle cx="106" cy="96" r="21" fill="${colors.main}" stroke="${colors.paper}" stroke-width="3"/>${place(outline('history', { color: ink.white, stroke: 2.2 }), 93, 83, 26)}`,
};

/**
 * Each scene gives two entries: `onboardingMe` for light and `onboardingMeDark` for dark.
 * `flatMap` removes one level of nesting, which leaves the name and picture pairs that
 * `fromEntries` needs.
 */
export const onboardingPictures = Object.fromEntries(
  Object.entries(onboardingScenes).flatMap(([name, inside]) =>
    ['light', 'dark'].map((theme) => [
      `${name}${theme === 'dark' ? 'Dark' : ''}`,
      picture(375, 375, scene(theme, inside), [160, 160]),
    ]),
  ),
);

/**
 * The keys are the picture names. Numbers such as `[1, 3]` count an icon's parts from 0 in the
 * order of its file, so they fit that icon only. Where size and canvas differ in shape, the
 * drawing is centred: `visual_frontTutorial_44` scales 160 to 240 by 1.5, the smaller ratio, and
 * leaves 12 units above and below.
 */
export const scenes = {
  ...pair('searchNoResult', 'searchNoResultDark', page, magnifier),
  ...pair('searchError', 'searchErrorDark', page, magnifier, badge('triangle-alert', 94, 92, 30)),
  ...pair('ottServerMaintenance', 'ottServerMaintenanceDark', screen),
  ...pair('noNotification', 'noNotificationDark', object('bell', [1]), badge('check', 112, 108)),
  ...pair('emptyStateNews', 'emptyStateNewsDarkMode', newspaper),
  ...pair('emptyMember', 'emptyMemberDark', object('gift', [1, 3])),
  ...pair('errorMember', 'errorMemberDark', object('gift', [1, 3]), badge('triangle-alert', 114, 112)),

  pageEmpty: square('both', page),
  icoArticleBlank: square('both', newspaper),
  icoBookmarkBlank: square('both', object('bookmark')),
  icoCommentBlank: square('both', object('message-circle-more')),
  iconTicketBlank: square('both', object('ticket')),
  icoScoreBlank: square('both', coinObject),
  geoLocation: square('both', object('map-pin')),
  permissionPhoto: square('both', object('image')),
  invite: square('both', object('mail-open'), badge('heart', 114, 108)),
  referralGift: square('both', object('gift', [1, 3]), badge('check', 114, 112)),
  referralGiftError: square('both', object('gift', [1, 3]), badge('x', 114, 112)),
  referralMobileError: square('both', phone, badge('x', 106, 112)),
  accountMergePopupIcoPrompt: merging,
  accountMergePopupIcoMergeSuccess: square('both', object('users-round'), badge('check', 114, 112)),
  accountMergePopupIcoMergeFailure: square('both', object('users-round'), badge('x', 114, 112)),
  visual_frontTutorial_20: picture(240, 240, scene('both', swipe), [160, 160]),
  visual_frontTutorial_44: picture(240, 264, scene('both', swipe), [160, 160]),

  bgMeScreenProfileLight: profileGround('#FFFFFF', '#D3E1FF', '#F5F6FA'),
  bgMeScreenProfileDark: profileGround('#242424', '#22345C', '#121212'),
  notiCenterLoginPromptBackground: prompt('light'),
  notiCenterLoginPromptBackgroundDark: prompt('dark'),
  memberRecruitment: picture(
    343,
    128,
    `<rect width="343" height="128" fill="#2C5BF0"/><circle cx="290" cy="16" r="84" fill="#4B78FF"/><circle cx="40" cy="124" r="64" fill="#4B78FF" fill-opacity=".7"/><g transform="rotate(-8 130 64)"><rect x="84" y="30" width="104" height="66" rx="10" fill="#fff"/><rect x="84" y="44" width="104" height="12" fill="#CFDCFF"/>${place(wordmark('#2C5BF0', ink.gold), 94, 66, 15)}</g><g transform="rotate(9 220 66)">${place(outline('gift', { color: '#C27C00', fill: '#FFE3A3', filled: [1, 3], stroke: 1.3 }), 188, 28, 76)}</g>${place(coin('#F0A100', '#FFC94D', '#8A5A00'), 276, 70, 34)}${place(coin('#F0A100', '#FFC94D', '#8A5A00'), 44, 26, 24)}`,
  ),
  serviceHotline: serviceBanner('報料熱線', 'megaphone', '#0033E8', '#3D74F5'),
  serviceRadio: serviceBanner('網上電台', 'radio', '#5A2FD0', '#9A6BF2'),
  serviceTour: serviceBanner('同遊香港', 'ship', '#00756B', '#21AD8C'),
  serviceDefault: serviceBanner('更多服務', 'layout-grid', '#33415F', '#6A7DA8'),
  hotlineImage: picture(
    343,
    72,
    `<rect width="343" height="72" rx="10" fill="#0033E8"/><circle cx="300" cy="8" r="60" fill="#2C5BF0"/>${place(wordmark(ink.white, ink.gold), 24, 20, 29)}${characters('線報', 106, 20, 30, ink.white)}${place(outline('megaphone', { color: ink.white, fill: '#FFFFFF33', stroke: 1.5 }), 274, 12, 48)}`,
  ),
  hashtagThumbnail: picture(
    64,
    64,
    `<rect width="24" height="24" fill="#E6EDFF"/>${place(outline('hash', { color: '#2C5BF0' }), 5, 5, 14)}`,
    [24, 24],
  ),
  hashtagThumbnailDark: picture(
    64,
    64,
    `<rect width="24" height="24" fill="#2C3A5C"/>${place(outline('hash', { color: '#8DB6FF' }), 5, 5, 14)}`,
    [24, 24],
  ),
  // A card covers all but its top.
  defaultWebviewBg: picture(
    120,
    120,
    `<circle cx="106" cy="8" r="40" fill="#767C861F"/><circle cx="10" cy="30" r="24" fill="#767C8614"/><circle cx="50" cy="14" r="6" fill="#767C861F"/>`,
  ),
};
