/*
 * A pressable row with an optional icon on either side of an optional text, used for card buttons.
 * Highlighting is set apart for the text and the left icon, and the caller's styles come last, so
 * they win over the theme and the highlight.
 */
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  Pressable,
  type StyleProp,
  Text,
  type TextStyle,
} from 'react-native';
import { spokenText } from '../../../design/accessibility/testProps';
import { spacing } from '../../../design/kit/tokens';
import { growthLimit } from '../../../design/theme/cardText';
import { StyleFactory } from '../../../design/theme/StyleFactory';
import { useThemeStyle } from '../../../design/theme/useThemeStyle';

export const imageButtonDefaultFontSize = 12;
export const imageButtonMaxFontSize = 20;

interface ImageButtonProps {
  imageLeftSource?: ImageSourcePropType;
  imageRightSource?: ImageSourcePropType;
  text?: string;
  /** Names a button that shows no text. */
  label?: string;
  isTextHighlighted?: boolean;
  isImageHighlighted?: boolean;
  /**
   * Leaves the pictures in their own colours, even when the image is highlighted.
   */
  disableImageTintColor?: boolean;
  iconStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
  /**
   * Replaces the default growth limit, for callers whose textStyle sets another font size.
   */
  customMaxSizeMultiplier?: number;
  onPress?: () => void;
  onLongPress?: () => void;
}

export function ImageButton({
  imageLeftSource,
  imageRightSource,
  text = '',
  label,
  isTextHighlighted = false,
  isImageHighlighted = false,
  disableImageTintColor = false,
  iconStyle,
  textStyle,
  customMaxSizeMultiplier = growthLimit(imageButtonDefaultFontSize, imageButtonMaxFontSize),
  onPress,
  onLongPress,
}: ImageButtonProps) {
  const style = useThemeStyle(themeStyles);
  const tint = disableImageTintColor ? undefined : style.tint;
  // The highlight beats the theme's tint but not disableImageTintColor. The right icon doesn't
  // take part and keeps the plain tint.
  const leftTint = isImageHighlighted && !disableImageTintColor ? style.highlightedTint : tint;
  // The wrappers keep the press event from reaching handlers that declare no arguments, while a
  // missing handler stays undefined. The text goes to spokenText just when there is a label as
  // well. An empty text renders no element, so an icon button has no stray margin.
  return (
    <Pressable
      accessibilityLabel={label}
      {...spokenText(label && text)}
      accessibilityRole="button"
      hitSlop={spacing.xxs}
      onPress={onPress && (() => onPress())}
      onLongPress={onLongPress && (() => onLongPress())}
      style={style.row}
    >
      {imageLeftSource !== undefined && (
        <Image source={imageLeftSource} style={[style.icon, leftTint, iconStyle]} />
      )}
      {text !== '' && (
        <Text
          maxFontSizeMultiplier={customMaxSizeMultiplier}
          numberOfLines={1}
          style={[
            style.text,
            imageLeftSource !== undefined && style.textAfterIcon,
            isTextHighlighted && style.highlightedText,
            textStyle,
          ]}
        >
          {text}
        </Text>
      )}
      {imageRightSource !== undefined && (
        <Image source={imageRightSource} style={[style.icon, style.rightIcon, tint, iconStyle]} />
      )}
    </Pressable>
  );
}

/**
 * Icons are tinted in the dark theme and otherwise keep the colours of their picture. The text's
 * sizes follow the spread of menuBtn in order to override it.
 */
const themeStyles = StyleFactory.createStyle(({ name, colors, style }) => ({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 40 },
  icon: { width: 24, height: 24 },
  rightIcon: { marginLeft: spacing.xs },
  tint: { tintColor: name === 'dark' ? colors.primaryText : undefined },
  highlightedTint: { tintColor: colors.highlight },
  text: {
    ...style.menuBtn,
    fontSize: imageButtonDefaultFontSize,
    lineHeight: 16,
    includeFontPadding: false,
  },
  textAfterIcon: { marginLeft: 2 },
  highlightedText: { color: colors.highlight },
}));
