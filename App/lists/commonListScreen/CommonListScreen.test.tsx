/*
 * Tests the list screen against the real root reducer, while the cards, the focus, the tracker and
 * the app state are replaced. `setUp` builds a store that records the actions reaching it; no
 * middleware here answers a request, so a test plays the server with `storePage` or a failure
 * action. The tests then compare requested offsets, tracked events or drawn cards. The `mock`
 * variables carry data between the tests and the mocked modules and are reset before each test,
 * and time passes only when a test moves the fake clock.
 */
import '@shopify/flash-list/jestSetup';
import { NavigationContainer } from '@react-navigation/native';
import { configureStore, type Middleware, type UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { AppState, type AppStateStatus } from '../../../platform/appState';
import { Tracker } from '../../analytics/Tracker';
import type { FeatureIntro } from '../../Config/appState';
import { AppActions } from '../../Config/appState';
import { shouldAppReload } from '../../Config/userSetting';
import { closePopUpAlert, type PopUpAlertProps } from '../../design/popUpAlert/popUpAlertState';
import { homeMenuSuccess } from '../../home/homeMenu/homeMenuState';
import { loginSuccess, logoutSuccess } from '../../session/sessionState';
import { loginReply } from '../../session/sessionTestSupport';
import { rootReducer } from '../../shell/store/rootReducer';
import type { CardItemProps } from '../cards/cardItemProps';
import { CommonListActions } from '../commonListState';
import type { ListItem, ListType } from '../listTypes';
import {
  CommonListScreen,
  type CommonListScreenHandle,
  type CommonListScreenProps,
} from './CommonListScreen';

/**
 * One entry for each render of a card, so a card drawn twice is in it twice. Jest moves
 * `jest.mock` above the imports and lets its factories refer to outer variables only when their
 * names begin with `mock`.
 */
const mockDrawn: string[] = [];
/**
 * The latest props by item id, through which a test calls a card's callbacks directly.
 */
let mockCards: Record<string, CardItemProps> = {};
let mockIsFocused = true;

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // Read at render time: changing `mockIsFocused` redraws nothing by itself, so a test has to
  // cause a render before the screen notices.
  useIsFocused: () => mockIsFocused,
}));

jest.mock('../cards/CardItem', () => {
  // The factory may not use the file's imports, so it fetches its modules itself.
  const { memo } = jest.requireActual('react');
  const { Text } = jest.requireActual('react-native');
  return {
    CardItem: memo((props: CardItemProps) => {
      // Because of `memo`, an entry after the first means that some prop of the card has changed.
      mockDrawn.push(props.listItem.id);
      mockCards[props.listItem.id] = props;
      return <Text>{props.isNotInterestedComponent ? 'hidden' : `card ${props.listItem.id}`}</Text>;
    }),
  };
});

/**
 * `articles(4, 3)` gives the ids '4', '5' and '6'. Each call makes new objects, so equal ids do
 * not mean equal references.
 */
const articles = (from: number, count: number) =>
  Array.from({ length: count }, (_, index): ListItem => {
    const articleId = String(from + index);
    return {
      id: articleId,
      type: 'article',
      data: { articleId, contentType: 'article', title: `標題${articleId}` },
    } as ListItem;
  });

function setUp(listType: ListType = 'recommend', props: Partial<CommonListScreenProps> = {}) {
  const actions: UnknownAction[] = [];
  const recorder: Middleware = () => (next) => (action) => {
    // Recorded before the reducer runs, so requests are seen whatever the store makes of them.
    actions.push(action as UnknownAction);
    return next(action);
  };
  const store = configureStore({
    reducer: rootReducer,
    // Both checks walk through the state on an action, which is costly with thousands of rows.
    middleware: (getDefault) =>
      getDefault({ serializableCheck: false, immutableCheck: false }).concat(recorder),
  });
  const navigation = { dispatch: jest.fn(), navigate: jest.fn() };
  const ref = createRef<CommonListScreenHandle>();
  // Takes `offset` before `nextOffset`, the reverse of the action creator it calls.
  // `storePage(rows, 20, 40)` is the page at 20, followed by the one at 40.
  const storePage = (rows: ListItem[], offset: number | null, nextOffset: number | null) =>
    act(() => {
      store.dispatch(CommonListActions.categoryListSuccess({ listType }, rows, nextOffset, offset));
    });
  const show = () =>
    render(
      <Provider store={store}>
        <NavigationContainer>
          <CommonListScreen
            ref={ref}
            listType={listType}
            categoryName="推薦"
            routeName="Home"
            trackingCategory="HomeFeed"
            navigation={navigation}
            {...props}
          />
        </NavigationContainer>
      </Provider>,
    );
  // The requested offsets in order, where null stands for a first page. Requests of other action
  // types are left out.
  const requests = () =>
    actions.filter(({ type }) => type === 'CATEGORY_ARTICLE_LIST_REQUEST').map(({ offset }) => offset);
  return { actions, navigation, ref, requests, show, store, storePage };
}

let trackEvent: jest.SpyInstance;
let changeAppState: (state: AppStateStatus, others?: () => void) => Promise<void>;

beforeEach(() => {
  // Callbacks given to `queueMicrotask` still run by themselves; timers and the date wait for the
  // test.
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
  // Emptied in place, since the mocked card pushes to this same array.
  mockDrawn.length = 0;
  mockCards = {};
  mockIsFocused = true;
  trackEvent = jest.spyOn(Tracker, 'trackEvent').mockImplementation();
  // A new set for each test, so that a screen of an earlier test is not told of a change.
  const listeners = new Set<(state: AppStateStatus) => void>();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) } as never;
  });
  // `others` runs after the listeners but in the same `act`, as when another part of the app
  // reacts to the same change.
  changeAppState = (state, others) =>
    act(async () => {
      for (const listener of listeners) listener(state);
      others?.();
    });
});
afterEach(() => jest.useRealTimers());

/**
 * `trackEvent` takes the category, the action and the payload; this returns the payloads of one
 * action in the order they were sent.
 */
const eventsOf = (action: string) =>
  trackEvent.mock.calls.filter(([, name]) => name === action).map(([, , payload]) => payload);

test('pages without a row lead on to the next, as long as there is one', () => {
  const { requests, show, storePage } = setUp('hotArticle');
  show();
  storePage([], null, 20);
  storePage([], 20, 40);
  // The next offset equals the one just loaded, which counts as the end: no second request for 40
  // follows.
  storePage([], 40, 40);
  expect(requests()).toEqual([null, 20, 40]);
});

it('asks for the first page, then for the next one near the end, once at a time', () => {
  const { requests, show, storePage, store } = setUp();
  show();
  expect(requests()).toEqual([null]);
  // The second request below asks for the next offset given here, 0, which a plain truthiness
  // check would take for the end.
  storePage(articles(1, 3), null, 0);
  act(() => jest.runOnlyPendingTimers());
  // Three short rows leave the end in sight, and 0 is an offset like any other.
  expect(requests()).toEqual([null, 0]);
  expect(eventsOf('loadmore')).toEqual([{ tab: '推薦', current_count: expect.any(Number) }]);
  act(() => {
    store.dispatch(CommonListActions.commonListFailure({ listType: 'recommend' }, 'SERVER_ERROR'));
  });
  // The retry repeats the offset that failed, 0, instead of starting again at null.
  fireEvent.press(screen.getByText('重試'));
  expect(requests()).toEqual([null, 0, 0]);
  // A next offset of null ends the list, and the footer says so.
  storePage(articles(4, 3), 0, null);
  expect(screen.getByText('- 已沒有更多 -')).toBeTruthy();
});

it('asks again for the next page when another list has ended the request', () => {
  const { requests, show, storePage, store } = setUp();
  show();
  storePage(articles(1, 3), null, 20);
  act(() => jest.runOnlyPendingTimers());
  act(() => {
    store.dispatch(CommonListActions.categoryArticleListRequest('categoryArticle', null, '2'));
  });
  // The first 20 is this list's request. The second null is the one dispatched above for the other
  // list, and the last 20 is this list asking again for the page it did not get.
  expect(requests()).toEqual([null, 20, null, 20]);
});

it('draws only what came new when a page joins 5,000 rows', () => {
  const { show, storePage } = setUp();
  // Stored before the screen is shown, so the first render already meets all 5,000 rows.
  storePage(articles(1, 5000), null, 1);
  show();
  act(() => jest.runOnlyPendingTimers());
  expect(mockDrawn.length).toBeGreaterThan(3);
  // Far fewer cards than rows: only those near the window are drawn.
  expect(mockDrawn.length).toBeLessThan(100);
  mockDrawn.length = 0;
  storePage(articles(5001, 20), 1, 2);
  act(() => jest.runOnlyPendingTimers());
  // The 20 new rows lie far below the window, and the cards already drawn kept their props. A
  // callback or row object that changed with the page would show up here.
  expect(mockDrawn).toEqual([]);
});

it('refreshes, hides a row the reader does not want, and shows it again after the refresh', () => {
  // Picks the first option as soon as the sheet is opened.
  const showActionSheetWithOptions = jest.fn((_options, choose) => choose(0));
  const { requests, show, storePage, ref } = setUp('recommend', { showActionSheetWithOptions });
  // With null as the next offset, no request for a further page can mix with those counted below.
  storePage(articles(1, 3), null, null);
  show();
  act(() => mockCards['2'].callbacks.onPressButtonMore?.());
  expect(screen.getAllByText('hidden')).toHaveLength(1);
  expect(eventsOf('click')).toEqual([expect.objectContaining({ button: 'not_interested', item_id: '2' })]);
  act(() => ref.current?.scrollToTopAndRefresh());
  act(() => jest.advanceTimersByTime(1000));
  // The first null comes from showing the list, which asks even though rows are stored; the second
  // comes from the refresh.
  expect(requests()).toEqual([null, null]);
  expect(eventsOf('pullrefresh')).toEqual([{ tab: '推薦', time_stamp: expect.any(Number) }]);
  // No page has arrived since the refresh, so it is the refresh itself that forgets the hidden
  // rows.
  expect(screen.queryByText('hidden')).toBeNull();
});

it('closes the choice of reactions at a logout: no press could close it without a login', async () => {
  const { show, store, storePage } = setUp();
  await act(async () => store.dispatch(loginSuccess(loginReply(7))));
  storePage(articles(1, 1), null, null);
  show();
  // The reference passed here is the one the card later gets back as `reactingRefId`, while the
  // choice is open.
  act(() => mockCards['1'].callbacks.onPressReaction?.({ refId: 'article/1' }));
  expect(mockCards['1'].reactingRefId).toBe('article/1');
  await act(async () => store.dispatch(logoutSuccess()));
  expect(mockCards['1'].reactingRefId).toBeNull();
});

it('loads once when its host asks for it at the moment it first comes into view', () => {
  const { requests, show, ref } = setUp();
  // Set before the first render, so the screen starts out of view and asks for nothing.
  mockIsFocused = false;
  show();
  expect(requests()).toEqual([]);
  mockIsFocused = true;
  // Focus and the host's call coincide, giving two reasons to load but a single request.
  act(() => ref.current?.regenerateList());
  expect(requests()).toEqual([null]);
});

// The first column completes the test's name, the second says whether the first request fails, the
// third lists the offsets expected in the end.
it.each([
  ['once more when it had failed before', true, [null, null]],
  ['no second time while its request is under way', false, [null]],
])('asks, as the first menu comes, %s', (_, hasFailed, expected) => {
  const { requests, show, store } = setUp();
  show();
  act(() => {
    // Ends the first request. Without it that request is still open when the menu arrives, and the
    // menu must not add another.
    if (hasFailed)
      store.dispatch(CommonListActions.commonListFailure({ listType: 'recommend' }, 'SERVER_ERROR'));
  });
  act(() => {
    store.dispatch(homeMenuSuccess([]));
  });
  expect(requests()).toEqual(expected);
});

it('refreshes no list that the reader has left before it came to its top', () => {
  const { requests, show, storePage, ref } = setUp();
  storePage(articles(1, 3), null, null);
  show();
  act(() => ref.current?.scrollToTopAndRefresh());
  mockIsFocused = false;
  // The fourth row forces the render at which the screen learns that it lost the focus; only then
  // does the clock reach the time of the refresh.
  storePage(articles(1, 4), null, null);
  act(() => jest.advanceTimersByTime(1000));
  expect(requests()).toEqual([null]);
});

it('clears the list its host leaves and loads the one it comes back to', () => {
  const { show, storePage, ref, requests, actions } = setUp('issue');
  storePage(articles(1, 3), null, null);
  show();
  act(() => ref.current?.clearList());
  expect(screen.queryByText('card 1')).toBeNull();
  // Leaving clears the store's list once, besides taking the rows off the screen.
  expect(actions.filter(({ type }) => type === 'CLEAR_LIST')).toHaveLength(1);
  act(() => ref.current?.regenerateList());
  expect(requests()).toEqual([null, null]);
});

it('reloads after a long stay in the background only', async () => {
  const { show, store, requests } = setUp();
  show();
  await changeAppState('background');
  await changeAppState('active');
  // Coming back alone asks for nothing, as the reload flag was not set; the one request is that of
  // the first showing.
  expect(requests()).toHaveLength(1);
  await changeAppState('background');
  // The root container decides about the flag in its own answer to the same change.
  await changeAppState('active', () => store.dispatch(shouldAppReload(true)));
  // The flag is set after the listeners have run, so a decision made inside the listener from the
  // old value would leave the count at 1.
  expect(requests()).toHaveLength(2);
});

it('follows what is on screen when a refresh puts other rows in the same places', () => {
  const shouldAnchorBannerAdRender = jest.fn();
  const { show, storePage, ref } = setUp('recommend', { shouldAnchorBannerAdRender });
  const wait = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
  storePage(articles(1, 2), null, null);
  show();
  // Four seconds count as reading: each item shown that long has its `reach` event below.
  wait(4);
  storePage(articles(2, 2), null, null);
  wait(4);
  act(() => ref.current?.clearList());
  // Drawn rows without an id, which are not items, drop out, because `flatMap` flattens the empty
  // array to nothing.
  const idsOf = (rows: { item: { id?: string } }[]) => rows.flatMap(({ item }) => item.id ?? []);
  expect(shouldAnchorBannerAdRender.mock.calls.map(([rows]) => idsOf(rows)).at(-1)).toEqual(['2', '3']);
  // Positions count drawn rows, and one row stands between the two items, hence 0 and 2. Item 2 is
  // reported once, at its place in the first list, although the refresh moved it to the top; item
  // 3 then takes position 2.
  expect(eventsOf('reach')).toEqual([
    expect.objectContaining({ item_id: '1', item_position: '0' }),
    expect.objectContaining({ item_id: '2', item_position: '2' }),
    expect.objectContaining({ item_id: '3', item_position: '2' }),
  ]);
});

it('reports what was read outside the tabs when another screen comes to the front', () => {
  const { show, storePage } = setUp('recommend', { routeName: 'IssueMore' });
  storePage(articles(1, 1), null, null);
  show();
  act(() => jest.advanceTimersByTime(4000));
  mockIsFocused = false;
  // Same id but a new object, which causes the render at which the lost focus is noticed.
  storePage(articles(1, 1), null, null);
  expect(eventsOf('reach')).toEqual([expect.objectContaining({ item_id: '1' })]);
});

it('takes the error screen away once a retry brings rows', () => {
  const errorHandler = {
    shouldShowErrorScreen: ({
      error,
      fetchingFromErrorScreen,
    }: {
      error: unknown;
      /**
       * Keeps the error screen up while a retry from it is under way, whether or not the store
       * still holds the error.
       */
      fetchingFromErrorScreen: boolean;
    }) => error !== null || fetchingFromErrorScreen,
    renderErrorScreen: () => <Text>error</Text>,
  };
  const { show, store, storePage, ref } = setUp('recommend', { errorHandler });
  show();
  act(() => {
    store.dispatch(CommonListActions.commonListFailure({ listType: 'recommend' }, 'SERVER_ERROR'));
  });
  // The retry alone does not take the screen away; the rows stored below do.
  act(() => ref.current?.regenerateList());
  expect(screen.getByText('error')).toBeTruthy();
  storePage(articles(1, 2), null, null);
  expect(screen.queryByText('error')).toBeNull();
});

it('requests nothing while its host holds requests back', () => {
  const { show, requests, ref } = setUp('recommend', { shouldDelayApiLoad: true });
  show();
  // The hold applies to the host's own call as well as to the first load.
  act(() => ref.current?.regenerateList());
  expect(requests()).toEqual([]);
});

it('shows a new feature once', () => {
  const { show, store } = setUp();
  show();
  const intro: FeatureIntro = { id: 5, description: '新功能', image: null, url: 'zelo://new' };
  act(() => {
    store.dispatch(AppActions.getFeatureIntroSuccess(intro));
  });
  // Read from the store, because the pop-up itself is not part of the rendered tree.
  const popUp = store.getState().popUpAlert.popUpAlert as PopUpAlertProps;
  expect(popUp.message).toBe('新功能');
  act(() => {
    // The button's text passed here comes back as `btn_text` in the event below.
    popUp.onPressPositive?.func?.('前往');
    const goTo = popUp.onPressPositive?.action as () => void;
    goTo();
    store.dispatch(closePopUpAlert());
  });
  // Still closed after the screen has seen the change, so the same intro did not open it again.
  expect(store.getState().popUpAlert.isOpen).toBe(false);
  expect(store.getState().deepLink.deeplink?.link).toBe('zelo://new');
  expect(eventsOf('action_clicked')).toEqual([
    { btn_text: '前往', account_id: undefined, message_id: 5, type: 'go_to_page' },
  ]);
});
