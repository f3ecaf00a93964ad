import type { Dispatch } from '@reduxjs/toolkit';
import { bookmarkApi } from '../../personal/bookmarkApi';
import { accountsApi } from '../accountsApi';
import { membershipApi } from '../membershipApi';

/** Forgets what was answered for one member, so that the next one's data is asked for again. */
export function dropMemberResults(dispatch: Dispatch): void {
  for (const api of [membershipApi, accountsApi, bookmarkApi]) {
    dispatch(api.util.resetApiState());
  }
}
