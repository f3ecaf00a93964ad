/*
 * Tests interstitial ads from the request to the callback at their end. A mounted AppSplashAd is
 * registered through setSplashRef, and the module's functions work through it; the native module
 * is faked and its events are reported by hand. The common promise under test is that whatever
 * waits for an ad goes on exactly once, whether the ad closes, fails, comes too late or was never
 * requested.
 */
import { fakeAdModule } from '../../platform/adTestSupport';
import { Tracker } from '../analytics/Tracker';
import type { SplashAdControl } from '../Config/defaultAppConfig';
import { overlayActivityIndicatorSelector } from '../design/activityIndicator/overlayActivityIndicatorState';
import { deeplinkSelector } from '../shell/deepLink/deepLinkState';
import { renderShell } from '../shell/root/shellTestSupport';
import { AppSplashAd } from './AppSplashAd';
import { configureAds, passTime, reportAd } from './adTestSupport';
import {
  InterstitialAdTypeOptions,
  requestAdWithType,
  setArticleBackAdDismissCallBack,
  setArticleInAdDismissCallBack,
  setIssueDetailAdDismissCallBack,
  setOpeningAdDismissCallBack,
  setSplashRef,
  showAd,
} from './interstitials';

const { ArticleBack, ArticleIn, ColdStart, IssuePage, MainPage } = InterstitialAdTypeOptions;
const native = fakeAdModule('InterstitialAd');

/**
 * Passing setSplashRef as the ref connects the mounted manager with requestAdWithType and showAd.
 */
const mountManager = (control: Partial<SplashAdControl>) =>
  renderShell(<AppSplashAd ref={setSplashRef} />, configureAds({ splashAdControl: control }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  // The ref lives in the module and outlasts a test, so it is cleared to keep a manager from
  // reaching the next one.
  setSplashRef(null);
  jest.useRealTimers();
});

describe.each([
  [ArticleIn, 'enableAdInArticleIn', setArticleInAdDismissCallBack],
  [IssuePage, 'enableAdInIssuePage', setIssueDetailAdDismissCallBack],
] as const)('content that waits for the ad of the kind %s', (kind, setting, setCallback) => {
  const showContent = jest.fn();
  // The order callers follow: a true answer means an ad is on its way and its end will call the
  // callback; after a false one nothing will, so the content has to show at once.
  const askForAd = () => {
    if (requestAdWithType(kind, { articleId: '7' })) setCallback(showContent);
    else showContent();
  };

  it.each([
    ['is switched off', false, () => undefined],
    ['is closed', true, () => reportAd('onAdClosed', kind)],
    ['fails to load', true, () => reportAd('onAdFailedToLoad', kind)],
    ['fails to show', true, () => reportAd('onAdFailedToShow', kind)],
    ['never answers', true, () => passTime(5000)],
  ])('shows, once, when the ad %s', async (_, isOn, end) => {
    await mountManager({ [setting]: isOn });
    askForAd();
    await end();
    // A second end and a long wait follow on purpose: neither may call the callback again.
    await reportAd('onAdClosed', kind);
    await passTime(10_000);
    expect(showContent).toHaveBeenCalledTimes(1);
  });

  it('shows when there is no manager', () => {
    askForAd();
    expect(showContent).toHaveBeenCalledTimes(1);
  });

  it('gets an ad that comes in time at once, and stays hidden under it', async () => {
    await mountManager({ [setting]: true });
    askForAd();
    // A start would have given up by now.
    await passTime(3000);
    await reportAd('onAdLoaded', kind);
    await passTime(10_000);
    // The test never calls showAd: for these kinds, the request alone is enough to have the ad
    // shown on loading.
    expect(native.showAd).toHaveBeenCalledWith(kind);
    expect(showContent).not.toHaveBeenCalled();
  });

  it('gets none that comes too late, or after the reader left', async () => {
    await mountManager({ [setting]: true });
    askForAd();
    await passTime(5000);
    await reportAd('onAdLoaded', kind);
    requestAdWithType(kind);
    // Calls the function that setCallback returns, which stands for the reader leaving. The ad
    // that loads afterwards must not come up.
    setCallback(showContent)?.();
    await reportAd('onAdLoaded', kind);
    expect(native.showAd).not.toHaveBeenCalled();
  });
});

it('an article goes back once, whatever other ads end later', async () => {
  const goBack = jest.fn();
  await mountManager({ enableAdInArticleBack: true });
  requestAdWithType(ArticleBack, { mainCategoryId: '9' });
  // Going back doesn't wait: showAd answers false until the ad has loaded, and true once it is
  // being shown.
  expect(showAd(ArticleBack)).toBe(false);
  await reportAd('onAdLoaded', ArticleBack);
  expect(showAd(ArticleBack)).toBe(true);
  setArticleBackAdDismissCallBack(goBack);
  await reportAd('onAdClosed', ArticleBack);
  // The callback is used up by the first close, so this one finds none.
  await reportAd('onAdClosed', ArticleBack);
  expect(goBack).toHaveBeenCalledTimes(1);
});

it.each([
  ['comes in time', () => reportAd('onAdLoaded', ColdStart), 1],
  ['fails', () => reportAd('onAdFailedToLoad', ColdStart), 0],
  ['never answers', () => undefined, 0],
])('a start whose ad %s waits two seconds, no longer', async (_, answer, shown) => {
  const onEnd = jest.fn();
  const { store } = await mountManager({ enableAdInColdStart: true });
  const hasSpinner = () => overlayActivityIndicatorSelector(store.getState()).isShown;
  setOpeningAdDismissCallBack(onEnd);
  requestAdWithType(ColdStart);
  // False although the ad may still come: the start keeps waiting, and the spinner covers the
  // time.
  expect(showAd(ColdStart)).toBe(false);
  expect(hasSpinner()).toBe(true);
  await answer();
  // Even an ad that has already loaded isn't shown before the full 2000 ms are over, which the
  // next 10 ms complete.
  await passTime(1990);
  expect(native.showAd).not.toHaveBeenCalled();
  await passTime(10);
  expect(native.showAd).toHaveBeenCalledTimes(shown);
  // A shown ad ends the wait only by closing; in the other cases the time limit has already called
  // onEnd.
  if (shown) await reportAd('onAdClosed', ColdStart);
  expect(onEnd).toHaveBeenCalledTimes(1);
  expect(hasSpinner()).toBe(false);
});

it('every kind is off by default: nothing is asked for', async () => {
  const track = jest.spyOn(Tracker, 'trackEvent');
  await mountManager({});
  for (const kind of Object.values(InterstitialAdTypeOptions)) {
    // Both answers are false, so no caller waits for an ad that was never requested.
    expect([requestAdWithType(kind), showAd(kind)]).toEqual([false, false]);
  }
  expect(native.loadAd).not.toHaveBeenCalled();
  expect(track).not.toHaveBeenCalled();
});

it('chooses the ad by what is known, and follows the link of an ad', async () => {
  const { store } = await mountManager({ enableAdInArticleIn: true, enableAdInMainPage: true });
  requestAdWithType(ArticleIn, { articleId: '7', mainCategoryId: '9', tagId: '' });
  // The second argument is skipped; the first is the kind and the third the targeting.
  const [kind, , targeting] = native.setCustomParams.mock.calls[0];
  expect(kind).toBe(ArticleIn);
  // An empty tagId is kept as an empty text, while zone_id, which wasn't given, has no key. The
  // main category "9" arrives as tp_channel.
  expect(targeting).toMatchObject({
    advertising_id: 'false',
    article_id: '7',
    display_state: 'sp_article_in',
    tag_id: '',
    tp_channel: '9',
  });
  expect(Object.keys(targeting)).not.toContain('zone_id');

  // The first event has the right name but unreadable info, the second a link under another name.
  // Neither may set a deep link or throw; only the third, with both parts right, does.
  await reportAd('onAppEvent', MainPage, { name: 'action', info: 'no JSON' });
  await reportAd('onAppEvent', MainPage, { name: 'other', info: '{"link":"zelo://point"}' });
  expect(deeplinkSelector(store.getState())).toBeNull();
  await reportAd('onAppEvent', MainPage, { name: 'action', info: '{"link":"zelo://point"}' });
  expect(deeplinkSelector(store.getState())).toMatchObject({ link: 'zelo://point' });
});
