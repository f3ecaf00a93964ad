/*
 * Shows the saved splash picture on black, with a bar along its lower edge that fills while it is
 * up, and calls `onSplashScreenDismiss` when the time is over. A missing name or a picture that
 * fails to load ends it early. The owner is expected to unmount the screen on that call, which
 * also clears the timer.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Image, StatusBar, StyleSheet, useWindowDimensions, View } from 'react-native';
import { files } from '../../../platform/files';
import { type AppDesign, darkColor, lightColor, useAppDesign } from '../../design/kit';
import { getSplashScreenFullPath, type ImageSize } from './splashScreenFile';

/**
 * Shared by the timer and the bar, so the bar is full as the screen ends.
 */
const SHOWN_FOR_MS = 3000;

interface SplashScreenProps {
  /** The file's name. */
  imageURL: string;
  /**
   * The width is a divisor below, so it must not be 0.
   */
  size: ImageSize;
  onSplashScreenDismiss: () => void;
}

/** The service's picture for the start of the app. */
export function SplashScreen({ imageURL, size, onSplashScreenDismiss }: SplashScreenProps) {
  const { style } = useAppDesign(createStyle);
  const window = useWindowDimensions();
  // Fits the picture to the window's width and caps the height. In a window of 400 by 800, a
  // picture of 1080 by 1920 gets a height of about 711, while one of 1080 by 2400 would need 889
  // and is held to 800. Worked out once, so a later change of the window does not resize it.
  const [box] = useState(() => ({
    width: window.width,
    height: Math.min(window.height, (size.height * window.width) / size.width),
  }));
  const [progress] = useState(() => new Animated.Value(0));

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, from the first look on
  useEffect(() => {
    // Leaves before the timer and the bar are started, so there is nothing to clean up.
    if (!imageURL) {
      console.error('Unable to display splash screen, imageURL is missing');
      onSplashScreenDismiss();
      return;
    }
    const timer = setTimeout(onSplashScreenDismiss, SHOWN_FOR_MS);
    // The bar animates its width, a layout property that the native driver can't handle.
    Animated.timing(progress, {
      toValue: 1,
      duration: SHOWN_FOR_MS,
      easing: Easing.linear,
      useNativeDriver: false,
    }).start();
    // Keeps the timer from calling the owner again after an early end has unmounted the screen.
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={style.screen}>
      <StatusBar hidden />
      <View style={box}>
        <Image
          resizeMode="contain"
          source={{ uri: files.toImageUrl(getSplashScreenFullPath(imageURL)) }}
          style={style.image}
          onError={({ nativeEvent }) => {
            console.error('Unable to display splash screen', nativeEvent.error);
            // The timer is still running at this point; only unmounting stops it.
            onSplashScreenDismiss();
          }}
        />
        <View style={style.track}>
          <Animated.View
            style={[
              style.fill,
              { width: progress.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] }) },
            ]}
          />
        </View>
      </View>
    </View>
  );
}

const createStyle = ({ theme: { colors } }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, justifyContent: 'center', backgroundColor: colors.static.black },
    image: { width: '100%', height: '100%' },
    track: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      height: 8,
      backgroundColor: darkColor.stroke.P1,
    },
    fill: { height: 8, backgroundColor: lightColor.typographyAndIcon.F1 },
  });
