/*
 * Draws a still picture for a video, with a badge over it for live or for the length. The whole
 * area is one press target.
 */
import { Pressable, Text, View } from 'react-native';
import { StyleFactory } from '../../../design/theme/StyleFactory';
import { useThemeStyle } from '../../../design/theme/useThemeStyle';
import { FastImage } from '../../../design/widgets/FastImage';
import { Images } from '../../../Images/images';
import { t } from '../../../localisation/i18n';
import { badgeStyle, VideoIcon } from '../badges';
import { cardText } from '../cardText';

interface VideoStillProps {
  height: number;
  thumbnail?: string | null;
  /** Seconds. */
  duration?: number;
  isLive: boolean;
  onPress: () => void;
}

/** A video that doesn't play in the list: its picture and its length. */
export function VideoStill({ height, thumbnail, duration, isLive, onPress }: VideoStillProps) {
  const style = useThemeStyle(themeStyles);
  // The caller sets the height and the picture fills it, so the size is known before the image
  // loads. A null thumbnail is turned into undefined, as the image source takes no null. A live
  // video shows the live badge in place of the duration.
  return (
    <Pressable accessible={false} onPress={onPress} style={{ height }}>
      <FastImage
        source={{ uri: thumbnail ?? undefined }}
        defaultSource={Images.thumbPlaceHolder_l}
        resizeMode="cover"
        style={style.image}
      />
      {isLive ? (
        <View style={badgeStyle.chip}>
          <Text allowFontScaling={false} style={style.live}>
            {t('live')}
          </Text>
        </View>
      ) : (
        <VideoIcon duration={duration} />
      )}
    </Pressable>
  );
}

/**
 * The background colour fills the space that the picture will cover.
 */
const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  image: { width: '100%', height: '100%', backgroundColor: colors.imageBackground },
  live: { ...cardText(12, 16, 'medium'), color: 'white' },
}));
