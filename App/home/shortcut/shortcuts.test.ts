/*
 * Checks how replies become shortcuts, how a shortcut opens and what the shortcut bar shows. The
 * mapping functions build the fixtures, so the navigation and selector cases run on mapped entries
 * with the ids and link data that the app itself would give them. The tests share `services` and
 * `menu` and only read them. The selector cases start from the initial state of the real root
 * reducer and replace nothing but fields of its shortcut slice.
 */
import { InterstitialAdTypeOptions, setSplashAdCustomParam } from '../../ads/interstitials';
import { rootReducer } from '../../shell/store/rootReducer';
import type { RootState } from '../../shell/store/rootState';
import { mapDynamicMenuResponse } from './dynamicMenuMapping';
import { navigateFromShortCut } from './navigateFromShortCut';
import { getShortCutById } from './shortcutLists';
import { mapDefaultShortcutResponse, mapPinnedShortcutResponse, mapServiceResponse } from './shortcutMapping';
import {
  excludedInvalidShortcutSelector,
  filteredInvalidShortcutsSelector,
  isShortcutListEmptySelector,
  shortcutBarSectionsSelector,
} from './shortcutSelectors';
import type { ShortcutData, ShortcutState } from './shortcutState';

// The setter alone becomes a mock; the actual module supplies the rest, so
// InterstitialAdTypeOptions keeps its real values for the expectation further down. Jest lifts
// this call above the imports, so navigateFromShortCut gets the mock as well.
jest.mock('../../ads/interstitials', () => ({
  ...jest.requireActual('../../ads/interstitials'),
  setSplashAdCustomParam: jest.fn(),
}));

const services = mapServiceResponse([{ id: 12, title: '撲飛', url: 'https://tickets.example' }]);
/**
 * Entry 55 sits below zone 1, so finding CATEGORY 8 means searching the children too, not just the
 * top level.
 */
const menu = mapDynamicMenuResponse([
  {
    id: 1,
    publishName: '港聞',
    actionType: 'ZONE',
    actionLink: '5',
    children: [{ id: 55, publishName: '社會', actionType: 'CATEGORY', actionLink: '8' }],
  },
  { id: 2, publishName: '人物', actionType: 'TAG', actionLink: '77' },
]);

test('default shortcuts take the id of what they point at and keep their own look', () => {
  const mapped = mapDefaultShortcutResponse(
    [
      { id: 1, title: '我的社會', image: 'a.png', additionalData: { linkAction: 'CATEGORY', linkId: '8' } },
      {
        id: 2,
        title: '門票',
        url: 'https://x.example',
        additionalData: { linkAction: 'SERVICES', linkId: 12 },
      },
      { id: 7, title: '別處', url: 'https://y.example' },
    ],
    services,
    menu,
  );
  // Entry 1 points at CATEGORY 8, which is the child 55 of the menu, so its id becomes
  // dynamicMenu_55 while its own title stays. Entry 2 finds service 12 through a numeric linkId
  // and keeps its own url. Entry 7 has no additionalData, so it keeps its number 7 behind the
  // prefix for unmapped entries.
  expect(mapped.map(({ id, title, actionLink, type }) => [id, title, actionLink, type])).toEqual([
    ['dynamicMenu_55', '我的社會', 'zelo://feed?channelId=8', 'DYNAMIC_MENU'],
    ['service_12', '門票', 'https://x.example', 'SERVICES'],
    ['notMappedDefaultList_7', '別處', 'https://y.example', 'DYNAMIC_MENU'],
  ]);
});

describe('opening a shortcut', () => {
  // Uses fresh mocks for each call, so earlier openings don't count. `link` is the first argument
  // given to openLink and `route` the whole argument list given to navigate; `route` is undefined
  // when navigate wasn't called.
  const open = (shortcut: ShortcutData, parent?: ShortcutData) => {
    const navigation = { dispatch: jest.fn(), navigate: jest.fn() };
    const openLink = jest.fn();
    navigateFromShortCut(navigation, shortcut, openLink, parent);
    return { link: openLink.mock.calls[0]?.[0], route: navigation.navigate.mock.calls[0] };
  };
  // The linkId is 9 throughout, so the TAG case has both a target and a url and proves that the
  // url wins.
  const pinned = (linkAction: string, url = '') =>
    mapPinnedShortcutResponse([{ id: 1, url, additionalData: { linkAction, linkId: '9' } }])[0];

  test.each([
    ['a service', services[0], 'https://tickets.example'],
    [
      'a page',
      mapDynamicMenuResponse([{ name: '頁', actionType: 'CUSTOM_URL', actionLink: 'https://p.example' }])[0],
      'https://p.example',
    ],
    ['a tag that brings a link', pinned('TAG', 'https://t.example'), 'https://t.example'],
    ['an entry that only has a link', pinned('', 'https://l.example'), 'https://l.example'],
  ])('%s goes by its link', (_case, shortcut, link) => {
    // A call of navigate would leave an array in `route`, so this also proves that no screen was
    // opened besides the link.
    expect(open(shortcut)).toEqual({ link, route: undefined });
  });

  test('a channel opens inside its parent, behind the interstitial of the parent', () => {
    const [zone] = menu;
    const category = zone.children?.[0] as ShortcutData;
    const zoneInfo = { listIcon: '', listId: 5, listName: '港聞', listType: 'zone' };
    const categoryInfo = { listIcon: '', listId: 8, listName: '社會', listType: 'category' };
    expect(open(category, zone).route).toEqual([
      'ChannelDetail',
      { childListInfo: categoryInfo, listInfo: zoneInfo },
    ]);
    // The ad parameters name the parent, zone 5, although category 8 is what opens. The id is the
    // text '5' here but the number 5 in listInfo.
    expect(setSplashAdCustomParam).toHaveBeenCalledWith(InterstitialAdTypeOptions.NavChannelDetail, {
      channelId: '5',
      channelName: '港聞',
    });
    // Without a parent the category itself takes the place of listInfo, and there is no
    // childListInfo.
    expect(open(category).route).toEqual(['ChannelDetail', { listInfo: categoryInfo }]);
  });
});

describe('the bar', () => {
  const initial = rootReducer(undefined, { type: 'start' });
  // The overrides are spread last, so a case can replace any field of the slice, including the
  // services and menus filled in here.
  const withShortcuts = (shortcut: Partial<ShortcutState>): RootState => ({
    ...initial,
    shortcut: { ...initial.shortcut, services, menus: menu, ...shortcut },
  });
  const [pin] = mapPinnedShortcutResponse([{ id: 1 }]);

  // Each row holds the overrides, the expected section keys with their lengths, and the expected
  // answer of the emptiness selector. With no list set, four placeholders show and the bar doesn't
  // count as empty. An empty userList beats a filled defaultList, and that is the one row reported
  // as empty.
  test.each<[string, Partial<ShortcutState>, [string, number][], boolean]>([
    ['shows placeholders before the first answer', {}, [['shortcut', 4]], false],
    ['shows the default list', { defaultList: services }, [['shortcut', 1]], false],
    ['prefers a saved list, even an empty one', { defaultList: services, userList: [] }, [], true],
    [
      'puts pinned shortcuts first',
      { pinnedShortCutList: [pin], userList: menu },
      [
        ['pinned_shortcut', 1],
        ['shortcut', 2],
      ],
      false,
    ],
  ])('%s', (_case, shortcut, sections, isEmpty) => {
    const state = withShortcuts(shortcut);
    expect(shortcutBarSectionsSelector(state).map(({ key, data }) => [key, data.length])).toEqual(sections);
    expect(isShortcutListEmptySelector(state)).toBe(isEmpty);
  });

  test('shortcuts whose target is gone are reported unless the configuration keeps them', () => {
    // Neither 1406 nor 3 is an id or link target in `services` or `menu`, so both entries point at
    // nothing.
    const gone = (linkId: string): ShortcutData => ({
      ...pin,
      id: `gone_${linkId}`,
      sourceData: { linkAction: '', linkId },
    });
    const state = withShortcuts({ userList: [...services, gone('1406'), gone('3')] });
    // Both targets are missing, but 1406 lands in the excluded list and only 3 is reported.
    // Service 12 appears in neither result because its target exists.
    expect(filteredInvalidShortcutsSelector(state)).toEqual([gone('3')]);
    expect(excludedInvalidShortcutSelector(state)).toEqual([gone('1406')]);
  });
});

test('chosen shortcuts stand in the order of choice, extra ones before them', () => {
  const item = (id: string) => ({ id }) as ShortcutData;
  // The set yields b before a while the list holds a before b, and the result follows the set. The
  // unchosen c drops out, whereas x comes from the extra list and needs no choice.
  const chosen = getShortCutById(new Set(['b', 'a']), ['a', 'b', 'c'].map(item), [item('x')]);
  expect(chosen.map(({ id }) => id)).toEqual(['x', 'b', 'a']);
});
