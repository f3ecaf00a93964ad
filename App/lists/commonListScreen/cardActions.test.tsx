/*
 * Runs the card actions against a real store built from the root reducer, while navigation, the
 * share sheet, the login state and the tracker are mocked. setUp fills the hot article list and
 * returns press, which gives the callbacks of one item. A test calls one of them and then looks at
 * the navigation mock, the store or the last tracked event.
 */
import { StackActions } from '@react-navigation/native';
import { configureStore } from '@reduxjs/toolkit';
import { openShareSheet } from '../../../platform/share';
import { Tracker } from '../../analytics/Tracker';
import type { ArticleRenderObject } from '../../article/renderObjects/articleRenderObject';
import { rootReducer } from '../../shell/store/rootReducer';
import { CommonListActions } from '../commonListState';
import type { ListItem } from '../listTypes';
import { createCardActions } from './cardActions';
import type { CommonListScreenProps } from './commonListScreenProps';
import { getListIdentity, type ListHost } from './listHost';
import { shownListSelector } from './shownList';

jest.mock('../../../platform/share', () => ({ openShareSheet: jest.fn(async () => ({ success: true })) }));
/**
 * Jest lifts jest.mock above the declarations and lets a factory name outer variables only when
 * they begin with "mock".
 */
const mockIsLoggedIn = jest.fn(() => true);
jest.mock('../../session/sessionSelectors', () => ({
  ...jest.requireActual('../../session/sessionSelectors'),
  // The arrow function puts off reading mockIsLoggedIn until the selector is called; at the time
  // the factory is set up, the constant may not be initialised yet.
  isLoggedInSelector: () => mockIsLoggedIn(),
}));

/**
 * The given data is spread last and wins over the defaults, as with the content type of the photo
 * story below.
 */
const article = (articleId: string, data: Partial<ArticleRenderObject> = {}) =>
  ({
    id: articleId,
    type: 'article',
    labels: ['hot'],
    data: { articleId, contentType: 'article', mainCategory: '港聞', mainCategoryId: 4, ...data },
  }) as ListItem;
const photoStory = article('9', { contentType: 'photostory' });
const issue = {
  id: '30',
  type: 'issue',
  data: { issueId: 30, title: '專題', ogUrl: 'https://i' },
} as ListItem;
const buCard = { id: 'b', type: 'buCard', data: { actionLink: 'zelo://shop', meta: {} } } as ListItem;
const listInfo = { listType: 'category', listId: 4, listName: '港聞' } as const;

/**
 * The props given here replace the defaults, so a test can put the same rows on a channel screen
 * or add an action sheet.
 */
function setUp(props: Partial<CommonListScreenProps> = {}) {
  const store = configureStore({
    reducer: rootReducer,
    // Both development checks are off, so state and actions may hold more than plain values
    // without warnings.
    middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }),
  });
  const rows = [article('1'), article('2'), photoStory, issue, buCard];
  store.dispatch(CommonListActions.categoryListSuccess({ listType: 'hotArticle' }, rows, null, null));
  const navigation = { dispatch: jest.fn(), navigate: jest.fn() };
  const allProps: CommonListScreenProps = {
    listType: 'hotArticle',
    categoryName: '熱門',
    routeName: 'Home',
    trackingCategory: 'HomeFeed',
    customTrackingParams: { list_name: 'x', tab: 'y' },
    navigation,
    ...props,
  };
  const host: ListHost = {
    dispatch: store.dispatch,
    // Reads the store anew at each call, as the actions expect. Rows dispatched later in a test
    // are therefore seen without building the actions again.
    now: () => {
      const identity = getListIdentity(allProps);
      const state = store.getState();
      const list = shownListSelector(state, identity.listParams, identity.isChannelDetail);
      return { ...identity, props: allProps, state, list, isCurrentScreen: true, eventCategory: 'HomeFeed' };
    },
  };
  const screen = { toggleReacting: jest.fn(), closeReacting: jest.fn(), markNotInterested: jest.fn() };
  const cardViewCallBacks = createCardActions(host, screen);
  const press = (item: ListItem) => cardViewCallBacks(item);
  return { navigation, press, screen, store };
}

let trackEvent: jest.SpyInstance;
/**
 * The tracker is called with category, action and payload, so index 2 of this is the payload.
 */
const lastEvent = () => trackEvent.mock.lastCall;

// One test logs the reader out, so the login is restored before each test. The empty mock
// implementation keeps events from being sent.
beforeEach(() => {
  mockIsLoggedIn.mockReturnValue(true);
  trackEvent = jest.spyOn(Tracker, 'trackEvent').mockImplementation();
});

/**
 * setUp passes no category id, yet '1' is expected: it comes from getListIdentity and not from the
 * props.
 */
const source = { listParams: { listType: 'hotArticle', categoryId: '1' }, sourceListRouteName: 'Home' };

it.each([
  ['an article', article('2'), 'ArticleDetail', { ...source, articleId: '2' }],
  ['a photo story', photoStory, 'ArticleDetail', { ...source, articleId: '9' }],
  ['an issue', issue, 'IssueDetail', { ...source, issueId: 30, issueUrl: 'https://i' }],
])('opens %s', (_name, item, route, params) => {
  const { press, navigation } = setUp();
  press(item).onPressCardItem?.('others');
  // The screens are opened by a dispatched action, whose payload holds the route name and its
  // params. An itemIndex that is undefined does not disturb toEqual.
  const [{ payload }] = navigation.dispatch.mock.lastCall ?? [];
  expect(payload).toEqual({ name: route, params });
});

it('says where the item stands as a number for a press on the card and as text for the rest', () => {
  const { press } = setUp();
  press(article('2')).onPressTitle?.();
  // The first ad stands before the second item.
  const item = { tab: '熱門', item_source: 'media_cms', item_type: 'article', item_id: '2' };
  expect(lastEvent()).toEqual([
    'HomeFeed',
    'click',
    {
      ...item,
      list_name: 'x',
      item_position: 2,
      item_label: ['hot'],
      ui_label: 'article_card',
      button: 'card_content',
      click_position: 'title',
    },
  ]);
  // A press on the thumbnail is tracked by another helper than a press on the title, hence '2' as
  // text here and 2 as a number above.
  press(article('2')).onPressThumbnail?.();
  expect(lastEvent()?.[2]).toMatchObject({ ...item, item_position: '2', click_position: 'thumbnail' });
});

it('tells the rows of an article that stands twice apart', () => {
  const { press, store } = setUp();
  // Article 1 stands at index 0 and again at index 2. With one ad ahead of the second item, the
  // last row moves from 2 to 3, while the first would stay at 0.
  const twice = [article('1'), article('2'), article('1')];
  store.dispatch(CommonListActions.categoryListSuccess({ listType: 'hotArticle' }, twice, null, null));
  // The rows are taken back from the store, because the two objects made for article 1 have equal
  // contents and could not be told apart by them.
  const rows = store.getState().commonList.get('hotArticles')?.listItemInfos ?? [];
  press(rows[2]).onPressTitle?.();
  expect(lastEvent()?.[2]).toMatchObject({ item_id: '1', item_position: 3 });
});

it('opens a photo story at the pressed picture, and any other article at its top', () => {
  const { press, navigation } = setUp();
  press(photoStory).onPressGalleryImage?.('m1');
  expect(navigation.dispatch).toHaveBeenLastCalledWith(
    expect.objectContaining({
      payload: {
        name: 'ArticleDetail',
        params: { articleId: '9', mediaId: 'm1', listParams: source.listParams },
      },
    }),
  );
  // An ordinary article takes the path of a normal card press, so the picture's id is dropped and
  // only the click position still says 'gallery'.
  press(article('1')).onPressGalleryImage?.('m1');
  expect(navigation.dispatch.mock.lastCall?.[0].payload.params).not.toHaveProperty('mediaId');
  expect(lastEvent()?.[2]).toMatchObject({ click_position: 'gallery', item_position: 0 });
});

it('opens the channel of a card, which a channel screen does itself', () => {
  const { press, navigation } = setUp();
  // With a zone on the article, the zone becomes the listInfo of the route and the pressed channel
  // its childListInfo.
  const inZone = article('1', { zone: { zoneId: 7 } });
  press(inZone).onPressIdentity?.({ listInfo, pressPosition: 'name' });
  const params = { childListInfo: listInfo, listInfo: expect.objectContaining({ listId: 7 }) };
  expect(navigation.navigate).toHaveBeenCalledWith('ChannelDetail', params);
  expect(lastEvent()?.[2]).toMatchObject({
    button: 'card_identity',
    button_id: '港聞',
    click_position: 'name',
  });

  // On a channel screen the same params go to the screen's own handler, and nothing is navigated.
  const handleNavigateChannelDetail = jest.fn();
  const channel = setUp({ routeName: 'ChannelDetail', handleNavigateChannelDetail });
  channel.press(inZone).onPressIdentity?.({ listInfo, pressPosition: 'avatar' });
  expect(handleNavigateChannelDetail).toHaveBeenCalledWith(params);
  expect(channel.navigation.navigate).not.toHaveBeenCalled();
});

it('returns from a video story to the video tab', () => {
  const { press, navigation } = setUp();
  // The type is overwritten after the spread. For a video story the listInfo of the press plays no
  // part in where it leads.
  const story = { ...article('1'), type: 'videostory' } as ListItem;
  press(story).onPressIdentity?.({ listInfo, pressPosition: 'avatar' });
  expect(navigation.dispatch).toHaveBeenCalledWith(StackActions.popTo('MainTab', { screen: 'Video' }));
});

it('hands links to the deep-link handler', () => {
  const { press, store } = setUp();
  press(buCard).onPressCardItem?.('others');
  expect(store.getState().deepLink.deeplink).toEqual({ link: 'zelo://shop', source: 'internal' });
  press(buCard).onPressActionButton?.('actionButton', '去', 'zelo://go');
  expect(store.getState().deepLink.deeplink?.link).toBe('zelo://go');
  expect(lastEvent()?.[2]).toMatchObject({
    button: 'actionButton',
    button_id: '去',
    target_url: 'zelo://go',
  });
});

it('shares the address with its campaign, and tells so only when it was shared', async () => {
  const { press } = setUp();
  // Awaited, because the event is sent only once the share sheet has settled.
  await press(article('1', { title: '標題' })).onPressShare?.();
  const message = jest.mocked(openShareSheet).mock.lastCall?.[0].message;
  expect(message).toMatch(/^標題\nhttps:.*\/article\/1\?utm_medium=referral&utm_source=Zeloappshare$/);
  expect(lastEvent()?.[2]).toMatchObject({ button: 'share', button_position: 'footer' });
  // Forgets the event of the first share, so that the check below speaks for the dismissed one
  // alone.
  trackEvent.mockClear();
  jest.mocked(openShareSheet).mockRejectedValueOnce(new Error('dismissed'));
  await press(article('1')).onPressShare?.();
  expect(trackEvent).not.toHaveBeenCalled();
});

describe('following a channel', () => {
  const subscribe = { listInfo, channelType: 'category', channelId: 4, channelName: '港聞' };
  const followPress = { ...subscribe, pressPosition: 'mycontent', isSubscribed: false } as const;
  // The empty array stands in for a channel type that has no entry yet.
  const followed = (store: ReturnType<typeof setUp>['store']) =>
    store.getState().myContent.subscriptionList.get('category', []);

  it('follows at once, and asks before it stops', () => {
    const showActionSheetWithOptions = jest.fn();
    const { press, store } = setUp({ showActionSheetWithOptions });
    press(article('2')).onPressSubscribe?.(followPress);
    expect(followed(store)).toEqual([4]);
    // The tab is 'y' from the custom tracking params, where a card press reports the category name
    // instead.
    expect(lastEvent()?.[2]).toEqual({ tab: 'y', button: 'subscribe', item_position: 2, list_name: 'x' });
    press(article('2')).onPressSubscribe?.({ ...followPress, isSubscribed: true });
    expect(followed(store)).toEqual([4]);
    const [options, choose] = showActionSheetWithOptions.mock.lastCall ?? [];
    expect(options.title).toBe('確定在自選內容中移除港聞？');
    // Choice 1 is cancel and leaves channel 4 followed; only choice 0 removes it.
    choose(1);
    expect(followed(store)).toEqual([4]);
    choose(0);
    expect(followed(store)).toEqual([]);
    expect(lastEvent()?.[2]).toMatchObject({ button: 'confirm_unsubscribe' });
  });

  it('waits for the login of a guest', () => {
    mockIsLoggedIn.mockReturnValue(false);
    const { press, navigation } = setUp();
    press(article('1')).onPressSubscribe?.(followPress);
    expect(trackEvent).not.toHaveBeenCalled();
    const [route, { params }] = navigation.navigate.mock.lastCall ?? [];
    expect(route).toBe('Auth');
    expect(params.payload).toEqual({ service: 'HomeFeed', campaign: 'Subscribe' });
    // Calling successAction by hand plays the part of a finished login; until then neither an
    // event nor a subscription may happen.
    params.successAction();
    expect(lastEvent()?.[2]).toMatchObject({ button: 'subscribe' });
  });
});

it('opens the choice of reactions, and closes it once one is given', () => {
  const { press, screen } = setUp();
  // Without a reactionId the press only asks for the choice, so no event is expected.
  press(article('1')).onPressReaction?.({ refId: 'article/1' });
  expect(screen.toggleReacting).toHaveBeenCalledWith('article/1');
  expect(trackEvent).not.toHaveBeenCalled();
  // When a reaction is taken back, the event carries 'revoke' in place of the id 3 and counts -1.
  press(article('1')).onPressReaction?.({ refId: 'article/1', reactionId: 3, isRevoke: true });
  expect(screen.closeReacting).toHaveBeenCalled();
  expect(lastEvent()?.[2]).toMatchObject({ button: 'reaction', button_id: 'revoke', reaction_count: -1 });
});
