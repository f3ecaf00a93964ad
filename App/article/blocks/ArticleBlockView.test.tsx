/*
 * Draws single blocks through ArticleBlockView inside a real navigator and checks what the reader
 * and the app get from them. The tests cover the order of link callbacks, the way an embed decides
 * which pages it loads itself, and blocks that must leave no trace when their content is missing.
 * Fake timers let a test decide when delayed work happens.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { ArticleBlockView } from './ArticleBlockView';
import type { ArticleBlock } from './articleBlock';

const Stack = createNativeStackNavigator();
/**
 * These mocks live as long as the file and nothing in it resets them, so calls made in an earlier
 * test can matter to a new assertion.
 */
const callbacks = {
  onPressInsideArticleLink: jest.fn(),
  onTrackClickInsideArticleLink: jest.fn(),
  onTrackClickFAQLink: jest.fn(),
  onPressRelatedArticleLink: jest.fn(),
  updateInternalDeepLink: jest.fn(),
};

// Has to come before drawing, since the embed test relies on timers that have not yet run.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The navigator is needed because the blocks call useNavigation. The view marked 'place' wraps
 * nothing but the block, so it is empty exactly when the block draws nothing.
 */
async function draw(block: ArticleBlock) {
  await render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name={'Article' as never}>
          {() => (
            <View testID="place">
              <ArticleBlockView
                articleId="1"
                block={block}
                fontScale={1}
                webViewBaseUrl=""
                callbacks={callbacks}
              />
            </View>
          )}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

test('a link in an answer is recorded as one of the questions, then opened', async () => {
  const htmlTokens = [
    [
      { type: 'text', content: 'See ' },
      { type: 'link', content: 'there', link: 'a://b' },
    ],
  ];
  // The question is left out on purpose of the data, which also covers a pair with one half
  // missing.
  await draw({ blockType: 'faq', questionsAndAnswers: [{ answer: { htmlTokens } }] });
  await fireEvent.press(screen.getByText('there'));
  expect(callbacks.onTrackClickFAQLink).toHaveBeenCalledWith('a://b');
  expect(callbacks.onPressInsideArticleLink).toHaveBeenCalledWith('a://b');
  expect(callbacks.onTrackClickInsideArticleLink).not.toHaveBeenCalled();
  // Call order numbers are shared by all mocks, so comparing them proves that tracking came before
  // opening.
  expect(callbacks.onTrackClickFAQLink.mock.invocationCallOrder[0]).toBeLessThan(
    callbacks.onPressInsideArticleLink.mock.invocationCallOrder[0],
  );
});

test('an embed appears once its screen has opened, and hands the pages it leads to to the app', async () => {
  await draw({ blockType: 'code', appDisplayMode: 'native', htmlString: '<p>embed</p>' });
  // Before the timers run, the web view must not be there yet.
  expect(screen.queryByTestId('web-view')).toBeNull();
  await act(async () => jest.runAllTimers());
  // The handler is taken from the props and called directly, in place of a page that navigates.
  const { onShouldStartLoadWithRequest: ask, source } = screen.getByTestId('web-view').props;
  expect(source.html).toContain('<p>embed</p>');
  expect(ask({ url: 'about:blank', loading: true })).toBe(true);
  expect(ask({ url: 'https://a', loading: false })).toBe(true);
  expect(ask({ url: 'https://a', loading: true })).toBe(false);
  // The address is handed over in a timeout, so the timers must run before the calls are read.
  jest.runAllTimers();
  // Three requests were asked about and just one is handed on; the two that were let through are
  // not.
  expect(callbacks.updateInternalDeepLink.mock.calls).toEqual([['https://a']]);
});

// Each row reaches a different reason to draw nothing. The embed has no display mode and so
// becomes a preview, which needs a picture. The last row goes through JSON.parse because its
// result is untyped, which lets an entry without an id pass the type check.
test.each<[string, ArticleBlock]>([
  ['an unknown type', { blockType: 'new', htmlString: 'x' }],
  ['a quote without words', { blockType: 'quote', author: 'A' }],
  ['a summary of empty texts', { blockType: 'summary', summary: ['', ''] }],
  ['a map without a place', { blockType: 'map', latitude: 0, longitude: 114, caption: 'x' }],
  ['an embed without a picture', { blockType: 'code', htmlString: 'x' }],
  ['a table without a table', { blockType: 'table' }],
  ['a picture that is missing', { blockType: 'image' }],
  ['a link to an article without an id', { blockType: 'related', articles: [JSON.parse('{"data": {}}')] }],
])('%s takes no room', async (_case, block) => {
  await draw(block);
  expect(screen.getByTestId('place')).toBeEmptyElement();
});
