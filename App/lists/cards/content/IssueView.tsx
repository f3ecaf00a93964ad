/*
 * Draws an issue card: the cover, the title, counters for articles, images and videos, and a short
 * list of articles if the feed supplied enough of them. That one test decides both which cover is
 * shown and whether the list appears, so the two change together. Presses on the cover, the title
 * and the listed articles go to onPress with differing areas, and an article press carries the
 * article itself.
 */
import { Image, type ImageSourcePropType, Pressable, Text, View } from 'react-native';
import type { ArticleSummary, IssueRenderObject } from '../../../article/renderObjects/feedRecords';
import { getMediaImageUrl, MediaSize } from '../../../article/renderObjects/mediaImages';
import { pressAction } from '../../../design/accessibility/pressAction';
import { spacing } from '../../../design/kit/tokens';
import { cardText, growthLimit, titleGrowth } from '../../../design/theme/cardText';
import { StyleFactory } from '../../../design/theme/StyleFactory';
import { useThemeStyle } from '../../../design/theme/useThemeStyle';
import { FastImage } from '../../../design/widgets/FastImage';
import { Images } from '../../../Images/images';
import { convertAbbrNumber } from '../../../utilities/numberText';
import type { IssueListItem } from '../../listTypes';
import { type CardPressHandler, PressArea } from '../cardPresses';
import { RelatedArticle } from './RelatedArticle';

export const issueIconCntDefaultFontSize = 12;
export const issueIconCntMaxFontSize = 20;

/**
 * Serves both as the least number of articles needed for the list and as the most that it shows.
 */
const CARD_VIEW_ARTICLES = 2;

/**
 * True from two articles on, since the comparison includes the limit: one article gives false, two
 * give true, and a null or missing list counts as 0. As a type guard it also lets the caller slice
 * the list without another null check.
 */
export const isCardViewArticlesMoreThanNumber = (
  articles?: readonly ArticleSummary[] | null,
): articles is readonly ArticleSummary[] => (articles?.length ?? 0) >= CARD_VIEW_ARTICLES;

interface IssueViewProps {
  listItem: IssueListItem;
  onPress: CardPressHandler;
}

/** An issue: its cover, what it holds and, when the feed picked some, its first articles. */
export function IssueView({ listItem, onPress }: IssueViewProps) {
  const style = useThemeStyle(themeStyles);
  // Missing data becomes an empty issue, so the reads below give undefined instead of throwing.
  const issue: IssueRenderObject = listItem.data ?? {};
  const { mainImage, cardViewArticles } = issue;
  const openIssue = () => onPress(PressArea.TITLE);
  const isCardView = isCardViewArticlesMoreThanNumber(cardViewArticles);
  // With the article list the cover made for that layout is used; otherwise the main image is
  // asked for at the W640 size.
  const cover = isCardView ? issue.cardViewCoverImage : getMediaImageUrl(mainImage, MediaSize.W640);
  // The cover isn't a stop of its own for screen readers; the title carries the accessible action.
  // A cover press sends the media id under either of its two spellings, mediaId first, or an empty
  // string if neither is there.
  return (
    <View>
      <Pressable
        accessible={false}
        onPress={() => onPress(PressArea.GALLERY_IMAGE, mainImage?.mediaId ?? mainImage?.media_id ?? '')}
      >
        <FastImage
          source={{ uri: cover }}
          defaultSource={Images.thumbPlaceHolder_l}
          resizeMode="cover"
          style={style.cover}
        />
      </Pressable>
      <Text
        {...pressAction(openIssue)}
        maxFontSizeMultiplier={titleGrowth}
        onPress={openIssue}
        style={style.title}
      >
        {issue.title}
      </Text>
      <View style={style.counters}>
        <Counter icon={Images.icoIssueArticle} count={issue.articleCount} />
        <Counter icon={Images.icoIssueImage} count={issue.imageCount} />
        <Counter icon={Images.icoIssueVideo} count={issue.videoCount} />
      </View>
      {isCardView && (
        <View style={style.articles}>
          {cardViewArticles.slice(0, CARD_VIEW_ARTICLES).map((article) => (
            <RelatedArticle
              key={article.articleId}
              article={article}
              onPressImage={() => onPress(PressArea.RELATED_ARTICLE_IMAGE, article)}
              onPressTitle={() => onPress(PressArea.RELATED_ARTICLE_TITLE, article)}
            />
          ))}
        </View>
      )}
    </View>
  );
}

function Counter({ icon, count }: { icon: ImageSourcePropType; count?: number }) {
  const style = useThemeStyle(themeStyles);
  // Zero and a missing count both hide the icon along with the number, so an issue without videos
  // shows no video counter.
  if (!count) return null;
  return (
    <View style={style.counter}>
      <Image source={icon} style={style.counterIcon} />
      <Text
        maxFontSizeMultiplier={growthLimit(issueIconCntDefaultFontSize, issueIconCntMaxFontSize)}
        style={style.counterText}
      >
        {convertAbbrNumber(count)}
      </Text>
    </View>
  );
}

/**
 * The title's own sizes must follow the h1 spread to override it. The cover's height follows from
 * its width: 320 wide gives 180.
 */
const themeStyles = StyleFactory.createStyle(({ colors, style }) => ({
  cover: { width: '100%', aspectRatio: 16 / 9, backgroundColor: colors.imageBackground },
  title: {
    ...style.h1,
    fontSize: 16,
    lineHeight: 24,
    fontWeight: '700',
    includeFontPadding: false,
    paddingHorizontal: spacing.s,
    paddingTop: spacing.s,
  },
  counters: {
    flexDirection: 'row',
    gap: spacing.s,
    paddingHorizontal: spacing.s,
    paddingTop: spacing.xs,
    paddingBottom: spacing.s,
  },
  counter: { flexDirection: 'row', alignItems: 'center', gap: spacing.xxs },
  counterIcon: { width: 16, height: 16, tintColor: colors.primaryText },
  counterText: { ...cardText(issueIconCntDefaultFontSize, 16), color: colors.primaryText },
  articles: {
    gap: spacing.s,
    marginHorizontal: spacing.s,
    paddingTop: spacing.xxs,
    paddingBottom: spacing.s,
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
  },
}));
