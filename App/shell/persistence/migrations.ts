import omit from 'lodash/omit';
import { DEFAULT_OTP } from '../../session/sessionState';
import { toPlain } from './immutableText';

/** Turns one key's saved value into its next form. A key that isn't there is not migrated. */
type KeyMigration = (stored: unknown) => unknown;
export type Migrations = Readonly<Record<number, Readonly<Record<string, KeyMigration>>>>;

const plainObject = (stored: unknown) => toPlain(stored) as Record<string, unknown>;
const plainWithout =
  (...members: string[]): KeyMigration =>
  (stored) =>
    omit(plainObject(stored), members);

/** By the version of the saved state that each one leads to. */
export const migrations: Migrations = {
  0: {
    browsingHistory: toPlain,
    ttsSetting: (stored) => ({ language: plainObject(stored).language }),
    userSetting: plainWithout('channels', 'hasUsernameReminder', 'shouldReloadApi'),
  },
  1: { hotTags: toPlain, review: toPlain, videoSetting: plainWithout('isMigrated') },
  2: { reactions: toPlain },
  3: { homeMenu: plainWithout('errorV2', 'fetchingV2', 'menuItems'), permission: toPlain },
  4: { myMembershipPoint: plainWithout('pointUpdated', 'data') },
  5: { session: (stored) => ({ ...plainObject(stored), binding: false, fetching: false, otp: DEFAULT_OTP }) },
  6: { searchHistory: (stored) => ({ searchTerms: plainObject(stored).searchTerms ?? [] }) },
};
