/*
 * Draws a recommended article in the shared item container, with a picture and a footer of badges,
 * category and date. The container reports presses as 'image' or 'text', and they go to the caller
 * unchanged. The data comes already normalised from resultSections, so missing texts are empty
 * strings and a missing time is 0.
 */
import { StyleSheet, Text, View } from 'react-native';
import { shopArticleId } from '../../article/renderObjects/articleRenderObject';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { FeatureBadge, ShopContent, SponsorContent, VideoIcon } from '../../lists/cards/badges';
import { t } from '../../localisation/i18n';
import { getFormattedDateString } from '../../utilities/dateTime';
import { MAX_NUM_OF_LINE_TITLE_ARTICLE } from '../searchConstants';
import { ListImage } from './ListImage';
import { type PressedArea, type RecommendedArticle, trimMultiLine } from './resultSections';
import { SearchListItemContainer } from './SearchListItemContainer';

interface RecommendListItemProps {
  /**
   * A video that is null draws no icon over the picture.
   */
  data: RecommendedArticle;
  listType?: 'vertical' | 'grid';
  onItemPress: (area: PressedArea) => void;
}

export function RecommendListItem({ data, listType = 'vertical', onItemPress }: RecommendListItemProps) {
  const { style } = useAppDesign(createStyle);
  const { image, isFeatured, isSponsored, mainCategory, mainCategoryId, publishTime, title, video } = data;
  // A time of 0 means none and must not be formatted, as it would show a date in 1970. The blank
  // stands in its place.
  const date = publishTime > 0 ? getFormattedDateString(publishTime, t('listingDateFormat')) : ' ';
  // Only the first line of the category is shown, followed by the date in the same single line of
  // text. At the end of the footer a shop article gets the shop mark even when it is also
  // sponsored; the sponsor mark is for the others.
  return (
    <SearchListItemContainer
      content={title}
      imageView={
        <ListImage
          imageUri={image}
          imageOverlayView={video && <VideoIcon duration={video.duration} />}
          listType={listType}
        />
      }
      footerView={
        <View style={style.footer}>
          {isFeatured && <FeatureBadge />}
          <Text
            ellipsizeMode="tail"
            numberOfLines={1}
            maxFontSizeMultiplier={getMultiplier(style.info, 4)}
            style={style.info}
          >
            {trimMultiLine(mainCategory)} {date}
          </Text>
          {mainCategoryId === shopArticleId ? <ShopContent /> : isSponsored && <SponsorContent />}
        </View>
      }
      textLineLimit={MAX_NUM_OF_LINE_TITLE_ARTICLE}
      listType={listType}
      onItemPress={onItemPress}
    />
  );
}

/**
 * The text takes the free width of the footer, so a long category is cut with an ellipsis and the
 * badges keep their room.
 */
const createStyle = ({ theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    footer: { flexDirection: 'row', alignItems: 'center' },
    info: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B4,
      flex: 1,
      color: colors.typographyAndIcon.S1,
    },
  });
