/*
 * Pins down how the two parsers turn remote configuration values into ad placements. The first
 * reads one field under each key and assembles slots from numbered names; the second reads a whole
 * entry as JSON. Both are compared with defaultAdConfig where they fall back on it, so a change to
 * the defaults can reach these tests.
 */
import { defaultAdConfig, parseAdConfigData, parseAdConfigDataV2 } from './adConfig';

/**
 * Imitates remote configuration values: each text gets three readers, and asBoolean is true only
 * for the exact text 'true'.
 */
const values = (texts: Record<string, string>) =>
  Object.fromEntries(
    Object.entries(texts).map(([key, text]) => [
      key,
      { asString: () => text, asBoolean: () => text === 'true', asNumber: () => Number(text) },
    ]),
  );

describe('one field under each key', () => {
  // Only these five placements come back; lists and banners have no entry unless keys supply them.
  test('without keys the built-in placements that every reader needs', () => {
    const { SPLASH, APP_OPEN_AD, VIDEO, CHANNEL_OVERLAYER_AD, HOME_MENU_OVERLAYER_AD } = defaultAdConfig;
    expect(parseAdConfigData({})).toEqual({
      SPLASH,
      APP_OPEN_AD,
      VIDEO,
      CHANNEL_OVERLAYER_AD,
      HOME_MENU_OVERLAYER_AD,
    });
  });

  // LIST_POPULAR has nothing but a name, so it borrows position and sizes from LIST_DEFAULT_V2 and
  // builds its own tag: 'PopularCHLM' becomes '_PopularCHLM_InListBox_1'. The overlay is a single
  // slot, whose name is used as the tag unchanged.
  test('slot lists, lists that only have a name, and display slots', () => {
    const parsed = parseAdConfigData(
      values({
        adConfig_LIST_DEFAULT_V2_name: 'Opening',
        adConfig_LIST_DEFAULT_V2_pos_1: '1',
        adConfig_LIST_DEFAULT_V2_sizes_1: '[[300,250]]',
        adConfig_LIST_POPULAR_name: 'PopularCHLM',
        adConfig_HOME_MENU_OVERLAYER_AD_name: '_Home',
        adConfig_HOME_MENU_OVERLAYER_AD_pos: '0',
        adConfig_HOME_MENU_OVERLAYER_AD_sizes: '[[320,50]]',
        adConfig_VIDEO_AD_PGC_LISTING_name: '_P',
        adConfig_VIDEO_AD_DEFAULT_name: '',
      }),
    );
    const slot = { positions: '1', sizes: [[300, 250]] };
    expect(parsed.LIST_DEFAULT_V2).toEqual([{ ...slot, adTag: '_Opening_InListBox_1' }]);
    expect(parsed.LIST_POPULAR).toEqual([{ ...slot, adTag: '_PopularCHLM_InListBox_1' }]);
    expect(parsed.HOME_MENU_OVERLAYER_AD).toEqual({ adTag: '_Home', positions: '0', sizes: [[320, 50]] });
    // One video key replaces just its own tag; the detail tag beside it keeps the built-in value.
    expect(parsed.VIDEO.adTag.pgc).toEqual({ ...defaultAdConfig.VIDEO.adTag.pgc, listing: '_P' });
    expect(parsed.VIDEO.adTag.default).toBe('_Video_Preroll');
  });

  test.each([
    ['a name without a default list', { adConfig_LIST_POPULAR_name: 'P' }],
    ['a slot without sizes', { adConfig_LIVE_EVENT_name: 'L' }],
    ['a text in place of a group', { adConfig_OTHER: 'text' }],
    [
      'a size list that lacks a slot',
      { adConfig_X_pos_1: '1', adConfig_X_pos_2: '5', adConfig_X_sizes_1: '[]' },
    ],
  ])('%s fails the load', (_, texts) => {
    // The call sits inside a function so that expect can catch the error.
    expect(() => parseAdConfigData(values(texts as Record<string, string>))).toThrow();
  });
});

describe('one whole entry as JSON under each key', () => {
  // The recommend row has only a tag, so position 1 and the 300x250 size come from the first
  // default row.
  test('rows of a list take what they leave out from the default rows', () => {
    const rows = [
      { adTag: '_A', position: 1, sizes: [[300, 250]] },
      { adTag: '_B', position: 3, sizes: [] },
    ];
    const listing = { default: rows, recommend: [{ adTag: '_R1' }] };
    const { BANNER } = parseAdConfigDataV2(values({ V2_adConfig_BANNER: JSON.stringify({ listing }) }));
    expect(BANNER.listing).toEqual({ default: rows, recommend: [{ ...rows[0], adTag: '_R1' }] });
  });

  test('null and false give the built-in entries; a malformed one fails the load', () => {
    const parsed = parseAdConfigDataV2(
      values({
        V2_adConfig_BANNER: 'false',
        V2_adConfig_PHOTO_STORY_WATERFALL: 'null',
        V2_adConfig_SPLASH: 'null',
      }),
    );
    // SPLASH is null in the input and missing here: unlike the other two it gets no built-in entry
    // from this parser. toEqual would also accept the key with an undefined value.
    expect(parsed).toEqual({
      BANNER: defaultAdConfig.BANNER,
      PHOTO_STORY_WATERFALL: defaultAdConfig.PHOTO_STORY_WATERFALL,
    });
    expect(() => parseAdConfigDataV2(values({ V2_adConfig_SPLASH: '' }))).toThrow();
    // Valid JSON is not enough: a BANNER object without its listing is refused as well.
    expect(() => parseAdConfigDataV2(values({ V2_adConfig_BANNER: '{}' }))).toThrow();
  });
});
