import { createSelector, weakMapMemoize } from '@reduxjs/toolkit';
import { GTMLoginMethod } from '../analytics/gtmEvents';
import type { RootState } from '../shell/store/rootState';
import { checkIsTokenValid } from './jwt';
import { nullToUndefined, type Profile } from './profileDecoders';

/** Older releases have saved null for what the member hasn't told. */
const withoutNulls = weakMapMemoize((profile: Profile) => nullToUndefined(profile) as Profile);
export const profileSelector = ({ session: { profile } }: RootState): Profile | undefined =>
  profile ? withoutNulls(profile) : undefined;

export const accountIdSelector = createSelector([profileSelector], (profile) =>
  profile?.accountId?.toString(),
);
export const userIdSelector = createSelector([profileSelector], (profile) => profile?.userId?.toString());
export const userJwtSelector = createSelector([profileSelector], (profile) => profile?.userJwt ?? null);
export const refreshTokenSelector = createSelector(
  [profileSelector],
  (profile) => profile?.refreshToken ?? null,
);
export const profileAvatarSelector = createSelector([profileSelector], (profile) => profile?.avatar);
export const firstNameSelector = createSelector([profileSelector], (profile) => profile?.firstName || '');
export const nameSelector = createSelector([profileSelector], (profile) => profile?.name);

// These three read the clock only when the token changes, so a login holds until its tokens are replaced.
export const allowToRefreshTokenSelector = createSelector([refreshTokenSelector], (refreshToken) =>
  checkIsTokenValid(refreshToken),
);
export const isLoggedInSelector = createSelector([userJwtSelector], (userJwt) => checkIsTokenValid(userJwt));
export const isUserJwtExpiredSelector = (state: RootState) =>
  Boolean(userJwtSelector(state)) && !isLoggedInSelector(state);

/** For whom a request is made at this moment: an account id, undefined without a login. */
export const requestOwnerSelector = (state: RootState): string | undefined =>
  userJwtSelector(state) ? (accountIdSelector(state) ?? '') : undefined;

/** Whether a reply that arrives now still finds the member for whom it was asked; always so without one. */
export function isOwnerPresent(state: RootState, owner: string | undefined): boolean {
  const current = accountIdSelector(state);
  const isOtherAccount = Number(current) > 0 && Number(owner) > 0 && current !== owner;
  return owner === undefined || (profileSelector(state) !== undefined && !isOtherAccount);
}

export const facebookTokenSelector = (state: RootState) => state.session.facebookToken;
export const googleTokenSelector = (state: RootState) => state.session.googleToken;
export const appleTokenSelector = (state: RootState) => state.session.appleToken;

export const gtmLoginMethodSelector = createSelector(
  [facebookTokenSelector, googleTokenSelector, appleTokenSelector, profileSelector],
  (facebookToken, googleToken, appleToken, profile) => {
    // The social tokens come first: a member who signed in with one may have an e-mail and a phone bound too.
    if (facebookToken) return GTMLoginMethod.FACEBOOK;
    if (googleToken) return GTMLoginMethod.GOOGLE;
    if (appleToken) return GTMLoginMethod.APPLE;
    if (profile?.email) return GTMLoginMethod.EMAIL;
    return profile?.phone ? GTMLoginMethod.PHONE : null;
  },
);

export const updatingSelector = (state: RootState) => state.session.isUpdating ?? false;
export const isVerifyingEmailSelector = (state: RootState) => state.session.isVerifyingEmail;
export const errorSelector = (state: RootState) => state.session.error ?? false;
export const isTokenFetchingSelector = (state: RootState) => state.session.fetching ?? false;
export const isTokenSyncToKeychainSelector = (state: RootState) =>
  state.session.isTokenSyncToKeychain ?? false;
export const loginFailSelector = (state: RootState) => state.session.loginFail;
/** Not so while the service can't be reached: the password may well be right. */
export const isLoginRefusedSelector = (state: RootState) =>
  state.session.loginFail && Boolean(state.session.loginErrorCode);
export const lastLoginMediumSelector = (state: RootState) => state.session.lastLoginMedium;
export const emailOtpStatusSelector = (state: RootState) => state.session.otp.email.status;
/** 0 when the service couldn't be reached. */
export const emailOtpErrorSelector = (state: RootState) => state.session.otp.email.errorCode ?? 0;
export const phoneOtpSelector = (state: RootState) => state.session.otp.phone;
export const phoneOtpStatusSelector = (state: RootState) => state.session.otp.phone.status;
export const phoneOtpErrorSelector = (state: RootState) => state.session.otp.phone.errorCode ?? 0;
export const phoneOtpTimestampSelector = (state: RootState) => state.session.otp.phone.timestamp;
export const loggedInEmailSelector = (state: RootState) => profileSelector(state)?.email;
export const loggedInEmailAddressSelector = (state: RootState) => loggedInEmailSelector(state)?.address;
export const loggedInPhoneSelector = (state: RootState) => profileSelector(state)?.phone;
export const loginsSelector = (state: RootState) => profileSelector(state)?.logins;
export const isNewMemberSelector = (state: RootState) => profileSelector(state)?.isNewMember ?? false;
export const accessTokenSelector = (state: RootState) => state.session.accessToken;
export const lastUnbindMethodSelector = (state: RootState) => state.session.lastUnbindMethod;
export const unbindSuccessSelector = (state: RootState) => state.session.unbindSuccess;
export const verifyEmailSuccessSelector = (state: RootState) => state.session.verifyEmailSuccess;
