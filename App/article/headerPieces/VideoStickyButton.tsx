/*
 * Draws a small bar that shows whether the top video is pinned and reports presses. It keeps no
 * state: the parent owns isTopVideoPinned and has to change it in answer to onVideoPinnedPressed,
 * or the bar stays as it is. Text, background and triangle all switch on that one flag.
 */
import { Pressable, Text, View } from 'react-native';
import { spacing } from '../../design/kit/tokens';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { t } from '../../localisation/i18n';

interface VideoStickyButtonProps {
  isTopVideoPinned: boolean;
  onVideoPinnedPressed: () => void;
}

/** Keeps the top video over the text while it scrolls, or lets it go. */
export function VideoStickyButton({ isTopVideoPinned, onVideoPinnedPressed }: VideoStickyButtonProps) {
  const style = useThemeStyle(themeStyles);
  return (
    <Pressable
      accessibilityRole="button"
      hitSlop={8}
      onPress={onVideoPinnedPressed}
      style={[style.button, isTopVideoPinned && style.pinned]}
    >
      <Text allowFontScaling={false} style={[style.text, isTopVideoPinned && style.pinnedText]}>
        {t(isTopVideoPinned ? 'videoPinned' : 'videoUnPinned')}
      </Text>
      <View style={[style.triangle, isTopVideoPinned && style.pinnedTriangle]} />
    </Pressable>
  );
}

/**
 * Base and height of the triangle, which is a View without content made of borders alone. The
 * transparent left and right borders of 4 each add up to a base of 8, and the coloured bottom
 * border of 8 gives the height, so it points up.
 */
const TRIANGLE_SIZE = 8;

/**
 * Unpinned colours are the same in every theme; only the pinned ones depend on it.
 */
const themeStyles = StyleFactory.createStyle(({ colors, name }) => ({
  button: {
    height: 24,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xxs,
    backgroundColor: 'rgb(102, 133, 241)',
  },
  pinned: {
    backgroundColor: name === 'dark' ? 'rgba(82, 148, 255, 0.2)' : 'rgba(204, 223, 255, 0.4)',
  },
  text: { fontFamily: 'PingFangHK-Medium', fontSize: 12, lineHeight: 24, color: '#FFFFFF' },
  pinnedText: { color: colors.highlight },
  triangle: {
    borderLeftWidth: TRIANGLE_SIZE / 2,
    borderRightWidth: TRIANGLE_SIZE / 2,
    borderBottomWidth: TRIANGLE_SIZE,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderBottomColor: '#FFFFFF',
  },
  pinnedTriangle: { borderBottomColor: colors.highlight },
}));
