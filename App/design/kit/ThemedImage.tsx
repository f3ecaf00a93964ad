/*
 * Draws the image of a pair that matches the current colour scheme, or nothing while the context
 * holds no scheme.
 */
import { useContext } from 'react';
import { Image, type ImageProps } from 'react-native';
import type { ImagePair } from '../../Images/themeImages';
import { AppDesignContext } from './AppDesignContext';

type ThemedImageProps = Omit<ImageProps, 'source'> & { source: ImagePair };

export function ThemedImage({ source, ...props }: ThemedImageProps) {
  const { colorScheme } = useContext(AppDesignContext).theme;
  // `fadeDuration` follows the spread, so a caller can't override it.
  return colorScheme ? <Image {...props} fadeDuration={0} source={source[colorScheme]} /> : null;
}
