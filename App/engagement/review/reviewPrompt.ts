/*
 * Decides whether it is time to ask for a review and leads the reader through the dialogs.
 * `checkShowPopUpReview` compares the days counted with the current wait and hands over to
 * `showPopUpReview`, whose first dialog leads to one of two others. The next wait is stored as
 * each dialog is shown, not when it is answered. The state itself is kept elsewhere and reached
 * through the callbacks passed in.
 */
import { showAlert } from '../../../platform/alert';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import type { Tracker } from '../../analytics/Tracker';
import { getBuildConfig } from '../../Config/buildConfig';
import type { PopUpReviewConfig } from '../../Config/defaultAppConfig';
import { t } from '../../localisation/i18n';
import { openURL } from '../../shell/navigation/navigation';
import type { ReviewDurationType } from './reviewState';

type SetDurationType = (durationType: ReviewDurationType) => void;
/**
 * Only the one method is asked for, so a test can pass a plain object.
 */
type EventTracker = Pick<typeof Tracker, 'trackEvent'>;
interface Answer {
  textKey: string;
  action: string;
  /**
   * What happens after the tap is tracked; without it the answer ends the chain.
   */
  follow?: () => void;
}

/** Asks in two dialogs how the reader likes the app, and then for a rating or for advice. */
export function showPopUpReview(
  _config: PopUpReviewConfig,
  setDurationType: SetDurationType,
  onFeedback: () => void,
  tracker: EventTracker,
): void {
  // Shows one dialog; its title and message come from the same `subject`, so "askForReview" also
  // needs the key "review.askForReviewMessage".
  const ask = (subject: string, nextWait: ReviewDurationType, answers: Answer[]) => {
    const buttons = answers.map(({ textKey, action, follow }) => ({
      text: t(textKey),
      onPress: () => {
        tracker.trackEvent(EVT_CATEGORY.FEEDBACK_PAGE, action);
        follow?.();
      },
    }));
    showAlert(t(`review.${subject}`), t(`review.${subject}Message`), buttons, { cancelable: true });
    // Set here and not in a button, because the dialog can be cancelled without any answer. A
    // follow-up dialog then overwrites it: a satisfied reader gets `afterDismissDuration` first
    // and `afterLikeDuration` once asked for a rating.
    setDurationType(nextWait);
  };

  // A function, as is `askForRating`, so that the dialog opens and its wait is set only when the
  // matching answer is tapped.
  const askForFeedback = () =>
    ask('askForFeedback', 'afterDislikeDuration', [
      { textKey: 'review.askForFeedbackNegative', action: EVT_ACTION.FEEDBACK_TAP_LATER_NOT_SATISFY },
      {
        textKey: 'review.askForFeedbackPositive',
        action: EVT_ACTION.FEEDBACK_TAP_COMMENT,
        follow: onFeedback,
      },
    ]);
  const askForRating = () =>
    ask('askForRating', 'afterLikeDuration', [
      { textKey: 'review.askForFeedbackNegative', action: EVT_ACTION.FEEDBACK_TAP_LATER_SATISFY },
      {
        textKey: 'review.askForRatingPositive',
        action: EVT_ACTION.FEEDBACK_TAP_RATING,
        follow: () => openURL(getBuildConfig('APP_STORE_URL') ?? ''),
      },
    ]);
  // The chain starts here; both answers lead on to a second dialog.
  ask('askForReview', 'afterDismissDuration', [
    {
      textKey: 'review.askForReviewNegative',
      action: EVT_ACTION.FEEDBACK_TAP_NOT_SATISFY,
      follow: askForFeedback,
    },
    { textKey: 'review.askForReviewPositive', action: EVT_ACTION.FEEDBACK_TAP_SATISFY, follow: askForRating },
  ]);
}

/** Asks once the app was opened on as many days as the last answer calls for. */
export function checkShowPopUpReview(
  config: PopUpReviewConfig | undefined,
  totalOpenAppDays: number,
  durationType: ReviewDurationType,
  setDurationType: SetDurationType,
  onFeedback: () => void,
  tracker: EventTracker,
): void {
  const wait = config?.[durationType];
  // The wait is compared with undefined because 0 is a valid wait, due at once. With a wait of 5,
  // a count of 4 returns here and a count of 5 goes on to ask.
  if (!config?.enable || wait === undefined || totalOpenAppDays < wait) return;
  showPopUpReview(config, setDurationType, onFeedback, tracker);
}

/** Thanks the reader for an answer. `onClose` runs only for its button. */
export function showThankYou(onClose: () => void): void {
  showAlert(t('review.thankYou'), t('review.thankYouMessage'), [{ text: t('close'), onPress: onClose }], {
    cancelable: true,
  });
}
