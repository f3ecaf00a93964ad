/*
 * Shows the message with a round picture beside it, taken from the first image, and a tick over
 * the picture's corner when isVerified in the data is exactly true. MessageBesidePicture does the
 * layout, and this view supplies the picture as its child.
 */
import { Image, StyleSheet, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../../design/kit';
import { FastImage } from '../../../design/widgets/FastImage';
import { Images } from '../../../Images/images';
import { getUrlWithProtocol } from '../../../shell/deepLink/webLink';
import type { NotificationEntry } from '../notificationGroup';
import { MessageBesidePicture } from './MessageBesidePicture';

export function AvatarContentView({ notification }: { notification: NotificationEntry }) {
  const { style } = useAppDesign(createStyle);
  const { data, images } = notification;
  // Undefined without an image; the && below then skips getUrlWithProtocol and leaves the uri
  // unset, with the default avatar given as the default source.
  const url = images?.[0]?.url;
  return (
    <MessageBesidePicture notification={notification}>
      <View>
        <FastImage
          defaultSource={Images.defaultAvatar}
          source={{ uri: url && getUrlWithProtocol(url) }}
          style={style.avatar}
        />
        {data?.isVerified === true && <Image source={Images.icoVerifiedTick} style={style.verified} />}
      </View>
    </MessageBesidePicture>
  );
}

/**
 * The radius of 24 is half of 48, which makes a circle. The tick ends at 32 + 16 = 48, flush with
 * the picture's right and bottom edges, so these numbers must change together.
 */
const createStyle = ({ stroke, theme: { colors } }: AppDesign) =>
  StyleSheet.create({
    avatar: {
      width: 48,
      height: 48,
      borderWidth: stroke.s,
      borderColor: colors.stroke.S1,
      borderRadius: 24,
    },
    verified: { position: 'absolute', left: 32, top: 32, width: 16, height: 16 },
  });
