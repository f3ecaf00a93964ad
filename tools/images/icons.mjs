/*
 * Composes the app's icons as SVG drawings and exports them in one table, keyed by the name of the
 * picture file. Small helpers wrap the shapes from shapes.mjs into pictures of a given size;
 * tables of names and colours then go through these helpers where a family of icons differs only
 * in glyph or state. Nothing is rendered here: make.mjs turns each entry's width, height and body
 * into PNG files. Everything is computed once, when the module loads, so helpers and colours must
 * stand above the tables that use them.
 */
import {
  brandPath,
  characters,
  coin,
  disc,
  ink,
  mark,
  outline,
  picture,
  place,
  solid,
  wordmark,
  wordmarkCanvas,
} from './shapes.mjs';

/**
 * The units that shapes are written in, whatever the size of the picture: in one of 48 pixels a
 * unit is two pixels, in one of 12 it is half a pixel.
 */
const grid = [24, 24];
const at = (size, body) => picture(size, size, body, grid);
/**
 * The size changes only the picture around the glyph. Options such as stroke stay in grid units,
 * so a stroke of 2 comes out thinner at 16 pixels than at 24.
 */
const icon = (name, options, size = 24) => at(size, outline(name, options));
const full = (name, options, size = 24) => at(size, solid(name, options));

const white = { color: ink.white };
const pale = { color: ink.pale };
const blue = { color: ink.blueOnBoth };
/**
 * The last two digits of the fill are its opacity: hexadecimal 33 is 51 of 255, a fifth, so the
 * ground shows through inside the full-strength outline.
 */
const duotone = { color: ink.blueOnBoth, fill: '#3D74F533' };

/**
 * The radius counts in grid units. In a picture of 12 pixels, dot(12) touches all four edges,
 * while dot(7) is 7 pixels across and leaves 2.5 transparent pixels on each side.
 */
const dot = (radius) => `<circle cx="12" cy="12" r="${radius}" fill="${ink.red}"/>`;

/**
 * The tick comes after the shape because SVG paints in document order; a filled box would
 * otherwise cover it. Without a tick the body is the shape alone.
 */
const box = (shape, color, tick) => at(24, `${shape(color)}${tick ?? ''}`);
/**
 * Half of the stroke lies outside the shape: the square reaches from 2.1 to 21.9 and the circle
 * below from 1.9 to 22.1, both still inside the 24 units.
 */
const square = (fill, stroke) =>
  `<rect x="3" y="3" width="18" height="18" rx="5" fill="${fill}" stroke="${stroke}" stroke-width="1.8"/>`;
const circle = (fill, stroke) =>
  `<circle cx="12" cy="12" r="9.2" fill="${fill}" stroke="${stroke}" stroke-width="1.8"/>`;
/**
 * Always white, so it shows only on a filled box; choices gives it to the two On states alone.
 */
const tick = `<path d="M7.6 12.3l3 3 5.8-6.2" fill="none" stroke="#fff" stroke-width="2.2" stroke-linecap="round" stroke-linejoin="round"/>`;
/**
 * Makes four entries from one shape, for example checkboxOff, checkboxOffDark, checkboxOn and
 * checkboxOnDark. The Off states draw a bare outline; the On states use one colour for both fill
 * and outline.
 */
const choices = (name, shape) => ({
  [`${name}Off`]: box((color) => shape('none', color), ink.pale),
  [`${name}OffDark`]: box((color) => shape('none', color), '#8E949E'),
  [`${name}On`]: box((color) => shape(color, color), ink.blue, tick),
  [`${name}OnDark`]: box((color) => shape(color, color), ink.blueOnDark, tick),
});

/**
 * The glyph is measured in grid units, not pixels: 9.6 is 28.8 pixels wide in a disc of 72 but
 * 19.2 in one of 48. Its box is centred on 12.6 instead of 12, a little to the right; for 9.6 it
 * starts at 7.8 across and 7.2 down.
 */
const playDisc = (size, glyph) =>
  at(
    size,
    `<circle cx="12" cy="12" r="12" fill="#000" fill-opacity=".5"/><circle cx="12" cy="12" r="11.4" fill="none" stroke="#fff" stroke-opacity=".85" stroke-width=".7"/>${place(solid('play', white), 12.6 - glyph / 2, 12 - glyph / 2, glyph)}`,
  );
/**
 * Gets no grid, so all numbers here are pixels of the picture. The glyph follows the height: at 64
 * by 40 it is 22.4 wide and starts at 21.2 across and 8.8 down, which puts its middle 0.4 to the
 * right of the box's. A radius of half the height, as in btnPlayOval, rounds the ends completely.
 */
const playBox = (width, height, radius) =>
  picture(
    width,
    height,
    `<rect width="${width}" height="${height}" rx="${radius}" fill="#000" fill-opacity=".55"/>${place(solid('play', white), width / 2 - height * 0.27, height / 2 - height * 0.28, height * 0.56)}`,
  );

/** The brand's four colours as sectors behind its one outline. */
function googleMark() {
  // A point 20 units from the centre. Angles run clockwise from the right, since y grows downwards
  // in SVG.
  const ray = (degrees) =>
    `${12 + 20 * Math.cos((degrees * Math.PI) / 180)} ${12 + 20 * Math.sin((degrees * Math.PI) / 180)}`;
  // Each row is a colour with the start, middle and end of its sector in degrees. Each sector
  // starts where the one before ends, and 315 is the same direction as -45, so the circle closes
  // without a gap.
  const sectors = [
    ['#4285F4', -45, 0, 45],
    ['#34A853', 45, 95, 150],
    ['#FBBC05', 150, 180, 208],
    ['#EA4335', 208, 260, 315],
  ];
  // The wedges have straight outer edges, and the middle ray keeps these clear of the picture. The
  // widest step is 55 degrees, where the edge passes 17.7 units from the centre, beyond the
  // corners at 17. With a single edge across the red sector's 107 degrees it would pass at 11.9
  // and cut into the square.
  const wedges = sectors.map(
    ([color, from, middle, to]) =>
      `<path fill="${color}" d="M12 12L${ray(from)}L${ray(middle)}L${ray(to)}Z"/>`,
  );
  // The id is fixed, so one SVG document may hold this drawing only once; the same goes for the
  // ids in knockout and person.
  return `<clipPath id="google">${brandPath('google')}</clipPath><g clip-path="url(#google)">${wedges.join('')}</g>`;
}
/**
 * Leaves a margin of 2 units on every side, as 2 + 20 + 2 makes 24.
 */
const inset = (body) => place(body, 2, 2, 20);
const facebook = at(24, inset(`<g fill="#0866FF">${brandPath('facebook')}</g>`));
const google = at(24, inset(googleMark()));

/**
 * This canvas has 74 by 36 units instead of the usual grid, and the shift by 6 and 3 counts in
 * those units, not in pixels.
 */
const brandLogo = (color) =>
  picture(157, 95, `<g transform="translate(6 3)">${wordmark(color, ink.gold)}</g>`, [74, 36]);

/** A speech button with the language's character in it. */
const language = (character) =>
  at(
    24,
    `<rect x="2.2" y="2.2" width="19.6" height="19.6" rx="6" fill="none" stroke="${ink.neutral}" stroke-width="1.8"/>${characters(character, 6, 6, 12, ink.neutral)}`,
  );

/**
 * Cuts the text out of a coloured plate: the mask keeps what is white and drops what is black, so
 * the ground behind the picture shows through the characters. The text is centred as if each
 * character were as wide as its size: two of 10.5 in a plate of 28 by 16 start at 3.5 across and
 * 2.75 down. The count is of UTF-16 units, so a character that takes two of them would shift the
 * text.
 */
const knockout = (width, height, radius, text, size) =>
  picture(
    width,
    height,
    `<mask id="knockout"><rect width="${width}" height="${height}" fill="#fff"/>${characters(text, (width - size * text.length) / 2, (height - size) / 2, size, '#000')}</mask><rect width="${width}" height="${height}" rx="${radius}" fill="${ink.blueOnBoth}" mask="url(#knockout)"/>`,
  );

/**
 * The shoulders are an ellipse that reaches down to 28, below the canvas; the round clip trims it
 * to the disc. This gives a bare body rather than a picture, so that dummyAvatarEdit can lay its
 * camera badge over it.
 */
const person = (background, body) =>
  `<clipPath id="round"><circle cx="12" cy="12" r="12"/></clipPath><circle cx="12" cy="12" r="12" fill="${background}"/><g clip-path="url(#round)" fill="${body}"><circle cx="12" cy="9.4" r="4.2"/><ellipse cx="12" cy="21.6" rx="7.8" ry="6.4"/></g>`;

/**
 * By file name: the glyph, then the cut and lines options for its filled form. The plain form uses
 * the glyph's name alone.
 */
const tabs = {
  icoActivity: ['sparkles', [1, 2]],
  icoMember: ['gift', [0, 3]],
  icoEvent: ['calendar-days', [3, 4, 5, 6, 7, 8, 9]],
  icoHome: ['house', [0]],
  icoOtt: ['tv', [], [0]],
  icoService: ['layout-grid', []],
  icoVideo: ['square-play', [1]],
  ico_person_: ['user-round', []],
};
/**
 * The files whose selected form isn't simply named with On at the end.
 */
const tabFile = { icoHome: 'icoHomeFill', icoService: 'icoServiceFill', ico_person_: 'ico_person_fill' };
/**
 * Gives two entries for each tab, plain and selected: icoVideo and icoVideoOn, but icoHome and
 * icoHomeFill, and for ico_person_ the pair ico_person_default and ico_person_fill.
 */
const tabIcons = Object.fromEntries(
  Object.entries(tabs).flatMap(([file, [name, cut, lines]]) => [
    [file === 'ico_person_' ? 'ico_person_default' : file, icon(name)],
    [tabFile[file] ?? `${file}On`, full(name, { cut, lines, color: ink.blueOnBoth })],
  ]),
);

/**
 * The keys become the ends of file names, so Like makes icoNotificationTypeLike. Where the third
 * item is left out, disc receives undefined for its options.
 */
const notificationTypes = {
  Event: ['calendar-days', '#7B61FF'],
  Like: ['heart', ink.red, { fill: ink.white }],
  Reply: ['reply', '#1E9BD7'],
  Clap: ['hand', '#FF8A3D'],
  ECommerce: ['shopping-bag', '#E0559A'],
  Member: ['crown', '#7B61FF'],
  General: ['bell', ink.blueOnBoth],
  WalletCoupon: ['ticket-percent', '#FF8A3D'],
  WalletPayment: ['wallet', ink.green],
  WalletPoint: ['coins', '#E79A00'],
  Point: ['star', '#E79A00', { fill: ink.white }],
};

const transaction = (name, color) => at(32, disc(name, color, { stroke: 2.6 }));

/**
 * The keys must match the names that the app's image tables require, odd spellings included:
 * checkNames in make.mjs throws both for a required name without a drawing and for a drawing that
 * no table requires. A key that appears twice silently keeps the later drawing, also when the
 * first came from one of the spread families.
 */
export const icons = {
  ...choices('checkbox', square),
  ...choices('radioIcon', circle),
  ...tabIcons,
  ...Object.fromEntries(
    Object.entries(notificationTypes).map(([type, [name, color, options]]) => [
      `icoNotificationType${type}`,
      at(24, disc(name, color, options)),
    ]),
  ),

  // Arrows, crosses and other controls
  icoBackAndroid: icon('arrow-left'),
  icoBackArrow: icon('chevron-left'),
  icoBackBarInvert: icon('arrow-left', white),
  icoArrowLeft: icon('chevron-left'),
  icoArrowRight: icon('chevron-right'),
  icoRightArrow: icon('arrow-right'),
  icoGo_new: icon('chevron-right'),
  icoArrowUp: icon('chevron-up'),
  icoArrowDown: icon('chevron-down'),
  icoDownArrow: icon('arrow-down'),
  icoBtnArrowDown: icon('circle-chevron-down'),
  icoArrowMoveDefault: icon('grip-horizontal'),
  icoSwipeCueLeft: icon('chevrons-left', white, 32),
  icoSwipeCueRight: icon('chevrons-right', white, 32),
  pullDown: icon('chevron-down'),
  icoPullDownInvert: icon('chevron-down', white),
  icoPullUpInvert: icon('chevron-up', white),
  cross: icon('x', { color: ink.black }),
  crossWhite: icon('x', white),
  crossCommentPopup: icon('x', { color: ink.black }),
  crossCommentPopupWhite: icon('x', white),
  icoBtnCross: icon('x'),
  icoCloseBar: icon('x'),
  icoCloseBarInvert: icon('x', white),
  icoCloseInvert: icon('x', white),
  icoCloseDefault: icon('x'),
  icoCloseDim: icon('x'),
  icoSearchHistoryCross: icon('x'),
  clear: full('circle-x', { color: '#8A8F95', cut: [1, 2] }, 20),
  clearGray: full('circle-x', { color: '#A9AEB6', cut: [1, 2] }, 20),
  icoAdd: icon('plus'),
  icoItemAdd: icon('circle-plus', blue),
  icoMenu: icon('menu'),
  more: icon('ellipsis'),
  icoMoreBarAndroid: icon('ellipsis-vertical'),
  icoBtnMore: icon('ellipsis', { color: '#3C434E' }),
  icoBtnMoreDark: icon('ellipsis', { color: '#FFFFFFDE' }),
  icoGridViewBarInvert: icon('layout-grid', white),
  icoReloadStroke: icon('rotate-cw'),
  refresh: icon('refresh-cw'),
  loadComment: icon('message-circle-more'),
  copy: icon('copy'),
  icoTrash: icon('trash-2'),
  icoWrite: icon('square-pen'),
  icoCheckmark: icon('check'),
  icoTickFilled: full('circle-check', { color: ink.blueOnBoth, cut: [1] }),
  icoVerifiedTick: full('badge-check', { color: ink.green, cut: [1] }),
  icoVerified: full('badge-check', { color: ink.blueOnBoth, cut: [1] }),
  accountMergePopupCheckboxTick: icon('check', { ...white, stroke: 3 }, 16),
  icoInfo: icon('info'),
  icoAdInfo: icon('info', {}, 16),
  flag: icon('flag'),
  searchIconBlack: icon('search', { color: ink.black }),
  searchIconBlue: icon('search', { color: ink.blueOnBoth }),
  searchIconGrey: icon('search', { color: '#8A8F95' }),
  ico_history: icon('history'),
  ico_browsing_history: icon('history'),
  icoHistory: icon('receipt-text', duotone),
  icoTime: icon('clock'),
  icoNoti: icon('bell'),
  icoBtnHome: icon('house'),
  icoRedDotLarge: at(12, dot(12)),
  icoRedDotTransparent: at(12, dot(7)),

  // Reading, reacting and sharing
  icoArticleCell: icon('newspaper'),
  articleDetailIcon: icon('file-text'),
  icoIssueArticle: icon('file-text', { stroke: 2 }, 16),
  icoIssueImage: icon('image', { stroke: 2 }, 16),
  icoIssueVideo: icon('square-play', { stroke: 2 }, 16),
  icoGallery: icon('images'),
  icoGalleryIndicator: icon('images', { ...white, stroke: 2.4 }, 16),
  icoVideoIndicator: full('play', white, 16),
  icoQuoteOpen: at(24, `<g transform="rotate(180 12 12)">${solid('quote')}</g>`),
  icoQuoteClose: full('quote'),
  icoBookmarkOn: full('bookmark', blue),
  icoBookmarkOff: icon('bookmark'),
  icoBookmarkBarInvert: icon('bookmark', white),
  icoBookmarkSetting: icon('bookmark'),
  icoLikeOn: full('heart', { color: ink.red }),
  icoLikeOff: icon('heart'),
  icoBtnLikeEmpty: icon('thumbs-up'),
  icoBtnComment: icon('message-circle'),
  icoCommentSorting: icon('arrow-down-wide-narrow'),
  icoBtnShare: icon('share-2'),
  icoShare: icon('share-2'),
  icoShareAndroidBar: icon('share-2'),
  icoBtnSharefilled: full('share-2', white),
  icoSponsor: icon('badge-dollar-sign', {}, 20),
  contentBadgeSponsor: icon('badge-dollar-sign', {}, 16),
  star: full('star', { color: ink.gold }, 16),
  icoStar: full('star', { color: ink.gold }),
  icoCart: icon('shopping-cart', {}, 20),
  featureLabel: knockout(28, 16, 4, '精選', 10.5),
  iconSearchHot: icon('flame', { color: ink.red, fill: '#FF495C33' }),
  icoAnnouncement: icon('megaphone'),
  icoNotInterested: icon('eye-off', {}, 32),
  icoTipOff: icon('siren'),
  keyboard: icon('keyboard', { color: '#3C434E' }),
  keyboardWhite: icon('keyboard', white),
  icoKeyboard: icon('keyboard'),
  sticker: icon('smile', { color: '#3C434E' }),
  stickerWhite: icon('smile', white),
  icoSticker: icon('smile'),
  send: full('send-horizontal', { color: ink.blue, cut: [0] }),
  sendDisabled: full('send-horizontal', { ...pale, cut: [0] }),
  sendPale: full('send-horizontal', { color: '#A9C7FF', cut: [0] }),
  icoSend: icon('send-horizontal'),
  takePhoto: icon('camera'),

  // Players
  btnPlayRound: playDisc(72, 9.6),
  icoOverlayVideoBig: playDisc(48, 9.6),
  icoOverlayVideoSmall: playDisc(24, 10.4),
  btnPlayOval: playBox(64, 40, 20),
  btnPlayRect: playBox(56, 40, 8),
  icoVideoPlay: icon('circle-play', { stroke: 1.2 }, 80),
  videoSettingSetting: icon('settings', white),
  videoSettingPin: icon('pin', white),
  videoSettingUnpin: icon('pin-off', white),
  icoAudioBtnNormal: icon('headphones'),
  icoAudioBtnPlaying: icon('circle-play'),
  icoAudioBtnPaused: icon('circle-pause'),
  icoAudioBtnLoading: icon('loader'),
  icoAudioBtnArrowLeft: icon('skip-back', { fill: ink.neutral }),
  icoAudioBtnArrowRight: icon('skip-forward', { fill: ink.neutral, filled: [1] }),
  icoAudioBtnCantonese: language('粵'),
  icoAudioBtnMandarin: language('普'),

  // Members, settings and signing in
  icoMemberPoint: icon('coins', duotone, 32),
  icoMemberWalletAngled: icon('wallet-minimal', { ...duotone, filled: [1] }, 32),
  icoMemberCoupon: icon('ticket-percent', duotone, 32),
  icoMemberBookMark: icon('bookmark', duotone, 32),
  icoMemberShopping: icon('shopping-bag', { ...duotone, filled: [2] }, 32),
  icoMemberEvent: icon('calendar-days', { ...duotone, filled: [2] }, 32),
  icoMemberDonate: icon('hand-heart', { ...duotone, filled: [1] }, 32),
  icoMemberPost: icon('message-square-text', duotone, 32),
  icoMemberServiceBook: icon('book-open-text', { ...duotone, filled: [3] }, 32),
  icoHelpCenter: icon('circle-question-mark', duotone, 32),
  icoSettingCenter: icon('settings', duotone, 32),
  icoZeloPointLight: at(24, coin('#F0A100', '#FFC94D', '#8A5A00')),
  icoZeloPointDark: at(24, coin('#C98700', '#FFC033', '#6B4500')),
  icoScore: at(24, coin('#F0A100', '#FFC94D', '#8A5A00')),
  icoTransactionInV2: transaction('arrow-down-left', ink.green),
  icoTransactionOutV2: transaction('arrow-up-right', ink.blueOnBoth),
  icoTransactionFreezeV2: transaction('hourglass', '#E79A00'),
  icoTransactionCancelV2: transaction('x', '#8A8F95'),
  icoWallet: icon('wallet'),
  icoCoupon: icon('ticket-percent'),
  icoTicket: icon('ticket'),
  iconShop: icon('store'),
  icoFriends: icon('users-round'),
  icoMobile: icon('smartphone'),
  icoEmail: icon('mail'),
  icoEmailDim: icon('mail', pale),
  icoAboutUs: icon('info'),
  icoFeedback: icon('message-square-text', { color: '#3C434E' }),
  icoFeedbackDark: icon('message-square-text', { color: '#FFFFFFDE' }),
  icoSetting: icon('settings'),
  iconDarkMode: icon('moon'),
  facebookIcon: facebook,
  googleIcon: google,
  signInIconFacebookSignIn: facebook,
  signInIconGoogleSignIn: google,
  signInIconAppleSignIn: at(24, inset(`<g fill="${ink.black}">${brandPath('apple')}</g>`)),
  signInIconPhoneSignIn: icon('smartphone'),
  signInIconEmailSignIn: icon('mail'),

  // Web views
  webViewNavigationBarIcoBackIosDefault: icon('chevron-left'),
  webViewNavigationBarIcoBackIosDim: icon('chevron-left', { color: '#767C8666' }),
  webViewNavigationBarIcoForwardIosDefault: icon('chevron-right'),
  webViewNavigationBarIcoFowardIosDim: icon('chevron-right', { color: '#767C8666' }),
  webViewNavigationBarIcoSafariIosDefault: icon('compass'),
  webViewNavigationBarIcoCopyLinkDefault: icon('link'),
  webViewNavigationBarIcoBrowserDefault: icon('globe'),

  // The name and the people
  logo: picture(56, 30, wordmark(ink.blue), wordmarkCanvas),
  ZeloLogoLight: brandLogo(ink.blue),
  ZeloLogoDark: brandLogo(ink.white),
  logo_thumbDefault: at(48, `<rect width="24" height="24" fill="${ink.blue}"/>${mark(ink.white)}`),
  defaultAvatar: at(64, person('#C9D3E8', '#FFFFFF')),
  defaultChannelAvatar: at(48, `<circle cx="12" cy="12" r="12" fill="#DCE6FF"/>${mark(ink.blueOnBoth, 3)}`),
  dummyAvatarEdit: at(
    80,
    `${person('#C9D3E8', '#FFFFFF')}<circle cx="17.4" cy="17.4" r="4" fill="#fff"/><circle cx="17.4" cy="17.4" r="3.4" fill="${ink.blueOnBoth}"/>${place(outline('camera', { color: ink.white, stroke: 2.4 }), 15.4, 15.4, 4)}`,
  ),
};
