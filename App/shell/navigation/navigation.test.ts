import { linking } from '../../../platform/linking';
import { setSplashAdCustomParam, showAd } from '../../ads/interstitials';
import type { ShortcutData } from '../../home/shortcut/shortcutState';
import {
  convertToListInfo,
  getActiveTabName,
  getActiveTabStackCount,
  navigateChannelDetail,
  openURL,
} from './navigation';

jest.mock('../../ads/interstitials', () => ({
  ...jest.requireActual('../../ads/interstitials'),
  setSplashAdCustomParam: jest.fn(),
  showAd: jest.fn(),
}));

const tabs = (index: number) => ({
  type: 'tab',
  index,
  routes: [
    { name: 'Home', state: { type: 'tab', index: 0, routes: [{ name: 'top-1' }, { name: 'top-2' }] } },
    { name: 'Video' },
  ],
});
const root = (tabIndex: number, isCovered = false) => ({
  routes: [
    {
      name: 'AppNavigator',
      state: {
        index: isCovered ? 1 : 0,
        routes: [{ name: 'MainTab', state: tabs(tabIndex) }, { name: 'ArticleDetail' }],
      },
    },
  ],
});

it.each([
  ['Home', root(0), 'Home', 2],
  ['Video', root(1), 'Video', 0],
  ['an article over the tabs', root(0, true), undefined, 0],
  ['nothing', undefined, null, 0],
])('reads the focused tab with %s in front', (_front, state, name, count) => {
  expect(getActiveTabName(state)).toBe(name);
  expect(getActiveTabStackCount(state)).toBe(count);
});

describe('a channel', () => {
  const navigation = { dispatch: jest.fn(), navigate: jest.fn() };
  const listInfo = { listId: 5, listName: '港聞', listType: 'zone' } as const;

  it.each([
    ['from elsewhere', {}, { listInfo }, true],
    ['from itself', { name: 'ChannelDetail', params: { listInfo } }, { listInfo }, false],
    [
      'from another channel, both without a name',
      { name: 'ChannelDetail', params: { listInfo: { listId: 1 } } },
      { listInfo: { listId: 2 } },
      true,
    ],
  ])('opened %s', (_case, route, params, hasAd) => {
    navigateChannelDetail(navigation, route, params);
    expect(showAd).toHaveBeenCalledTimes(hasAd ? 1 : 0);
    expect(setSplashAdCustomParam).toHaveBeenCalledTimes(hasAd ? 1 : 0);
    expect(navigation.navigate).toHaveBeenCalledWith('ChannelDetail', params);
  });

  it('of videos is the video tab', () => {
    navigateChannelDetail(navigation, {}, { listInfo: { listType: 'videostory' } });
    expect(navigation.navigate).not.toHaveBeenCalled();
    expect(navigation.dispatch).toHaveBeenCalledWith(
      expect.objectContaining({ payload: { name: 'MainTab', params: { screen: 'Video' } } }),
    );
  });

  it('from a link is shown inside the shortcut that holds it, whether ids are numbers or text', () => {
    const child = { sourceData: { linkAction: 'CATEGORY', linkId: 7 } } as unknown as ShortcutData;
    const zone = {
      title: '生活',
      imagePath: 'icon',
      sourceData: { linkAction: 'ZONE', linkId: '3' },
      children: [child],
    } as ShortcutData;
    const category = { listId: '7', listType: 'category' };
    expect(convertToListInfo({ listType: 'category', categoryId: '7' }, [zone])).toEqual({
      childListInfo: category,
      listInfo: { listIcon: 'icon', listId: 3, listName: '生活', listType: 'zone' },
    });
    expect(convertToListInfo({ listType: 'category', categoryId: '7' }, [])).toEqual({ listInfo: category });
    expect(convertToListInfo({ listType: 'other', zoneId: '1' }, [])).toEqual({
      listInfo: { listId: '1', listType: 'zone' },
    });
  });
});

it('opens the other link when no app takes the first, and never fails', async () => {
  jest.spyOn(linking, 'canOpenURL').mockResolvedValue(false);
  const open = jest.spyOn(linking, 'openURL').mockRejectedValue(new Error('no app'));
  await openURL('a://', 'b://');
  await openURL('a://');
  expect(open.mock.calls).toEqual([['b://']]);
});
