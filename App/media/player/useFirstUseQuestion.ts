/*
 * Puts the autoplay question to the reader in an alert and sends the answer to the store. Both
 * answers turn autoplay on; they differ in whether cellular is included.
 */
import { useEffect, useRef } from 'react';
import { t } from '../../localisation/i18n';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import {
  AutoplayConfigOption,
  autoplayConfigSelector,
  enableAutoPlaySelector,
  toggleAutoPlayAndCellular,
} from '../videoSettingState';
import { AlertDialog } from './AlertDialog';

/** Asks a reader who never chose whether videos may start by themselves. */
export function useFirstUseQuestion(isCandidate: boolean): void {
  const dispatch = useAppDispatch();
  const policy = useAppSelector(autoplayConfigSelector);
  const enableAutoPlay = useAppSelector(enableAutoPlaySelector);
  // Lasts as long as the component is mounted, and stops a second alert if the question becomes
  // due again in that time.
  const hasAsked = useRef(false);
  // Only null counts as unanswered; a reader who turned autoplay off has false here and isn't
  // asked.
  const isDue = isCandidate && enableAutoPlay === null && policy === AutoplayConfigOption.USER_PREFERENCE;

  useEffect(() => {
    if (!isDue || hasAsked.current) return;
    hasAsked.current = true;
    const choose = (enableCellular: boolean) => () =>
      dispatch(toggleAutoPlayAndCellular({ enableAutoPlay: true, enableCellular }));
    AlertDialog.getInstance().showAlert(
      t('autoplayAlertTitle'),
      t('autoplayAlertDesc'),
      [
        { text: t('autoplayAlertWifi'), onPress: choose(false) },
        { text: t('autoplayAlertEnable'), onPress: choose(true) },
      ],
      { cancelable: false },
    );
  }, [dispatch, isDue]);
}
