/*
 * Runs the callbacks of `createArticleCallbacks` against a made-up screen, with only the analytics
 * tracker mocked as a module. `open` builds the host and returns the callbacks with the spies they
 * act on, and each test presses something and then reads the recorded calls.
 */
import { Tracker } from '../../analytics/Tracker';
import { createArticleCallbacks } from './articleCallbacks';
import type { ArticleDetailScreenProps } from './articleScreenProps';

jest.mock('../../analytics/Tracker', () => ({ Tracker: { trackEvent: jest.fn() } }));

const related = [
  { data: { articleId: 8 } },
  { source: 'pick', data: { articleId: 9, mainCategory: '港聞' } },
];

function open(changes: Partial<ArticleDetailScreenProps> = {}) {
  // The tracker mock is shared by the whole module; without this, calls from earlier tests would
  // be counted in later ones.
  jest.mocked(Tracker.trackEvent).mockClear();
  const dispatch = jest.fn();
  const navigation = {
    dispatch: jest.fn(),
    getState: () => ({ routes: [{ name: 'ArticleDetail' }] }),
    navigate: jest.fn(),
  };
  const props = {
    article: { articleId: '7', mainCategory: '港聞' },
    relatedArticlesFromApi: related,
    isLoggedIn: false,
    dispatch,
    navigation,
    ...changes,
  } as unknown as ArticleDetailScreenProps;
  // Stands for the screen's one-time flag: the first call answers true and uses it up, later ones
  // answer false.
  let isReportDue = true;
  const callbacks = createArticleCallbacks({
    now: () => props,
    setIsArticleBottomReached: jest.fn(),
    takeBottomReport: () => {
      const wasDue = isReportDue;
      isReportDue = false;
      return wasDue;
    },
  });
  return { callbacks, dispatch, navigation };
}

it('tells that a link leads to the article being read, and follows any other', () => {
  const { callbacks, dispatch } = open();
  callbacks.onPressInsideArticleLink('https://www.zelo.example/article/7');
  callbacks.onPressInsideArticleLink('https://www.zelo.example/article/8');
  // The calls come in the order of the presses: article 7 is the open one and gives a toast,
  // article 8 gives a link.
  const [[toast], [link]] = dispatch.mock.calls;
  expect(toast.payload).toMatchObject({ title: '已到達此文章', toastrType: 'SUCCESS' });
  expect(link.payload).toBe('https://www.zelo.example/article/8');
});

it('reports and opens a related article by its place', () => {
  const { callbacks, navigation } = open();
  callbacks.onPressRelatedArticlesListItem('Image', undefined, 1);
  // The list has two items, so place 5 finds nothing and must neither be reported nor opened.
  callbacks.onPressRelatedArticlesListItem('Image', undefined, 5);
  // Index 1 is reported as position 2 of 2, because positions in events start at one.
  expect(jest.mocked(Tracker.trackEvent).mock.calls).toEqual([
    [
      'RelatedArticleList',
      'TapArticleLeftImage_Image',
      expect.objectContaining({ articleId: 9, feed_source: 'blue_link', item_pos: 2, list_length: 2 }),
    ],
  ]);
  expect(navigation.dispatch).toHaveBeenCalledTimes(1);
});

it('reports the end of the article once', () => {
  const { callbacks } = open();
  // The end is reached twice here, but the flag is used up by the first arrival.
  for (const isReached of [false, true, false, true]) callbacks.onReachArticleBottom(isReached);
  expect(Tracker.trackEvent).toHaveBeenCalledTimes(1);
});

it('lets a guest log in before an answer or a reaction, which is forgotten with the login', async () => {
  const { callbacks, navigation } = open();
  const forget = jest.fn();
  const onLoggedIn = jest.fn(() => forget);
  // The three calls below lead to login for answering a comment, login for a reaction, and the
  // comment page, which a guest may open when no comment is targeted.
  callbacks.openCommentPopUpFromPreview({ id: 1 } as never);
  callbacks.onPressSocialReactionButton('2', 'bar', onLoggedIn);
  callbacks.openCommentPopUpFromPreview();
  expect(navigation.navigate.mock.calls.map(([name]) => name)).toEqual(['Auth', 'Auth', 'Comment']);
  // The reaction is handed over at the press, before the login has ended.
  expect(onLoggedIn).toHaveBeenCalledWith('2');
  expect(forget).not.toHaveBeenCalled();
  // The second navigation is the login for the reaction. Running its `unmountCallback` ends that
  // login without success, and awaiting it lets the rejection reach `forget` before the check.
  await navigation.navigate.mock.calls[1][1].params.unmountCallback();
  expect(forget).toHaveBeenCalled();
});
