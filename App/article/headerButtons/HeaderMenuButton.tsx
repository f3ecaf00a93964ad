/*
 * Draws the "more" icon of a header and passes its presses to the caller, holding no state itself.
 * The styles come from the theme, so the icon's tint follows it.
 */
import { Image, TouchableOpacity } from 'react-native';
import { Metrics } from '../../design/styles/Metrics';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { Images } from '../../Images/images';

export function HeaderMenuButton({ onPress }: { onPress: () => void }) {
  const style = useThemeStyle(themeStyles);
  return (
    <TouchableOpacity
      accessibilityLabel="更多"
      accessibilityRole="button"
      hitSlop={12}
      onPress={onPress}
      style={style.button}
    >
      <Image source={Images.icoMoreBar} style={style.icon} />
    </TouchableOpacity>
  );
}

/**
 * Shared by button and icon so that both keep the same size; hitSlop widens only the touch area.
 */
const size = { width: Metrics.headerIconSize, height: Metrics.headerIconSize };

const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  button: { ...size, marginRight: 16 },
  icon: { ...size, resizeMode: 'contain', tintColor: colors.secondaryText },
}));
