/*
 * Puts a shadow strip below its children, in the normal flow, so it adds to their height.
 */
import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import { Images } from '../../Images/images';
import { shadowStrip } from './shadowStrip';

export const LowerShadow = ({ children }: { children?: ReactNode }) => (
  <View>
    {children}
    <Image source={Images.shadowUp} style={shadowStrip.image} />
  </View>
);
