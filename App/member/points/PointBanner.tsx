/*
 * Draws a strip with a short text and a button, and leaves the press to the parent through
 * onPress.
 */
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { t } from '../../localisation/i18n';

/** Tells what points are good for. */
export function PointBanner({ onPress }: { onPress: () => void }) {
  const { style } = useAppDesign(createStyle);
  // The text may grow to 1.5 times its size with the user's font setting, but the button label may
  // not, as its button has a fixed height. A hitSlop of 8 makes the 32 high button 48 high to the
  // touch.
  return (
    <View style={style.banner}>
      <Text maxFontSizeMultiplier={1.5} style={style.text}>
        {t('pointBanner')}
      </Text>
      <TouchableOpacity accessibilityRole="button" hitSlop={8} style={style.button} onPress={onPress}>
        <Text allowFontScaling={false} style={style.buttonText}>
          {t('pointBannerButton')}
        </Text>
      </TouchableOpacity>
    </View>
  );
}

/**
 * A radius of 16 is half the button's height and gives it round ends. With flex 1 the text wraps
 * instead of pushing the button out of the strip.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    banner: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.s,
      paddingHorizontal: spacing.m,
      paddingVertical: spacing.s,
      backgroundColor: colors.background.L6,
    },
    text: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      flex: 1,
      color: colors.typographyAndIcon.P1,
    },
    button: {
      height: 32,
      justifyContent: 'center',
      paddingHorizontal: spacing.s,
      borderRadius: 16,
      backgroundColor: colors.button.P1,
    },
    buttonText: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B4,
      color: colors.static.white,
    },
  });
