import { useState } from 'react';
import { Image, type ImageStyle, type StyleProp, View, type ViewStyle } from 'react-native';
import { MediaSize } from '../../article/renderObjects/mediaImages';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { Images } from '../../Images/images';

interface ChannelIconProps {
  imagePath?: string;
  /** Drawn without colours on days of mourning. */
  enableGriefMode?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
}

/** A new address starts over: its own loading, its own failure. */
export const ChannelIcon = (props: ChannelIconProps) => <LoadingIcon key={props.imagePath} {...props} />;

function LoadingIcon({ imagePath, enableGriefMode = false, containerStyle, iconStyle }: ChannelIconProps) {
  const style = useThemeStyle(themeStyles);
  const [isLoaded, setIsLoaded] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  return (
    <View style={[containerStyle, enableGriefMode && style.colourless]}>
      <Image
        source={
          imagePath && !hasFailed
            ? { uri: `${imagePath}?v=${MediaSize.XXSMALL}` }
            : Images.defaultChannelAvatar
        }
        resizeMode="cover"
        onError={() => setHasFailed(true)}
        onLoadEnd={() => setIsLoaded(true)}
        style={[!isLoaded && style.loading, iconStyle]}
      />
    </View>
  );
}

const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  loading: { backgroundColor: colors.channelIconSkeletonColor },
  colourless: { filter: 'grayscale(1)' },
}));
