/*
 * Replaces the map library in Jest: the map is a plain view found by its test ID, and its
 * initializer resolves at once.
 */
import { View } from 'react-native';

export default Object.assign((props: object) => <View testID="map" {...props} />, {
  module: { initializer: jest.fn(async () => undefined) },
});
export const HMSMarker = View;
export const MapTypes = { NORMAL: 1 };
