/*
 * Draws the plain button that the debug test screens build on, directly or through the shared form
 * button. It takes its look from the app design and lets callers lay their own styles over it.
 */
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import { type AppDesign, useAppDesign } from '../../../design/kit';

export interface CommonButtonProps {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  isDisabled?: boolean;
  isLoading?: boolean;
  activeOpacity?: number;
  onPress?: () => void;
  children?: ReactNode;
}

export function CommonButton({
  title,
  titleStyle,
  containerStyle,
  isDisabled,
  isLoading,
  activeOpacity,
  onPress,
  children,
}: CommonButtonProps) {
  const { style } = useAppDesign(createStyle);
  // A non-empty title wins over children. With title undefined or '', the children are drawn
  // instead.
  const content = title ? (
    <Text allowFontScaling={false} style={[style.title, titleStyle]}>
      {title}
    </Text>
  ) : (
    children
  );
  // The caller's style comes last in the array, so it overrides the base: a passed height of 50
  // replaces 44. isLoading swaps the content for a spinner, while isDisabled alone decides whether
  // presses count.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={activeOpacity}
      disabled={isDisabled}
      style={[style.button, containerStyle]}
      onPress={onPress}
    >
      {isLoading ? <ActivityIndicator size="small" /> : content}
    </TouchableOpacity>
  );
}

const createStyle = ({ cornerRadius, stroke }: AppDesign) =>
  StyleSheet.create({
    button: {
      flexDirection: 'row',
      alignSelf: 'stretch',
      alignItems: 'center',
      justifyContent: 'center',
      height: 44,
      marginBottom: 10,
      borderRadius: cornerRadius.m,
      borderWidth: stroke.s,
    },
    title: { width: '100%', textAlign: 'center' },
  });
