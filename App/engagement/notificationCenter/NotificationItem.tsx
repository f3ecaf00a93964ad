/*
 * Draws one notification as a pressable row: icon, content and the time since its last update. The
 * row keeps no state; it hands the whole entry to `onPress`, and its look follows `isRead`, so it
 * changes when the parent passes an updated entry.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { FastImage } from '../../design/widgets/FastImage';
import { t } from '../../localisation/i18n';
import { distanceFromNow } from '../../utilities/dateTime';
import { NotificationItemContent } from './contents/NotificationItemContent';
import { imageFromIconType, isIconType } from './imageFromIconType';
import type { NotificationEntry } from './notificationGroup';

interface NotificationItemProps {
  notification: NotificationEntry;
  onPress: (notification: NotificationEntry) => void;
}

export function NotificationItem({ notification, onPress }: NotificationItemProps) {
  const { style } = useAppDesign(createStyle);
  const { icon, isRead, updatedAt } = notification;
  // The row and its content share this handler, so a press taken by something inside the content
  // does the same as one on the row around it.
  const press = () => onPress(notification);
  // The later style wins, so an unread row swaps the background of `row` and keeps the rest.
  // `icon` is either a name that `isIconType` knows, which leaves the address undefined and the
  // default picture in place, or the address of a picture to load.
  return (
    <Pressable style={[style.row, !isRead && style.unread]} onPress={press}>
      <FastImage
        defaultSource={imageFromIconType(icon)}
        source={{ uri: isIconType(icon) ? undefined : icon }}
        // An empty name, as the phone's views keep the last one when it is taken away.
        accessibilityLabel={isRead ? '' : t('unread')}
        style={style.icon}
      />
      <View style={style.content}>
        <NotificationItemContent notification={notification} onPress={press} />
        <Text maxFontSizeMultiplier={getMultiplier(style.time, 6)} style={style.time}>
          {distanceFromNow(updatedAt, t('listingDateFormatWithHour'))}
        </Text>
      </View>
    </Pressable>
  );
}

/**
 * `content` takes the width that the icon leaves, so a long text wraps within the row instead of
 * running past its edge.
 */
const createStyle = ({ cornerRadius, sizing, spacing, stroke, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      gap: spacing.s,
      padding: spacing.m,
      borderBottomWidth: stroke.s,
      borderBottomColor: colors.stroke.S1,
      backgroundColor: colors.background.L1,
    },
    unread: { backgroundColor: colors.background.L6 },
    icon: { width: sizing.l, height: sizing.l, borderRadius: cornerRadius.m },
    content: { flex: 1 },
    time: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B4,
      marginTop: spacing.xxs,
      color: colors.typographyAndIcon.S1,
    },
  });
