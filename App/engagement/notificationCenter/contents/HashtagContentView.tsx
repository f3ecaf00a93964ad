/*
 * Puts the message beside a picture of the first image, through MessageBesidePicture, with a
 * default thumbnail that suits the colour scheme.
 */
import { StyleSheet } from 'react-native';
import { type AppDesign, useAppDesign } from '../../../design/kit';
import { FastImage } from '../../../design/widgets/FastImage';
import { ThemeImages } from '../../../Images/themeImages';
import { getUrlWithProtocol } from '../../../shell/deepLink/webLink';
import type { NotificationEntry } from '../notificationGroup';
import { MessageBesidePicture } from './MessageBesidePicture';

export function HashtagContentView({ notification }: { notification: NotificationEntry }) {
  // The theme is needed besides the styles because the thumbnail is looked up by colour scheme; a
  // scheme that isn't set counts as light, so the lookup has a key.
  const { style, theme } = useAppDesign(createStyle);
  // Without an image this is undefined, and the && below then skips getUrlWithProtocol.
  const url = notification.images?.[0]?.url;
  return (
    <MessageBesidePicture notification={notification}>
      <FastImage
        defaultSource={ThemeImages.hashtagThumbnail[theme.colorScheme ?? 'light']}
        source={{ uri: url && getUrlWithProtocol(url) }}
        style={style.picture}
      />
    </MessageBesidePicture>
  );
}

/**
 * borderBottomLeftRadius wins over borderRadius for its own corner, so that one is rounded
 * differently from the other three.
 */
const createStyle = ({ cornerRadius, stroke, theme: { colors } }: AppDesign) =>
  StyleSheet.create({
    picture: {
      width: 48,
      height: 48,
      borderWidth: stroke.s,
      borderColor: colors.stroke.S1,
      borderRadius: cornerRadius.l,
      borderBottomLeftRadius: cornerRadius.s,
    },
  });
