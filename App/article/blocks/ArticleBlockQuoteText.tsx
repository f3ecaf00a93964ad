/*
 * Shows a quotation between an opening and a closing mark, with its author on a line below. The
 * text sizes follow the reader's font level and the colours follow the theme.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { Images } from '../../Images/images';
import { type FontLevel, fontSizeStyleForAuth, fontSizeStyleForDetail } from '../articleTextStyles';
import type { ArticleBlock } from './articleBlock';

interface ArticleBlockQuoteTextProps {
  block: ArticleBlock;
  fontScale: FontLevel;
}

/**
 * The message decides whether anything is drawn: an author alone gives nothing, while a message
 * without an author just loses the last line.
 */
export function ArticleBlockQuoteText({ block, fontScale }: ArticleBlockQuoteTextProps) {
  const { style } = useAppDesign(createStyle);
  const { message, author } = block;
  if (!message) return null;
  return (
    <View style={style.block}>
      <View style={style.row}>
        <Image source={Images.icoQuoteOpen} style={style.openMark} />
        <Text allowFontScaling={false} style={[style.message, fontSizeStyleForDetail(fontScale)]}>
          {message}
        </Text>
        <Image source={Images.icoQuoteClose} style={style.closeMark} />
      </View>
      {author ? (
        <Text allowFontScaling={false} style={[style.author, fontSizeStyleForAuth(fontScale)]}>
          - {author}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * Room kept on each side of the message in addition to the width of a mark.
 */
const SPACE_BESIDE_MESSAGE = 25;

const createStyle = ({ screenSize, sizing, spacing, theme: { colors }, typography }: AppDesign) => {
  // The const assertion keeps 'contain' a literal type, which the image style requires.
  const mark = {
    width: sizing.s,
    height: sizing.s,
    resizeMode: 'contain',
    tintColor: colors.typographyAndIcon.F1,
  } as const;
  // The message is capped so that the marks still fit beside it: with a screen of 390 and marks of
  // 24 it gets 390 - 2 * (25 + 24) = 292. The opening mark stays at the top of the row, and
  // flex-end takes the closing one down to the last line.
  return StyleSheet.create({
    block: { marginHorizontal: spacing.m, marginBottom: spacing.xl },
    row: { flexDirection: 'row' },
    openMark: { ...mark, marginRight: spacing.s },
    closeMark: { ...mark, marginLeft: spacing.s, alignSelf: 'flex-end' },
    message: {
      flexShrink: 1,
      maxWidth: screenSize.width - 2 * (SPACE_BESIDE_MESSAGE + sizing.s),
      fontFamily: 'PingFangHK-Regular',
      fontWeight: '300',
      color: colors.typographyAndIcon.P2,
    },
    author: {
      ...typography.font.regular,
      marginRight: sizing.s,
      textAlign: 'right',
      color: colors.typographyAndIcon.P2,
    },
  });
};
