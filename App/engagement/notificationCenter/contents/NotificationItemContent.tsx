/*
 * Chooses the content view by the notification's style number and hands the notification on to it.
 * The views share the message component, and differ in what they put around it.
 */
import type { NotificationEntry } from '../notificationGroup';
import { ArticleContentView } from './ArticleContentView';
import { AvatarContentView } from './AvatarContentView';
import { ButtonContentView } from './ButtonContentView';
import { GeneralContentView } from './GeneralContentView';
import { HashtagContentView } from './HashtagContentView';
import { ImageListContentView } from './ImageListContentView';
import { SingleImageContentView } from './SingleImageContentView';

interface NotificationItemContentProps {
  notification: NotificationEntry;
  onPress: () => void;
}

/** The service says by a number how a notification looks. */
export function NotificationItemContent({ notification, onPress }: NotificationItemContentProps) {
  // The style is optional. Undefined, or a number without a case such as 9, ends in the general
  // view, so a style that isn't known here still shows its title and message. Legacy notifications
  // are given style 2 and so take the single image view.
  switch (notification.style) {
    // Only this view gets onPress, since it alone draws a button of its own.
    case 1:
      return <ButtonContentView notification={notification} onPress={onPress} />;
    case 2:
      return <SingleImageContentView notification={notification} />;
    case 3:
      return <ArticleContentView notification={notification} />;
    case 4:
      return <ImageListContentView notification={notification} />;
    case 5:
      return <AvatarContentView notification={notification} />;
    case 6:
      return <HashtagContentView notification={notification} />;
    default:
      return <GeneralContentView notification={notification} />;
  }
}
