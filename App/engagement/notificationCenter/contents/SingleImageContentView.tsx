/*
 * Shows the message with the first image as a square beside it; further images aren't shown, and
 * without one the picture's place stays empty.
 */
import type { NotificationEntry } from '../notificationGroup';
import { MessageBesidePicture } from './MessageBesidePicture';
import { NotificationPicture } from './NotificationPicture';

export function SingleImageContentView({ notification }: { notification: NotificationEntry }) {
  const image = notification.images?.[0];
  return (
    <MessageBesidePicture notification={notification}>
      {image && <NotificationPicture image={image} />}
    </MessageBesidePicture>
  );
}
