/*
 * Draws a pill with a reload icon and a label, for trying again what has failed. A press is
 * reported through `reportRetry` before the caller's `onPress` runs, so callers needn't report it
 * themselves.
 */
import { Image, Pressable, Text } from 'react-native';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { cornerRadius, spacing } from '../kit/tokens';
import { cardText } from '../theme/cardText';
import { StyleFactory } from '../theme/StyleFactory';
import { useThemeStyle } from '../theme/useThemeStyle';
import { reportRetry } from './retries';

export function RetryButton({ onPress }: { onPress: () => void }) {
  const style = useThemeStyle(themeStyles);
  const retry = () => {
    reportRetry();
    onPress();
  };
  return (
    <Pressable accessibilityRole="button" onPress={retry} style={style.button}>
      <Image source={Images.icoReloadStroke} style={style.icon} />
      <Text maxFontSizeMultiplier={1.25} style={style.text}>
        {t('accountMerge.retry')}
      </Text>
    </Pressable>
  );
}

/**
 * Icon and label share one colour, picked by the theme's name. The height is a minimum, so the
 * button can grow with the label, which follows the reader's font size up to 1.25 times.
 */
const themeStyles = StyleFactory.createStyle(({ colors, name }) => {
  // The dark ground is too near the highlight to read it.
  const color = name === 'dark' ? colors.primaryText : colors.highlight;
  return {
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.xxs,
      minHeight: 40,
      paddingHorizontal: spacing.m,
      borderRadius: cornerRadius.l * 2,
      backgroundColor: colors.countBadgeBackground,
    },
    icon: { width: 20, height: 20, tintColor: color },
    text: { ...cardText(14, 21, 'medium'), color },
  };
});
