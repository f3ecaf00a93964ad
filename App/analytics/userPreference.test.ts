/*
 * Runs the preference report and the push feedback through real stores, replacing only the edges:
 * the connection, the tracker and fetch. The first test checks the assembled payload, the second
 * the request that goes out.
 */
import { configureStore } from '@reduxjs/toolkit';
import { Map as ImmutableMap } from 'immutable';
import { INITIAL_STATE } from '../Config/appState';
import { userSettingInitialState } from '../Config/userSetting';
import { listenerMiddleware } from '../shell/store/listenerMiddleware';
import { getConnection } from './getConnection';
import { Tracker } from './Tracker';
import { trackApi } from './trackApi';
import { trackUserPreference } from './userPreference';

jest.mock('./getConnection');

/**
 * The id is text here, while the report is expected to hold numbers.
 */
const shortcut = (linkAction: string, linkId: string) => ({ sourceData: { linkAction, linkId } });

/**
 * Zone and zone differ in case to show that they end up in one group. No category is followed, so
 * that list must come out empty.
 */
const state = {
  app: INITIAL_STATE,
  userSetting: userSettingInitialState,
  videoSetting: { enableAutoPlay: true },
  ttsSetting: {},
  myContent: { subscriptionList: ImmutableMap({ zone: [8] }) },
  shortcut: { userList: [shortcut('Zone', '5'), shortcut('CATEGORY', '2'), shortcut('zone', '6')] },
};

test('the reader’s settings are reported even when the connection can’t be read', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.mocked(getConnection).mockRejectedValue(new Error('no network service'));
  // The listener works on after dispatch has returned, so the test waits for the tracker call
  // itself.
  const reported = new Promise<unknown[]>((resolve) => {
    jest.spyOn(Tracker, 'trackEvent').mockImplementation((...args) => resolve(args));
  });
  const store = configureStore({
    // Ignores every action; the test only needs a fixed state to read.
    reducer: () => state,
    // The checks are off because the state holds Immutable collections, which aren't plain
    // serialisable data.
    middleware: (getDefault) =>
      getDefault({ serializableCheck: false, immutableCheck: false }).concat(listenerMiddleware.middleware),
  });

  store.dispatch(trackUserPreference());

  const [category, action, payload] = await reported;
  expect([category, action]).toEqual(['Session', 'user_preference']);
  expect(payload).toMatchObject({
    connectionType: 'unknown',
    fontScale: 1,
    isVideoAutoPlay: true,
    myContent: { categories: [], zones: [8] },
    shortcut: { isCustomized: true, userList: { zone: [5, 6], category: [2] } },
  });
});

test('push feedback ends at once and carries no login token', async () => {
  const requests: Request[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (request) => {
    requests.push(request as Request);
    return new Response('{}');
  });
  const store = configureStore({
    reducer: { trackApi: trackApi.reducer },
    middleware: (getDefault) => getDefault().concat(trackApi.middleware),
    // Batching may put off subscriber notifications with a timer or animation frame, which this
    // test does without.
    enhancers: (getDefault) => getDefault({ autoBatch: false }),
  });

  const url = 'https://zelo.example/member/verification/secret';
  const feedback = { action: 'open', message: 'm', pushId: 'p', siteId: 1, uid: 'u', url };
  // The result is null even though the server answers with an object, since the mutation doesn't
  // pass the reply on.
  expect(await store.dispatch(trackApi.endpoints.postTrack.initiate(feedback))).toEqual({ data: null });

  expect(requests[0].headers.get('x-api-key')).toBe('local-demo-tracking-key');
  // Comparing the raw text also pins the field names push_id and siteid, and shows the last part
  // of the link masked.
  expect(await requests[0].text()).toBe(
    '{"action":"open","message":"m","push_id":"p","siteid":1,"uid":"u","url":"https://zelo.example/member/verification/[token]"}',
  );
});
