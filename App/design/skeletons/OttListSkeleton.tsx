/*
 * Shows a play icon in the middle of an empty card of fixed height. The card takes its colours and
 * shadow from the shared card frame.
 */
import { View } from 'react-native';
import { Images } from '../../Images/images';
import { StyleFactory } from '../theme/StyleFactory';
import type { Theme } from '../theme/themes';
import { useThemeStyle } from '../theme/useThemeStyle';
import { ThemedTintImage } from '../widgets/ThemedTintImage';
import { cardFrame } from './cardViewStyle';

const ottCardStyle = StyleFactory.createStyle((theme) => ({
  card: { ...cardFrame(theme), height: 359, margin: 8, alignItems: 'center', justifyContent: 'center' },
  play: { width: 80, height: 80 },
}));

/**
 * Picks the icon's colour from the theme's name: black on light, white under any other name.
 */
const playTint = ({ name }: Theme) => (name === 'light' ? '#000' : '#fff');

/** A card of the video tab that is still loading. */
export function OttListSkeleton() {
  const style = useThemeStyle(ottCardStyle);
  return (
    <View style={style.card}>
      <ThemedTintImage source={Images.icoVideoPlay} style={style.play} tintColorMapping={playTint} />
    </View>
  );
}
