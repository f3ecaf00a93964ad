/*
 * Lays out the message with a picture after it in a row, whatever picture the caller passes as
 * children. The avatar, hashtag and single image views share it, so a change here moves all three.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '../../../design/kit/tokens';
import type { NotificationEntry } from '../notificationGroup';
import { NotificationMessage } from './NotificationMessage';

interface MessageBesidePictureProps {
  notification: NotificationEntry;
  children: ReactNode;
}

export function MessageBesidePicture({ notification, children }: MessageBesidePictureProps) {
  return (
    <View style={styles.row}>
      <View style={styles.message}>
        <NotificationMessage {...notification} />
      </View>
      <View style={styles.picture}>{children}</View>
    </View>
  );
}

/**
 * The message takes the width that the picture and the gap leave. With the negative margin a
 * picture of 48 points adds only 48 - 22 = 26 to the height of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.l },
  message: { flex: 1 },
  // Reaches down beside the time, which follows a short message closely.
  picture: { marginBottom: -22 },
});
