import { showAlert } from '../../../platform/alert';
import { t } from '../../localisation/i18n';

/** Thanks the reader for an answer. `onClose` runs only for its button. */
export const showThankYou = (onClose: () => void): void =>
  showAlert(t('review.thankYou'), t('review.thankYouMessage'), [{ text: t('close'), onPress: onClose }], {
    cancelable: true,
  });
