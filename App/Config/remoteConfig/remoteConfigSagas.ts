/*
 * Loads remote values into the store: it activates them, sorts them by key prefix, and has the
 * bucket, the ad configuration and the app configuration parsed and dispatched one after another.
 * When the fetch brings nothing new and no reload is forced, the values are first compared with
 * the state, and equal ones dispatch nothing. Each loader handles its own failure, so one bad set
 * doesn't stop the next.
 */
import isEqual from 'lodash/isEqual';
import pickBy from 'lodash/pickBy';
import type { SagaIterator } from 'redux-saga';
import { call, put, select } from 'redux-saga/effects';
import { fetchAndActivate, getActiveValues, type RemoteConfigValue } from '../../../platform/remoteConfig';
import { parseAdConfigData, parseAdConfigDataV2 } from '../../ads/adConfig';
import type { RootState } from '../../shell/store/rootState';
import { AppActions, type AppStateRecord } from '../appState';
import { parseAppConfigData } from './parseAppConfigData';
import type { RemoteValues } from './remoteValues';

const FETCH_TIMEOUT_MS = 15000;

interface AdConfigSets {
  adConfigData: RemoteValues;
  /** One whole entry as JSON under each key. */
  adConfigDataV2: RemoteValues;
}

interface RemoteSnapshot {
  bucketId?: RemoteConfigValue;
  adConfig: AdConfigSets;
  appConfig: RemoteValues;
}

const textOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

/** True when newly fetched values came into force. */
export const fetchRemoteConfig = (): Promise<boolean> => fetchAndActivate(FETCH_TIMEOUT_MS);

export function getRemoteConfig(): RemoteSnapshot {
  const values = getActiveValues();
  // The prefix must stand at the very start of the key, so 'adConfig' doesn't pick up the
  // 'V2_adConfig' keys.
  const startingWith = (prefix: string) => pickBy(values, (_, key) => key.startsWith(prefix));
  return {
    bucketId: values.bucketId,
    adConfig: { adConfigData: startingWith('adConfig'), adConfigDataV2: startingWith('V2_adConfig') },
    appConfig: startingWith('appConfig'),
  };
}

export function* loadBucketId(value: RemoteConfigValue | undefined): SagaIterator<void> {
  try {
    if (value) {
      yield put(AppActions.setBucketId(value.asString()));
    }
  } catch {
    // The bucket of the last run stays.
  }
}

/**
 * The second set is spread last, so it wins for an entry that both of them return.
 */
const parseAdConfigSets = ({ adConfigData, adConfigDataV2 }: AdConfigSets) => ({
  ...parseAdConfigData(adConfigData),
  ...parseAdConfigDataV2(adConfigDataV2),
});

export function* loadAdConfig(adConfigSets: AdConfigSets): SagaIterator<void> {
  yield put(AppActions.loadAdConfigRequest());
  try {
    // The parse runs inside the try before the put, so bad data leads to the failure action and no
    // success action is sent.
    yield put(AppActions.loadAdConfigSuccess(parseAdConfigSets(adConfigSets)));
  } catch {
    yield put(AppActions.loadAdConfigFailure());
  }
}

export function* loadAppConfig(appConfigSet: RemoteValues): SagaIterator<void> {
  yield put(AppActions.loadAppConfigRequest());
  try {
    yield put(AppActions.loadAppConfigSuccess(parseAppConfigData(appConfigSet)));
  } catch (error) {
    yield put(AppActions.loadAppConfigFailure(`getRemoteConfig error - ${textOf(error)}`));
  }
}

/** Saved states leave out the members without a value. */
const asSaved = (value: object): unknown => JSON.parse(JSON.stringify(value));

/** The values come into force before the app has saved them: if it ended between the two, its own are old. */
function isSaved({ adConfig, appConfig, bucketId }: RemoteSnapshot, app: AppStateRecord): boolean {
  try {
    // The bucket doesn't count when none was sent or when the user's own choice is in force.
    // Otherwise a custom bucket would differ from the remote one on each run and cause a reload
    // every time.
    return (
      (!bucketId || app.isCustomBucketId || bucketId.asString() === app.bucketId) &&
      isEqual(asSaved(parseAdConfigSets(adConfig)), asSaved(app.adConfig)) &&
      isEqual(asSaved(parseAppConfigData(appConfig)), asSaved(app.appConfig))
    );
  } catch {
    // Values that can't be parsed count as saved. Answering false would send them to the loaders,
    // where the same parse would throw again.
    return true;
  }
}

export function* loadAllRemoteConfig({ forceFetch }: { forceFetch?: boolean }): SagaIterator<void> {
  try {
    const isNew: boolean = yield call(fetchRemoteConfig);
    const snapshot: RemoteSnapshot = yield call(getRemoteConfig);
    // Selected after the fetch, so the comparison uses the state as it is once the wait is over.
    const app: AppStateRecord = yield select((state: RootState) => state.app);
    // The comparison parses both configurations, and it is reached only when the two cheaper
    // conditions are false.
    if (isNew || forceFetch || !isSaved(snapshot, app)) {
      yield call(loadBucketId, snapshot.bucketId);
      yield call(loadAdConfig, snapshot.adConfig);
      yield call(loadAppConfig, snapshot.appConfig);
    }
  } catch (error) {
    // Reached when fetching or reading the values throws. Neither configuration has been loaded
    // then, so both are marked as failed.
    yield put(AppActions.loadAdConfigFailure());
    yield put(AppActions.loadAppConfigFailure(`fetchRemoteConfig error - ${textOf(error)}`));
  }
}
