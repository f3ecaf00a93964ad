/*
 * Brings the keychain copy of the login tokens in line with the store at start-up. Equal pairs end
 * the work at once; an empty keychain is filled, one without a complete pair in the store is
 * cleared, and an older copy is only reported. The store's own tokens are never changed here.
 */
import { crashReporter } from '../../../../platform/crashReporter';
import { getJwtExpTsInMS, getTokenExpDateString } from '../../../session/jwt';
import {
  clearLoginTokensFromKeyChain,
  getLoginTokensFromKeyChain,
  type KeychainTokens,
  storeLoginTokensToKeyChain,
} from '../../../session/loginTokenKeychain';
import {
  isTokenSyncToKeychainSelector,
  refreshTokenSelector,
  userJwtSelector,
} from '../../../session/sessionSelectors';
import { setIsTokenSyncToKeychain } from '../../../session/sessionState';
import { tokensLastUpdatedSelector } from '../../../session/tokens/tokenSelectors';
import type { AppDispatch } from '../../store/hooks';
import type { RootState } from '../../store/rootState';

/**
 * An empty or absent token becomes null, the value the keychain gives for none, so that the two
 * sides can be compared with `===`.
 */
const readStoreTokens = (state: RootState): KeychainTokens => ({
  userJwt: userJwtSelector(state) || null,
  refreshToken: refreshTokenSelector(state) || null,
});

/**
 * If either expiry is unknown the answer is false: an unknown first one counts as infinitely late,
 * an unknown second one as infinitely early. Equal expiries give false too.
 */
const isEarlier = (token: string | null, other: string | null) =>
  (getJwtExpTsInMS(token) ?? Number.POSITIVE_INFINITY) < (getJwtExpTsInMS(other) ?? Number.NEGATIVE_INFINITY);

/** The expiry of each token that is there and can be read. */
function describeExpiries(tokens: Record<string, string | null>): Record<string, string> {
  return Object.fromEntries(
    Object.entries(tokens).flatMap(([name, token]) => {
      // A token that cannot be read is left out, so it does not stop the report about the others.
      try {
        return token ? [[name, getTokenExpDateString(token)]] : [];
      } catch {
        return [];
      }
    }),
  );
}

/**
 * The attributes are set before the error is recorded so that they go with it. Without a state
 * only the message is sent.
 */
function report(message: string, state?: RootState, tokens: Record<string, string | null> = {}) {
  if (state) {
    const lastUpdated = tokensLastUpdatedSelector(state);
    crashReporter.setAttributes({
      ...describeExpiries(tokens),
      tokensLastUpdatedInRedux: lastUpdated ? String(lastUpdated) : '-',
    });
  }
  crashReporter.recordError(new Error(message));
}

/** Copies the tokens of this moment, which a refresh or a login may have renewed since the comparison. */
async function copyToKeychain(dispatch: AppDispatch, getState: () => RootState): Promise<void> {
  const { userJwt, refreshToken } = readStoreTokens(getState());
  // A logout in the meantime may have removed the tokens, and then there is nothing to copy.
  if (!userJwt || !refreshToken) return;
  if (await storeLoginTokensToKeyChain({ userJwt, refreshToken, triggeredBy: 'coldStartCase1' })) {
    if (!isTokenSyncToKeychainSelector(getState())) dispatch(setIsTokenSyncToKeychain());
  } else {
    report('1. keychain has been synchronized before, but it is still empty', getState(), {
      jwtTokenExp: userJwt,
    });
  }
}

/** Compares the login tokens with their copy in the keychain, and mends or reports a difference. */
export async function compareLoginTokens(dispatch: AppDispatch, getState: () => RootState): Promise<void> {
  // This snapshot is taken before the keychain is read and may be out of date afterwards, which is
  // why the copying gets `getState` and not these tokens.
  const state = getState();
  const stored = readStoreTokens(state);
  const kept = await getLoginTokensFromKeyChain();
  const isStoreComplete = Boolean(stored.userJwt && stored.refreshToken);
  // A keychain with just one of the two tokens does not count as empty.
  const isKeychainEmpty = !kept.userJwt && !kept.refreshToken;

  if (stored.userJwt === kept.userJwt && stored.refreshToken === kept.refreshToken) return;
  if (isKeychainEmpty) {
    // Not awaited, so the start does not wait for the keychain to be written.
    if (isStoreComplete) copyToKeychain(dispatch, getState);
  } else if (!isStoreComplete) {
    clearLoginTokensFromKeyChain().catch((error) => console.warn('The keychain was not cleared.', error));
    if (isTokenSyncToKeychainSelector(state)) {
      report("3. keychain different with redux store ---- keychain isn't empty and storage is empty");
    }
  } else if (isEarlier(kept.userJwt, stored.userJwt) || isEarlier(kept.refreshToken, stored.refreshToken)) {
    // Reached when at least one kept token expires before its counterpart, say in 100 seconds
    // against 5000. A keychain that is newer on both sides passes silently.
    report(
      "2.1. userJwt in keychain different with redux store ---- keychain and storage aren't empty ",
      state,
      {
        jwtTokenExp: stored.userJwt,
        keychainJwtTokenExp: kept.userJwt,
        keychainRefreshTokenExp: kept.refreshToken,
        refreshTokenExp: stored.refreshToken,
      },
    );
  }
}
