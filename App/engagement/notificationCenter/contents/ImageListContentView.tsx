/*
 * Shows the message and below it each image of the notification as a small square, in a row that
 * wraps when it is full.
 */
import { StyleSheet, View } from 'react-native';
import { spacing } from '../../../design/kit/tokens';
import type { NotificationEntry } from '../notificationGroup';
import { NotificationMessage } from './NotificationMessage';
import { NotificationPicture } from './NotificationPicture';

export function ImageListContentView({ notification }: { notification: NotificationEntry }) {
  // Images have no id and two may share an address, so the index is the key. Without images the
  // row is empty but keeps its top margin.
  return (
    <View>
      <NotificationMessage {...notification} />
      <View style={styles.pictures}>
        {notification.images?.map((image, index) => (
          <NotificationPicture key={index} image={image} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs, marginTop: spacing.xs },
});
