/*
 * Checks that what the app shows can also be heard with a screen reader. Each test renders real
 * components, then three helpers search the whole rendered tree: for texts that a label hides, for
 * buttons without a name and for labels that a value would lengthen. The helpers return what they
 * find rather than a yes or no, so a failed comparison with the empty list names the culprits.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, cleanupAsync, screen, within } from '@testing-library/react-native';
import { ArticleDetailArticleInfo } from '../../article/headerPieces/ArticleDetailArticleInfo';
import type { SelectedComment } from '../../comments/commentTypes';
import { CommentItem } from '../../comments/list/CommentItem';
import { NormalImageItem } from '../../lists/cards/normalItem/NormalImageItem';
import { loginSuccess } from '../../session/sessionState';
import { loginReply } from '../../session/sessionTestSupport';
import { navigate, navigationRef } from '../../shell/navigation/navigation';
import { RootNavigator } from '../../shell/navigators/RootNavigator';
import { renderShell } from '../../shell/root/shellTestSupport';
import { WebViewTitleBar } from '../../webview/webViewScreen/headerParts';
import { PopUpAlertCard } from '../popUpAlert/PopUpAlertCard';

// The navigator opens with the home screen. Drawn empty, it adds no texts or buttons of its own to
// the checks, which look at the whole tree.
jest.mock('../../home/homeScreen/HomeScreen', () => ({ HomeScreen: () => null }));

afterEach(cleanupAsync);

type Drawn = string | { type: string; props: Record<string, unknown>; children: Drawn[] | null };

/** The texts that Android's screen reader never says: a view's label and hint take the place of all under it. */
function getLostTexts(drawn: Drawn, description = ''): string[] {
  // With the description "btn, 返回" the text "返回" is heard and "關閉" is lost. With no description
  // above it, a text is read out itself.
  if (typeof drawn === 'string') return description && !description.includes(drawn) ? [drawn] : [];
  const { accessibilityHint, accessibilityLabel, accessibilityRole, accessible, role, testID } = drawn.props;
  // React Native hands on the hint of a text, and of views with one of these.
  const isHintHeard = drawn.type === 'Text' || accessibilityRole || role || testID;
  // The label and the hint are joined as they are said. A hint that won't be heard is left out, so
  // the texts it repeats count as lost.
  const own = [accessibilityLabel, isHintHeard && accessibilityHint].filter(Boolean).join(', ');
  // An accessible element starts a new description for all under it, even an empty one; a `Text`
  // does so only where no description is in force. Other elements pass on what they were given: a
  // plain view inside a labelled button doesn't free the text in it.
  const isHeardByItself = accessible || (!description && drawn.type === 'Text');
  return (drawn.children ?? []).flatMap((child) => getLostTexts(child, isHeardByItself ? own : description));
}
/**
 * `toJSON` gives one node, or an array when there are several at the root; `flat` makes one list
 * of both.
 */
const lostTexts = () => [screen.toJSON()].flat().flatMap((drawn) => getLostTexts(drawn as Drawn));

/** Buttons with neither a text nor a name in the reader's language. */
const namelessButtons = () =>
  screen.getAllByRole('button').flatMap((button) => {
    // `getAllByRole` throws when it finds nothing, so a tested screen needs at least one button.
    const { accessibilityHint, accessibilityLabel } = button.props;
    // A missing label or hint turns into the word "undefined" here, which has no Han character and
    // so can't count as a name.
    const isNamed = /\p{Script=Han}/u.test(`${accessibilityLabel}${accessibilityHint}`);
    return isNamed || within(button).queryByText(/./) ? [] : [accessibilityLabel];
  });

/** Test tools find an element by its whole description, which Android makes of the label and the value's text. */
const lengthenedLabels = () =>
  screen
    .getAllByLabelText(/./)
    .flatMap(({ props }) => (props.accessibilityValue?.text === undefined ? [] : [props.accessibilityLabel]));

// Each row has a text that only has to be on the opened screen, and the call that opens it.
it.each([
  ['關於我們', () => navigate('Settings')],
  ['版本', () => navigate('About')],
  ['暱稱', () => navigate('Profile')],
  ['以密碼登入', () => navigate('Auth', { screen: 'LoginWithEmail', params: { title: '' } })],
])('all texts and buttons are heard on the screen with %s', async (text, open) => {
  await renderShell(
    <NavigationContainer ref={navigationRef}>
      <RootNavigator />
    </NavigationContainer>,
    ({ dispatch }) => dispatch(loginSuccess(loginReply(7))),
  );
  // Navigation works through the ref, so the container has to be mounted first. The async `act`
  // lets the new screen settle before it is searched.
  await act(async () => open());
  // Throws if the text isn't there. Otherwise the empty lists below could come from a screen that
  // never opened.
  screen.getByText(text);
  expect(lostTexts()).toEqual([]);
  expect(namelessButtons()).toEqual([]);
  expect(lengthenedLabels()).toEqual([]);
});

it('headlines, comments, the answers to an alert and the title of a web page are heard', async () => {
  const ignore = () => undefined;
  // Just the fields this test supplies; the cast below stands in for the rest of the type.
  const comment = {
    content: '早晨',
    createdAt: 0,
    socialReactions: { reactionCounts: [], totalCount: 5, userReaction: null },
  };
  await renderShell(
    <>
      <NormalImageItem listIndex={0} testIdScreenName="bookmark" title="標題" />
      <ArticleDetailArticleInfo article={{ title: '文章' }} />
      <CommentItem
        comment={comment as unknown as SelectedComment}
        reactions={{}}
        onAddReaction={ignore}
        onClickOptionButton={ignore}
        onPressCommentReaction={ignore}
        onRevokeReaction={ignore}
      />
      <PopUpAlertCard
        alert={{ alertName: 'a', message: '問題', negativeText: '稍後', positiveText: '前往' }}
        onCancel={ignore}
        onPressNegative={ignore}
        onPressPositive={ignore}
      />
      <WebViewTitleBar title="網頁" url="example.com" />
    </>,
  );
  expect(lostTexts()).toEqual([]);
  expect(namelessButtons()).toEqual([]);
  expect(lengthenedLabels()).toEqual([]);
});
