/*
 * Draws a search icon as a button that calls onSearchPress. The icon has no visible text, so a
 * translated label is supplied for screen readers. Callers can adjust the container and the icon
 * through the optional styles.
 */
import {
  Image,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import { accessibilityLabels, spokenText, testProps } from '../../design/accessibility/testProps';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';

interface SearchButtonProps {
  containerStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
  onSearchPress: () => void;
}

/**
 * Both optional styles come last in their arrays and override the defaults.
 */
export function SearchButton({ containerStyle, iconStyle, onSearchPress }: SearchButtonProps) {
  return (
    <TouchableOpacity
      {...testProps(accessibilityLabels.ME_SCREEN.SEARCH_BAR)}
      {...spokenText(t('search'))}
      accessibilityRole="button"
      hitSlop={8}
      style={[styles.button, containerStyle]}
      onPress={onSearchPress}
    >
      <Image source={Images.searchIcon.black} style={[styles.icon, iconStyle]} />
    </TouchableOpacity>
  );
}

/**
 * With the hitSlop of 8 on each side, the 30 point button reacts over 46 points.
 */
const styles = StyleSheet.create({
  button: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24, resizeMode: 'contain' },
});
