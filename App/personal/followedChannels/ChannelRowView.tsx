/*
 * Draws one row of the channel list: an arrow to expand, the channel itself as a link, and a
 * button to follow it. Which controls appear depends on the flags of the row, where undefined
 * means that the control does not apply. The row holds no state of its own; each press hands the
 * whole row to a callback, and the result comes back as a new row prop.
 */
import { memo } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { Images } from '../../Images/images';
import { ChannelIcon } from '../../lists/channelHeader/ChannelIcon';
import { t } from '../../localisation/i18n';
import type { ChannelRow } from './channelRows';

/**
 * Each callback is given its row, so one set of functions can serve the whole list.
 */
export interface ChannelCallbacks {
  onExpand: (row: ChannelRow) => void;
  onOpen: (row: ChannelRow) => void;
  onFollow: (row: ChannelRow) => void;
}

interface ChannelRowViewProps extends ChannelCallbacks {
  row: ChannelRow;
}

/**
 * The rest pattern only regroups the callbacks; memo still compares each of them as a prop of its
 * own, along with the row object. A change to the row therefore has to arrive as a new object, or
 * nothing is redrawn.
 */
export const ChannelRowView = memo(function ChannelRowView({ row, ...callbacks }: ChannelRowViewProps) {
  const { style } = useAppDesign(createStyle);
  // Both isExpanded and isFollowed have three states. False draws the control as collapsed or not
  // followed, while undefined draws no control: the arrow leaves an empty cell of the same width,
  // so that titles stay in line, and the follow button leaves nothing. A row that is both first
  // and last gets all four corners rounded.
  const { channel, isExpanded, isFirst, isFollowed, isLast } = row;
  const { imagePath, title } = channel;
  return (
    <View style={[style.row, isFirst ? style.first : style.divided, isLast && style.last]}>
      {isExpanded === undefined ? (
        <View style={style.expand} />
      ) : (
        <Pressable
          accessibilityLabel={title}
          accessibilityRole="button"
          accessibilityState={{ expanded: isExpanded }}
          onPress={() => callbacks.onExpand(row)}
          style={style.expand}
        >
          <Image source={isExpanded ? Images.icoUpArrow : Images.icoDownArrow2} style={style.arrow} />
        </Pressable>
      )}
      <Pressable accessibilityRole="link" onPress={() => callbacks.onOpen(row)} style={style.channel}>
        <ChannelIcon imagePath={imagePath} iconStyle={style.icon} />
        <Text numberOfLines={1} maxFontSizeMultiplier={getMultiplier(style.title)} style={style.title}>
          {title}
        </Text>
      </Pressable>
      {isFollowed !== undefined && (
        <Pressable
          accessibilityLabel={`${t(isFollowed ? 'myContent.subscribedTitle' : 'myContent.notSubscribedTitle')} ${title}`}
          accessibilityRole="button"
          hitSlop={8}
          onPress={() => callbacks.onFollow(row)}
          style={[style.follow, isFollowed && style.followed]}
        >
          <Text allowFontScaling={false} style={[style.followText, isFollowed && style.followedText]}>
            {t(isFollowed ? 'myContent.subscribedTitle' : 'myContent.notSubscribedTitle')}
          </Text>
        </Pressable>
      )}
    </View>
  );
});

/**
 * The follow button is 32 high with a radius of 16, which makes its ends round, and its hitSlop of
 * 8 above and below gives 48 to touch within a row of 56. The followed style changes the colour of
 * the border but keeps its width, so the button does not lose height. Only the channel part
 * stretches, and a long title is cut to one line there.
 */
const createStyle = ({ cornerRadius, sizing, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    row: {
      height: 56,
      flexDirection: 'row',
      alignItems: 'center',
      marginHorizontal: spacing.s,
      paddingRight: spacing.s,
      backgroundColor: colors.background.L1,
    },
    first: {
      marginTop: spacing.xs,
      borderTopLeftRadius: cornerRadius.m,
      borderTopRightRadius: cornerRadius.m,
    },
    divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.stroke.S1 },
    last: { borderBottomLeftRadius: cornerRadius.m, borderBottomRightRadius: cornerRadius.m },
    expand: { width: 44, height: '100%', alignItems: 'center', justifyContent: 'center' },
    arrow: { width: sizing.s, height: sizing.s, tintColor: colors.typographyAndIcon.S1 },
    channel: { flex: 1, height: '100%', flexDirection: 'row', alignItems: 'center' },
    icon: { width: sizing.l, height: sizing.l, borderRadius: cornerRadius.s },
    title: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      flexShrink: 1,
      marginHorizontal: spacing.s,
      color: colors.typographyAndIcon.P2,
    },
    follow: {
      minWidth: 80,
      height: 32,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: spacing.s,
      borderRadius: 16,
      borderWidth: 1,
      borderColor: colors.button.P1,
      backgroundColor: colors.button.P1,
    },
    followed: { borderColor: colors.stroke.S1, backgroundColor: 'transparent' },
    followText: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B3,
      color: colors.static.white,
    },
    followedText: { ...typography.font.regular, color: colors.typographyAndIcon.S1 },
  });
