import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { Image, type ImageSourcePropType, Text, View } from 'react-native';
import { useNetworkReturn } from '../../network/useNetworkReturn';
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

/**
 * Tells the reader why there is nothing (more) to read, and what to do about it. What has failed is tried again
 * when the phone is connected again.
 */
export function ListNotice({ text, icon, illustration, onRetry }: ListNoticeProps) {
  const style = useThemeStyle(themeStyles);
  const navigation = useContext(NavigationContext);
  useNetworkReturn(() => {
    // A list out of sight would end the request of the one in front.
    if (navigation?.isFocused() !== false) onRetry?.();
  });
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
