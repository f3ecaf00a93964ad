/*
 * Tests when content waits for an app-open ad and when the app is covered by the mask, for content
 * screens and for a return to the app. The ad module, the route, the focus and the idle queue are
 * faked, and the clock moves only through passTime. A test renders the screen, reports native
 * events under the ad's id, "article" or "warmStart", and then looks at the content, the mask and
 * the native calls.
 */
import { useIsFocused, useRoute } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { fakeAdModule } from '../../platform/adTestSupport';
import type { AppOpenAdControl } from '../Config/defaultAppConfig';
import { renderShell } from '../shell/root/shellTestSupport';
import { AppMaskView } from './AppMaskView';
import { configureAds, passTime, reportAd } from './adTestSupport';
import { appMask } from './appMask';
import type { WarmStartAppOpenAdHandle } from './WarmStartAppOpenAd';
import { type AppOpenAdProps, withAppOpenAd } from './withAppOpenAd';
import { type WarmStartAppOpenAdProps, withWarmStartAppOpenAd } from './withWarmStartAppOpenAd';

// The two hooks are replaced so that a screen can be rendered without a navigator around it; each
// test sets the route itself.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: jest.fn(),
  useRoute: jest.fn(),
}));
// Idle work becomes a timer of 0 ms on the fake clock. It therefore runs only once a test lets
// time pass, and can be cancelled before that.
jest.mock('../../platform/idle', () => ({
  runWhenIdle: (work: () => void) => {
    const timer = setTimeout(work, 0);
    return () => clearTimeout(timer);
  },
}));

const native = fakeAdModule('AppOpenAd');
const CONTENT = 'content';
const Screen = withAppOpenAd(({ canShowContent }: AppOpenAdProps & { article?: object }) =>
  canShowContent ? <Text>{CONTENT}</Text> : null,
);
/**
 * Together these two meet the conditions for an ad: the article was opened by a push and its text
 * is there. The table of cases further down takes away one condition at a time.
 */
const fromPush = { articleId: '7', deepLinkQuery: { deeplinkSource: 'onesignal' } };
const article = { articleId: '7', hasDetail: true };

const isContentShown = () => screen.queryByText(CONTENT) !== null;
const isMasked = () => screen.queryByTestId('app-mask') !== null;

async function openScreen(
  control: Partial<AppOpenAdControl> = {},
  props: object = { article },
  route: object = { name: 'ArticleDetail', params: fromPush },
) {
  // Has to be set before the rendering, because the screen reads its route while it is drawn.
  jest.mocked(useRoute).mockReturnValue(route as ReturnType<typeof useRoute>);
  // The mask's view stays mounted when the screen goes. If the mask disappears after a close, the
  // screen has hidden it, and it didn't just vanish along with its view.
  const draw = (isOpen: boolean) => (
    <>
      {isOpen && <Screen {...props} />}
      <AppMaskView ref={appMask.setRef} />
    </>
  );
  const { redraw } = await renderShell(
    draw(true),
    configureAds({ appOpenAdControl: { enableAdInArticle: true, ...control } }),
  );
  // Gives the test a way to take the screen off.
  return async () => void (await redraw(draw(false)));
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(useIsFocused).mockReturnValue(true);
});
afterEach(() => jest.useRealTimers());

it.each<[string, Partial<AppOpenAdControl>, () => unknown]>([
  ['is switched off', { enableAdInArticle: false }, () => undefined],
  ['has loaded', {}, () => reportAd('onAOALoaded', 'article')],
  ['fails to load', {}, () => reportAd('onAOAFailedToLoad', 'article')],
  ['never answers', {}, () => passTime(2000)],
])('content opened by a push shows when its ad %s', async (name, control, answer) => {
  await openScreen(control);
  // Before any answer, the content may show only where ads are switched off; in the other cases it
  // has to be hidden first, or the last check would prove nothing.
  expect(isContentShown()).toBe(name === 'is switched off');
  await answer();
  expect(isContentShown()).toBe(true);
});

it.each(['onAOAClosed', 'onAOAFailedToShow'])(
  'content that waits for the end of the ad shows at %s, without the mask',
  async (end) => {
    await openScreen({ enableShowContentAfterCloseAd: true });
    await reportAd('onAOALoaded', 'article');
    // Longer than the 2000 ms after which an unanswered ad is given up: once the ad has loaded,
    // that limit must not reveal the content under it.
    await passTime(3000);
    expect([native.showAd.mock.calls.length, isMasked(), isContentShown()]).toEqual([1, true, false]);
    await reportAd(end, 'article');
    expect([isMasked(), isContentShown()]).toEqual([false, true]);
  },
);

it('a screen that goes under its ad takes the mask with it', async () => {
  const close = await openScreen();
  await reportAd('onAOALoaded', 'article');
  // Loading alone doesn't put the ad up; the few milliseconds let the pending timers run, and the
  // mask comes with them.
  await passTime(10);
  expect(isMasked()).toBe(true);
  await close();
  expect(isMasked()).toBe(false);
  expect(native.cleanup).toHaveBeenCalledWith('article');
});

it('an ad that loads too late is not shown', async () => {
  await openScreen();
  // Uses up the whole waiting time first, so the load that follows finds nobody waiting.
  await passTime(2000);
  await reportAd('onAOALoaded', 'article');
  await passTime(10);
  expect(native.showAd).not.toHaveBeenCalled();
});

it('of two screens that wait for an ad, only the latest gets it', async () => {
  jest.mocked(useRoute).mockReturnValue({ name: 'ArticleDetail', params: fromPush } as never);
  // Waiting for the close keeps the content of the screen that has the ad hidden, so the count
  // tells the two screens apart.
  const control = { enableAdInArticle: true, enableShowContentAfterCloseAd: true };
  await renderShell(
    <>
      <Screen article={article} />
      <Screen article={article} />
    </>,
    configureAds({ appOpenAdControl: control }),
  );
  const countShown = () => screen.queryAllByText(CONTENT).length;
  await reportAd('onAOALoaded', 'article');
  await passTime(2000);
  // After the limit one screen shows its content without an ad, while the other still waits under
  // the single ad. The close then brings the count to two.
  expect([native.showAd.mock.calls.length, countShown()]).toEqual([1, 1]);
  await reportAd('onAOAClosed', 'article');
  expect(countShown()).toBe(2);
});

/**
 * Keeps the parameters of the push, so that only the address decides whether the page gets an ad.
 */
const webPage = (url: string) => ({ name: 'WebView', params: { ...fromPush, url } });
const domains = { whitelistedDomain: ['zelo.example'] };
it.each([
  ['an article opened inside the app', {}, { article }, { name: 'ArticleDetail', params: {} }, false],
  ['an article without ads', {}, { article: { ...article, blockAd: true } }, undefined, false],
  [
    'a photo story as an article',
    {},
    { article: { ...article, contentType: 'photostory' } },
    undefined,
    false,
  ],
  ['an article without its text yet', {}, { article: { articleId: '7' } }, undefined, false],
  ['a web page of no listed domain', {}, {}, webPage('https://zelo.example/a'), false],
  ['a web page of a listed domain', domains, {}, webPage('https://www.zelo.example/a'), true],
  [
    'a web page while the list of domains is malformed',
    { whitelistedDomain: 'zelo.example' as unknown as string[] },
    {},
    webPage('https://zelo.example/a'),
    false,
  ],
  ['a web page that only looks like it', domains, {}, webPage('https://notzelo.example/a'), false],
])('%s', async (_, control, props, route, hasAd) => {
  await openScreen(control, props, route);
  expect(native.loadAd).toHaveBeenCalledTimes(hasAd ? 1 : 0);
  // Content and ad exclude each other at this point: the content is hidden exactly when an ad was
  // asked for.
  expect(isContentShown()).toBe(!hasAd);
});

describe('a return to the app', () => {
  // Shared by the tests below and set anew by each rendering, through the timeout in Root.
  let ad: WarmStartAppOpenAdHandle | null;
  const Root = withWarmStartAppOpenAd(({ appOpenAd }: WarmStartAppOpenAdProps) => {
    // The controller mounts after what is drawn here.
    setTimeout(() => {
      ad = appOpenAd.current;
    });
    return <AppMaskView ref={appMask.setRef} />;
  });
  async function returnToApp(control: Partial<AppOpenAdControl> = {}) {
    await renderShell(
      <Root />,
      configureAds({ appOpenAdControl: { enableAdWhenWarmStart: true, ...control } }),
    );
    // Runs that timeout, without which the handle wouldn't be picked up yet.
    await passTime(0);
  }

  it('shows the ad once it is wanted and there, and covers the app meanwhile', async () => {
    await returnToApp();
    ad?.requestAd();
    await passTime(600);
    // Asked for before the ad has loaded: the wish is remembered, and the ad is shown when it
    // arrives.
    ad?.showAd();
    await reportAd('onAOALoaded', 'warmStart');
    await passTime(10);
    expect([native.showAd.mock.calls.length, isMasked()]).toEqual([1, true]);
    await reportAd('onAOAClosed', 'warmStart');
    expect(isMasked()).toBe(false);
  });

  it('shows none that came too late, however often it is asked', async () => {
    await returnToApp();
    ad?.requestAd();
    // The ad is given up after this time, so neither the late load nor a second showAd may bring
    // it up.
    await passTime(2000);
    ad?.showAd();
    await reportAd('onAOALoaded', 'warmStart');
    await act(async () => ad?.showAd());
    await passTime(10);
    expect([native.showAd.mock.calls.length, isMasked()]).toEqual([0, false]);
  });

  it('does not cover the app for an ad that a new request has replaced', async () => {
    await returnToApp();
    ad?.requestAd();
    ad?.showAd();
    await reportAd('onAOALoaded', 'warmStart');
    // Comes after the load but before the clock moves, so the showing is still pending when the
    // new request replaces the ad.
    ad?.requestAd();
    await passTime(10);
    expect([native.showAd.mock.calls.length, isMasked()]).toEqual([0, false]);
  });

  it('has no ad while they are switched off', async () => {
    await returnToApp({ enableAdWhenWarmStart: false });
    // Null, not undefined, shows that the timeout ran and found an empty ref.
    expect(ad).toBeNull();
  });
});
