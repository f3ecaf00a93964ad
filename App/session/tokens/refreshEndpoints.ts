/*
 * Renews the login with the refresh token, and asks the service whether this device has to be
 * logged out. The refresh mutation returns the same empty result whatever happens; its outcome
 * travels as a success or failure action, which the two listeners at the end act on. Success loads
 * what depends on the new login, while failure either logs out or waits and starts the mutation
 * again. The count of vain tries links the mutation to the length of that wait.
 */
import { isAnyOf } from '@reduxjs/toolkit';
import type { FetchBaseQueryError } from '@reduxjs/toolkit/query/react';
import { AppActions } from '../../Config/appState';
import { getDeviceId } from '../../Config/deviceIdentity';
import { authApiPaths } from '../../network/apiPaths';
import { mergeCommonParamsForNewApi } from '../../network/httpConventions';
import { networkReturned } from '../../network/networkState';
import { bearerHeader } from '../../network/serviceBaseQuery';
import { isUnanswered } from '../../network/shapedReply';
import { startAppListening } from '../../shell/store/listenerMiddleware';
import type { RootState } from '../../shell/store/rootState';
import { reactionApi } from '../../stories/reactionApi';
import { getAuthJwt, isClockRefused } from '../getAuthJwt';
import { announceAccount } from '../loginFollowUp';
import { logoutApi } from '../logout/logoutEndpoints';
import type { LoginReply } from '../profileDecoders';
import { isSameLogin, isSameMember, onLoginEnd } from '../sameMember';
import { loginReply } from '../sessionReplies';
import { EMPTY_RESULT, type SessionRequest } from '../sessionRequest';
import { accountIdSelector, refreshTokenSelector, userJwtSelector } from '../sessionSelectors';
import { refreshTokenFail, refreshTokenRequest, refreshTokenSuccess } from '../sessionState';
import { LONGEST_PAUSE_UNASKED_MS } from './tokenPauses';
import { TokenActions } from './tokensState';

/**
 * Limits the repeats of a single request within one refresh; the pauses between whole refreshes
 * are counted separately, by triesInVain.
 */
const MAX_RETRIES = 5;

/**
 * When a refresh that nobody has answered is tried again, unless the internet or the reader comes back before;
 * doubled with each one.
 */
const NEXT_TRY_AFTER_MS = 60_000;
/** Since the last login or refresh. */
let triesInVain = 0;
// Otherwise the next login would inherit the long pause, and the 'again' handshake, that the
// former one had run up.
onLoginEnd(() => {
  triesInVain = 0;
});
/** The reader may have put right what was wrong, as the phone's clock. */
const isWorthATry = isAnyOf(networkReturned, logoutApi.internalActions.onFocus);

/**
 * Injected in a step of its own so that the cold-start endpoint and the failure listener below can
 * start it through this constant.
 */
const refreshTokenApi = logoutApi.injectEndpoints({
  endpoints: (build) => ({
    requestRefreshToken: build.mutation<null, void>({
      extraOptions: {
        // A refusal stays one, however often it is asked for.
        retryCondition: (error, _args, { attempt }) =>
          isUnanswered(error as FetchBaseQueryError) && attempt <= MAX_RETRIES,
      },
      queryFn: async (_argument, api, _options, request) => {
        // Both checks are set up before the first await, so they compare with whoever was logged
        // in at the start. A reply that comes after a change of member is then neither stored nor
        // turned into a logout.
        const mayStore = isSameMember(api);
        const mayLogOut = isSameLogin(api);
        api.dispatch(refreshTokenRequest());
        let isHandshakeInDoubt = false;
        // A missing authJwt doesn't tell why the handshake failed. This wrapper notes whether it
        // went unanswered or was refused over the clock, since there is no reply to judge in that
        // case and a plain refusal would end the login.
        const shakeHands: SessionRequest = async (args) => {
          const handshake = await request(args);
          isHandshakeInDoubt = isUnanswered(handshake.error) || isClockRefused(handshake.error);
          return handshake;
        };
        const authJwt = await getAuthJwt(shakeHands, api.dispatch, triesInVain > 0 ? 'again' : 'first');
        const reply = authJwt
          ? await request({
              url: authApiPaths.refreshToken,
              reply: loginReply,
              method: 'POST',
              body: mergeCommonParamsForNewApi({
                refreshToken: refreshTokenSelector(api.getState() as RootState),
              }),
              headers: bearerHeader(authJwt),
            })
          : undefined;
        // Has to come before the failure is dispatched: the listener uses the count as an exponent
        // and expects at least 1.
        triesInVain += 1;
        if (reply && !reply.error) {
          triesInVain = 0;
          if (mayStore()) api.dispatch(refreshTokenSuccess(reply.data as LoginReply));
        } else if (
          isHandshakeInDoubt ||
          isUnanswered(reply?.error) ||
          reply?.error?.status === 'CUSTOM_ERROR'
        ) {
          // That is no refusal: the login stays for the next try.
          if (mayStore()) api.dispatch(refreshTokenFail({ isLoginKept: true }));
        } else if (mayLogOut()) {
          // Without a payload, the failure listener takes this as final and logs the member out.
          api.dispatch(refreshTokenFail());
        }
        return EMPTY_RESULT;
      },
    }),
  }),
});

export const refreshApi = refreshTokenApi.injectEndpoints({
  endpoints: (build) => ({
    /** Resolves at once: the start-up task watches the session instead. */
    requestColdStartRefreshAccount: build.mutation<null, void>({
      queryFn: (_argument, { dispatch }) => {
        dispatch(refreshTokenApi.endpoints.requestRefreshToken.initiate());
        return EMPTY_RESULT;
      },
    }),
    checkForceLogoutStatus: build.query<null, void>({
      queryFn: async (_argument, api, _options, request) => {
        const isCurrent = isSameMember(api);
        const { data, error } = await request({
          url: authApiPaths.forceLogoutStatus,
          params: mergeCommonParamsForNewApi({ deviceId: getDeviceId() }),
          headers: bearerHeader(userJwtSelector(api.getState() as RootState)),
        });
        if (error) {
          return { error };
        }
        // Only a literal true counts; an empty body or another value leaves the login alone. The
        // member is checked again because the answer may arrive after somebody else has logged in.
        if ((data as { logoutRequired?: boolean } | null)?.logoutRequired === true && isCurrent()) {
          api.dispatch(logoutApi.endpoints.logout.initiate());
        }
        return EMPTY_RESULT;
      },
    }),
  }),
});

startAppListening({
  actionCreator: refreshTokenSuccess,
  effect: (_action, { dispatch, getState }) => {
    // Listeners run after the reducers, so this is the account as it stands once the new login is
    // stored.
    const accountId = accountIdSelector(getState());
    dispatch(TokenActions.generateTokensRequest());
    announceAccount(accountId);
    dispatch(reactionApi.endpoints.loadMyReactions.initiate(undefined, { forceRefetch: true }));
    if (accountId) {
      dispatch(AppActions.getAspSegmentIds({ accountId }));
    }
  },
});

startAppListening({
  actionCreator: refreshTokenFail,
  effect: async ({ payload }, { dispatch, getState, take }) => {
    if (!payload?.isLoginKept) {
      dispatch(logoutApi.endpoints.logout.initiate());
      return;
    }
    const userJwt = userJwtSelector(getState());
    // The first vain try gives 60,000 * 2 ** 0, which is one minute, the second two minutes and
    // the third four, up to the longest pause.
    const pauseMs = NEXT_TRY_AFTER_MS * 2 ** (triesInVain - 1);
    // Ends with the awaited action or with the timeout; the result is ignored because both lead to
    // the same check.
    await take(isWorthATry, Math.min(pauseMs, LONGEST_PAUSE_UNASKED_MS));
    // If the member has logged out or the token has been replaced during the wait, the try is
    // dropped, as it belonged to the earlier token.
    if (userJwt && userJwt === userJwtSelector(getState())) {
      dispatch(refreshTokenApi.endpoints.requestRefreshToken.initiate());
    }
  },
});
