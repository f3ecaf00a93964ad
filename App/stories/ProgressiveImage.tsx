/*
 * Shows an image with a thumbnail beneath it until loading ends. Both pictures fill the
 * surrounding view absolutely, so its size has to come from `style` or the parent's layout.
 */
import { useState } from 'react';
import { Image, type ImageProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FastImage } from '../design/widgets/FastImage';

interface ProgressiveImageProps extends Pick<ImageProps, 'defaultSource' | 'resizeMode'> {
  uri?: string;
  /** A smaller version, likely to be there already: it shows until the picture has loaded. */
  thumbnailUri?: string;
  style?: StyleProp<ViewStyle>;
  onLoad?: () => void;
}

export function ProgressiveImage(props: ProgressiveImageProps) {
  // A new uri remounts the image, which sets hasEnded back to false so that the new thumbnail
  // shows.
  return <OneImage key={props.uri} {...props} />;
}

function OneImage({ uri, thumbnailUri, style, onLoad, ...imageProps }: ProgressiveImageProps) {
  // True after a failure too: the thumbnail then goes away, but onLoad isn't called.
  const [hasEnded, setHasEnded] = useState(false);
  return (
    <View style={style}>
      {!hasEnded && thumbnailUri !== undefined && (
        <Image
          fadeDuration={0}
          resizeMode={imageProps.resizeMode}
          source={{ uri: thumbnailUri }}
          style={StyleSheet.absoluteFill}
        />
      )}
      <FastImage
        {...imageProps}
        source={{ uri }}
        style={StyleSheet.absoluteFill}
        onLoad={() => {
          setHasEnded(true);
          onLoad?.();
        }}
        onError={() => setHasEnded(true)}
      />
    </View>
  );
}
