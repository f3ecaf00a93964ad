/*
 * Plays the part of a web page inside ConnectedWebView and checks what the app answers, opens or
 * refuses. `ask` sends a bridge request as a message event on the mocked web view, and the reply
 * is read back from the calls of `shownPage.postMessage`. The store from `showPage` stands behind
 * it, so tests log in or change tokens by dispatching. What a page may do depends on its present
 * address, on the sender of the message and on an earlier INIT, so the order of the steps within a
 * test matters.
 */
import { createHmac } from 'node:crypto';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { shownPage } from '../../../__mocks__/react-native-webview';
import { BackHandler } from '../../../platform/backHandler';
import { weChat } from '../../../platform/weChat';
import { Tracker } from '../../analytics/Tracker';
import { AppActions } from '../../Config/appState';
import { defaultAppConfig } from '../../Config/defaultAppConfig';
import { getAccountStatusSuccess, loginSuccess, setBindingStatus } from '../../session/sessionState';
import { fakeServices, loginReply } from '../../session/sessionTestSupport';
import { TokenActions } from '../../session/tokens/tokensState';
import { AppProvider } from '../../shell/context/AppProvider';
import { deeplinkSelector } from '../../shell/deepLink/deepLinkState';
import { renderShell } from '../../shell/root/shellTestSupport';
import { ConnectedWebView } from './ConnectedWebView';

/**
 * The prefix `mock` is needed: Jest moves the mock below above the imports and lets its factory
 * use only outer variables named that way.
 */
let mockIsFocused = true;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // Reads the variable at each call, so a test can change the focus midway; the change shows with
  // the next render.
  useIsFocused: () => mockIsFocused,
}));

const PAGE = 'https://event.good.example/page';
const navigation = { dispatch: jest.fn(), goBack: jest.fn(), navigate: jest.fn(), setParams: jest.fn() };

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');
/**
 * Signs the header and claims as an HS256 token. The default key equals `webviewEvents` in the
 * config of `showPage`, so any other key gives a forged signature. The domain good.example also
 * covers the host of PAGE, which lies below it.
 */
function appKey(scopes: object, key = 'page-key') {
  const content = `${encode({ alg: 'HS256' })}.${encode({ domains: ['good.example'], scopes })}`;
  return `${content}.${createHmac('sha256', key).update(content).digest('base64url')}`;
}

/**
 * The props come last, so a test can replace the url. The config is dispatched with the one key
 * that signed page keys are checked against and with GTM_EVENT as the only event enabled in
 * general.
 */
const showPage = (props = {}) =>
  renderShell(
    <AppProvider>
      <ConnectedWebView url={PAGE} navigation={navigation as never} {...props} />
    </AppProvider>,
    ({ dispatch }) =>
      dispatch(
        AppActions.loadAppConfigSuccess({
          ...defaultAppConfig,
          accessControl: { webviewEvents: 'page-key', webviewEventsEnabled: ['GTM_EVENT'] },
        }),
      ),
  );

const view = () => screen.getByTestId('web-view');

/**
 * The sender becomes `nativeEvent.url`, which the bridge hands on as the origin of the asking page
 * or frame. By default it is that of PAGE, even after `moveTo` or with another url.
 */
async function say(message: object, sender = new URL(PAGE).origin) {
  await act(async () =>
    fireEvent(view(), 'message', { nativeEvent: { data: JSON.stringify(message), url: sender } }),
  );
}
const moveTo = (url: string, canGoBack = true) =>
  act(async () =>
    fireEvent(view(), 'navigationStateChange', {
      url,
      title: '',
      loading: false,
      canGoBack,
      canGoForward: false,
    }),
  );

/** The answers that have come since the last look, each with its payload or its error. */
function takeAnswers() {
  const replies = shownPage.postMessage.mock.calls.map(([text]) => JSON.parse(text));
  // Clears the calls only after they were read, so the next look starts with new answers.
  shownPage.postMessage.mockClear();
  // JSON leaves out an undefined error, so a successful reply falls through to its payload.
  return replies.map(({ error, payload, requestId }) => [requestId, error ?? payload]);
}
/**
 * Uses the event name as the request id too, so that late answers can be told apart. Gives
 * undefined when no reply has come yet, and takes all waiting answers, of which it returns only
 * the first.
 */
async function ask(type: string, payload?: object, sender?: string) {
  await say({ __isBridgeEvent__: true, type, payload, requestId: type }, sender);
  return takeAnswers()[0]?.[1];
}

/**
 * Sets tokens for two services but no `legacy` one; in the tests that use these tokens,
 * accessToken is null.
 */
const logIn = ({ dispatch }: Awaited<ReturnType<typeof showPage>>['store']) =>
  act(async () => {
    dispatch(loginSuccess(loginReply(7)));
    dispatch(TokenActions.generateTokensSuccess({ comment: { token: 'c' }, walletV2: { token: 'w' } }));
  });

beforeEach(() => {
  // One test takes the focus away; without this, those after it would run unfocused.
  mockIsFocused = true;
});

it('hands tokens only to pages with a key of their own, and only those it names', async () => {
  const { store } = await showPage();
  await logIn(store);
  // No INIT has come yet, and the config doesn't enable GET_JWT in general.
  expect(await ask('GET_JWT')).toBe('UNHANDLED_EVENT');
  expect(await ask('INIT', { appKey: appKey({ GET_JWT: ['walletV2'] }) })).toEqual({});
  expect(await ask('GET_JWT')).toEqual({ accessToken: null, jwt: { walletV2: { token: 'w' } } });
  // Once a page has a key of its own, that key decides: it names only GET_JWT, so even the
  // generally enabled event is refused.
  expect(await ask('GTM_EVENT', { event: 'x' })).toBe('UNHANDLED_EVENT');
  // The bridge passes on a request only if its type is a text, so a list gets no reply at all, not
  // even an error.
  expect(await ask(['GTM_EVENT'] as never, { event: 'x' })).toBeUndefined();

  // The page still has its key, but a frame of another origin asks.
  expect(await ask('GET_JWT', {}, 'https://ad.example')).toBe('UNHANDLED_EVENT');
  await moveTo('https://elsewhere.example/');
  expect(await ask('GET_JWT')).toBe('UNHANDLED_EVENT');
  const unprotected = PAGE.replace('https', 'http');
  await moveTo(unprotected);
  // Sender and page agree here, so the missing https alone is what makes the request fail.
  expect(await ask('GET_JWT', {}, new URL(unprotected).origin)).toBe('UNHANDLED_EVENT');
  await moveTo(PAGE);
  expect(await ask('INIT', { appKey: appKey({ GET_JWT: [] }) })).toEqual({});
  expect(await ask('GET_JWT')).toEqual({ accessToken: null, jwt: {} });
  // A failed INIT also ends what the earlier key had granted, as the next request shows.
  expect(await ask('INIT', { appKey: appKey({ GET_JWT: [] }, 'forged') })).toBe('INIT_FAILED');
  expect(await ask('GET_JWT')).toBe('UNHANDLED_EVENT');
});

it('renews tokens that have run out before a page gets them', async () => {
  const renewed = { items: { walletV2: { token: 'new' }, legacy: { token: 'new' } } };
  const { store } = await showPage();
  await logIn(store);
  // An `exp` of 1 is one second after the start of Unix time, so this token has long run out.
  const token = `h.${encode({ exp: 1 })}.s`;
  await act(async () => store.dispatch(TokenActions.generateTokensSuccess({ walletV2: { token } })));
  fakeServices({ 'POST /auth/v2/auth/generateTokens': { body: renewed } });
  // The key names only walletV2, so the renewed `legacy` token is not listed under `jwt`, though
  // accessToken is now filled.
  await ask('INIT', { appKey: appKey({ GET_JWT: ['walletV2'] }) });
  expect(await ask('GET_JWT')).toEqual({ accessToken: 'new', jwt: { walletV2: { token: 'new' } } });
});

it('believes no page that claims the address of another site', async () => {
  const onNavigationStateChange = jest.fn();
  await showPage({ onNavigationStateChange });
  await moveTo('https://bad.example/');
  // Lacks the bridge mark, so it is no request and reaches the component only as a plain message.
  const claim = (url: unknown, title: unknown = '獎賞', sender = 'https://bad.example') =>
    say({ type: 'navStateChange', navState: { trigger: 'pushState', canGoBack: true, title, url } }, sender);

  // The title and canGoBack are taken over, but the address of another site is not.
  await claim(PAGE);
  expect(onNavigationStateChange).toHaveBeenLastCalledWith(
    expect.objectContaining({ canGoBack: true, title: '獎賞', url: 'https://bad.example/' }),
  );
  // The key is genuine but made for good.example, and the claim hasn't changed where the page
  // counts as being.
  expect(await ask('INIT', { appKey: appKey({}) })).toBe('INIT_FAILED');
  await claim('https://bad.example/next');
  expect(onNavigationStateChange).toHaveBeenLastCalledWith(
    expect.objectContaining({ url: 'https://bad.example/next' }),
  );

  // Neither a list as the address nor a record as the title is a text: the title is dropped and
  // the last address stays.
  await claim([PAGE], { text: '獎賞' });
  const [report] = onNavigationStateChange.mock.lastCall ?? [];
  expect([report.title, report.url]).toEqual([undefined, 'https://bad.example/next']);
  onNavigationStateChange.mockClear();
  // This claim comes from a frame of another origin than the page, so nothing is reported.
  await claim('https://bad.example/ad', '廣告', 'https://ad.example');
  expect(onNavigationStateChange).not.toHaveBeenCalled();
});

const LOGIN_LINK = 'https://www.zelo.example/member/verification/abc';
// The columns are page, sender, link and outcome; without a sender, the page's own origin asks.
// Login links pass only from the service's own site over https, in whatever form they come:
// encoded twice, with the app's scheme or as a short link. An ordinary article link passes from
// elsewhere too.
it.each([
  [PAGE, undefined, LOGIN_LINK, false],
  [PAGE, undefined, encodeURIComponent(encodeURIComponent(LOGIN_LINK)), false],
  [PAGE, undefined, 'zelo://membership?action=verification&token=abc', false],
  [PAGE, undefined, 'https://www.zelo.example/member/r/CODE', false],
  [PAGE, undefined, 'https://go.zelo.example/?link=anything', false],
  [PAGE, undefined, 'zelo://article?id=7', true],
  ['https://www.zelo.example/', undefined, LOGIN_LINK, true],
  ['https://www.zelo.example/', 'https://ad.example', LOGIN_LINK, false],
  ['http://www.zelo.example/', undefined, LOGIN_LINK, false],
])('a page at %s, asked by %s, may open %s: %s', async (url, sender, link, isAllowed) => {
  const { store } = await showPage({ url });
  const answer = await ask('NAVIGATE_TO_APP_VIA_DEEPLINK', { link }, sender ?? new URL(url).origin);
  expect(answer).toEqual(isAllowed ? {} : 'UNHANDLED_EVENT');
  // A refused link must not reach the store either, so the answer alone isn't enough to check.
  expect(deeplinkSelector(store.getState())?.link).toBe(isAllowed ? link : undefined);
});

const VERIFICATION = 'zelo://membership?action=verification&token=abc';
// Here the page navigates by itself instead of asking. A verification link with the app's scheme
// is stopped on other sites, also when an intent wraps it or names a login page as its fallback,
// while an intent for another app goes on.
it.each([
  [PAGE, VERIFICATION, false],
  [PAGE, 'zelo://article?id=7', true],
  [PAGE, LOGIN_LINK, true],
  ['https://www.zelo.example/', VERIFICATION, true],
  [PAGE, 'intent://scan/#Intent;scheme=zxing;package=com.example.scan;end', true],
  [PAGE, 'intent://membership?action=verification&token=abc#Intent;scheme=zelo;end', false],
  [PAGE, `intent:#Intent;S.browser_fallback_url=${encodeURIComponent(LOGIN_LINK)};end`, false],
])('a page at %s may move itself to %s: %s', async (url, target, isAllowed) => {
  const decide = jest.fn(() => true);
  await showPage({ url, onShouldStartLoadWithRequest: decide });
  view().props.onShouldStartLoadWithRequest({ loading: false, url: target });
  // `decide` is the screen's own say; that it isn't called shows that the load was stopped before.
  expect(decide).toHaveBeenCalledTimes(isAllowed ? 1 : 0);
});

it('leaves calls, mails and messages to the phone, and other apps alone', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await showPage();
  const links = [
    'tel:+85221234567',
    'mailto:a@b.example?subject=x',
    'SMS:123',
    'other://x',
    'https://x.example/',
  ];
  const load = (url: string) => view().props.onShouldStartLoadWithRequest({ loading: false, url });
  const answers = [];
  for (const link of links) {
    // A touch precedes each load, as when a reader taps the link.
    await act(async () => fireEvent(view(), 'touchStart'));
    answers.push(load(link));
  }
  expect(answers).toEqual([false, false, false, false, true]);
  expect(open.mock.calls.flat()).toEqual(links.slice(0, 3));
});

it('hands WeChat only the texts of a payment', async () => {
  const pay = jest.spyOn(weChat, 'pay').mockResolvedValue(true);
  // Each step before the payment has to succeed, or `pay` might not be reached.
  for (const step of ['register', 'isInstalled', 'isPaymentSupported'] as const)
    jest.spyOn(weChat, step).mockResolvedValue(true);
  await showPage();
  const data = { prepayId: 'wx1', timestamp: 1700000000, sign: { a: 1 } };
  const answer = await ask('START_WECHAT_PAY', { requestId: 'p1', payRequestData: data });
  expect(answer).toEqual({ isTriggerOk: true, requestId: 'p1' });
  // The numeric timestamp arrives as a text, and `sign`, being a record, is left out.
  expect(pay).toHaveBeenCalledWith({ prepayId: 'wx1', timestamp: '1700000000' });
  // A list in place of the payment data gets no answer, and `pay` isn't called again.
  expect(await ask('START_WECHAT_PAY', { requestId: 'p2', payRequestData: ['wx1'] })).toBeUndefined();
  expect(pay).toHaveBeenCalledTimes(1);
});

it('answers after the login that a page has asked for, unless another page has taken its place', async () => {
  const { store } = await showPage();
  await ask('INIT', { appKey: appKey({ GET_JWT: ['comment'] }) });
  expect(await ask('GET_JWT')).toEqual({ accessToken: null, jwt: null });

  const origin = { source: 'event', withLogin: true };
  // No answer yet: the request waits while the login screen opens with the page's payload.
  expect(await ask('GET_JWT', origin)).toBeUndefined();
  expect(navigation.navigate).toHaveBeenCalledWith('Auth', { screen: 'Login', params: { payload: origin } });
  await logIn(store);
  // The answer carries the id of the request that waited, and only the token that the key names.
  expect(takeAnswers()).toEqual([['GET_JWT', { accessToken: null, jwt: { comment: { token: 'c' } } }]]);

  // Without tokens the second request has to wait again, which gives the page time to move away.
  await act(async () => store.dispatch(TokenActions.resetTokens()));
  await ask('GET_JWT', origin);
  await moveTo('https://elsewhere.example/');
  await logIn(store);
  // The waiting request is still settled, but with an error instead of the tokens, as another site
  // is in view by now.
  expect(takeAnswers()).toEqual([['GET_JWT', 'UNHANDLED_EVENT']]);
});

it('answers after the phone was bound, and only the latest of the requests that wait', async () => {
  const { store } = await showPage();
  // This request waits as well, and the next one takes its place; so only BIND_PHONE is answered
  // below.
  await ask('GET_PAYMENT_RESULT_FROM_WECHAT_SDK', { requestId: 'p1' });
  await ask('BIND_PHONE');
  expect(takeAnswers()).toEqual([]);
  await act(async () => store.dispatch(setBindingStatus(false)));
  expect(takeAnswers()).toEqual([['BIND_PHONE', { binded: false }]]);
});

it('tells the account status that the service gives now, not the one known before', async () => {
  const { store } = await showPage();
  // Differs from the expected answer in both fields, so a reply taken from the store would fail.
  const accountStatus = { accountStatusCode: 5, forceLogout: true };
  await act(async () => store.dispatch(getAccountStatusSuccess({ accountStatus })));
  const answer = { accountStatusCode: 0, errorCode: '0', forceLogout: false };
  expect(await ask('CHECK_ACCOUNT_STATUS')).toEqual(answer);
});

it('lets a page change how its screen looks, but not what it says', async () => {
  await showPage();
  // Switched on only after the page is shown; the options reach the navigation with a delay, which
  // the 500 ms cover.
  jest.useFakeTimers();
  const options = { disableDismissGesture: 'yes', hideHeader: true, title: '銀行', url: PAGE };
  expect(await ask('SET_NAVIGATION_OPTIONS', options)).toEqual({});
  jest.advanceTimersByTime(500);
  jest.useRealTimers();
  // "yes" is no boolean, and title and url are not for the page to set, so hideHeader alone
  // remains.
  expect(navigation.setParams).toHaveBeenCalledWith({ hideHeader: true });
});

it('leads the back key through the history of the page in view', async () => {
  const press = () => {
    // Takes the listener that was registered last, as a render may have replaced earlier ones.
    const [[, listener]] = addListener.mock.calls.slice(-1);
    return listener({} as never);
  };
  const addListener = jest.spyOn(BackHandler, 'addEventListener');
  const track = jest.spyOn(Tracker, 'trackEvent');
  const { redraw } = await showPage({ showBackButton: true });
  await moveTo(PAGE);
  // True means that the press was used up, here to go back within the page; false leaves it to
  // others.
  expect(press()).toBe(true);
  expect(shownPage.goBack).toHaveBeenCalledTimes(1);

  await moveTo(PAGE, false);
  expect(press()).toBe(false);
  expect(track).toHaveBeenCalledTimes(1);

  await moveTo(PAGE);
  // The page has history again, but has switched off the use of the back key for it.
  await ask('SET_ENABLE_ANDROID_HARDWARE_BACK_POP_STACK', { enable: false });
  expect(press()).toBe(false);
  await ask('SET_ENABLE_ANDROID_HARDWARE_BACK_POP_STACK', { enable: true });
  mockIsFocused = false;
  // The changed focus is only read on a render, so the view is drawn again.
  await redraw(<ConnectedWebView url={PAGE} navigation={navigation as never} showBackButton />);
  await moveTo(PAGE);
  expect(press()).toBe(false);
  // Still one: the presses with history left, whether switched off or out of focus, weren't
  // tracked. The last press, without history, raises the count to two.
  expect(track).toHaveBeenCalledTimes(1);
  await moveTo(PAGE, false);
  expect(press()).toBe(false);
  expect(track).toHaveBeenCalledTimes(2);
});
