import { forgetChangesUnderWay } from '../../network/localChanges';
import { bookmarkApi } from '../../personal/bookmarkApi';
import type { AppDispatch } from '../../shell/store/hooks';
import { reactionApi } from '../../stories/reactionApi';
import { accountsApi } from '../accountsApi';
import { membershipApi } from '../membershipApi';

/** Forgets what was answered for one member, so that the next one's data is asked for again. */
export function dropMemberResults(dispatch: AppDispatch): void {
  forgetChangesUnderWay();
  for (const api of [membershipApi, accountsApi, bookmarkApi]) {
    dispatch(api.util.resetApiState());
  }
  // The next member's reactions must not wait for, and then share, a reply to the last one's request.
  dispatch(reactionApi.util.getRunningQueryThunk('loadMyReactions', undefined))?.abort();
}
