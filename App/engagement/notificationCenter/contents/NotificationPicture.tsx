/*
 * Draws one notification image in a framed box, square or wide, over a placeholder of matching
 * shape and colour scheme. The picture fills the frame, and the frame clips it to the rounded
 * corners.
 */
import { Image, StyleSheet, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../../design/kit';
import { FastImage } from '../../../design/widgets/FastImage';
import { Images } from '../../../Images/images';
import type { NotificationImage } from '../notificationGroup';

/**
 * A wide picture in a dark theme comes in as (false, true) and gets notiPreviewPlaceholderDark; a
 * square one in a light theme, (true, false), gets notiPreviewPlaceholderSquare.
 */
export function placeholderImageSource(isSquare: boolean, isDark: boolean) {
  if (isSquare) return isDark ? Images.notiPreviewPlaceholderSquareDark : Images.notiPreviewPlaceholderSquare;
  return isDark ? Images.notiPreviewPlaceholderDark : Images.notiPreviewPlaceholder;
}

interface NotificationPictureProps {
  image: NotificationImage;
  isWide?: boolean;
}

/**
 * Square unless the caller asks for wide. The video mark lies over square pictures only, and a
 * colour scheme other than 'dark', or none, counts as light.
 */
export function NotificationPicture({ image: { isVideo, url }, isWide = false }: NotificationPictureProps) {
  const { style, theme } = useAppDesign(createStyle);
  return (
    <View style={[style.frame, isWide && style.wide]}>
      <FastImage
        defaultSource={placeholderImageSource(!isWide, theme.colorScheme === 'dark')}
        source={{ uri: url }}
        style={style.picture}
      />
      {isVideo && !isWide && <Image source={Images.icoOverlayVideo.small} style={style.video} />}
    </View>
  );
}

/**
 * wide comes after frame in the style list, so its width of 87 replaces the 48 while the height
 * and border stay.
 */
const createStyle = ({ cornerRadius, theme: { colors } }: AppDesign) =>
  StyleSheet.create({
    frame: {
      width: 48,
      height: 48,
      overflow: 'hidden',
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: colors.stroke.S1,
      borderRadius: cornerRadius.s,
    },
    wide: { width: 87 },
    picture: { width: '100%', height: '100%' },
    video: { position: 'absolute', left: 2, bottom: 2, width: 20, height: 20 },
  });
