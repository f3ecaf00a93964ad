/*
 * Lays a full-screen modal with a spinner over the app for as long as `isShown` is true. It has no
 * way to close itself: the back key is swallowed, and only a new `isShown` takes it away.
 */
import { useEffect } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { BackHandler } from '../../../platform/backHandler';
import { lightColor } from '../kit';
import { ActivityIndicatorWithText } from './ActivityIndicatorWithText';
import type { OverlayActivityIndicatorState } from './overlayActivityIndicatorState';

/**
 * True tells `BackHandler` that the press is dealt with, so handlers registered earlier don't run.
 */
const stay = () => true;

/** A spinner over the whole app that takes every touch and the back key. */
export function OverlayActivityIndicator({
  isShown = false,
  description,
  backgroundColor,
}: Partial<OverlayActivityIndicatorState>) {
  useEffect(() => {
    // Listens only while shown. Without the removal the back key would stay dead after the spinner
    // has gone.
    if (!isShown) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', stay);
    return () => subscription.remove();
  }, [isShown]);

  // A description brings a box with its own background, so the layer can stay clear. A colour from
  // the caller wins over both defaults.
  const defaultColor = description ? 'transparent' : lightColor.typographyAndIcon.S1;
  return (
    <Modal
      animationType="none"
      navigationBarTranslucent
      statusBarTranslucent
      transparent
      visible={isShown}
      onRequestClose={stay}
    >
      <View style={[style.layer, { backgroundColor: backgroundColor ?? defaultColor }]}>
        <ActivityIndicatorWithText color={lightColor.static.white} description={description} size="large" />
      </View>
    </Modal>
  );
}

const style = StyleSheet.create({ layer: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
