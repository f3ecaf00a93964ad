/*
 * Shows a channel's cover picture as one large button, with a stand-by image until the picture has
 * loaded. The stand-by is the caller's fallbackImage if there is one, otherwise the themed
 * skeleton. Pressing works in either state, because the Pressable wraps both images.
 */
import { useState } from 'react';
import { Image, type ImageSourcePropType, Pressable, StyleSheet } from 'react-native';
import { Metrics } from '../../design/styles/Metrics';
import { FastImage } from '../../design/widgets/FastImage';
import { ThemedImage } from '../../design/widgets/ThemedImage';
import { ThemeImages } from '../../Images/themeImages';

interface WebViewChannelPlaceholderProps {
  imageUrl: string;
  onPress: () => void;
  fallbackImage?: ImageSourcePropType;
}

/** Fills the tab of a channel whose page opens on a screen of its own. */
export function WebViewChannelPlaceholder({
  imageUrl,
  onPress,
  fallbackImage,
}: WebViewChannelPlaceholderProps) {
  // Set only by onLoad, so a picture that fails to load leaves the stand-by image in place.
  const [isLoaded, setIsLoaded] = useState(false);
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={style.container}>
      {!isLoaded &&
        (fallbackImage ? (
          <Image source={fallbackImage} style={style.fallback} />
        ) : (
          <ThemedImage source={ThemeImages.webChannelSkeleton} style={style.fallback} />
        ))}
      <FastImage
        key={imageUrl}
        source={{ uri: imageUrl, cache: 'default' }}
        onLoad={() => setIsLoaded(true)}
        style={style.image}
      />
    </Pressable>
  );
}

/**
 * The stand-by image is positioned absolutely below the header, so it takes no room from the
 * picture, whose flex: 1 fills the same area while it loads.
 */
const style = StyleSheet.create({
  container: { flex: 1, paddingTop: Metrics.headerFullHeight },
  fallback: {
    position: 'absolute',
    top: Metrics.headerFullHeight,
    left: 0,
    right: 0,
    bottom: 0,
    width: '100%',
    height: undefined,
    resizeMode: 'contain',
  },
  image: { flex: 1, resizeMode: 'cover' },
});
