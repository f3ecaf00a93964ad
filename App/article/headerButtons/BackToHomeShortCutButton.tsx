/*
 * Draws a labelled shortcut that takes the reader out of the content screens of a stack. A press
 * first runs the caller's own handler, then hands backToListing to the navigation as a function,
 * so the screens are counted from the routes of that moment and not from those of the last render.
 */
import { type NavigationAction, type NavigationState, StackActions } from '@react-navigation/native';
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  Text,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { articleRoutes } from '../articleRoutes';

interface BackToHomeShortCutButtonProps {
  isShow?: boolean;
  /** Of the stack whose content screens close. */
  navigation?: {
    dispatch(getAction: (state: Readonly<Pick<NavigationState, 'routes'>>) => NavigationAction): void;
  };
  onPress?: () => void;
  customText?: string;
  imageSource?: ImageSourcePropType;
  style?: StyleProp<ViewStyle>;
}

/** Closes the first content screen of the stack with all above it: the reader is back at the list. */
export function backToListing({ routes }: Readonly<Pick<NavigationState, 'routes'>>): NavigationAction {
  // The lowest content screen decides how many go. With the routes list, article, article it is at
  // index 1, so 3 - 1 = 2 screens are popped and the list stays. Without a content screen
  // findIndex gives -1, and the stack goes back to its first screen instead.
  const first = routes.findIndex(({ name }) => articleRoutes.includes(name));
  return first < 0 ? StackActions.popToTop() : StackActions.pop(routes.length - first);
}

export function BackToHomeShortCutButton({
  isShow,
  navigation,
  onPress,
  customText = t('backToListing'),
  imageSource = Images.icoBackArrow,
  style: ownStyle,
}: BackToHomeShortCutButtonProps) {
  // Stays above the early return, since hooks must run in the same order whether or not the button
  // shows.
  const { style } = useAppDesign(createStyle);
  if (!isShow) return null;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={() => {
        onPress?.();
        navigation?.dispatch(backToListing);
      }}
      style={[style.button, ownStyle]}
    >
      <Image source={imageSource} style={style.icon} />
      <Text allowFontScaling={false} style={style.label}>
        {customText}
      </Text>
    </TouchableOpacity>
  );
}

const createStyle = ({ cornerRadius, shadow, sizing, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    button: {
      ...shadow.m,
      width: 215,
      height: 40,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.xs,
      borderRadius: cornerRadius.s,
      backgroundColor: colors.typographyAndIcon.F1,
    },
    icon: { width: sizing.s, height: sizing.s, resizeMode: 'contain', tintColor: colors.static.white },
    label: { ...typography.font.regular, fontSize: 16, lineHeight: 20, color: colors.static.white },
  });
