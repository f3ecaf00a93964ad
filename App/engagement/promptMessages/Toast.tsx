/*
 * Draws a prompt message card that fades in when it mounts and fades out once one of its buttons
 * has been pressed. Both fades run on one opacity value: a press calls the owner's handler and
 * sets `isPressed`, and the effect then picks the new target from that flag. The card does not
 * take itself off the screen, so unmounting it after the fade is left to its owner. Colours come
 * straight from `lightColor`, while spacing, type and shadow come from the current design.
 */
import { useEffect, useState } from 'react';
import { Animated, type GestureResponderEvent, StyleSheet, Text, View } from 'react-native';
import { motionMs } from '../../../platform/motion';
import { type AppDesign, lightColor, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { FastImage } from '../../design/widgets/FastImage';
import { RoundedButton } from '../../design/widgets/RoundedButton';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';

export const cardElevation = 2;
export const cardCornerRadius = 10;

/**
 * Used by the text style and by the limit on its scaling, so the two must stay the same number.
 */
const MESSAGE_FONT_SIZE = 14;

/**
 * The text passed along tells the owner which label the press is reported under.
 */
type ButtonHandler = (event: GestureResponderEvent, buttonText: string) => void;

interface ToastProps {
  /**
   * When empty, the picture is left out and the message may take 2 lines instead of 3.
   */
  icon: string;
  message: string;
  /**
   * When empty, the card has no link button.
   */
  url: string;
  linkButtonText?: string;
  /** The time it takes to fade in, and out once one of its buttons has been pressed. */
  slideDuration: number;
  onPressClose: ButtonHandler;
  onPressLink: ButtonHandler;
}

/** The card of a prompt message, in the same colours in both themes. */
export function Toast(props: ToastProps) {
  const { icon, message, url, linkButtonText, slideDuration, onPressClose, onPressLink } = props;
  const { style } = useAppDesign(createStyle);
  // Made once by the lazy initialiser and kept across renders; a new value on each render would
  // lose the fade's progress. It starts at 0, so the first frame is invisible.
  const [opacity] = useState(() => new Animated.Value(0));
  const [isPressed, setIsPressed] = useState(false);
  useEffect(() => {
    // The first run finds `isPressed` false and heads for 1; a press runs the effect again and
    // heads for 0. A press halfway through the fade-in turns back from the opacity reached so far,
    // not from 1.
    const toValue = isPressed ? 0 : 1;
    Animated.timing(opacity, { toValue, duration: motionMs(slideDuration), useNativeDriver: true }).start();
  }, [isPressed, opacity, slideDuration]);
  // Called while rendering to tie a handler to its button's text; the function it returns is what
  // receives the press event.
  const press = (handler: ButtonHandler, buttonText: string) => (event: GestureResponderEvent) => {
    // The buttons are there until the card has faded.
    if (isPressed) return;
    // Runs before the flag is set, so if the handler throws, the card stays visible and can still
    // be pressed.
    handler(event, buttonText);
    setIsPressed(true);
  };
  // An empty label falls back to the translated one too, which `??` would not do.
  const linkText = linkButtonText || t('promptMessage.toast.linkButtonText');
  return (
    <Animated.View
      accessibilityLiveRegion="polite"
      accessibilityRole="alert"
      style={[style.card, { opacity }]}
    >
      <View style={style.row}>
        {Boolean(icon) && (
          <FastImage
            defaultSource={Images.thumbPlaceHolder_s}
            resizeMode="contain"
            source={{ uri: icon }}
            style={style.image}
          />
        )}
        <Text
          maxFontSizeMultiplier={getMultiplier({ fontSize: MESSAGE_FONT_SIZE }, 2)}
          numberOfLines={icon ? 3 : 2}
          style={style.message}
        >
          {message}
        </Text>
      </View>
      <View style={style.buttons}>
        <RoundedButton
          style={[style.button, style.closeButton]}
          textStyle={[style.buttonText, style.closeText]}
          title={t('promptMessage.toast.dismissButtonText')}
          onPress={press(onPressClose, t('promptMessage.toast.closeButtonText'))}
        />
        {Boolean(url) && (
          <RoundedButton
            style={[style.button, style.linkButton]}
            textStyle={style.buttonText}
            title={linkText}
            onPress={press(onPressLink, linkText)}
          />
        )}
      </View>
    </Animated.View>
  );
}

/**
 * In `card`, `elevation` stands after the spread of `shadow.m` so that `cardElevation` wins over
 * an elevation from the theme.
 */
const createStyle = ({ shadow, spacing, typography }: AppDesign) =>
  StyleSheet.create({
    card: {
      flex: 1,
      maxWidth: 480,
      margin: spacing.xs,
      padding: spacing.s,
      borderRadius: cardCornerRadius,
      backgroundColor: lightColor.background.L1,
      ...shadow.m,
      elevation: cardElevation,
    },
    row: { flexDirection: 'row', alignItems: 'center' },
    image: { width: 96, height: 54, marginRight: spacing.s, borderRadius: 4 },
    message: {
      ...typography.font.regular,
      fontSize: MESSAGE_FONT_SIZE,
      flex: 1,
      color: lightColor.typographyAndIcon.P1,
    },
    buttons: { flexDirection: 'row', justifyContent: 'flex-end', marginTop: spacing.s, gap: spacing.xs },
    button: { height: 32, minWidth: 80, paddingHorizontal: spacing.m, marginVertical: 0 },
    closeButton: {
      borderWidth: 1,
      borderColor: lightColor.button.P1,
      backgroundColor: lightColor.background.L1,
    },
    linkButton: { flexShrink: 1, backgroundColor: lightColor.button.P1 },
    buttonText: { ...typography.font.medium, fontSize: 14, lineHeight: 20, color: lightColor.static.white },
    closeText: { color: lightColor.button.P1 },
  });
