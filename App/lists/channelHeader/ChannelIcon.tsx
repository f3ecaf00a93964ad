/*
 * Shows a channel picture over a skeleton colour until loading ends, and the default avatar if the
 * path is empty or has failed. State holds the paths that loaded or failed rather than flags, so
 * comparing them with the current path resets both as soon as it changes.
 */
import { useState } from 'react';
import { Image, type ImageStyle, type StyleProp, View, type ViewStyle } from 'react-native';
import { MediaSize } from '../../article/renderObjects/mediaImages';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { useFailedPicture } from '../../design/widgets/useFailedPicture';
import { Images } from '../../Images/images';

interface ChannelIconProps {
  /**
   * Gets a size query appended that begins with a question mark, so the path must not bring a
   * query of its own.
   */
  imagePath?: string;
  /** Drawn without colours on days of mourning. */
  enableGriefMode?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
}

/** A new address starts over: its own loading, its own failure. */
export function ChannelIcon({
  imagePath,
  enableGriefMode = false,
  containerStyle,
  iconStyle,
}: ChannelIconProps) {
  const style = useThemeStyle(themeStyles);
  // Starts as undefined, which differs from the null used for a missing path, so the default
  // avatar also gets the skeleton colour until it has loaded.
  const [loadedPath, setLoadedPath] = useState<string | null>();
  const [failedPath, setFailedPath] = useFailedPicture();
  return (
    <View style={[containerStyle, enableGriefMode && style.colourless]}>
      <Image
        source={
          imagePath && imagePath !== failedPath
            ? { uri: `${imagePath}?v=${MediaSize.XXSMALL}` }
            : Images.defaultChannelAvatar
        }
        resizeMode="cover"
        onError={() => setFailedPath(imagePath ?? null)}
        onLoadEnd={() => setLoadedPath(imagePath ?? null)}
        style={[loadedPath !== (imagePath ?? null) && style.loading, iconStyle]}
      />
    </View>
  );
}

const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  loading: { backgroundColor: colors.channelIconSkeletonColor },
  colourless: { filter: 'grayscale(1)' },
}));
