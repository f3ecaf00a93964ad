import { StyleSheet } from 'react-native';
import { Metrics } from '../styles/Metrics';

export const shadowStrip = StyleSheet.create({
  image: { width: Metrics.screenWidth, height: Metrics.searchHeaderBarShadowHeight, resizeMode: 'stretch' },
  overTopEdge: { position: 'absolute', top: 0, left: 0, right: 0 },
});
