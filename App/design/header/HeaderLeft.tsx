/*
 * Draws an icon button for the left of a header, which runs the caller's action or else goes back
 * one screen.
 */
import { useNavigation } from '@react-navigation/native';
import { Image, type ImageSourcePropType, TouchableOpacity, View } from 'react-native';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { accessibilityLabels, spokenText, testProps } from '../accessibility/testProps';
import { useAppDesign } from '../kit';
import { headerIconStyles } from './headerIconStyles';

interface HeaderLeftProps {
  iconSource: ImageSourcePropType;
  /** Goes back one screen when absent. */
  onPress?: () => void;
  /**
   * Replaces the theme's icon colour; an empty string counts as unset.
   */
  tintColor?: string;
}

/**
 * The spoken word depends on the icon: `Images.icoBack` itself is announced as back, any other
 * source as close.
 */
export function HeaderLeft({ iconSource, onPress, tintColor }: HeaderLeftProps) {
  const { style } = useAppDesign(headerIconStyles);
  // Called even when `onPress` is given, since a hook can't be conditional; the button therefore
  // needs a navigator around it.
  const navigation = useNavigation();
  return (
    <TouchableOpacity
      {...testProps(accessibilityLabels.HEADER.LEFT_BTN)}
      {...spokenText(t(iconSource === Images.icoBack ? 'back' : 'close'))}
      accessibilityRole="button"
      hitSlop={12}
      onPress={() => (onPress ? onPress() : navigation.goBack())}
    >
      <View style={style.leftWrapper}>
        <Image source={iconSource} style={[style.leftIcon, tintColor ? { tintColor } : undefined]} />
      </View>
    </TouchableOpacity>
  );
}
