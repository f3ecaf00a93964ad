/*
 * Checks the shared Tracker against mocked Firebase and Piwik modules: what reaches each service,
 * in which order and with which secrets removed. The Tracker is one object for the whole run, so
 * the tests build on each other: the first must run before anything calls init, and later ones
 * rely on the trackers it created. Expectations that a service was not called need the mocks' call
 * records cleared between tests.
 */
import { firebaseAnalytics } from '../../platform/firebaseAnalytics';
import { piwikTracker } from '../../platform/piwikTracker';
import type { VideoEvent } from '../../platform/videoEvents';
import { Tracker } from './Tracker';

jest.mock('../../platform/firebaseAnalytics');
jest.mock('../../platform/piwikTracker');

const piwik = jest.mocked(piwikTracker);
const firebase = jest.mocked(firebaseAnalytics);
/**
 * The payload is the third argument, as JSON. Without a call the empty text makes JSON.parse
 * throw, which fails the test.
 */
const lastPiwikPayload = () => JSON.parse(piwik.trackEvent.mock.lastCall?.[2] ?? '');
/**
 * Fields of the given event come last and replace the defaults, as is_live does below.
 */
const playerEvent = (event: VideoEvent) =>
  Tracker.onVideoEvent({ is_live: false, session_id: 's', video_id: 7, ...event });

test('nothing is sent before the trackers stand, and they are set up once', () => {
  Tracker.trackEvent('Article', 'click');
  expect(piwik.trackEvent).not.toHaveBeenCalled();

  expect(Tracker.init('00002')).toBe(true);
  expect(Tracker.init('00004')).toBe(false);
  expect(piwik.initTracker).toHaveBeenCalledWith('http://services.test/piwik/piwik.php', 1);
  expect(Tracker.accountProfile.bucketId).toBe('00002');
});

test('an event carries the reader and reaches Piwik first, then Firebase', () => {
  const lines: string[][] = [];
  Tracker.setAddDebugMessageHandler((added) => lines.push(added));
  Tracker.setProfile({ accountId: '42' });
  Tracker.setSyncedSegmentIds(['S1']);
  const action = 'AnActionOfThirtyCharactersLong';
  Tracker.trackEvent('Article', action, { e_c: 'own', id: 5 });

  // Key order matters here, because the Piwik payload is compared as JSON text. The payload's own
  // e_c survives for Piwik, while Firebase puts the category in its place.
  const sent = { aid: 42, bucket_id: [['S1'], [], ['00002']], e_c: 'own', id: 5 };
  expect(piwik.setCustomDimension).toHaveBeenLastCalledWith(7, '42');
  expect(piwik.trackEvent).toHaveBeenCalledWith('Article', action, JSON.stringify(sent));
  expect(firebase.logEvent).toHaveBeenCalledWith(action.slice(0, 24), { ...sent, e_c: 'Article' });
  expect(piwik.trackEvent.mock.invocationCallOrder[0]).toBeLessThan(
    firebase.logEvent.mock.invocationCallOrder[0],
  );
  // String turns the nested bucket_id into 'S1,,00002', the gap being the empty whitelist. e_c
  // keeps its position before id although its value was replaced, and the action appears uncut.
  expect(lines).toEqual([[`Firebase event, c: Article, a: ${action}, l: 42/S1,,00002/Article/5`]]);
});

// Null is stored as '0', and 'abc' becomes NaN, which is not above 0 either.
test.each(['-1', '0', '', 'abc', null])('the account id %p counts as none', (accountId) => {
  Tracker.setProfile({ accountId });
  Tracker.trackEvent('Article', 'click');
  expect(lastPiwikPayload().aid).toBeNull();
});

test('each service can be left out', () => {
  Tracker.trackGtmEvent('PAGE_VIEW', { page: 1 });
  Tracker.trackScreenView('主頁', {}, { Piwik: true });
  expect(piwik.trackEvent).not.toHaveBeenCalled();
  expect(firebase.logEvent).toHaveBeenCalledWith(
    'GTM_EVENT',
    expect.objectContaining({ EventAction: 'PAGE_VIEW', page: 1 }),
  );
  expect(piwik.trackScreen).toHaveBeenCalledWith('主頁');
  expect(firebase.logScreenView).not.toHaveBeenCalled();
});

test('a failing service does not disturb the caller', () => {
  jest.spyOn(console, 'warn').mockImplementation();
  piwik.trackEvent.mockImplementationOnce(() => {
    throw new Error('full');
  });
  expect(() => Tracker.trackEvent('Article', 'click')).not.toThrow();
  Tracker.trackEvent('Article', 'click');
  // The throw in Piwik also cost Firebase the first event, so only the second one arrives.
  expect(firebase.logEvent).toHaveBeenCalledTimes(1);
});

test('events of the player', () => {
  Tracker.setConnectionType('wifi');
  playerEvent({ eventType: 'Seek', video_from_time: 0, video_to_time: 9 });
  playerEvent({ eventType: 'QualityOption' });
  playerEvent({ eventType: 'Error' });
  expect(piwik.trackEvent).not.toHaveBeenCalled();

  playerEvent({ eventType: 'Pause', extra: null });
  expect(piwik.trackEvent).toHaveBeenCalledTimes(1);

  // The session id in extra wins over the outer 's', and a live video reports length 0 instead of
  // 90.
  playerEvent({ eventType: 'StartPlay', is_live: true, video_length: 90, extra: { session_id: 'x' } });
  expect(piwik.trackEvent).toHaveBeenCalledWith('PlayerV3', 'start', expect.any(String));
  expect(lastPiwikPayload()).toMatchObject({
    ts: expect.any(Number),
    appVer: '4.2.3',
    session_id: 'x',
    network: 'wifi',
    video_length: 0,
  });
});

test('no token of a link leaves the app', () => {
  const secret = 'eyJhbGciOi.J9-_x.Zz%3D';
  const links = [
    `https://zelo.example/member/verification/${secret}?utm_source=mail`,
    `zelo://membership?action=verification&token=${secret}&utm_source=mail`,
    `zelo://membership?token=${secret}`,
    `https://pay.example/?accountIdToken=${secret}`,
    `https://pay.example/?a=1&accountIdToken=${secret}&b=2`,
    `https://zelo.example/m%65mber%5cverification\\${secret}`,
    `zelo://membership?t%6Fken=${secret}`,
  ];
  const debugLines = jest.fn();
  Tracker.setAddDebugMessageHandler(debugLines);
  // Each link is tried plain and percent-encoded as a whole, the form it has inside another link.
  for (const link of [...links, ...links.map(encodeURIComponent)]) {
    Tracker.trackEvent('DeepLink', 'open', { deep_link: link, nested: [{ url: link }] });
    Tracker.trackScreenView(`網頁/${link}`, { url: link, token: secret, accountIdToken: secret });
  }
  const calls = [
    piwik.trackEvent,
    piwik.trackScreenWithUrl,
    firebase.logEvent,
    firebase.logScreenView,
    debugLines,
  ].flatMap((mock) => (mock as jest.Mock).mock.calls);
  // Each of the 14 rounds makes six calls: an event and a screen view, each to Piwik, to Firebase
  // and to the debug handler, so 84 in all. The count guards against a pass with nothing sent.
  expect(calls).toHaveLength(6 * 2 * links.length);
  expect(JSON.stringify(calls)).not.toMatch(/eyJhbGciOi|Zz|accountIdToken/);

  Tracker.trackEvent('DeepLink', 'open', { first: links[0], second: links[1], last: links[4] });
  expect(lastPiwikPayload()).toMatchObject({
    first: 'https://zelo.example/member/verification/[token]?utm_source=mail',
    second: 'zelo://membership?action=verification&token=[token]&utm_source=mail',
    last: 'https://pay.example/?a=1&b=2',
  });
});
