/*
 * Draws a notice in the shared card container: an icon and a title in one row and, below them,
 * content that the caller supplies. Text and icon colours come from the theme, and the outer frame
 * from the same container style that CardItem uses, so the notice can take a card's place in a
 * list.
 */
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { spacing } from '../../design/kit/tokens';
import { cardViewStyle } from '../../design/skeletons/cardViewStyle';
import { cardText, titleGrowth } from '../../design/theme/cardText';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { Images } from '../../Images/images';

interface HintViewProps {
  icoImage: keyof typeof Images;
  title: string;
  content: ReactNode;
  customContentStyle?: StyleProp<ViewStyle>;
}

/** Stands in place of an item that the reader sent away. */
export function HintView({ icoImage, title, content, customContentStyle }: HintViewProps) {
  const style = useThemeStyle(themeStyles);
  const { container } = useThemeStyle(cardViewStyle);
  // Later styles win: the card's padding goes over the container's, and customContentStyle over
  // the default content spacing.
  return (
    <View style={[container, style.card]}>
      <View style={style.titleRow}>
        <Image source={Images[icoImage] as ImageSourcePropType} style={style.icon} />
        <Text maxFontSizeMultiplier={titleGrowth} style={style.title}>
          {title}
        </Text>
      </View>
      <View style={[style.content, customContentStyle]}>{content}</View>
    </View>
  );
}

/**
 * flexShrink lets a long title wrap beside the icon; without it the text could run past the row.
 */
export const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  card: { padding: spacing.xs },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, paddingHorizontal: spacing.xxs },
  icon: { width: 32, height: 32, tintColor: colors.primaryText },
  title: { ...cardText(16, 24, 'medium'), flexShrink: 1, color: colors.primaryText },
  content: { marginTop: spacing.xxs, paddingHorizontal: spacing.xxs, paddingBottom: spacing.xxs },
}));
