import { createContext, type ReactNode, useContext, useEffect, useRef } from 'react';
import { type ModalProps, StyleSheet, type SwitchProps, type TextProps, type TextStyle } from 'react-native';
import {
  Animated as PlainAnimated,
  Modal as PlainModal,
  Switch as PlainSwitch,
  Text as PlainText,
} from 'react-native-web';
import { BackHandler } from '../../platform/backHandler.web';

export * from 'react-native-web';
export { Image } from './pictures';
export { View } from './views';
/** The browser's own does nothing; navigators and other packages ask for it here. */
export { BackHandler };

/** A dialog takes the back key, as on a phone. */
export function Modal({ visible = true, onRequestClose, ...props }: ModalProps) {
  const close = useRef(onRequestClose);
  close.current = onRequestClose;
  useEffect(() => {
    if (!visible) return undefined;
    const backKey = BackHandler.addEventListener('hardwareBackPress', (event) => {
      close.current?.(event as never);
      return true;
    });
    return () => backKey.remove();
  }, [visible]);
  return <PlainModal {...props} visible={visible} onRequestClose={onRequestClose} />;
}

/** The phone's text size; a browser knows none. */
const systemFontScale = Number(new URLSearchParams(location.search).get('text') ?? 1);

const IsInsideText = createContext(false);

/** Grows with the text size as on a phone, up to its own limit. */
function ScaledText({ allowFontScaling = true, maxFontSizeMultiplier, ...props }: TextProps) {
  const isInside = useContext(IsInsideText);
  const { fontSize, lineHeight }: TextStyle = StyleSheet.flatten(props.style) ?? {};
  const limit = maxFontSizeMultiplier || Number.POSITIVE_INFINITY;
  const scale = allowFontScaling ? Math.min(systemFontScale, limit) : 1;
  const scaled = {
    ...(fontSize || !isInside ? { fontSize: (fontSize ?? 14) * scale } : undefined),
    ...(lineHeight ? { lineHeight: lineHeight * scale } : undefined),
  };
  return (
    <IsInsideText value={true}>
      <PlainText {...props} style={[props.style, scaled]} />
    </IsInsideText>
  ) as ReactNode;
}

export const Text = systemFontScale === 1 ? PlainText : ScaledText;
/** Titles of headers are drawn with it. */
export const Animated = {
  ...PlainAnimated,
  Text: systemFontScale === 1 ? PlainAnimated.Text : PlainAnimated.createAnimatedComponent(ScaledText),
};

/** The accent colour that the host application gives to switches that are on. */
const ACCENT_COLOR = '#0033E8';

export function Switch({ thumbColor = '#FFFFFF', trackColor, ...props }: SwitchProps) {
  const colors = {
    activeThumbColor: thumbColor,
    thumbColor,
    trackColor: { true: ACCENT_COLOR, ...trackColor },
  };
  return <PlainSwitch {...props} {...colors} />;
}
