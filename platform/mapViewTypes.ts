import type { StyleProp, ViewStyle } from 'react-native';

/** Degrees. */
export interface MapPlace {
  latitude: number;
  longitude: number;
}

export interface StandardMapProps {
  place: MapPlace;
  /** How much of the world shows at first, in height and in width. */
  spanDegrees: number;
  style?: StyleProp<ViewStyle>;
}

export interface HuaweiMapProps {
  place: MapPlace;
  zoom?: number;
  minZoom: number;
  maxZoom: number;
  style?: StyleProp<ViewStyle>;
}
