/*
 * Small rules about a member's nickname and logins, plus the sign-out from Google on the device.
 */
import { googleSignIn } from '../../platform/googleSignIn';
import { getBuildConfig } from '../Config/buildConfig';
import { containsSpaceEnds, stringBytes } from '../utilities/numberText';
import type { LoginEntry } from './profileDecoders';

export const NICKNAME_MAX_LENGTH = 32;

type NicknameError = 'nicknameContainsSpaceEnds' | 'nicknameExcessMaxLength';

/** The rule that the nickname breaks; undefined for a valid one. */
export function isNicknameValid(nickname: string): NicknameError | undefined {
  // Checked before the length, so a nickname that breaks both rules is reported for its spaces.
  if (containsSpaceEnds(nickname)) {
    return 'nicknameContainsSpaceEnds';
  }
  // The limit is in bytes, not characters, and 32 itself is still allowed.
  return stringBytes(nickname) > NICKNAME_MAX_LENGTH ? 'nicknameExcessMaxLength' : undefined;
}

export function hasBound(logins: readonly LoginEntry[], method: string): boolean {
  return logins.some((login) => login.method === method);
}

/** Signs the device out of Google sign-in. Never fails. */
export function googleSignOut(): Promise<void> {
  // The sign-out waits until the client ids are configured; a rejection of either step ends as
  // undefined.
  return googleSignIn
    .configure({
      webClientId: getBuildConfig('GOOGLE_WEB_CLIENT_ID'),
      iosClientId: getBuildConfig('GOOGLE_IOS_CLIENT_ID'),
    })
    .then(() => googleSignIn.signOut())
    .catch(() => undefined);
}
