/*
 * Renders the heading block of an article from whatever fields are there already: optional badges,
 * title, authors, times and a closing line. The values are derived anew on each render and nothing
 * is kept between renders. Every style a caller passes stands after the themed one in its array,
 * so it overrides single properties and leaves the rest.
 */
import {
  Image,
  type ImageStyle,
  type StyleProp,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { accessibilityLabels } from '../../design/accessibility/accessibilityLabels';
import { spokenText, testProps } from '../../design/accessibility/testProps';
import { spacing } from '../../design/kit/tokens';
import { Metrics } from '../../design/styles/Metrics';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { Images } from '../../Images/images';
import { badgeWithText } from '../../lists/cards/badges';
import { t } from '../../localisation/i18n';
import { distanceFromNow, getFormattedDateString } from '../../utilities/dateTime';
import { type ArticleRenderObject, shopArticleId } from '../renderObjects/articleRenderObject';

interface ArticleDetailArticleInfoProps {
  /**
   * Partial, so that the heading can be drawn before the article is complete; each field read
   * below has to cope with being undefined.
   */
  article: Partial<ArticleRenderObject>;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  authorTextStyle?: StyleProp<TextStyle>;
  timeIconStyle?: StyleProp<ImageStyle>;
  timeTextStyle?: StyleProp<TextStyle>;
  /**
   * Goes to the shop badge and the sponsor badge alike, as does salesTextStyle.
   */
  salesIconStyle?: StyleProp<ImageStyle>;
  salesTextStyle?: StyleProp<TextStyle>;
  /** 0 for no limit. */
  linesOfAuthor?: number;
  showSeperator?: boolean;
}

/** What stands over an article's text: its title, who wrote it and when. */
export function ArticleDetailArticleInfo({
  article,
  containerStyle,
  titleStyle,
  authorTextStyle,
  timeIconStyle,
  timeTextStyle,
  salesIconStyle,
  salesTextStyle,
  linesOfAuthor = 0,
  showSeperator = true,
}: ArticleDetailArticleInfoProps) {
  const style = useThemeStyle(themeStyles);
  // A missing time counts as 0. The published row then stays away, and the comparison with 0 gives
  // a real boolean: a bare 0 inside a View would be rendered as text outside a Text, which React
  // Native rejects. The modified time is the later of both, so with publishTime 1700000000 and no
  // lastModifyTime it is 1700000000, never earlier than publication.
  const { authors, isSponsored, lastModifyTime = 0, mainCategoryId, publishTime = 0 } = article;
  // Both this and isSponsored can hold at once; the shop badge then comes first. With neither, the
  // row of labels is left out together with its margin.
  const isShop = mainCategoryId === shopArticleId;
  // One pattern serves both times, so that they read alike.
  const pattern = t('dateFormatWithHour');
  return (
    <View style={[style.container, containerStyle]}>
      {(isSponsored || isShop) && (
        <View style={style.labels}>
          {isShop &&
            badgeWithText.ShopArticleImageWithText(article.mainCategory, salesIconStyle, salesTextStyle)}
          {isSponsored && badgeWithText.SponsorImageWithText(salesIconStyle, salesTextStyle)}
        </View>
      )}
      <Text
        {...testProps(accessibilityLabels.ARTICLE_DETAIL.TITLE)}
        {...spokenText(article.title)}
        accessibilityRole="header"
        allowFontScaling={false}
        style={[style.title, titleStyle]}
      >
        {article.title}
      </Text>
      <Text
        allowFontScaling={false}
        numberOfLines={linesOfAuthor || undefined}
        style={[style.author, authorTextStyle]}
      >
        {t('author')}：{(authors ?? []).map(({ publishName }) => publishName).join(' , ')}
      </Text>
      <View style={style.times}>
        {publishTime > 0 && (
          <View style={style.published}>
            <Image source={Images.icoTime} style={[style.clock, timeIconStyle]} />
            <Text allowFontScaling={false} style={[style.time, timeTextStyle]}>
              {getFormattedDateString(publishTime, pattern)}
            </Text>
          </View>
        )}
        <Text allowFontScaling={false} style={[style.time, timeTextStyle]}>
          {t('lastModifyTime')} : {distanceFromNow(Math.max(lastModifyTime, publishTime), pattern)}
        </Text>
      </View>
      {showSeperator && <View style={style.separator} />}
    </View>
  );
}

const themeStyles = StyleFactory.createStyle(({ colors, style: styles }) => ({
  container: {
    marginHorizontal: Metrics.articleDetail.blockHorizontalMargin,
    marginBottom: 20,
    paddingTop: 15,
  },
  labels: { flexDirection: 'row', alignItems: 'center', gap: spacing.s, marginBottom: spacing.xs },
  title: { ...styles.h1, marginBottom: spacing.xs },
  // Names in Latin letters are torn apart when they are set to both edges.
  author: { ...styles.meta1, textAlign: 'left', marginBottom: spacing.xs },
  times: { marginBottom: spacing.m },
  published: { flexDirection: 'row', alignItems: 'center', marginBottom: spacing.xs },
  clock: { width: 16, height: 16, marginRight: 6, tintColor: colors.secondaryText },
  time: styles.meta1,
  separator: styles.divider,
}));
