/*
 * Draws one article as a row, with a small picture on the left and the title and time on the
 * right. Picture and texts have separate, optional press handlers, so the parent can tell which
 * was hit.
 */
import { Pressable, Text, View } from 'react-native';
import type { ArticleSummary } from '../../../article/renderObjects/feedRecords';
import { getMediaImageUrl, MediaSize } from '../../../article/renderObjects/mediaImages';
import { cornerRadius, spacing } from '../../../design/kit/tokens';
import { cardText, titleGrowth } from '../../../design/theme/cardText';
import { StyleFactory } from '../../../design/theme/StyleFactory';
import { useThemeStyle } from '../../../design/theme/useThemeStyle';
import { FastImage } from '../../../design/widgets/FastImage';
import { Images } from '../../../Images/images';
import { t } from '../../../localisation/i18n';
import { distanceFromNow } from '../../../utilities/dateTime';

interface RelatedArticleProps {
  article: ArticleSummary;
  onPressTitle?: () => void;
  onPressImage?: () => void;
}

export function RelatedArticle({ article, onPressTitle, onPressImage }: RelatedArticleProps) {
  const style = useThemeStyle(themeStyles);
  // Takes the later of the two times, so an article changed after publishing shows the change:
  // 1000 and 1500 give 1500. A missing time counts as 0 and loses to one that is set.
  const time = Math.max(article.publishTime ?? 0, article.lastModifyTime ?? 0);
  const image = getMediaImageUrl(article.mainImage, MediaSize.W320);
  // The handlers are called without the press event, and a missing one makes the press do nothing.
  // The picture is hidden as a separate stop for screen readers, which leaves the texts to stand
  // for the row.
  return (
    <View style={style.row}>
      <Pressable accessible={false} onPress={() => onPressImage?.()}>
        <FastImage
          source={{ uri: image }}
          defaultSource={Images.thumbPlaceHolder_l}
          resizeMode="cover"
          style={style.image}
        />
      </Pressable>
      <Pressable onPress={() => onPressTitle?.()} style={style.texts}>
        <Text maxFontSizeMultiplier={titleGrowth} numberOfLines={3} style={style.title}>
          {article.title}
        </Text>
        <Text maxFontSizeMultiplier={titleGrowth} style={style.time}>
          {distanceFromNow(time, t('dateFormatWithHour'))}
        </Text>
      </Pressable>
    </View>
  );
}

/**
 * The picture's size is fixed at close to 16:9, while the flex on the texts makes long titles wrap
 * in the remaining width.
 */
const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  row: { flexDirection: 'row', gap: spacing.s },
  image: {
    width: 100,
    height: 56,
    borderRadius: cornerRadius.s,
    backgroundColor: colors.imageBackground,
  },
  texts: { flex: 1, gap: spacing.xxs },
  title: { ...cardText(14, 20), color: colors.primaryText },
  time: { ...cardText(12, 16), color: colors.secondaryText },
}));
