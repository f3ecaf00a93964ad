/*
 * Draws one icon of the bottom tab bar, where the focused state picks both the image and its theme
 * colour.
 */
import { Image, type ImageSourcePropType, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';

interface TabIconProps {
  focusIcon: ImageSourcePropType;
  focused: boolean;
  icon: ImageSourcePropType;
}

export function TabIcon({ focusIcon, focused, icon }: TabIconProps) {
  const { style, theme } = useAppDesign(createStyles);
  // The same two colours as the active and inactive tints in TabNavigator; change them together,
  // or icon and label differ.
  const tintColor = focused ? theme.colors.button.P1 : theme.colors.typographyAndIcon.P2;
  return (
    <View style={style.box}>
      <Image
        resizeMode="contain"
        source={focused ? focusIcon : icon}
        style={style.image}
        tintColor={tintColor}
      />
    </View>
  );
}

/**
 * The box has a fixed size, so the icon stays centred whatever sizing.s is.
 */
const createStyles = ({ sizing }: AppDesign) =>
  ({
    box: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
    image: { width: sizing.s, height: sizing.s },
  }) as const;
