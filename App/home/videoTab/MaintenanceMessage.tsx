/*
 * Shows a picture with a maintenance text below it. The text is the message prop, else the one
 * from the app configuration in the store, else the translated default.
 */
import { StyleSheet, Text, View } from 'react-native';
import { appConfigSelector } from '../../Config/configSelectors';
import { type AppDesign, ThemedImage, ThemeImages, useAppDesign } from '../../design/kit';
import type { ImagePair } from '../../Images/themeImages';
import { t } from '../../localisation/i18n';
import { useAppSelector } from '../../shell/store/hooks';
import { parseStringWithNewLines } from '../../utilities/numberText';

/**
 * Translated once when the module loads, so a later change of language doesn't reach it.
 */
const defaultMessage = t('defaultMaintenanceMessage');

interface MaintenanceMessageProps {
  img?: ImagePair;
  message?: string;
}

export function MaintenanceMessage({
  img = ThemeImages.ottServerMaintenance,
  message,
}: MaintenanceMessageProps) {
  const { style } = useAppDesign(createStyle);
  // Gives undefined when the configuration has no video or maintenance part. The choice below uses
  // `||`, so an empty message falls through to the next source too.
  const remoteMsg = useAppSelector((state) => appConfigSelector(state).video?.maintenance?.displayMessage);
  // The configuration gives a text of digits as a number.
  const text = String(message || remoteMsg || defaultMessage);
  return (
    <View style={style.column}>
      <ThemedImage source={img} style={style.picture} />
      <Text style={style.text}>{parseStringWithNewLines(text)}</Text>
    </View>
  );
}

const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    column: { alignItems: 'center', gap: spacing.l, padding: spacing.l },
    picture: { width: 240, height: 240, resizeMode: 'contain' },
    text: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H3,
      textAlign: 'center',
      color: colors.typographyAndIcon.P1,
    },
  });
