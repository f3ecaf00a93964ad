import { Image, type ImageSourcePropType, Text, View } from 'react-native';
import { spacing } from '../kit/tokens';
import { cardText } from '../theme/cardText';
import { StyleFactory } from '../theme/StyleFactory';
import { useThemeStyle } from '../theme/useThemeStyle';
import { RetryButton } from './RetryButton';

interface ListNoticeProps {
  text: string;
  icon?: ImageSourcePropType;
  /** A picture in its own colours. */
  illustration?: ImageSourcePropType;
  onRetry?: () => void;
}

/** Tells the reader why there is nothing (more) to read, and what to do about it. */
export function ListNotice({ text, icon, illustration, onRetry }: ListNoticeProps) {
  const style = useThemeStyle(themeStyles);
  return (
    <View accessibilityLiveRegion="polite" collapsable={false} style={style.notice}>
      {icon !== undefined && <Image source={icon} style={style.icon} />}
      {illustration !== undefined && <Image source={illustration} style={style.illustration} />}
      <Text maxFontSizeMultiplier={1.5} style={style.text}>
        {text}
      </Text>
      {onRetry && <RetryButton onPress={onRetry} />}
    </View>
  );
}

const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  notice: { alignItems: 'center', paddingHorizontal: spacing.l, paddingVertical: spacing.m, gap: spacing.s },
  icon: { width: 48, height: 48, tintColor: colors.secondaryText3 },
  illustration: { width: 120, height: 120 },
  text: { ...cardText(14, 21), color: colors.secondaryText, textAlign: 'center' },
}));
