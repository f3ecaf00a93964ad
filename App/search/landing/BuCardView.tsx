/*
 * Draws a landing card from a list item: thumbnail and title on top, then a description, then a
 * line with the service's icon, name and button. The texts and the image come from the item's
 * data, the service from the item's list information, and any of them may be missing. A press
 * hands the item back to the caller with its row index and tab.
 */
import { StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { FastImage } from '../../design/widgets/FastImage';
import { Images } from '../../Images/images';
import { ChannelIcon } from '../../lists/channelHeader/ChannelIcon';
import { getListInfoFromListItem } from '../../lists/listAddressing';
import type { BuCardListItem } from '../../lists/listTypes';
import { ServiceButton } from '../../Modules/ConnectAppWidget/ServiceButton';
import type { LandingHandlers } from './useLandingHandlers';

interface BuCardViewProps {
  item: BuCardListItem;
  /**
   * Counts the rows of the whole landing list, headers included, not just the cards.
   */
  listIndex: number;
  tab: string;
  onPressItem: LandingHandlers['onPressBuCards'];
}

/** A card of one of the house's services, which only its button opens. */
export function BuCardView({ item, listIndex, tab, onPressItem }: BuCardViewProps) {
  // createStyle is a const further down, which works because it is read only when the component
  // renders, after the module has loaded.
  const { style } = useAppDesign(createStyle);
  // An item without data gives an empty object, so the card draws without texts instead of
  // throwing.
  const { title, description, thumbnails, actionButtonText } = item.data ?? {};
  const service = getListInfoFromListItem(item);
  // A missing or empty description or button text drops its element altogether. Boolean and the
  // ternary matter here, because React Native does not accept a bare empty string inside a View.
  // Title and description have a limit for font scaling, while the service name does not scale at
  // all.
  return (
    <View style={style.card}>
      <View style={style.line}>
        <FastImage
          source={{ uri: thumbnails?.[0]?.url }}
          defaultSource={Images.thumbPlaceHolder_s}
          resizeMode="cover"
          style={style.thumbnail}
        />
        <Text numberOfLines={2} maxFontSizeMultiplier={getMultiplier(style.title, 6)} style={style.title}>
          {title}
        </Text>
      </View>
      {Boolean(description) && (
        <Text
          numberOfLines={3}
          maxFontSizeMultiplier={getMultiplier(style.description, 6)}
          style={style.description}
        >
          {description}
        </Text>
      )}
      <View style={style.line}>
        <ChannelIcon imagePath={service?.listIcon} iconStyle={style.icon} />
        <Text allowFontScaling={false} numberOfLines={1} style={style.service}>
          {service?.listName}
        </Text>
        {actionButtonText ? (
          <ServiceButton label={actionButtonText} onPress={() => onPressItem(listIndex, item, tab)} />
        ) : null}
      </View>
    </View>
  );
}

/**
 * Title and service name take the free width of their lines, so a long text is cut off instead of
 * pushing its neighbours out. The icon's radius of 10 is half its side of 20, which makes it a
 * circle.
 */
const createStyle = ({ cornerRadius, shadow, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    card: {
      ...shadow.m,
      gap: spacing.s,
      marginTop: spacing.s,
      marginHorizontal: spacing.s,
      padding: spacing.s,
      borderRadius: cornerRadius.m,
      backgroundColor: colors.background.L1,
    },
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
    thumbnail: {
      width: 72,
      height: 72,
      marginRight: spacing.xxs,
      borderRadius: cornerRadius.s,
      backgroundColor: colors.background.L3,
    },
    title: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H5,
      flex: 1,
      color: colors.typographyAndIcon.P1,
    },
    description: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      color: colors.typographyAndIcon.S1,
    },
    icon: { width: 20, height: 20, borderRadius: 10 },
    service: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B4,
      flex: 1,
      color: colors.typographyAndIcon.S1,
    },
  });
