import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import type { RootState } from '../shell/store/rootState';
import { isLoggedInSelector, isOwnerPresent, requestOwnerSelector } from './sessionSelectors';

type RequestApi = Pick<BaseQueryApi, 'getState' | 'signal'>;

let endedLogins = 0;
const forgetters: (() => void)[] = [];

/** For what is remembered outside the store, and is not for the next member. */
export function onLoginEnd(forget: () => void): void {
  forgetters.push(forget);
}

/** Told by a logout, after which the same member may log in again. */
export function endLogin(): void {
  endedLogins += 1;
  for (const forget of forgetters) forget();
}

/**
 * Taken when a request starts; the function given back tells whether its reply may still be stored.
 * A request made for a member is void once that member has logged out or another one has logged in.
 */
export function isSameMember(api: RequestApi): () => boolean {
  const getState = () => api.getState() as RootState;
  const owner = requestOwnerSelector(getState());
  const login = endedLogins;
  return () =>
    !api.signal.aborted &&
    (owner === undefined || login === endedLogins) &&
    isOwnerPresent(getState(), owner);
}

/**
 * For requests whose outcome may end the login: also false once a member whose login had expired, or who had
 * none, has logged in meanwhile.
 */
export function isSameLogin(api: RequestApi): () => boolean {
  const isCurrent = isSameMember(api);
  const isLoggedIn = () => isLoggedInSelector(api.getState() as RootState);
  const wasLoggedIn = isLoggedIn();
  return () => isCurrent() && (wasLoggedIn || !isLoggedIn());
}
