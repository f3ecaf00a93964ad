/*
 * Puts tooltips, spinners and a passing message together in one card. The tooltips and spinners
 * are there from the start, while the message is mounted on request and removed through its own
 * dismiss callback.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActivityIndicatorWithText } from '../../../App/design/activityIndicator/ActivityIndicatorWithText';
import { useAppDesign } from '../../../App/design/kit';
import { PopupMessage } from '../../../App/design/popUpMessage/PopupMessage';
import { Tooltip } from '../../../App/design/popUpMessage/Tooltip';
import { RoundedButton } from '../../../App/design/widgets/RoundedButton';
import { t } from '../../../App/localisation/i18n';
import { Section } from './Section';

/** Long enough to look at. */
const TOOLTIP_SEC = 3600;

export function Notices() {
  const { theme } = useAppDesign(() => undefined);
  const [isShown, setIsShown] = useState(false);
  // `isShown` decides whether the message is mounted at all. Pressing the button while it shows
  // changes nothing; after `onDismissed` resets the flag, the next press mounts a new one that
  // starts afresh.
  return (
    <Section padded title="提示氣泡">
      <View style={styles.stage}>
        <Tooltip dismissInSec={TOOLTIP_SEC} message={t('browsingHistory.reminder')} />
        <Tooltip arrowOption="left" dismissInSec={TOOLTIP_SEC} message={t('tts.reminder')} />
        <View style={styles.spinners}>
          <ActivityIndicatorWithText color={theme.colors.button.P1} />
          <ActivityIndicatorWithText color="white" description="載入中…" />
        </View>
        {isShown && <PopupMessage message="正在驗證，請稍候" onDismissed={() => setIsShown(false)} />}
      </View>
      <RoundedButton title="短暫訊息" onPress={() => setIsShown(true)} />
    </Section>
  );
}

/**
 * A minimum height, not a fixed one, so longer translations or larger text can stretch the stage.
 */
const styles = StyleSheet.create({
  stage: {
    width: '100%',
    minHeight: 200,
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: 12,
  },
  spinners: { flexDirection: 'row', alignItems: 'center', gap: 24 },
});
