import type { FeatureIntro } from '../Config/appState';
import type { AlertButtonSettings, PopUpAlertProps } from '../design/popUpAlert/popUpAlertState';
import { t } from '../localisation/i18n';

interface FeatureIntroPopup {
  featureIntro: FeatureIntro;
  /** Runs once the pop-up has closed. */
  positiveAction: () => void;
  positiveCallbackAction: AlertButtonSettings['func'];
  negativeCallbackAction: AlertButtonSettings['func'];
}

/** Presents a new feature, with a way to it when it has an address. */
export function getFeatureIntroPopupProps(popup: FeatureIntroPopup): PopUpAlertProps {
  const { image, description, url, cta } = popup.featureIntro;
  return {
    alertName: 'featureIntroAlert',
    icon: image ?? '',
    isLargeImage: true,
    message: description ?? '',
    negativeText: url ? t('appIntroPopup.cancelBtn') : '',
    positiveText: cta || t(url ? 'appIntroPopup.actionBtn' : 'appIntroPopup.confirmBtn'),
    onPressPositive: { action: popup.positiveAction, func: popup.positiveCallbackAction },
    onPressNegative: { func: popup.negativeCallbackAction },
  };
}
