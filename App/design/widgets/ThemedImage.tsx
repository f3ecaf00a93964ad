/*
 * Draws the picture of a pair that belongs to the current theme's name, without Android's fade-in,
 * even if a caller sets `fadeDuration`.
 */
import { useContext } from 'react';
import { Image, type ImageProps } from 'react-native';
import type { ImagePair } from '../../Images/themeImages';
import { ThemeContext } from '../theme/ThemeContext';

type ThemedImageProps = Omit<ImageProps, 'source'> & { source: ImagePair };

export function ThemedImage({ source, ...props }: ThemedImageProps) {
  const { name } = useContext(ThemeContext);
  return <Image {...props} fadeDuration={0} source={source[name]} />;
}
