/*
 * Builds the properties of the pop-up that reports the result of an account merge, without opening
 * it. Success has one text, while a failure's text is chosen from its error code.
 */
import type { AlertButtonSettings, PopUpAlertProps } from '../design/popUpAlert/popUpAlertState';
import { Images } from '../Images/images';
import { t } from '../localisation/i18n';
import {
  ACCOUNT_IS_BANNED,
  ACCOUNT_IS_DEACTIVATED,
  ALREADY_HAS_PHONE,
  VERIFY_OTP_MERGE_TARGET_ACCOUNT_BANNED,
} from '../session/memberErrorCodes';

interface AccountMergePopup {
  /**
   * Decides icon, message and button text; when true, the error code is ignored.
   */
  mergeSuccess: boolean;
  errorCode?: number;
  /** Runs once the pop-up has closed. */
  buttonAction?: AlertButtonSettings['action'];
  /** Called by the button, and by itself a while after the pop-up opened. */
  callbackAction?: AlertButtonSettings['func'];
}

/**
 * Maps error codes to keys of texts, not to the texts themselves. Two codes share the message
 * about a banned account.
 */
const TEXT_KEYS: Partial<Record<number, string>> = {
  [ALREADY_HAS_PHONE]: 'accountMerge.errorMessage.alreadyHasPhone',
  [VERIFY_OTP_MERGE_TARGET_ACCOUNT_BANNED]: 'accountMerge.errorMessage.accountBanned',
  [ACCOUNT_IS_BANNED]: 'accountMerge.errorMessage.accountBanned',
  [ACCOUNT_IS_DEACTIVATED]: 'accountMerge.errorMessage.accountDeactivated',
};

/**
 * A code without an entry gets the general message, so a new code from the service still leads to
 * a readable pop-up.
 */
export const getErrorStringKey = (code: number): string =>
  TEXT_KEYS[code] ?? 'accountMerge.errorMessage.mergeFailure';

/** Tells how the merge of two accounts went. */
export function getAccountMergePopupProps(popup: AccountMergePopup): PopUpAlertProps {
  // A failure without a code is looked up as 0.
  const { buttonAction, callbackAction, errorCode = 0, mergeSuccess } = popup;
  const { icoMergeFailure, icoMergeSuccess } = Images.accountMergePopup;
  return {
    alertName: 'accountMergeResultAlert',
    cancelable: false,
    icon: mergeSuccess ? icoMergeSuccess : icoMergeFailure,
    message: t(mergeSuccess ? 'accountMerge.mergeSuccess' : getErrorStringKey(errorCode)),
    negativeText: '',
    positiveText: t(mergeSuccess ? 'continue' : 'accountMerge.retry'),
    onPressPositive: { action: buttonAction, func: callbackAction },
  };
}
