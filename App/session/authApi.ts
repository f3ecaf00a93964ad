/*
 * Adds the login, one-time code and captcha calls to the API object that already holds refresh and
 * logout, and turns their answers into session actions and user feedback. Apart from the captcha
 * query, a call first dispatches its request action, then gets a token from getAuthJwt for the
 * bearer header; without one it dispatches the matching error action and stops. The mutations
 * return EMPTY_RESULT on success and failure alike, so callers read the outcome from the session
 * state. Calls that log a member in take storeLogin before their first await and later hand it the
 * reply with a callback that dispatches success.
 */
import type { FetchBaseQueryError } from '@reduxjs/toolkit/query/react';
import omitBy from 'lodash/omitBy';
import { getBuildConfig } from '../Config/buildConfig';
import { PRODUCT_ID } from '../Config/constants';
import { getDeviceId } from '../Config/deviceIdentity';
import { setIsActivityIndicatorShown } from '../design/activityIndicator/overlayActivityIndicatorState';
import { t } from '../localisation/i18n';
import { authApiPaths } from '../network/apiPaths';
import { handlePostData, mergeCommonParamsForNewApi } from '../network/httpConventions';
import { bearerHeader } from '../network/serviceBaseQuery';
import type { AppDispatch } from '../shell/store/hooks';
import type { RootState } from '../shell/store/rootState';
import { beginLogin } from './beginLogin';
import { getAuthJwt } from './getAuthJwt';
import { getErrorCode, isMergeError } from './memberErrorCodes';
import type { LoginReply } from './profileDecoders';
import { isSameMember } from './sameMember';
import {
  errorToast,
  refusedAccountToast,
  showVerificationAlert,
  successToast,
  unreachedToast,
} from './sessionFeedback';
import { captchaReply, loginReply } from './sessionReplies';
import { EMPTY_RESULT } from './sessionRequest';
import { isLoggedInSelector } from './sessionSelectors';
import {
  type LoginMethod,
  loginError,
  loginRequest,
  loginSuccess,
  NonSocialMethod,
  noteLoginMethod,
  requestEmailOtpError,
  requestEmailOtpRequest,
  requestEmailOtpSuccess,
  requestPhoneOtpError,
  requestPhoneOtpRequest,
  requestPhoneOtpSuccess,
  resetOtp,
  verifyEmailError,
  verifyEmailRequest,
  verifyEmailSuccess,
  verifyPhoneOtpError,
  verifyPhoneOtpRequest,
  verifyPhoneOtpSuccess,
} from './sessionState';
import { refreshApi } from './tokens/refreshEndpoints';

/**
 * Only 'forget_password' changes the course of requestAuthOtpRequest: it picks another URL there
 * and other feedback in handleRequestOtpResponse.
 */
type OtpAction = 'authenticate' | 'bind' | 'change' | 'merge' | 'forget_password';

interface LoginArguments {
  authId?: string;
  authSecret?: string;
  method: LoginMethod;
}

interface RequestOtpArguments {
  action: OtpAction;
  authId: string;
  isResend?: boolean;
  method: NonSocialMethod;
}

export interface CaptchaInfo {
  bypass?: boolean;
  bypassedToken?: string;
  link?: string;
}

/**
 * Only undefined and null count as absent; false, 0 and an empty string stay in the body.
 */
const isWithoutValue = (value: unknown) => value === undefined || value === null;

/**
 * Records the end of a code request for both request endpoints; the presence of reply.error alone
 * decides between success and error. For example, a phone request failing with code 0 shows
 * unreachedToast and then stores requestPhoneOtpError with errorCode 0.
 */
export function handleRequestOtpResponse(
  reply: { error?: FetchBaseQueryError },
  method: NonSocialMethod,
  action: OtpAction,
  dispatch: AppDispatch,
  authId?: string,
): void {
  const errorCode = getErrorCode(reply.error);
  // A password reset is left out because it gets its own error toast below; otherwise code 0 would
  // show two.
  if (reply.error && errorCode === 0 && action !== 'forget_password') {
    dispatch(unreachedToast());
  }
  // The return keeps phone requests away from the password reset feedback below, which speaks of
  // an email.
  if (method === NonSocialMethod.phone) {
    dispatch(reply.error ? requestPhoneOtpError({ authId, errorCode }) : requestPhoneOtpSuccess({ authId }));
    return;
  }
  dispatch(reply.error ? requestEmailOtpError({ authId, errorCode }) : requestEmailOtpSuccess({ authId }));
  if (action === 'forget_password') {
    dispatch(
      reply.error ? errorToast(t('errorHappenRetry')) : successToast(t('resetPasswordEmailSentMessage')),
    );
    // Comes last and after either outcome, so the request's own success or error action can't
    // overwrite the reset.
    dispatch(resetOtp());
  }
}

/** The authorization service: login, one-time codes, refresh and logout. */
export const authApi = refreshApi.injectEndpoints({
  endpoints: (build) => ({
    login: build.mutation<null, LoginArguments>({
      // The request argument is the API's base query, already bound to this call and its
      // extraOptions.
      queryFn: async ({ authId = '', authSecret = '', method }, api, _options, request) => {
        const { dispatch } = api;
        // Called before the first await, so it runs in the order logins were started, not the
        // order they were answered. If 8 starts before 9 and answers after it, 9 must remain
        // logged in.
        const storeLogin = beginLogin(api);
        dispatch(loginRequest({ method }));
        dispatch(setIsActivityIndicatorShown(true));
        try {
          const authJwt = await getAuthJwt(request, dispatch);
          if (!authJwt) {
            dispatch(loginError());
            return EMPTY_RESULT;
          }
          const { data, error } = await request({
            url: authApiPaths.authenticate,
            reply: loginReply,
            method: 'POST',
            body: handlePostData(
              mergeCommonParamsForNewApi({
                authId,
                authSecret,
                deviceId: getDeviceId(),
                method,
                productId: PRODUCT_ID,
              }),
            ),
            headers: bearerHeader(authJwt),
          });
          if (error) {
            const errorCode = getErrorCode(error);
            dispatch(loginError({ errorCode }));
            // Code 0 is treated as a service that wasn't reached; any other code counts as a
            // refused login.
            dispatch(errorCode === 0 ? unreachedToast() : errorToast(t('loginFail')));
            return EMPTY_RESULT;
          }
          // The actions are handed over instead of dispatched here, which leaves it to storeLogin
          // when they run. The method is noted before loginSuccess, so it is already known when
          // that action arrives.
          await storeLogin(data as LoginReply, () => {
            dispatch(noteLoginMethod(method));
            dispatch(loginSuccess(data as LoginReply));
          });
          return EMPTY_RESULT;
        } finally {
          // Runs after the early returns and after a throw too, so the overlay can't stay on
          // screen.
          dispatch(setIsActivityIndicatorShown(false));
        }
      },
    }),

    requestAuthOtpRequest: build.mutation<null, RequestOtpArguments>({
      extraOptions: { maxRetries: 2 },
      queryFn: async ({ action, authId, isResend, method }, { dispatch }, _options, request) => {
        const isPhone = method === NonSocialMethod.phone;
        // The two creators take their arguments differently: phone gets an object, email gets
        // isResend and then authId. isResend has no effect for a phone.
        dispatch(isPhone ? requestPhoneOtpRequest({ authId }) : requestEmailOtpRequest(isResend, authId));
        const authJwt = await getAuthJwt(request, dispatch);
        if (!authJwt) {
          // No request was sent, so code 0 stands in for an answer, but without the toast that
          // handleRequestOtpResponse would add.
          const failure = { authId, errorCode: 0 };
          dispatch(isPhone ? requestPhoneOtpError(failure) : requestEmailOtpError(failure));
          return EMPTY_RESULT;
        }
        const reply = await request({
          url: action === 'forget_password' ? authApiPaths.forgetPassword : authApiPaths.requestOtp,
          method: 'POST',
          body: handlePostData(
            mergeCommonParamsForNewApi({ authId, method, redirectUrl: getBuildConfig('WEBVIEW_BASE_URL') }),
          ),
          headers: bearerHeader(authJwt),
        });
        // On success reply.error is undefined, so getErrorCode and refusedAccountToast must both
        // cope with having no error.
        const toast = refusedAccountToast(getErrorCode(reply.error));
        if (toast) {
          dispatch(toast);
        }
        // Has to run even after a toast, since it dispatches the action that ends the request
        // begun above.
        handleRequestOtpResponse(reply, method, action, dispatch, authId);
        return EMPTY_RESULT;
      },
    }),

    requestAuthOtpRequestV3: build.mutation<
      null,
      { authId: string; bypassedToken?: string; captchaToken?: string }
    >({
      extraOptions: { maxRetries: 0 },
      // Serves phone login only, so method and action are fixed. Both captcha tokens are optional.
      queryFn: async ({ authId, bypassedToken, captchaToken }, { dispatch }, _options, request) => {
        dispatch(requestPhoneOtpRequest({ authId }));
        const authJwt = await getAuthJwt(request, dispatch);
        if (!authJwt) {
          dispatch(requestPhoneOtpError({ authId, errorCode: 0 }));
          return EMPTY_RESULT;
        }
        const body = mergeCommonParamsForNewApi({
          action: 'authenticate',
          authId,
          bypassedToken,
          captchaToken,
          method: NonSocialMethod.phone,
          redirectUrl: getBuildConfig('WEBVIEW_BASE_URL'),
        });
        // Absent tokens are dropped from the body instead of being sent empty: with a
        // bypassedToken and no captchaToken, only the first key remains of the two.
        const reply = await request({
          url: authApiPaths.requestOtpV3,
          method: 'POST',
          body: omitBy(body, isWithoutValue),
          headers: bearerHeader(authJwt),
        });
        handleRequestOtpResponse(reply, NonSocialMethod.phone, 'authenticate', dispatch, authId);
        return EMPTY_RESULT;
      },
    }),

    /** Its reply is also its result, for whoever asks for the same number while it is on its way. */
    getCaptchaInfo: build.query<
      CaptchaInfo | null,
      { authId: string; onSuccess: (info: CaptchaInfo) => void }
    >({
      extraOptions: { isAwaited: true },
      // Leaves onSuccess out of the cache key, so '123' gives getCaptchaInfo(123) whatever the
      // callback. Callers asking for the same number at once share one request, and only the
      // callback of the one that started it runs; the others must use the result.
      serializeQueryArgs: ({ endpointName, queryArgs }) => `${endpointName}(${queryArgs.authId})`,
      queryFn: async ({ authId, onSuccess }, { dispatch }, _options, request) => {
        const { data } = await request({
          url: authApiPaths.captchaInfo,
          params: { phone: authId },
          reply: captchaReply,
        });
        // onSuccess isn't called on failure; the toast is the only sign of it.
        if (!data) {
          dispatch(unreachedToast());
          return EMPTY_RESULT;
        }
        // Runs before the query is fulfilled, so the callback must use its argument and not the
        // cached result.
        onSuccess(data as CaptchaInfo);
        return { data: data as CaptchaInfo };
      },
    }),

    verifyEmailOtpRequest: build.mutation<null, { token: string }>({
      extraOptions: { maxRetries: 2 },
      queryFn: async ({ token }, api, _options, request) => {
        const { dispatch } = api;
        // As in login, taken before the first await to keep the order in which attempts started.
        const storeLogin = beginLogin(api);
        dispatch(verifyEmailRequest());
        const authJwt = await getAuthJwt(request, dispatch);
        if (!authJwt) {
          dispatch(verifyEmailError());
          return EMPTY_RESULT;
        }
        // The body names no address: it carries the token from the argument, and authJwt goes in
        // both the body and the header.
        const { data, error } = await request({
          url: authApiPaths.verifyOtp,
          reply: loginReply,
          method: 'POST',
          body: handlePostData(
            mergeCommonParamsForNewApi({
              authJwt,
              deviceId: getDeviceId(),
              method: NonSocialMethod.email,
              productId: PRODUCT_ID,
              token,
            }),
          ),
          headers: bearerHeader(authJwt),
        });
        if (error) {
          dispatch(verifyEmailError());
          showVerificationAlert(getErrorCode(error), 'email');
          return EMPTY_RESULT;
        }
        // resetOtp follows verifyEmailSuccess inside the callback, so the code state is reset only
        // once the login has been accepted.
        const isStored = await storeLogin(data as LoginReply, () => {
          dispatch(verifyEmailSuccess({ profileData: data as LoginReply }));
          dispatch(resetOtp());
        });
        // A reply that wasn't stored must still end the verification that verifyEmailRequest
        // began.
        if (!isStored) dispatch(verifyEmailError());
        return EMPTY_RESULT;
      },
    }),

    verifyPhoneOtpRequest: build.mutation<null, { authId: string; isMerge?: boolean; token: string }>({
      extraOptions: { maxRetries: 0 },
      queryFn: async ({ authId, isMerge, token }, api, _options, request) => {
        const { dispatch } = api;
        // These three are taken before the first await, because they must reflect who was logged
        // in when the code was submitted, not when the answer arrives.
        const isForMember = isLoggedInSelector(api.getState() as RootState);
        const isCurrent = isSameMember(api);
        const storeLogin = beginLogin(api);
        dispatch(verifyPhoneOtpRequest({ authId }));
        const authJwt = await getAuthJwt(request, dispatch);
        if (!authJwt) {
          dispatch(verifyPhoneOtpError({ authId, errorCode: 0 }));
          return EMPTY_RESULT;
        }
        const { data, error } = await request({
          url: authApiPaths.verifyOtp,
          reply: loginReply,
          method: 'POST',
          body: handlePostData(
            mergeCommonParamsForNewApi({
              authId,
              deviceId: getDeviceId(),
              method: NonSocialMethod.phone,
              productId: PRODUCT_ID,
              token,
            }),
          ),
          headers: bearerHeader(authJwt),
        });
        if (error) {
          const errorCode = getErrorCode(error);
          dispatch(verifyPhoneOtpError({ authId, errorCode }));
          if (errorCode === 0) {
            dispatch(unreachedToast());
          } else if (!isMergeError(errorCode)) {
            showVerificationAlert(errorCode, 'phone');
          }
          return EMPTY_RESULT;
        }
        // The member who is binding or merging a number has logged out meanwhile.
        if (isForMember && !isCurrent()) {
          return EMPTY_RESULT;
        }
        if (isMerge) {
          // Awaited so that the old member's logout is over before the new login is stored and
          // can't clear it. A failed logout resolves with an error instead of throwing, so the
          // merge carries on.
          await dispatch(refreshApi.endpoints.logout.initiate());
        }
        const isStored = await storeLogin(data as LoginReply, () =>
          dispatch(verifyPhoneOtpSuccess({ authId, isMerge, profileData: data as LoginReply })),
        );
        // Without a stored login the success action can't be relied on to finish the code entry,
        // so it is reset here.
        if (!isStored) dispatch(resetOtp());
        return EMPTY_RESULT;
      },
    }),
  }),
});

/**
 * The logout hook comes from an endpoint of refreshApi: injectEndpoints extends that same API
 * object, so its hooks are available here too.
 */
export const {
  useLoginMutation,
  useRequestAuthOtpRequestMutation,
  useRequestAuthOtpRequestV3Mutation,
  useLazyGetCaptchaInfoQuery,
  useVerifyEmailOtpRequestMutation,
  useVerifyPhoneOtpRequestMutation,
  useLogoutMutation,
} = authApi;
