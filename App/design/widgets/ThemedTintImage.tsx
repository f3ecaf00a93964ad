import { useContext } from 'react';
import { Image, type ImageProps, type ImageStyle, type StyleProp } from 'react-native';
import { ThemeContext } from '../theme/ThemeContext';
import type { Theme } from '../theme/themes';

type ThemedTintImageProps = {
  source: ImageProps['source'];
  style?: StyleProp<ImageStyle>;
  tintColorMapping: (theme: Theme) => string | null | undefined;
};

export function ThemedTintImage({ source, style, tintColorMapping }: ThemedTintImageProps) {
  const tintColor = tintColorMapping(useContext(ThemeContext));
  const tint = tintColor ? { tintColor } : undefined;
  // A new tint draws a new image: Android doesn't reliably restyle a picture that is already shown.
  return <Image key={JSON.stringify(tint)} source={source} style={[style, tint]} />;
}
