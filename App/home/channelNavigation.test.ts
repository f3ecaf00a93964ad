/*
 * Checks when opening a channel brings up the interstitial, where a video channel leads, and how
 * link parameters become route parameters. Navigation is a pair of mock functions, so the tests
 * look at the calls made and not at a real navigator.
 */
import { setSplashAdCustomParam, showAd } from '../ads/interstitials';
import { convertToListInfo, navigateChannelDetail } from './channelNavigation';
import type { ShortcutData } from './shortcut/shortcutState';

// Only the two functions with side effects are replaced; the rest of the module, such as the ad
// type options, stays real.
jest.mock('../ads/interstitials', () => ({
  ...jest.requireActual('../ads/interstitials'),
  setSplashAdCustomParam: jest.fn(),
  showAd: jest.fn(),
}));

describe('a channel', () => {
  const navigation = { dispatch: jest.fn(), navigate: jest.fn() };
  const listInfo = { listId: 5, listName: '港聞', listType: 'zone' } as const;

  // The last case guards against taking two missing names for a match: undefined equals undefined,
  // yet the channels 1 and 2 differ.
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
    // Exact counts need mocks that are cleared between the cases, or the second case would still
    // see the first one's call.
    expect(showAd).toHaveBeenCalledTimes(hasAd ? 1 : 0);
    expect(setSplashAdCustomParam).toHaveBeenCalledTimes(hasAd ? 1 : 0);
    expect(navigation.navigate).toHaveBeenCalledWith('ChannelDetail', params);
  });

  it('of videos is the video tab', () => {
    navigateChannelDetail(navigation, {}, { listInfo: { listType: 'videostory' } });
    expect(navigation.navigate).not.toHaveBeenCalled();
    // Only the payload is compared, so the kind of stack action is left open.
    expect(navigation.dispatch).toHaveBeenCalledWith(
      expect.objectContaining({ payload: { name: 'MainTab', params: { screen: 'Video' } } }),
    );
  });

  it('from a link is shown inside the shortcut that holds it, whether ids are numbers or text', () => {
    // The child's id is the number 7 while the link below carries the text '7'; the lookup has to
    // match them.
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
    // With no shortcut to hold it, the category becomes the channel itself.
    expect(convertToListInfo({ listType: 'category', categoryId: '7' }, [])).toEqual({ listInfo: category });
    // An unknown list type is read as a zone.
    expect(convertToListInfo({ listType: 'other', zoneId: '1' }, [])).toEqual({
      listInfo: { listId: '1', listType: 'zone' },
    });
  });
});
