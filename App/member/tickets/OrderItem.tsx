/*
 * Draws one session as a card that can be pressed, with its picture, start time, event name and
 * number of tickets. The card keeps no state: the list decides whether it is expired or last, and
 * receives the whole item back on a press. An expired card is faded in parts and gets a badge.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { FastImage } from '../../design/widgets/FastImage';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { formatDateTime } from './formatDateTime';
import type { TicketOrder } from './ticketingState';

interface OrderItemProps {
  item: TicketOrder;
  isExpired: boolean;
  isLastItem: boolean;
  onPressItem: (item: TicketOrder) => void;
}

/** The tickets for one event session. */
export function OrderItem({ item, isExpired, isLastItem, onPressItem }: OrderItemProps) {
  const { style } = useAppDesign(createStyle);
  // Either the style or `false`, which React Native skips in a style array. It is put on the
  // picture and on each text rather than on the card, so the background and the expiry badge keep
  // their full strength.
  const faded = isExpired && style.faded;
  // When the count is missing or 0, its text stays in place but empty. The row spreads its
  // children apart, so without that first child the badge would move from the right edge to the
  // left. The badge's own text ignores the system font size and so keeps its dimensions.
  return (
    <Pressable
      accessibilityRole="button"
      style={[style.card, isLastItem && style.lastCard]}
      onPress={() => onPressItem(item)}
    >
      <View style={[style.pictureBox, faded]}>
        <FastImage
          defaultSource={Images.thumbPlaceHolder_l}
          source={{ uri: item.imageUrl }}
          style={style.picture}
        />
      </View>
      <View style={style.texts}>
        <Text maxFontSizeMultiplier={getMultiplier(style.detail, 4)} style={[style.detail, faded]}>
          {formatDateTime(item.start)}
        </Text>
        <Text
          maxFontSizeMultiplier={getMultiplier(style.name, 4)}
          numberOfLines={2}
          style={[style.name, faded]}
        >
          {item.eventName}
        </Text>
        <View style={style.bottom}>
          <Text maxFontSizeMultiplier={getMultiplier(style.detail, 4)} style={[style.detail, faded]}>
            {item.ticketCount ? t('noOfTicket', { quantity: item.ticketCount }) : ''}
          </Text>
          {isExpired && (
            <View style={style.badge}>
              <Text allowFontScaling={false} style={style.badgeText}>
                {t('ticketStatusExpired')}
              </Text>
            </View>
          )}
        </View>
      </View>
    </Pressable>
  );
}

/**
 * Each card has this margin above and at its sides, and only the last one has it below as well.
 * Two cards thus have 20 above the first, 20 between them and 20 under the second.
 */
const MARGIN = 20;

/**
 * The shadow is spread in only for the light scheme; spreading `false` adds no keys. The picture
 * box is at least 100 high and centres a picture of 56, which leaves 22 above and below; it grows
 * with the card when large text makes the row taller. `bottom` takes up the height that the other
 * texts leave, so the count and the badge sit at the lower edge.
 */
const createStyle = ({
  cornerRadius,
  shadow,
  spacing,
  theme: { colors, colorScheme },
  typography,
}: AppDesign) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      marginHorizontal: MARGIN,
      marginTop: MARGIN,
      paddingRight: spacing.m,
      borderRadius: cornerRadius.m,
      backgroundColor: colors.background.L2,
      ...(colorScheme === 'light' && shadow.m),
    },
    lastCard: { marginBottom: MARGIN },
    pictureBox: {
      width: 100,
      minHeight: 100,
      alignItems: 'center',
      justifyContent: 'center',
      marginHorizontal: spacing.s,
    },
    picture: { width: 100, height: 56, borderRadius: cornerRadius.s },
    texts: { flex: 1, gap: 2, paddingVertical: spacing.s },
    detail: {
      ...typography.font.regular,
      fontSize: 13,
      lineHeight: 20,
      color: colors.typographyAndIcon.S1,
    },
    name: {
      ...typography.font.medium,
      fontSize: 17,
      lineHeight: 24,
      color: colors.typographyAndIcon.P1,
    },
    bottom: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'flex-end',
      justifyContent: 'space-between',
      marginTop: spacing.xxs,
    },
    faded: { opacity: 0.4 },
    badge: {
      paddingHorizontal: spacing.xs,
      borderWidth: 1,
      borderRadius: cornerRadius.s,
      borderColor: colors.typographyAndIcon.S2,
    },
    badgeText: {
      ...typography.font.regular,
      fontSize: 12,
      lineHeight: 18,
      color: colors.typographyAndIcon.S1,
    },
  });
