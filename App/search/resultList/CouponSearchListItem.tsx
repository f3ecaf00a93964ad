/*
 * Draws a found coupon by filling the shared item container with a picture, a title and a redeem
 * button in the footer. Presses on the picture or the texts are reported by the container as
 * 'image' or 'text', and the button adds 'button', so the caller can tell the three apart.
 */
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { t } from '../../localisation/i18n';
import { MAX_NUM_OF_LINE_TITLE_ARTICLE } from '../searchConstants';
import type { HitItemProps } from './ArticleSearchListItem';
import { ListImage } from './ListImage';
import { SearchListItemContainer } from './SearchListItemContainer';

export function CouponSearchListItem({ data, listType = 'vertical', onItemPress }: HitItemProps) {
  const { style } = useAppDesign(createStyle);
  // When the flag is false or missing, this value is not an element and nothing is drawn over the
  // picture. Otherwise the label sits in the top right corner of the ListImage frame, which clips
  // it to its rounded corner.
  const popularLabel = data.is_popular && (
    <View style={style.popular}>
      <Text allowFontScaling={false} style={style.popularText}>
        {t('popular')}
      </Text>
    </View>
  );
  // The button lies inside the container's pressable text area. The innermost touchable takes the
  // press, so one tap reports 'button' and not 'text' as well.
  return (
    <SearchListItemContainer
      content={data.title}
      imageView={<ListImage imageUri={data.main_image} imageOverlayView={popularLabel} listType={listType} />}
      footerView={
        <TouchableOpacity
          accessibilityRole="button"
          onPress={() => onItemPress('button')}
          style={[style.button, listType === 'vertical' && style.atEnd]}
        >
          <Text allowFontScaling={false} numberOfLines={1} style={style.buttonText}>
            {t(data.is_free_redeem ? 'uniSearch.coupon.freeRedeem' : 'uniSearch.coupon.redeemNow')}
          </Text>
        </TouchableOpacity>
      }
      textLineLimit={MAX_NUM_OF_LINE_TITLE_ARTICLE}
      listType={listType}
      onItemPress={onItemPress}
    />
  );
}

/**
 * The button's radius of 16 is half its height of 32, which makes the ends round. In a vertical
 * list atEnd shrinks it to its text and moves it to the right; in a grid it stretches across the
 * card.
 */
const createStyle = ({ cornerRadius, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    popular: {
      position: 'absolute',
      top: 0,
      right: 0,
      paddingHorizontal: spacing.xs,
      borderBottomLeftRadius: cornerRadius.s,
      backgroundColor: colors.button.D1,
    },
    popularText: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B4,
      color: colors.static.white,
    },
    button: {
      height: 32,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: spacing.m,
      borderRadius: 16,
      backgroundColor: colors.button.P1,
    },
    atEnd: { alignSelf: 'flex-end' },
    buttonText: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B3,
      color: colors.static.white,
    },
  });
