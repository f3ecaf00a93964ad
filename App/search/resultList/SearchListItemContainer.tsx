/*
 * Gives result items their common frame: a picture, a title and a footer, arranged as a row or as
 * a card. The picture and the texts are separate press areas, so the handler learns which was
 * touched. Both are marked as not accessible, which keeps screen readers from merging their
 * contents into one element and leaves a button in the footer reachable by itself.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { MAX_NUM_OF_LINE_TITLE_ARTICLE } from '../searchConstants';
import type { PressedArea } from './resultSections';

interface SearchListItemContainerProps {
  content?: string;
  imageView: ReactNode;
  footerView: ReactNode;
  textLineLimit?: number;
  listType: 'vertical' | 'grid';
  onItemPress: (area: PressedArea) => void;
}

/** A result with its picture: beside its texts in a list, above them in a grid. */
export function SearchListItemContainer({
  content,
  imageView,
  footerView,
  textLineLimit = MAX_NUM_OF_LINE_TITLE_ARTICLE,
  listType,
  onItemPress,
}: SearchListItemContainerProps) {
  const { style } = useAppDesign(createStyle);
  const isGrid = listType === 'grid';
  // The chosen style is used for drawing and for the font limit alike, so the two must not be
  // picked separately.
  const titleStyle = isGrid ? style.gridTitle : style.title;
  return (
    <View style={isGrid ? style.card : style.row}>
      <Pressable accessible={false} onPress={() => onItemPress('image')}>
        {imageView}
      </Pressable>
      <Pressable accessible={false} onPress={() => onItemPress('text')} style={style.texts}>
        <Text
          ellipsizeMode="tail"
          maxFontSizeMultiplier={getMultiplier(titleStyle, 4)}
          numberOfLines={textLineLimit}
          style={titleStyle}
        >
          {content}
        </Text>
        {footerView}
      </Pressable>
    </View>
  );
}

/**
 * A card is 162 wide with a padding of 7 on each side, which leaves 148, exactly the width of the
 * grid picture in ListImage. Change them together.
 */
const createStyle = ({
  cornerRadius,
  screenSize,
  shadow,
  spacing,
  theme: { colors },
  typography,
}: AppDesign) => {
  // Follows the shorter screen side in steps of a quarter point. For 390 it is floor(386 / 4) =
  // 96, then 24, and the title's font size becomes 18 * 24 / 23, about 18.8.
  const lineHeight = Math.floor((Math.min(screenSize.width, screenSize.height) - 4) / 4) / 4;
  const title = { ...typography.font.regular, color: colors.typographyAndIcon.P1 };
  return StyleSheet.create({
    row: { flexDirection: 'row', gap: spacing.s, padding: spacing.s },
    card: {
      ...shadow.m,
      width: 162,
      minHeight: 210,
      gap: spacing.xs,
      marginHorizontal: spacing.xxs,
      marginVertical: spacing.xs,
      padding: 7,
      borderRadius: cornerRadius.s,
      backgroundColor: colors.background.L2,
    },
    texts: { flex: 1, justifyContent: 'space-between', gap: spacing.xxs },
    title: { ...title, fontSize: (18 * lineHeight) / 23, lineHeight },
    gridTitle: { ...title, fontSize: 16, lineHeight: 18 },
  });
};
