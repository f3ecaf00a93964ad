/*
 * Shows a short text with an optional image over the middle of the window, fades it in and out and
 * reports the end to its owner. The fade runs from an effect on one animated opacity. The
 * component doesn't take itself out of the tree: afterwards it stays mounted with opacity 0 until
 * the owner removes it.
 */
import { HeaderHeightContext } from '@react-navigation/elements';
import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { Animated, Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { type AppDesign, lightColor, useAppDesign } from '../kit';
import { fadeInAndOut } from './fadeInAndOut';

interface PopupMessageProps {
  message: string;
  image?: ImageSourcePropType;
  /**
   * Counted from the start of the fade in to the start of the fade out: at 2.5 the message begins
   * to go after 2500 ms.
   */
  dismissInSec?: number;
  onDismissed?: () => void;
}

/** A short status in the middle of the window that goes by itself. */
export function PopupMessage({ message, image, dismissInSec = 2.5, onDismissed }: PopupMessageProps) {
  const { style } = useAppDesign(createStyle);
  // The layer reaches up behind the header by this much, so that the card is centred in the window
  // and not in the part below the header. A header of 60 lifts the centre by 30.
  const headerHeight = useContext(HeaderHeightContext) ?? 0;
  const [opacity] = useState(() => new Animated.Value(0));
  // Reads the latest callback without being a dependency, so a new onDismissed on re-render
  // doesn't start the fade again.
  const reportDismissed = useEffectEvent(() => onDismissed?.());

  useEffect(() => {
    // A changed dismissInSec runs the effect again, perhaps in the middle of a fade, so the value
    // goes back to the start first.
    opacity.setValue(0);
    const animation = fadeInAndOut(opacity, dismissInSec);
    animation.start(() => reportDismissed());
    return () => animation.stop();
  }, [dismissInSec, opacity]);

  return (
    <View style={[style.layer, { top: -headerHeight }]}>
      <Animated.View accessibilityLiveRegion="polite" style={[style.card, { opacity }]}>
        {image && <Image source={image} style={style.image} />}
        <Text numberOfLines={2} style={style.message}>
          {message}
        </Text>
      </Animated.View>
    </View>
  );
}

const createStyle = ({ cornerRadius, spacing, typography }: AppDesign) =>
  StyleSheet.create({
    layer: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      zIndex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      pointerEvents: 'box-none',
    },
    card: {
      width: 145,
      alignItems: 'center',
      padding: spacing.m,
      borderRadius: cornerRadius.m,
      backgroundColor: lightColor.typographyAndIcon.P2,
      pointerEvents: 'none',
    },
    image: { marginBottom: spacing.xs },
    message: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.title.H6,
      textAlign: 'center',
      color: lightColor.static.white,
    },
  });
