/*
 * Renders cards inside a store and a navigation container and checks which list callbacks each
 * press ends in. Feed items go through handleFeedItems first, so the tests cover the path from
 * feed data to callback arguments. An object that records calls takes the place of the list's
 * callbacks, and its log is compared in order, so an extra or misplaced call fails the test. The
 * last two tests use the dispatcher and the position converter without drawing.
 */
import { NavigationContainer, NavigationRouteContext } from '@react-navigation/native';
import { configureStore } from '@reduxjs/toolkit';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { type FeedItem, handleFeedItems } from '../../article/renderObjects/feedItems';
import { rootReducer } from '../../shell/store/rootReducer';
import { CardItem } from './CardItem';
import { type CardCallbacks, convertLegacyClickPosition, onPress, PressArea } from './cardPresses';

const store = configureStore({
  reducer: rootReducer,
  middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }),
});

/**
 * publishTime counts seconds: 14,000,000 / 86,400 is about 162 days after the start of 1970, which
 * is 12 June, so no time zone can move the year that a test looks for.
 */
const article = {
  type: 'zelopgc_article',
  data: {
    articleId: 7,
    title: '標題',
    mainCategory: '港聞',
    mainCategoryId: 4,
    commentCount: 12345,
    // In June, wherever the test runs.
    publishTime: 14_000_000,
    contentType: 'article',
  },
};

/**
 * The proxy answers to any callback name with a function that logs the name and its arguments, so
 * each optional callback looks present. 'then' gives undefined, since an object with a then
 * function would be taken for a promise when awaited.
 */
function recordingCallbacks() {
  const calls: unknown[][] = [];
  const callbacks = new Proxy<CardCallbacks>(
    {},
    { get: (_, name) => (name === 'then' ? undefined : (...args: unknown[]) => calls.push([name, ...args])) },
  );
  return { calls, callbacks };
}

/**
 * The route context is given by hand, so a test picks the screen by name without building a
 * navigator. Only the first list item made from the feed item is drawn.
 */
function draw(feedItem: FeedItem, callbacks: CardCallbacks, route = 'Home') {
  const [listItem] = handleFeedItems([feedItem]);
  return render(
    <Provider store={store}>
      <NavigationContainer>
        <NavigationRouteContext value={{ key: route, name: route }}>
          <CardItem listItem={listItem} callbacks={callbacks} showIdentityMyContent />
        </NavigationRouteContext>
      </NavigationContainer>
    </Provider>,
  );
}

it('reports each press of an article card once, with what the list needs', () => {
  const { calls, callbacks } = recordingCallbacks();
  draw(article, callbacks);
  for (const text of ['標題', '港聞', '12.3k', /加入自選/]) fireEvent.press(screen.getByText(text));
  for (const label of ['收藏', '分享', '更多選項']) fireEvent.press(screen.getByLabelText(label));
  // The date has no press of its own to report, so the touch ends at the card's Pressable and
  // arrives as 'others'.
  fireEvent.press(screen.getByText(/^1970/));
  const listInfo = expect.objectContaining({ listType: 'category', listId: 4 });
  expect(calls).toEqual([
    ['onPressTitle'],
    ['onPressIdentity', { listInfo, pressPosition: 'name' }],
    ['onPressComment', undefined],
    ['onPressSubscribe', expect.objectContaining({ channelId: 4, channelName: '港聞', isSubscribed: false })],
    ['onPressBookmark'],
    ['onPressShare'],
    ['onPressButtonMore'],
    ['onPressCardItem', 'others'],
  ]);
});

it('opens the article and its channel also for switch and voice control', () => {
  const { calls, callbacks } = recordingCallbacks();
  draw(article, callbacks);
  for (const text of ['標題', '港聞']) {
    const view = screen.getByText(text);
    expect(view.props.accessibilityActions).toEqual([{ name: 'activate' }]);
    fireEvent(view, 'accessibilityAction', { nativeEvent: { actionName: 'activate' } });
  }
  expect(calls.map(([name]) => name)).toEqual(['onPressTitle', 'onPressIdentity']);
});

it('names the channel of a card everywhere but on the video tab', () => {
  draw(article, {}, 'Video');
  expect(screen.queryByText('港聞')).toBeNull();
  expect(screen.getByText('標題')).toBeTruthy();
});

it('opens what a promotion names, and nothing between its buttons', () => {
  const { calls, callbacks } = recordingCallbacks();
  const rightButton = { text: '登記', appUrl: 'zelo://join' };
  draw({ type: 'imagePromotion', data: { type: 'imagePromotion', title: '優惠', rightButton } }, callbacks);
  fireEvent.press(screen.getByText('優惠'));
  fireEvent.press(screen.getByText('登記'));
  // A press on the title reports the text and URL of the promotion's only button, under its own
  // 'card_content' tag. Pressing the button itself adds one entry, not two.
  expect(calls).toEqual([
    ['onPressCardContent', 'card_content', '登記', 'zelo://join'],
    ['onPressActionButton', 'rightButton', '登記', 'zelo://join'],
  ]);
});

it('lists the first two articles of an issue that brings some', () => {
  const { calls, callbacks } = recordingCallbacks();
  const cardViewArticles = ['一', '二', '三'].map((title, index) => ({ articleId: index, title }));
  const data = { issueId: 1, title: '專題', cardViewArticles, articleCount: 2345, imageCount: 0 };
  draw({ type: 'zelopgc_issue', data }, callbacks);
  expect(screen.getByText('2.3k')).toBeTruthy();
  expect(screen.queryByText('三')).toBeNull();
  fireEvent.press(screen.getByText('二'));
  expect(calls).toEqual([['onPressIssueRelatedArticleTitle', cardViewArticles[1]]]);
});

it('leaves out a press that lacks what it is about', () => {
  const { calls, callbacks } = recordingCallbacks();
  const press = onPress(callbacks);
  press(PressArea.REACTION, { reactionId: 'like' });
  press(PressArea.IDENTITY);
  press(PressArea.CARD_CONTENT);
  // The recorder would log any call, so an empty log shows that all three were dropped: a reaction
  // without refId and two areas without their payload.
  expect(calls).toEqual([]);
});

it('folds the legacy click positions into the current ones', () => {
  expect(['Text', 'Image', 'title', undefined].map(convertLegacyClickPosition)).toEqual([
    'text',
    'image',
    'title',
    undefined,
  ]);
});
