/*
 * Talks to the membership service and writes each outcome into the session state, as the endpoints
 * themselves return only EMPTY_RESULT. An endpoint notes the current member before its request and
 * drops the outcome if that member has changed by the time the reply is there. Profile and avatar
 * saves pass through one shared queue, which also guards profile reads against overwriting a newer
 * save. Two listeners at the end connect actions from elsewhere: verifications are noted as
 * profile changes, and a referral request starts its mutation.
 */
import { isAnyOf } from '@reduxjs/toolkit';
import { createApi, type FetchBaseQueryError } from '@reduxjs/toolkit/query/react';
import mapValues from 'lodash/mapValues';
import { facebookSignIn } from '../../platform/facebookSignIn';
import { appendFile } from '../../platform/formFile';
import { getBuildConfig } from '../Config/buildConfig';
import { setIsActivityIndicatorShown } from '../design/activityIndicator/overlayActivityIndicatorState';
import { openPopUpAlert } from '../design/popUpAlert/popUpAlertState';
import { t } from '../localisation/i18n';
import {
  referralsFailure,
  referralsRequest,
  referralsSuccess,
} from '../member/points/myMembershipPointState';
import { getReferralErrorMessage } from '../member/referral/referralErrorMessage';
import { getReferralAlertPropsByResponseCode } from '../member/referral/referralPopUps';
import { memberApiPaths } from '../network/apiPaths';
import { handlePostData, mergeCommonParamsForNewApi } from '../network/httpConventions';
import { createLocalChanges } from '../network/localChanges';
import { bearerHeader, createServiceBaseQuery } from '../network/serviceBaseQuery';
import { startAppListening } from '../shell/store/listenerMiddleware';
import { isDobValid } from '../utilities/dateTime';
import { CANNOT_UNBIND_LAST_LOGIN_METHOD, errorCodeToErrorMessage, getErrorCode } from './memberErrorCodes';
import { googleSignOut, isNicknameValid } from './memberRules';
import type { LoginEntry, ProfileReply } from './profileDecoders';
import { isSameMember } from './sameMember';
import { errorToast, refusedAccountToast, unreachedToast } from './sessionFeedback';
import { avatarReply, loginsReply, profileReply } from './sessionReplies';
import { EMPTY_RESULT } from './sessionRequest';
import { userJwtSelector } from './sessionSelectors';
import {
  bindSocialLoginError,
  bindSocialLoginSuccess,
  getProfileSuccess,
  type LoginMethod,
  NonSocialMethod,
  requestEmailOtpError,
  requestEmailOtpRequest,
  requestEmailOtpSuccess,
  requestPhoneOtpError,
  requestPhoneOtpSuccess,
  SocialMethod,
  unbindSocialLoginError,
  unbindSocialLoginSuccess,
  updateProfileError,
  updateProfileFields,
  updateProfileRequest,
  updateProfileSuccess,
  verifyEmailSuccess,
  verifyPhoneOtpSuccess,
} from './sessionState';

type BindOtpAction = 'bind' | 'change' | 'merge';
/** Any other action asks for the code of a merge. */
type PhoneOtpAction = BindOtpAction | (string & {});

/** Named as in the profile reply; a field given without a value is cleared. */
export type ProfileChanges = Partial<
  Pick<
    ProfileReply,
    | 'nickname'
    | 'date_of_birth'
    | 'promotion'
    | 'gender'
    | 'district'
    | 'marital_status'
    | 'education_level'
    | 'child_under_18'
    | 'residence'
    | 'driver_license'
    | 'income_level'
  >
>;

/**
 * Bind and unbind both answer with the whole list of logins, not just the one that changed.
 */
type LoginsReply = { logins: LoginEntry[] };

/** A picked and cropped image. */
interface AvatarData {
  path: string;
  /**
   * Taken as image/jpeg when absent.
   */
  mime?: string;
  size?: number;
}

/**
 * Every action other than 'bind' and 'change' gets the merge path, including strings that
 * PhoneOtpAction lets through.
 */
function getOtpPath(action: string): string {
  if (action === 'bind') return memberApiPaths.requestBindOtp;
  return action === 'change' ? memberApiPaths.requestChangeOtp : memberApiPaths.requestMergeOtp;
}

/** The toast text for a refused profile change; undefined when the change may be sent. */
function findInvalidField({ nickname, date_of_birth: dob }: ProfileChanges): string | undefined {
  // An empty or null nickname isn't checked, so clearing the field is never refused here.
  const nicknameError = nickname ? isNicknameValid(nickname) : undefined;
  if (nicknameError === 'nicknameContainsSpaceEnds') {
    return t('blockedNickname.containsSpaceEnds');
  }
  // Checked before the length of the nickname is reported: a nickname that is too long together
  // with the date '1990-13' shows the text about the date. An empty date passes, as it clears the
  // field.
  if (dob && !isDobValid(dob)) {
    return t('editProfile.dob.error.validationNotSuccess');
  }
  return nicknameError ? t('updateFail') : undefined;
}

/**
 * Code 0 means that no refusal was given, so the caller's own text is shown. A refusal such as
 * 62004 gets its text from the table instead.
 */
function getFailureText(error: FetchBaseQueryError | undefined, fallbackKey: string): string {
  const errorCode = getErrorCode(error);
  return errorCode === 0 ? t(fallbackKey) : errorCodeToErrorMessage(errorCode);
}

/**
 * One instance for the whole module: reads, saves and the verification listener must share it, or
 * they wouldn't know of each other's changes.
 */
const profileChanges = createLocalChanges();
/** Any save may change any field: all go out one after the other. */
const WHOLE_PROFILE: string[] = [];

/** The membership service: the member's profile, bound logins and referrals. */
export const membershipApi = createApi({
  reducerPath: 'membershipApi',
  baseQuery: createServiceBaseQuery({
    baseUrlKey: 'MEMBERSHIP_API_BASE_URL',
    // The token is read from the state, so no endpoint has to pass it.
    getHeaders: (state) => bearerHeader(userJwtSelector(state)),
    hasBypassCodes: true,
  }),
  endpoints: (build) => ({
    getProfile: build.query<null, void>({
      queryFn: async (_argument, api, _options, request) => {
        // Has to be created before the request, while the member who asked is still the current
        // one.
        const isCurrent = isSameMember(api);
        // Handed over as a function, which leaves it to profileChanges when the request is sent.
        const ask = () =>
          request({
            url: memberApiPaths.memberProfile,
            reply: profileReply,
            params: mergeCommonParamsForNewApi(),
          });
        const { data, error } = await profileChanges.ask(ask, isCurrent);
        // A failed read changes nothing and shows nothing: the stored profile stays.
        if (!error && isCurrent()) {
          api.dispatch(getProfileSuccess(data as ProfileReply));
        }
        return EMPTY_RESULT;
      },
    }),

    updateProfile: build.mutation<null, ProfileChanges>({
      queryFn: async (changes, api, _options, request) => {
        const { dispatch } = api;
        const isCurrent = isSameMember(api);
        // Marks the update as running even before the fields are checked, so for the same member
        // each path below has to end in updateProfileSuccess or updateProfileError.
        dispatch(updateProfileRequest());
        let failureText = findInvalidField(changes);
        if (!failureText) {
          // { gender: undefined } becomes { gender: null }; JSON would leave out an undefined
          // field, and it wouldn't be cleared. False, 0 and '' are sent as they are.
          const body = mergeCommonParamsForNewApi(mapValues(changes, (value) => value ?? null));
          // The member is checked again when the turn comes, since the wait may outlast the login.
          // Without this, an old change would be sent with the token of the next member.
          const reply = await profileChanges.inTurn(WHOLE_PROFILE, () =>
            isCurrent()
              ? request({ url: memberApiPaths.memberProfile, reply: profileReply, method: 'POST', body })
              : undefined,
          );
          // No reply means that the save was never sent. Either way the state now belongs to
          // another member or to none, so neither a result nor a toast may reach it.
          if (!reply || !isCurrent()) {
            return EMPTY_RESULT;
          }
          const { data, error } = reply;
          if (!error) {
            dispatch(updateProfileSuccess(data as ProfileReply));
            return EMPTY_RESULT;
          }
          // Falls through to the dispatches below, which refusals found before sending share.
          failureText = getFailureText(error, 'updateFail');
        }
        dispatch(updateProfileError());
        dispatch(errorToast(failureText));
        return EMPTY_RESULT;
      },
    }),

    updateAvatar: build.mutation<null, { avatarData?: AvatarData }>({
      queryFn: async ({ avatarData }, api, _options, request) => {
        const { dispatch } = api;
        const isCurrent = isSameMember(api);
        // The form is built before the save joins the queue, so preparing the file doesn't hold up
        // other saves. Without avatarData it has no avatar part.
        const form = new FormData();
        if (avatarData) {
          const { path, mime = 'image/jpeg', size } = avatarData;
          await appendFile(form, 'avatar', { name: 'filename', path, type: mime, size });
        }
        // Uses the same queue as updateProfile, so an avatar and a field change never overlap.
        const reply = await profileChanges.inTurn(WHOLE_PROFILE, () =>
          isCurrent()
            ? request({ url: memberApiPaths.memberAvatar, reply: avatarReply, method: 'POST', body: form })
            : undefined,
        );
        if (!reply || !isCurrent()) {
          return EMPTY_RESULT;
        }
        const { data, error } = reply;
        if (error) {
          dispatch(updateProfileError());
          dispatch(errorToast(getFailureText(error, 'updateFail')));
        } else {
          // The reply tells only the avatar, so just this field is replaced and the rest of the
          // profile stays.
          dispatch(updateProfileFields({ avatar: (data as { avatar: string }).avatar }));
        }
        return EMPTY_RESULT;
      },
    }),

    requestPhoneOtp: build.mutation<
      null,
      { action: PhoneOtpAction; authId: string; isCheckUsed?: '0' | '1' }
    >({
      queryFn: async ({ action, authId, isCheckUsed = '0' }, api, _options, request) => {
        const { dispatch } = api;
        const isCurrent = isSameMember(api);
        // Only success or failure matters here, so no reply decoder is given. A merge request
        // leaves out both method and isCheckUsed.
        const { error } = await request({
          url: getOtpPath(action),
          method: 'POST',
          body: handlePostData(
            mergeCommonParamsForNewApi({
              authId,
              redirectUrl: getBuildConfig('WEBVIEW_BASE_URL'),
              ...(action === 'merge' ? undefined : { method: NonSocialMethod.phone, isCheckUsed }),
            }),
          ),
        });
        if (!isCurrent()) {
          return EMPTY_RESULT;
        }
        if (error) {
          const errorCode = getErrorCode(error);
          // Not every refusal has a toast: 40013, a number in use, shows none and is only stored,
          // from where a merge can be offered.
          const toast = errorCode === 0 ? unreachedToast() : refusedAccountToast(errorCode);
          if (toast) {
            dispatch(toast);
          }
          dispatch(requestPhoneOtpError({ authId, errorCode }));
        } else {
          dispatch(requestPhoneOtpSuccess({ authId }));
        }
        return EMPTY_RESULT;
      },
    }),

    requestEmailOtp: build.mutation<
      null,
      { action: Exclude<BindOtpAction, 'merge'>; authId: string; isResend?: boolean }
    >({
      queryFn: async ({ action, authId, isResend }, api, _options, request) => {
        const isCurrent = isSameMember(api);
        // Note the order of the arguments: the resend flag comes first, then the address.
        api.dispatch(requestEmailOtpRequest(isResend, authId));
        const { error } = await request({
          url: getOtpPath(action),
          method: 'POST',
          body: handlePostData(
            mergeCommonParamsForNewApi({
              authId,
              redirectUrl: getBuildConfig('WEBVIEW_BASE_URL'),
              method: NonSocialMethod.email,
            }),
          ),
        });
        if (!isCurrent()) {
          return EMPTY_RESULT;
        }
        const errorCode = getErrorCode(error);
        // Code 0 is also what a success gives, so the error itself must be checked too. Refusals
        // show no toast here; their code is only stored.
        if (error && errorCode === 0) {
          api.dispatch(unreachedToast());
        }
        api.dispatch(
          error ? requestEmailOtpError({ authId, errorCode }) : requestEmailOtpSuccess({ authId }),
        );
        return EMPTY_RESULT;
      },
    }),

    bindSocialLogin: build.mutation<null, { accessToken: string; method: SocialMethod; nonce?: string }>({
      extraOptions: { maxRetries: 2 },
      queryFn: async ({ accessToken, method, nonce }, api, _options, request) => {
        const { dispatch } = api;
        const isCurrent = isSameMember(api);
        // Every exit after this line runs through the finally block, so the indicator is hidden
        // even when the member has changed or something throws.
        dispatch(setIsActivityIndicatorShown(true));
        try {
          // The access token of the social service travels as authId.
          const { data, error } = await request({
            url: memberApiPaths.memberBindLogin,
            reply: loginsReply,
            method: 'POST',
            body: handlePostData(mergeCommonParamsForNewApi({ authId: accessToken, method, nonce })),
          });
          // Returning here still runs the finally block, so only the result is dropped.
          if (!isCurrent()) {
            return EMPTY_RESULT;
          }
          if (error) {
            dispatch(bindSocialLoginError());
            // For example, 63004 shows the text for a social login that is already bound; without
            // a code the text is boundAccountFail.
            dispatch(errorToast(getFailureText(error, 'boundAccountFail')));
          } else {
            dispatch(bindSocialLoginSuccess({ logins: (data as LoginsReply).logins }));
          }
          return EMPTY_RESULT;
        } finally {
          dispatch(setIsActivityIndicatorShown(false));
        }
      },
    }),

    unbindLogin: build.mutation<null, { method: LoginMethod }>({
      queryFn: async ({ method }, api, _options, request) => {
        const { dispatch } = api;
        const isCurrent = isSameMember(api);
        dispatch(setIsActivityIndicatorShown(true));
        try {
          const { data, error } = await request({
            url: memberApiPaths.memberUnbindLogin,
            reply: loginsReply,
            method: 'POST',
            body: handlePostData(mergeCommonParamsForNewApi({ method })),
          });
          if (!isCurrent()) {
            return EMPTY_RESULT;
          }
          if (error) {
            // The only refusal that gets a toast; other failures, an unreached service included,
            // just set the failure state.
            if (getErrorCode(error) === CANNOT_UNBIND_LAST_LOGIN_METHOD) {
              dispatch(errorToast(t('cannotUnbindLastLoginMethod')));
            }
            dispatch(unbindSocialLoginError());
            return EMPTY_RESULT;
          }
          dispatch(unbindSocialLoginSuccess({ logins: (data as LoginsReply).logins, method }));
          // Comes after the service has dropped the login: a refused unbind must leave the device
          // signed in. The sign-out isn't awaited, so it doesn't keep the indicator on screen.
          if (method === SocialMethod.google) {
            googleSignOut();
          } else if (method === SocialMethod.facebook) {
            facebookSignIn.signOut();
          }
          return EMPTY_RESULT;
        } finally {
          dispatch(setIsActivityIndicatorShown(false));
        }
      },
    }),

    referrals: build.mutation<null, { code: string }>({
      extraOptions: { maxRetries: 2 },
      queryFn: async ({ code }, api, _options, request) => {
        const { dispatch } = api;
        const isCurrent = isSameMember(api);
        // The code is sent alone, without the common parameters that the other requests carry.
        const { error } = await request({ url: memberApiPaths.referrals, method: 'POST', body: { code } });
        if (!isCurrent()) {
          return EMPTY_RESULT;
        }
        // Success needs a number of its own, because 0 already stands for an unreached service.
        // The alert is chosen by this number for success and failure alike.
        const responseCode = error ? getErrorCode(error) : 200;
        dispatch(error ? referralsFailure(getReferralErrorMessage(responseCode)) : referralsSuccess());
        dispatch(openPopUpAlert(getReferralAlertPropsByResponseCode(responseCode)));
        return EMPTY_RESULT;
      },
    }),
  }),
});

/**
 * There is no hook for referrals here: that mutation is started by the listener for
 * referralsRequest.
 */
export const {
  useLazyGetProfileQuery,
  useUpdateProfileMutation,
  useUpdateAvatarMutation,
  useRequestPhoneOtpMutation,
  useRequestEmailOtpMutation,
  useBindSocialLoginMutation,
  useUnbindLoginMutation,
} = membershipApi;

startAppListening({
  matcher: isAnyOf(verifyEmailSuccess, verifyPhoneOtpSuccess),
  // These verifications don't pass through the queue above, so profileChanges has to be told of
  // them separately.
  effect: () => profileChanges.note(),
});

startAppListening({
  actionCreator: referralsRequest,
  // The payload is the referral code itself. Nothing waits for the mutation, which reports through
  // the referral state and the alert.
  effect: ({ payload: code }, { dispatch }) => {
    dispatch(membershipApi.endpoints.referrals.initiate({ code }));
  },
});
