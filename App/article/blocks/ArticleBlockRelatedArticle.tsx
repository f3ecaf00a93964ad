/*
 * Lists links to other articles under a translated heading, each with a small triangle in front of
 * its title. Entries that cannot be opened are dropped first, and a press hands the chosen entry
 * back to the caller, who does the navigation.
 */
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { t } from '../../localisation/i18n';
import { type FontLevel, fontSizeStyleForDetail, fontSizeStyleForTop } from '../articleTextStyles';
import type { RelatedArticleLink } from './articleBlock';

interface ArticleBlockRelatedArticleProps {
  articles: readonly RelatedArticleLink[];
  fontScale: FontLevel;
  /**
   * Gets the whole entry as it stood in the block, not just its id.
   */
  onPressRelatedArticleLink: (item: RelatedArticleLink) => void;
}

/** Links to other articles between the paragraphs. */
export function ArticleBlockRelatedArticle({
  articles,
  fontScale,
  onPressRelatedArticleLink,
}: ArticleBlockRelatedArticleProps) {
  const { style } = useAppDesign(createStyle);
  // Without an id there is nothing to open.
  const links = articles.filter(({ id }) => id);
  // Checked after the filter, so a list in which no entry has an id does not leave a heading on
  // its own.
  if (links.length === 0) return null;
  // Keys come from the position in the filtered list, so two links to the same article do not
  // clash.
  return (
    <View style={style.block}>
      <Text style={style.heading}>{t('relatedArticles')}</Text>
      <View style={style.list}>
        {links.map((item, index) => (
          <RelatedItem
            key={`related-article-${index}`}
            content={item.data?.title}
            fontScale={fontScale}
            onPress={() => onPressRelatedArticleLink(item)}
          />
        ))}
      </View>
    </View>
  );
}

interface RelatedItemProps {
  content?: string;
  fontScale: FontLevel;
  onPress: () => void;
}

/**
 * One line of the list, which can also be used outside it. The triangle's top margin follows the
 * font level, 10 at level 1 and 18 at level 4, to stay level with the first line of a title that
 * wraps. An entry without a title shows an empty text.
 */
export function RelatedItem({ content = '', fontScale, onPress }: RelatedItemProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <TouchableOpacity accessibilityRole="link" activeOpacity={1} onPress={onPress} style={style.item}>
      <View style={[style.triangle, fontSizeStyleForTop(fontScale)]} />
      <Text allowFontScaling={false} style={[style.link, fontSizeStyleForDetail(fontScale)]}>
        {content}
      </Text>
    </TouchableOpacity>
  );
}

/**
 * The triangle is made of borders alone: the left one is 9 wide, and the top and bottom ones are
 * 4.5 each, which fills the height of 9. Only the left border has a colour, so a triangle pointing
 * right remains.
 */
const TRIANGLE_SIZE = 9;

const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    block: { marginHorizontal: spacing.m, marginBottom: spacing.s },
    heading: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B2,
      marginBottom: 5,
      textAlign: 'justify',
      color: colors.typographyAndIcon.P2,
    },
    list: { paddingRight: spacing.s },
    item: { flexDirection: 'row', marginBottom: spacing.xs },
    triangle: {
      marginRight: spacing.xs,
      width: TRIANGLE_SIZE,
      height: TRIANGLE_SIZE,
      borderLeftWidth: TRIANGLE_SIZE,
      borderTopWidth: TRIANGLE_SIZE / 2,
      borderBottomWidth: TRIANGLE_SIZE / 2,
      borderColor: 'transparent',
      borderLeftColor: colors.typographyAndIcon.P1,
    },
    link: { ...typography.font.regular, flex: 1, color: colors.typographyAndIcon.F1 },
  });
