import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import type { RootState } from '../shell/store/rootState';
import { profileSelector, userJwtSelector } from './sessionSelectors';

/**
 * Taken when a request starts; the function given back tells whether its reply may still be stored.
 * A request made for a member is void once that member has logged out or another one has logged in.
 */
export function isSameMember(api: Pick<BaseQueryApi, 'getState' | 'signal'>): () => boolean {
  const getState = () => api.getState() as RootState;
  if (!userJwtSelector(getState())) {
    return () => !api.signal.aborted;
  }
  const accountId = profileSelector(getState())?.accountId ?? -1;
  return () => {
    const profile = profileSelector(getState());
    const currentId = profile?.accountId ?? -1;
    const isOtherAccount = accountId > 0 && currentId > 0 && accountId !== currentId;
    return !api.signal.aborted && profile !== undefined && !isOtherAccount;
  };
}
