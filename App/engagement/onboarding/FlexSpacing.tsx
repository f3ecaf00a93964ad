/*
 * An empty view that takes a 0.6 share of its flex parent's free space.
 */
import { View } from 'react-native';

export const FlexSpacing = () => <View style={{ flex: 0.6 }} />;
