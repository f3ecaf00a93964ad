import { createSelector, lruMemoize } from '@reduxjs/toolkit';
import { is, isImmutable } from 'immutable';
import { StateRecord as AppStateRecord, persistOutboundTransform as restoreApp } from '../../Config/appState';
import {
  CommonListRecord,
  persistOutboundTransform as restoreCommonList,
  persistInboundTransform as saveCommonList,
} from '../../lists/commonListState';
import { ListType } from '../../lists/listTypes';
import { videoSettingPersistOutboundTransform } from '../../media/videoSettingState';
import { StateRecord as MyContentRecord } from '../../personal/myContentState';
import {
  DEFAULT_OTP,
  PhoneOtpStatus,
  persistOutboundTransform as restoreSession,
} from '../../session/sessionState';
import { persistInboundTransform as saveReactions } from '../../stories/reactionsState';
import type { RootState } from '../store/rootState';
import { type RecordFactories, toPlain } from './immutableText';
import { type FieldShapes, keepFields } from './keepFields';
import { type Migrations, migrations } from './migrations';
import { type OwnParts, ownParts } from './ownParts';
import { ProfileRecord } from './profileRecord';
import { cachedListShapes, savedShapes } from './savedShapes';

export interface KeyTransform {
  /** Run on the state before it is written. */
  save?: (state: never) => unknown;
  /** Run on what was read, in whatever form a release has saved it, before the migrations. */
  restore?: (stored: never) => unknown;
  /** What is saved holds no date and no immutable value, and is big enough for the quicker way of writing. */
  isPlain?: boolean;
}

export interface PersistConfig<State> {
  /** Begins the names of the storage entries, one for each state key. */
  key: string;
  version: number;
  whitelist: readonly (keyof State & string)[];
  transforms: Readonly<Partial<Record<keyof State, KeyTransform>>>;
  records: RecordFactories;
  migrations: Migrations;
  shapes: { readonly [Key in keyof State]?: FieldShapes };
  ownParts: OwnParts<State>;
}

/**
 * The lists change while the reader scrolls, what is saved of them seldom: it stays the same object then.
 * The recommended feed is its own cached page at the next start, and that page is written only once.
 */
const saveCachedLists = createSelector(
  saveCommonList,
  (lists) =>
    lists
      .delete(ListType.RECOMMEND)
      .map((list) => list.toObject())
      .toObject(),
  { memoize: lruMemoize, memoizeOptions: { equalityCheck: is } },
);

function restoreCachedLists(stored: unknown): RootState['commonList'] {
  const lists = restoreCommonList(stored).map((list) =>
    keepFields(list, CommonListRecord(), cachedListShapes),
  );
  const recommended = lists.get(ListType.RECOMMEND_CACHE);
  return recommended ? lists.set(ListType.RECOMMEND, recommended) : lists;
}

/** Whatever request was under way ended with its process. */
function restoreSessionAtRest(stored: RootState['session']): RootState['session'] {
  const session = restoreSession(stored);
  if (!session || isImmutable(session)) return session;
  const { accountStatus, otp } = session;
  const isPhonePending =
    otp.phone.status === PhoneOtpStatus.requesting || otp.phone.status === PhoneOtpStatus.validating;
  return {
    ...session,
    accountStatus: { ...accountStatus, isFetching: false },
    fetching: false,
    isUpdating: false,
    isVerifyingEmail: false,
    unbinding: false,
    otp: {
      email: DEFAULT_OTP.email,
      phone: isPhonePending ? { ...otp.phone, status: PhoneOtpStatus.idle } : otp.phone,
    },
  };
}

export const persistConfig: PersistConfig<RootState> = {
  key: 'root',
  version: 6,
  whitelist: [
    'app',
    'splashScreen',
    'bookmarkSlice',
    'homeMenu',
    'browsingHistory',
    'searchHistory',
    'userSetting',
    'session',
    'hotTags',
    'tokens',
    'review',
    'commonList',
    'reactions',
    'permission',
    'videoSetting',
    'shortcut',
    'myContent',
    'ttsSetting',
    'debug',
    'promptMessage',
  ],
  transforms: {
    app: { restore: restoreApp },
    browsingHistory: { isPlain: true },
    commonList: { save: saveCachedLists, restore: restoreCachedLists, isPlain: true },
    // The reader's channels come back from a record of any name.
    myContent: { restore: (stored) => MyContentRecord(stored) },
    reactions: { save: saveReactions, isPlain: true },
    session: { restore: restoreSessionAtRest },
    videoSetting: {
      restore: (stored) => videoSettingPersistOutboundTransform(toPlain(stored) as RootState['videoSetting']),
    },
  },
  records: {
    AppStateRecord: (fields) => AppStateRecord(fields),
    CommonListRecord: (fields) => CommonListRecord(fields),
    MyContentRecord: (fields) => MyContentRecord(fields),
    ProfileRecord: (fields) => ProfileRecord(fields),
  },
  migrations,
  shapes: savedShapes,
  ownParts,
};
