import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import type { RootState } from '../shell/store/rootState';
import { accountIdSelector, isSessionOfAccount, userJwtSelector } from './sessionSelectors';

/**
 * Taken when a request starts; the function given back tells whether its reply may still be stored.
 * A request made for a member is void once that member has logged out or another one has logged in.
 */
export function isSameMember(api: Pick<BaseQueryApi, 'getState' | 'signal'>): () => boolean {
  const getState = () => api.getState() as RootState;
  const isForMember = Boolean(userJwtSelector(getState()));
  const accountId = accountIdSelector(getState());
  return () => !api.signal.aborted && (!isForMember || isSessionOfAccount(getState(), accountId));
}
