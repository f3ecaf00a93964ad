/*
 * Styles for a full-width shadow picture, in the flow or pinned over its parent's top.
 */
import { StyleSheet } from 'react-native';
import { Metrics } from '../styles/Metrics';

export const shadowStrip = StyleSheet.create({
  image: { width: '100%', height: Metrics.searchHeaderBarShadowHeight, resizeMode: 'stretch' },
  overTopEdge: { position: 'absolute', top: 0, left: 0, right: 0 },
});
