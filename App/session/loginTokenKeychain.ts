import { crashReporter } from '../../platform/crashReporter';
import { secureStore } from '../../platform/secureStore';
import { getBundleId } from '../Config/deviceIdentity';

export const KEY_CHAIN_USER_JWT_KEY = 'USER_JWT';
export const KEY_CHAIN_REFRESH_TOKE_KEY = 'REFRESH_TOKEN';

export interface KeychainTokens {
  userJwt: string | null;
  refreshToken: string | null;
}

interface TokensToStore {
  userJwt: string;
  refreshToken: string;
  triggeredBy?: 'login' | 'coldStartCase1' | 'unknown';
}

const serviceOf = (entry: string) => `${getBundleId()}_${entry}`;

let lastOperation: Promise<unknown> = Promise.resolve();

/** One operation at a time: a logout's deletion must not overtake a write that began before it. */
function enqueue<T>(operation: () => Promise<T>): Promise<T> {
  const result = lastOperation.then(operation, operation);
  lastOperation = result;
  return result;
}

async function read(entry: string): Promise<string | null> {
  try {
    return await secureStore.get(serviceOf(entry));
  } catch {
    return null;
  }
}

/** The failure as "name:message"; undefined when the entry was written. */
async function write(entry: string, token: string): Promise<string | undefined> {
  try {
    await secureStore.set(serviceOf(entry), entry, token);
    return undefined;
  } catch (error) {
    return error instanceof Error
      ? `${error.name}:${error.message}`
      : `UnknownError:${String(error ?? '') || 'UnknownError'}`;
  }
}

export function getLoginTokensFromKeyChain(): Promise<KeychainTokens> {
  return enqueue(async () => {
    const [userJwt, refreshToken] = await Promise.all([
      read(KEY_CHAIN_USER_JWT_KEY),
      read(KEY_CHAIN_REFRESH_TOKE_KEY),
    ]);
    return { userJwt, refreshToken };
  });
}

/** Resolves with whether both tokens were written; a failure goes to the crash reporter. */
export function storeLoginTokensToKeyChain(tokens: TokensToStore): Promise<boolean> {
  const { userJwt, refreshToken, triggeredBy = 'unknown' } = tokens;
  return enqueue(async () => {
    const userJwtError = await write(KEY_CHAIN_USER_JWT_KEY, userJwt);
    const refreshTokenError = await write(KEY_CHAIN_REFRESH_TOKE_KEY, refreshToken);
    if (userJwtError === undefined && refreshTokenError === undefined) {
      return true;
    }
    crashReporter.setAttributes({
      userJwtError: `${triggeredBy}:${userJwtError ?? ':'}`,
      refreshTokenError: `${triggeredBy}:${refreshTokenError ?? ':'}`,
    });
    crashReporter.recordError(new Error('4.1. Stored tokens to KeyChain Failed.'));
    return false;
  });
}

/** Tries both entries, so that a failure can't leave the second one behind; rejects with the first failure. */
export function clearLoginTokensFromKeyChain(): Promise<void> {
  return enqueue(async () => {
    const failures: unknown[] = [];
    for (const entry of [KEY_CHAIN_USER_JWT_KEY, KEY_CHAIN_REFRESH_TOKE_KEY]) {
      try {
        await secureStore.remove(serviceOf(entry));
      } catch (error) {
        failures.push(error);
      }
    }
    if (failures.length > 0) {
      throw failures[0];
    }
  });
}
