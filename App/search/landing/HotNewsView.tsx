/*
 * Draws one trending item as a row with an image. getCard first brings the different item types
 * into one card shape, which the component then passes to NormalImageItem. The item's place in its
 * block decides the corners and the separator, so that neighbouring rows look like one panel. A
 * press goes up with the item, its row index and its tab.
 */
import { StyleSheet, View } from 'react-native';
import type { ArticleRenderObject } from '../../article/renderObjects/articleRenderObject';
import type { Media } from '../../article/renderObjects/media';
import { getMediaImageUrl, MediaSize } from '../../article/renderObjects/mediaImages';
import { accessibilityLabels } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { NormalImageItem } from '../../lists/cards/normalItem/NormalImageItem';
import { ArticleContentType, type ListItem } from '../../lists/listTypes';
import { t } from '../../localisation/i18n';
import { ImageLabel } from '../resultList/ImageLabel';
import { ListTypeOption } from '../searchConstants';
import type { LandingHandlers } from './useLandingHandlers';

interface HotNewsViewProps {
  item: ListItem;
  itemCount: number;
  /**
   * Runs from 0 to itemCount - 1 within the block, whereas listIndex counts all rows of the
   * landing list.
   */
  itemIndex: number;
  listIndex: number;
  tab: string;
  onPressItem: LandingHandlers['onPressHotItems'];
}

interface HotNewsCard extends Pick<ArticleRenderObject, 'title' | 'publishTime' | 'mainCategory'> {
  image?: Media | null;
  label?: string;
  duration?: number;
  /**
   * May come as a number, so the component turns it into a boolean before passing it on, as it
   * does with isSponsored.
   */
  isFeatured?: boolean | number;
  isSponsored?: boolean | number;
  mainCategoryId?: number;
}

/** What the card shows of an item; articles and issues name their channel differently. */
function getCard(item: ListItem): HotNewsCard {
  if (item.type === 'issue') {
    const { zoneId, zonePublishName, mainImage, ...issue } = item.data;
    // The fields set after the spread win over fields of the same name in the issue, so the order
    // matters.
    return {
      ...issue,
      image: mainImage,
      label: t('issues'),
      mainCategory: zonePublishName,
      mainCategoryId: Number(zoneId),
    };
  }
  if (item.type === 'article' || item.type === 'videostory') {
    const { originalImage, mainImage, contentType, video, ...article } = item.data;
    // An original image counts only if it has a cdnUrl; otherwise the main image is shown. The
    // label is for photo stories alone, and the duration stays undefined without a video.
    return {
      ...article,
      image: originalImage?.cdnUrl ? originalImage : mainImage,
      label: contentType === ArticleContentType.PHOTOSTORY ? t('photoStory') : undefined,
      duration: video?.duration,
    };
  }
  // Any other type shows its title alone, or nothing when it has no data.
  return { title: item.data?.title };
}

/** One of the trending items, which stand together in a block with round corners. */
export function HotNewsView(props: HotNewsViewProps) {
  const { item, itemCount, itemIndex, listIndex, tab, onPressItem } = props;
  const { style } = useAppDesign(createStyle);
  const card = getCard(item);
  // In a block of five the item at index 4 is the last. A single item is first and last at once,
  // so it gets all four round corners and no separator.
  const isLast = itemIndex === itemCount - 1;
  return (
    <View style={[style.item, itemIndex === 0 && style.first, isLast && style.last]}>
      <NormalImageItem
        displayMode={ListTypeOption.VERTICALICON}
        title={card.title}
        imageUri={getMediaImageUrl(card.image, MediaSize.W320)}
        customImageOverlay={card.label && <ImageLabel text={card.label} />}
        duration={card.duration}
        hasSeparator={!isLast}
        showFooter
        isFeatured={Boolean(card.isFeatured)}
        isSponsored={Boolean(card.isSponsored)}
        mainCategory={card.mainCategory}
        mainCategoryId={card.mainCategoryId}
        publishTime={card.publishTime}
        showVerticalIcon={item.labels?.includes('hot')}
        listIndex={listIndex}
        testIdScreenName={accessibilityLabels.UNIVERSAL_SEARCH_INITIAL_SCREEN}
        onPressItem={(position) => onPressItem(position, listIndex, item, tab)}
      />
    </View>
  );
}

/**
 * Hiding the overflow clips the row's content to the round corners, which square content would
 * otherwise cover.
 */
const createStyle = ({ cornerRadius, spacing, theme: { colors } }: AppDesign) =>
  StyleSheet.create({
    item: { marginHorizontal: spacing.s, overflow: 'hidden', backgroundColor: colors.background.L1 },
    first: { borderTopLeftRadius: cornerRadius.m, borderTopRightRadius: cornerRadius.m },
    last: { borderBottomLeftRadius: cornerRadius.m, borderBottomRightRadius: cornerRadius.m },
  });
