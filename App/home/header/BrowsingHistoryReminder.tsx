/*
 * Shows a tooltip once three conditions meet: the stored setting says it is due, the opening ad
 * has ended and no prompt message is showing. The last two arrive through callbacks registered on
 * mount. Dismissing the tooltip turns the setting off, which hides it.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { setOpeningAdDismissCallBack } from '../../ads/interstitials';
import {
  getShouldShowBrowsingHistoryReminderSelector,
  updateShouldShowBrowsingHistoryReminder,
} from '../../Config/userSetting';
import { Tooltip } from '../../design/popUpMessage/Tooltip';
import { promptMessageHandle } from '../../engagement/promptMessages/promptMessageHandle';
import { t } from '../../localisation/i18n';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';

const SHOWN_FOR_S = 5;

/** Points at the history button once in the life of an installation, when nothing else asks for attention. */
export function BrowsingHistoryReminder() {
  const dispatch = useAppDispatch();
  const isDue = useAppSelector(getShouldShowBrowsingHistoryReminderSelector);
  // Keeps the value of the first render, so the effect does not run again when dismissal changes
  // isDue.
  const [wasDueAtMount] = useState(isDue);
  const [openingAdEnded, setOpeningAdEnded] = useState(false);
  const [promptMessageShowing, setPromptMessageShowing] = useState(false);

  useEffect(() => {
    if (!wasDueAtMount) return;
    setOpeningAdDismissCallBack(() => setOpeningAdEnded(true));
    // The state setter itself is the callback, so the handle must pass a boolean: true while a
    // message shows, false afterwards.
    promptMessageHandle.setPromptMessageDismissCallBack(setPromptMessageShowing);
  }, [wasDueAtMount]);

  // Until the opening ad's callback has run, openingAdEnded stays false and nothing is shown.
  if (!isDue || !openingAdEnded || promptMessageShowing) return null;
  return (
    <Tooltip
      customStyle={style.bubble}
      dismissInSec={SHOWN_FOR_S}
      message={t('browsingHistory.reminder')}
      onDismissed={() => dispatch(updateShouldShowBrowsingHistoryReminder(false))}
    />
  );
}

const style = StyleSheet.create({
  bubble: { position: 'absolute', top: 0, bottom: 0, right: 0, marginRight: 80, zIndex: 1 },
});
