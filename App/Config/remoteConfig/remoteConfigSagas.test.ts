/*
 * Runs the whole loading saga against a mocked platform module and the real reducer, so that
 * fetching, parsing, merging and the resulting state are checked together. One helper sets what
 * the platform answers, and the other runs the saga to its end and returns the final state with
 * the types of the dispatched actions. Tests that need a history pass the state of one run, or one
 * prepared with the reducer, into the next.
 */
import { type AnyAction, runSaga } from 'redux-saga';
import { fetchAndActivate, getActiveValues } from '../../../platform/remoteConfig';
import { defaultAdConfig } from '../../ads/adConfig';
import {
  AppActions,
  type AppStateRecord,
  INITIAL_STATE,
  persistOutboundTransform,
  reducer,
} from '../appState';
import { defaultAppConfig } from '../defaultAppConfig';
import { loadAllRemoteConfig } from './remoteConfigSagas';

// Jest hoists this call above the imports, so the saga under test gets the same mocked functions
// as the helpers here.
jest.mock('../../../platform/remoteConfig');

/** What a remote set can't do without. */
const REQUIRED = {
  appConfig_softUpdate_version: '0',
  appConfig_forceUpdate_version: '0',
  appConfig_account_googleSignin_scopes: '["email"]',
  appConfig_sso_application_cookie_key: '["_sid"]',
  appConfig_sso_root_cookie_key: '[]',
  appConfig_weather: 'null',
};

function serve(texts: Record<string, string>, isNew = true) {
  // False stands for a fetch that brought nothing new into force, in which case the saga has to
  // compare the values with the state.
  jest.mocked(fetchAndActivate).mockResolvedValue(isNew);
  // Each text gets the three readers that decodeRemoteConfigValue calls. An empty text therefore
  // reads as the number 0.
  jest
    .mocked(getActiveValues)
    .mockReturnValue(
      Object.fromEntries(
        Object.entries(texts).map(([key, text]) => [
          key,
          { asString: () => text, asBoolean: () => text === 'true', asNumber: () => Number(text) },
        ]),
      ),
    );
}

async function load(forceFetch = false, before: AppStateRecord = INITIAL_STATE) {
  let state = before;
  const types: string[] = [];
  // The reducer runs at once on each action and getState reads the same variable, so a later
  // select in the saga sees the effect of earlier puts.
  const dispatch = (action: AnyAction) => {
    types.push(action.type);
    state = reducer(state, action);
  };
  await runSaga({ dispatch, getState: () => ({ app: state }) }, loadAllRemoteConfig, {
    forceFetch,
  }).toPromise();
  return { state, types };
}

test('new values replace the whole configuration and keep the defaults of the fields that have one', async () => {
  // The limit of '0' is there to show that a falsy value gives way to the default. The doubled
  // backslash puts a backslash and an n into the message, which parsing turns into a real line
  // break.
  serve({
    ...REQUIRED,
    bucketId: '00003',
    appConfig_reloadAppTime: '900',
    appConfig_browsingHistoryLimit: '0',
    appConfig_advertisementText: '',
    appConfig_splashAdControl_enableAdInMainPage: 'true',
    appConfig_me_operationItems: '[{"key":"wallet","title":"錢包","url":""}]',
    appConfig_softUpdate_message: '新版本\\n請更新',
    appConfig_video_maintenance_isActive: 'true',
    adConfig_OPENING_SPLASH_name: '_X',
    V2_adConfig_ISSUE_DETAIL: '[{"adTag":"_I","sizes":[[300,250]]}]',
  });

  const { state, types } = await load();

  // The exact order matters: the bucket comes first, and the ad configuration is finished before
  // the app configuration starts.
  expect(types).toEqual([
    'SET_BUCKET_ID',
    'LOAD_AD_CONFIG_REQUEST',
    'LOAD_AD_CONFIG_SUCCESS',
    'LOAD_APP_CONFIG_REQUEST',
    'LOAD_APP_CONFIG_SUCCESS',
  ]);
  expect(state.bucketId).toBe('00003');
  expect(state.appConfig).toMatchObject({
    reloadAppTime: 900,
    browsingHistoryLimit: 500,
    advertisementText: '',
    splashAdControl: { enableAdInMainPage: true, loadingSpinnerTime: 2000 },
    softUpdate: { version: 0, message: '新版本\n請更新' },
    sso: { application: { cookie: { domain: [], key: ['_sid'] } } },
    weather: defaultAppConfig.weather,
    video: { maintenance: { isActive: true, displayMessage: expect.stringContaining('請稍後') } },
  });
  expect(state.appConfig.me.operationItems).toHaveLength(1);
  // A field that wasn't sent and has no fallback is absent from the result instead of being
  // carried over from the earlier configuration.
  expect(state.appConfig.appLinks).toBeUndefined();
  expect(state.adConfig.SPLASH).toEqual({ ...defaultAdConfig.SPLASH, opening: { adTag: '_X' } });
  expect(state.adConfig.ISSUE_DETAIL).toHaveLength(1);
  // Guards the shared defaults: merging a sent true into them directly would change them for every
  // later load.
  expect(defaultAppConfig.splashAdControl.enableAdInMainPage).toBe(false);
});

test('values already in force are read again when that is forced or the last run could not save them', async () => {
  // Nothing new is reported, so the first load goes ahead only because the initial state differs
  // from the served values.
  serve({ ...REQUIRED, appConfig_reloadAppTime: '900' }, false);
  const { state } = await load();
  expect(state.appConfig.reloadAppTime).toBe(900);
  // The trip through JSON imitates storage, which drops members that are undefined. The comparison
  // in the saga has to treat such a state as equal.
  const saved = persistOutboundTransform(JSON.parse(JSON.stringify(state)));
  expect((await load(false, saved)).types).toEqual([]);
  expect((await load(true, saved)).types).toContain('LOAD_APP_CONFIG_SUCCESS');
});

test.each(Object.keys(REQUIRED))('without %s the previous app configuration stays', async (missing) => {
  // Takes the one key under test out of the set and keeps the rest.
  const { [missing]: _, ...texts } = REQUIRED as Record<string, string>;
  serve({ ...texts, adConfig_OPENING_SPLASH_name: '_X' });

  const { state } = await load();

  expect(state.appConfigState).toBe('FAILURE');
  // The final dot demands a reason after the prefix.
  expect(state.appConfigError).toMatch(/^getRemoteConfig error - ./);
  // Checks identity, not just equality: a failure must leave the previous object in place.
  expect(state.appConfig).toBe(defaultAppConfig);
  // The ad configuration is loaded separately, so the app configuration's failure doesn't hold it
  // back.
  expect(state.adConfig.SPLASH.opening.adTag).toBe('_X');
});

test('a failed fetch fails both configurations and a later load clears the error', async () => {
  jest.mocked(fetchAndActivate).mockRejectedValue(new Error('offline'));
  const { state } = await load();
  expect([state.adConfigState, state.appConfigState]).toEqual(['FAILURE', 'FAILURE']);
  expect(state.appConfigError).toBe('fetchRemoteConfig error - offline');

  // Replaces the rejection with a successful fetch, and the second load starts from the failed
  // state.
  serve(REQUIRED);
  expect((await load(true, state)).state.appConfigError).toBeNull();
});

test('a bucket picked on the debug screen outlives the remote one until "default" is picked', async () => {
  serve({ ...REQUIRED, bucketId: '00001' });
  // The second argument makes the choice stick, so the remote '00001' doesn't replace it during
  // the load. Picking 'default' below gives that up.
  const picked = reducer(INITIAL_STATE, AppActions.setBucketId('00003', true));
  expect((await load(false, picked)).state.bucketId).toBe('00003');
  const givenUp = reducer(picked, AppActions.setBucketId('default'));
  expect((await load(false, givenUp)).state.bucketId).toBe('00001');
});

test('an entry of the wrong kind is left out of a list, and a list of the wrong kind keeps the default', async () => {
  // Without filters it finds all of its index.
  const tab = { tabId: 'a', displayName: '文章', index: 'i' };
  const item = { key: 'radio', title: '電台', url: 'https://a' };
  // Covers both levels of damage. Among the tabs, null and the one without an index go. The
  // service item with an unusable title loses only the title, since its key and url are still
  // enough. An object sent for a list and a list sent for a group both leave the default.
  serve({
    ...REQUIRED,
    appConfig_universalSearch_tabConfigs: JSON.stringify([null, { ...tab, index: null }, tab]),
    appConfig_me_serviceItems: JSON.stringify([null, { ...item, title: {} }, item]),
    appConfig_me_operationItems: '{"busy":true}',
    appConfig_video_maintenance: '["soon"]',
  });
  const { appConfig } = (await load()).state;
  expect(appConfig.universalSearch.tabConfigs).toEqual([tab]);
  expect(appConfig.me).toEqual({
    ...defaultAppConfig.me,
    serviceItems: [{ key: 'radio', url: 'https://a' }, item],
  });
  expect(appConfig.video).toEqual(defaultAppConfig.video);
});

// Pins the difference between unreadable and empty. The entry with only a tabId lacks the other
// needed names, so nothing survives and the defaults apply, while [] is respected as a choice.
test.each([
  ['with nothing readable in it keeps the built-in tabs', [null, { tabId: 'a' }], defaultAppConfig],
  ['that is empty leaves no tabs', [], { universalSearch: { tabConfigs: [] } }],
])('a list of search tabs %s', async (_case, sent, { universalSearch }) => {
  serve({ ...REQUIRED, appConfig_universalSearch_tabConfigs: JSON.stringify(sent) });
  expect((await load()).state.appConfig.universalSearch.tabConfigs).toEqual(universalSearch.tabConfigs);
});
