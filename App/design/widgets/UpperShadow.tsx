import type { ReactNode } from 'react';
import { Image, type StyleProp, View, type ViewStyle } from 'react-native';
import { Images } from '../../Images/images';
import { shadowStrip } from './shadowStrip';

interface UpperShadowProps {
  containerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Lays the shadow of the bar above over the content's top edge. */
export const UpperShadow = ({ containerStyle, children }: UpperShadowProps) => (
  <View style={containerStyle}>
    {children}
    <Image source={Images.shadowUp} style={[shadowStrip.image, shadowStrip.overTopEdge]} />
  </View>
);
