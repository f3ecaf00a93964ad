/*
 * Draws a card that names how many chosen shortcuts are gone, shows them in a row and waits for
 * the reader's confirmation. It changes nothing itself: the parent decides what to list, and what
 * the confirmation does.
 */
import { StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { RoundedButton } from '../../design/widgets/RoundedButton';
import type { ShortcutData } from '../../home/shortcut/shortcutState';
import { t } from '../../localisation/i18n';
import { ShortCutRow } from './ShortCutRow';
import { getShortcutGeometry } from './shortcutGeometry';

interface RemovedShortCutsAlertProps {
  /**
   * Both counted in the message and drawn in the row, so the two always agree: three items give a
   * count of 3.
   */
  items: readonly ShortcutData[];
  /**
   * The card has no state for being closed; it stays until the parent stops rendering it.
   */
  onConfirmPress: () => void;
}

/** Tells of chosen shortcuts whose channel or service is gone. */
export function RemovedShortCutsAlert({ items, onConfirmPress }: RemovedShortCutsAlertProps) {
  const { style } = useAppDesign(createStyle);
  // The row gets no press handler, since there is nothing left to open.
  return (
    <View style={style.card}>
      <View style={style.texts}>
        <Text maxFontSizeMultiplier={getMultiplier(style.title, 4)} style={style.title}>
          {t('shortCut.removedShortCutAlertTitle')}
        </Text>
        <Text maxFontSizeMultiplier={getMultiplier(style.message, 4)} style={style.message}>
          {t('shortCut.removedShortCutAlertMessage', { removedShortCutCount: items.length })}
        </Text>
      </View>
      <ShortCutRow disableExpand items={items} />
      <RoundedButton
        title={t('shortCut.removedShortConfirmButton')}
        style={style.button}
        onPress={onConfirmPress}
      />
    </View>
  );
}

/**
 * The card is exactly as wide as a row of shortcuts. The side padding is therefore put on the
 * texts and not on the card, where it would leave the row too little room.
 */
const createStyle = ({
  cornerRadius,
  screenSize,
  shadow,
  spacing,
  theme: { colors },
  typography,
}: AppDesign) =>
  StyleSheet.create({
    card: {
      ...shadow.m,
      width: getShortcutGeometry(screenSize.width).rowWidth,
      alignSelf: 'center',
      marginTop: spacing.m,
      paddingVertical: spacing.m,
      borderRadius: cornerRadius.m,
      backgroundColor: colors.background.L1,
    },
    texts: { gap: spacing.xxs, paddingHorizontal: spacing.m, paddingBottom: spacing.m },
    title: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H5,
      color: colors.typographyAndIcon.P2,
    },
    message: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      color: colors.typographyAndIcon.S1,
    },
    button: { alignSelf: 'center' },
  });
