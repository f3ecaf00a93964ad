/*
 * Builds the props of the referral alerts: after a code was sent, before a code can count, and
 * when a member without a phone wants to invite. The functions open nothing themselves; they
 * return texts, the actions behind the buttons and the events to track, and the caller opens the
 * alert. Where an alert is tracked, its events share one category, so showing, accepting,
 * declining and closing can be compared.
 */
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import type { PopUpAlertProps } from '../../design/popUpAlert/popUpAlertState';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { navigateAction } from '../../shell/navigation/navigation';
import { referralsRequest } from '../points/myMembershipPointState';

/**
 * Shares one parameter with the service's error codes, which it can't be confused with, as those
 * handled here start at 8001.
 */
const REFERRAL_ACCEPTED = 200;
const REDEMPTION_PERIOD_EXCEEDED = 8001;
const ALREADY_REFERRED = 8002;

/**
 * Failures with an alert of their own; other codes, such as 8000, get GENERAL_FAILURE.
 */
const FAILURE_ALERTS: Partial<Record<number, { alertName: string; messageKey: string }>> = {
  [REDEMPTION_PERIOD_EXCEEDED]: {
    alertName: 'referralPeriodExceededAlert',
    messageKey: 'referral.redemptionPeriodExceeded.message',
  },
  [ALREADY_REFERRED]: { alertName: 'alreadyReferredAlert', messageKey: 'referral.alreadyReferred.message' },
};
const GENERAL_FAILURE = { alertName: 'referralFailAlert', messageKey: 'referral.referralFail.message' };

/** The alert after a referral code was sent: 200 for an accepted code, else the service's error code. */
export function getReferralAlertPropsByResponseCode(code?: number): PopUpAlertProps {
  const isAccepted = code === REFERRAL_ACCEPTED;
  const eventCategory = isAccepted
    ? EVT_CATEGORY.REFERRAL_SUCCESS_POPUP
    : EVT_CATEGORY.REFERRAL_FAILURE_POPUP;
  // 200 gives referralSuccessAlert, 8002 gives alreadyReferredAlert, and 8004, 0 or undefined
  // gives referralFailAlert. The test of code before the lookup keeps undefined from being used as
  // a key.
  const { alertName, messageKey } = isAccepted
    ? { alertName: 'referralSuccessAlert', messageKey: 'referral.referralSuccess.message' }
    : (code && FAILURE_ALERTS[code]) || GENERAL_FAILURE;

  // The positive button leads to the points after an accepted code, and to the member's own
  // invitation screen after a failure. The negative one and the cross carry tracking alone.
  return {
    alertName,
    cancelable: true,
    icon: isAccepted ? Images.referral.gift : Images.referral.giftError,
    message: t(messageKey),
    negativeText: t('referral.notYet'),
    positiveText: t(isAccepted ? 'referral.goToCheck' : 'referral.goToInvite'),
    onPressNegative: {
      eventTrackParams: { eventCategory, eventAction: EVT_ACTION.REFERRAL_POPUP_TAP_DISMISS },
    },
    onPressPositive: {
      action: navigateAction(isAccepted ? 'MyMembershipPoint' : 'MemberReferral'),
      eventTrackParams: {
        eventCategory,
        eventAction: isAccepted
          ? EVT_ACTION.REFERRAL_POPUP_TAP_POINT
          : EVT_ACTION.REFERRAL_POPUP_TAP_MEMBER_REFERRAL,
      },
    },
    onShowEventTrackParams: { eventCategory, eventAction: EVT_ACTION.REACH },
    onCancelEventTrackParams: { eventCategory, eventAction: EVT_ACTION.REFERRAL_POPUP_TAP_CROSS },
  };
}

/** Before a referral code counts the reader has to log in, or a member to bind a phone. */
export function getReferralAlertPropsByLoginState(
  isLoggedIn: boolean,
  referralCode: string,
): PopUpAlertProps {
  const eventCategory = EVT_CATEGORY.MOBILE_BINDING_POPUP;
  // One screen serves both cases: isAuthenticateAction is true for a reader who has yet to log in
  // and false for a member who binds a phone. successAction is a finished action holding the
  // referral code, so the code isn't lost on the way through that screen.
  const phoneScreen = {
    screen: 'LoginWithPhoneNumber' as const,
    params: {
      isAuthenticateAction: !isLoggedIn,
      successAction: referralsRequest(referralCode),
      title: t(isLoggedIn ? 'bindPhoneNumber' : 'phoneLogin'),
    },
  };
  return {
    alertName: 'phoneNotBindedAlert',
    cancelable: true,
    icon: Images.referral.mobileError,
    message: t(isLoggedIn ? 'referral.phoneNotBinded.message' : 'referral.notLoggedIn.message'),
    negativeText: t('referral.notYet'),
    positiveText: t(isLoggedIn ? 'referral.goToBind' : 'referral.goToLogin'),
    onPressNegative: {
      eventTrackParams: { eventCategory, eventAction: EVT_ACTION.REFERRAL_POPUP_TAP_DISMISS },
    },
    onPressPositive: {
      action: navigateAction('Auth', phoneScreen),
      eventTrackParams: { eventCategory, eventAction: EVT_ACTION.REFERRAL_POPUP_TAP_MOBILE },
    },
    onShowEventTrackParams: { eventCategory, eventAction: EVT_ACTION.REACH },
    onCancelEventTrackParams: { eventCategory, eventAction: EVT_ACTION.REFERRAL_POPUP_TAP_CROSS },
  };
}

/** Asks a member without a phone to bind one first; `onContinue` invites without it. */
export function getReferralAlertPropsByType(type: string, onContinue: () => void): PopUpAlertProps {
  // An unknown type gets a general error alert that leads to the main tab; it tracks nothing and
  // never calls onContinue.
  if (type !== 'BindPhoneNumber') {
    return {
      alertName: 'errorHappenRetry',
      cancelable: true,
      icon: Images.logo,
      message: t('errorHappenRetry'),
      negativeText: t('cancel'),
      positiveText: t('homeScreen'),
      onPressPositive: { action: navigateAction('MainTab') },
    };
  }
  const eventCategory = EVT_CATEGORY.MOBILE_BINDING_POPUP;
  // Here the negative button does something: it runs onContinue and so goes on with the
  // invitation, whereas the cross just closes and tracks. The positive button opens the phone
  // screen without a successAction, as there is no referral code to send afterwards.
  return {
    alertName: 'phoneNotBindedAlert',
    cancelable: true,
    icon: Images.referral.mobileError,
    message: t('referral.phoneNotBindedForInvite.message'),
    negativeText: t('referral.continueInvite'),
    positiveText: t('referral.goToBind'),
    onPressNegative: {
      func: onContinue,
      eventTrackParams: { eventCategory, eventAction: EVT_ACTION.REFERRAL_POPUP_TAP_MEMBER_REFERRAL },
    },
    onPressPositive: {
      action: navigateAction('Auth', { screen: 'LoginWithPhoneNumber' }),
      eventTrackParams: { eventCategory, eventAction: EVT_ACTION.REFERRAL_POPUP_TAP_MOBILE },
    },
    onShowEventTrackParams: { eventCategory, eventAction: EVT_ACTION.REACH },
    onCancelEventTrackParams: { eventCategory, eventAction: EVT_ACTION.REFERRAL_POPUP_TAP_CROSS },
  };
}
