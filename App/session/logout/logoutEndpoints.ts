/*
 * Ends a login both at the service and on the phone. The logout mutation tells the service first,
 * then signs out of the bound Google and Facebook accounts and hands over to logOutOnPhone, which
 * clears the member's data before the session. beginLogin uses both: the mutation first, and
 * logOutOnPhone alone when another member is still there afterwards.
 */
import { facebookSignIn } from '../../../platform/facebookSignIn';
import { getDeviceId } from '../../Config/deviceIdentity';
import { authApiPaths } from '../../network/apiPaths';
import { mergeCommonParamsForNewApi } from '../../network/httpConventions';
import { bearerHeader } from '../../network/serviceBaseQuery';
import type { AppDispatch } from '../../shell/store/hooks';
import type { RootState } from '../../shell/store/rootState';
import { authApiShell } from '../authApiShell';
import { googleSignOut, hasBound } from '../memberRules';
import { isSameLogin } from '../sameMember';
import { EMPTY_RESULT } from '../sessionRequest';
import { loginsSelector, userJwtSelector } from '../sessionSelectors';
import { logoutSuccess } from '../sessionState';
import { clearMemberState } from './clearMemberState';

/** The reader is logged out here whatever the service says, and shouldn't wait long for nothing. */
const LONGEST_WAIT_MS = 5000;

/** A sign-in service that fails must not keep the member logged in here. */
function signOutOfFacebook() {
  try {
    facebookSignIn.signOut();
  } catch (error) {
    console.warn(error);
  }
}

const clearSessionApi = authApiShell.injectEndpoints({
  endpoints: (build) => ({
    clearSession: build.mutation<null, void>({
      // A mutation's queryFn is given getState, so logOutOnPhone needs no more than a dispatch.
      queryFn: (_argument, { dispatch, getState }) => {
        clearMemberState(dispatch, getState() as RootState);
        return EMPTY_RESULT;
      },
    }),
  }),
});

export async function logOutOnPhone(dispatch: AppDispatch): Promise<void> {
  await dispatch(clearSessionApi.endpoints.clearSession.initiate());
  dispatch(logoutSuccess());
}

export const logoutApi = clearSessionApi.injectEndpoints({
  endpoints: (build) => ({
    logout: build.mutation<null, void>({
      extraOptions: { maxRetries: 0 },
      queryFn: async (_argument, api, _options, request) => {
        // Taken before the request, since it has to remember which login this logout is for.
        const isCurrent = isSameLogin(api);
        await request({
          url: authApiPaths.logout,
          method: 'DELETE',
          timeout: LONGEST_WAIT_MS,
          params: mergeCommonParamsForNewApi({ deviceId: getDeviceId() }),
          headers: bearerHeader(userJwtSelector(api.getState() as RootState)),
        });
        // Another logout has finished first, or somebody has logged in meanwhile.
        if (!isCurrent()) {
          // The result is the same as after a full logout, so a caller that must know looks at the
          // state again, as beginLogin does.
          return EMPTY_RESULT;
        }
        // Read before logOutOnPhone, whose logoutSuccess ends the session that holds the logins.
        const logins = loginsSelector(api.getState() as RootState) ?? [];
        if (hasBound(logins, 'google')) {
          googleSignOut();
        }
        if (hasBound(logins, 'facebook')) {
          signOutOfFacebook();
        }
        await logOutOnPhone(api.dispatch);
        return EMPTY_RESULT;
      },
    }),
  }),
});
