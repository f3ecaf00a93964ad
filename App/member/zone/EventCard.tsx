/*
 * Draws one event in the member zone as a half-width card: picture, title, first author and
 * publishing time. The whole card is a single button that hands the item and its index back
 * through onPressCard, and the list decides what a press leads to.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getMediaImageUrl, MediaSize } from '../../article/renderObjects/mediaImages';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { t } from '../../localisation/i18n';
import { utcToLocalDateTime } from '../../utilities/dateTime';
import { CardPicture } from './CardPicture';
import { createCardStyle, useCardFrames } from './cardStyles';
import type { CardProps } from './MemberCard';
import type { EventCardItem } from './memberEvents';

/** An event for members. */
export function EventCard({ item, index, onPressCard }: CardProps<EventCardItem>) {
  // Texts are styled by this file's own sheet, while the cell, card and title area come from the
  // shared frames.
  const { style } = useAppDesign(createStyle);
  const frame = useCardFrames();
  // Authors and time may be missing. Without authors the line stays empty; a publishTime of
  // undefined becomes NaN, which is not above 0, so the date is left out, as it is for 0.
  const { authors, mainImage, publishTime, title } = item;
  return (
    <View style={frame.halfCell}>
      <Pressable accessibilityRole="button" style={frame.card} onPress={() => onPressCard(item, index)}>
        <CardPicture aspectRatio={16 / 9} uri={getMediaImageUrl(mainImage, MediaSize.W320)} />
        <View style={frame.titleArea}>
          <Text allowFontScaling={false} numberOfLines={2} style={style.title}>
            {title}
          </Text>
        </View>
        <View style={style.bottom}>
          <Text allowFontScaling={false} numberOfLines={1} style={[style.description, style.author]}>
            {authors?.[0]?.publishName}
          </Text>
          {Number(publishTime) > 0 && (
            <Text allowFontScaling={false} style={style.description}>
              {utcToLocalDateTime(Number(publishTime), t('listingDateFormatWithFullDate'))}
            </Text>
          )}
        </View>
      </Pressable>
    </View>
  );
}

/**
 * The shared card styles come first and author is added to them. A long author name may shrink,
 * while the date keeps its width.
 */
const createStyle = (design: AppDesign) =>
  StyleSheet.create({
    ...createCardStyle(design),
    author: { flexShrink: 1 },
  });
