/*
 * Compares the build number with the versions in the app config and shows a forced or a soft
 * update alert. Both kinds share one flag, set before an alert appears and cleared when it ends,
 * so a check that runs meanwhile shows nothing.
 */
import dayjs from 'dayjs';
import { showAlert } from '../../../platform/alert';
import { exitApp } from '../../../platform/hostApp';
import { AppActions } from '../../Config/appState';
import { appConfigSelector } from '../../Config/configSelectors';
import { MAX_SOFT_UPDATE_SHOWN_DURATION } from '../../Config/constants';
import type { UpdatePrompt } from '../../Config/defaultAppConfig';
import { getAppBuildNumber } from '../../Config/deviceIdentity';
import { t } from '../../localisation/i18n';
import { openURL } from '../navigation/navigation';
import { openOutside } from '../navigation/openOutside';
import type { AppStore } from '../store/hooks';

/** The store page first: a process that has ended opens nothing. */
async function openStorePageAndExit(link = '') {
  if (await openOutside(link)) exitApp();
  else console.log(`Can't handle url: ${link}`);
}

/** Tells readers of an old build to update. One alert at a time; one that must be heeded goes first. */
export function createUpdateAlerts({ dispatch, getState }: AppStore) {
  const buildNumber = getAppBuildNumber();
  let isShowingAlert = false;

  // With build 118, version 120 is due and 118 isn't. A missing version counts as 0, and one that
  // isn't a number gives NaN, which is never greater.
  const isDue = (prompt: UpdatePrompt | null): prompt is UpdatePrompt =>
    Boolean(prompt) && !isShowingAlert && Number(prompt?.version ?? '0') > buildNumber;
  const close = () => {
    isShowingAlert = false;
  };

  function showForceUpdate({ link, message }: UpdatePrompt) {
    isShowingAlert = true;
    // The flag is cleared even when the link can't be opened, so the next check can show the alert
    // again.
    const onPress = () => openStorePageAndExit(link).finally(close);
    showAlert('', message, [{ text: t('update'), onPress }], { cancelable: false });
  }

  function showSoftUpdate({ link = '', message }: UpdatePrompt) {
    const lastShownAt = getState().app.lastSoftUpdatePromptShowAt;
    // Returns before the flag is set: a soft prompt held back must not block later alerts.
    if (lastShownAt && dayjs().diff(lastShownAt, 'second') <= MAX_SOFT_UPDATE_SHOWN_DURATION) return;
    isShowingAlert = true;
    dispatch(AppActions.setLastSoftUpdatePromptShowAt());
    const update = () => {
      close();
      openURL(link);
    };
    // Cancel, update and dismissal each clear the flag; a way out that didn't would silence the
    // later checks.
    showAlert(
      '',
      message,
      [
        { text: t('cancel'), onPress: close },
        { text: t('update'), onPress: update },
      ],
      { cancelable: true, onDismiss: close },
    );
  }

  return function checkForUpdate() {
    const { forceUpdate, softUpdate } = appConfigSelector(getState());
    if (isDue(forceUpdate)) showForceUpdate(forceUpdate);
    // Judged only now, after a forced alert has set the flag, so the soft one is skipped in the
    // same check.
    if (isDue(softUpdate)) showSoftUpdate(softUpdate);
  };
}
