/*
 * Draws a slider between a small and a large letter, in a panel that stays clear of the screen's
 * lower edge. The level comes in as a property and each change goes out through the callback, so
 * the owner has to store it and pass it back.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Slider } from '../../../platform/slider';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { t } from '../../localisation/i18n';

/**
 * From 0 in steps of 1 this gives five levels, 0 to 4.
 */
const HIGHEST_LEVEL = 4;
/**
 * Added to the safe area's inset: an inset of 34 makes 58 in all, and none leaves 24.
 */
const PANEL_FOOT = 24;

interface FontScaleSliderProps {
  fontScale: number;
  onFontScaleChange: (level: number) => void;
}

/** The panel that sets the text size of articles. */
export function FontScaleSlider({ fontScale, onFontScaleChange }: FontScaleSliderProps) {
  const { style, theme } = useAppDesign(createStyle);
  const { bottom } = useSafeAreaInsets();
  // Both sides of the track get P2, so the thumb alone, in P1, shows the level.
  const { P1, P2 } = theme.colors.typographyAndIcon;
  // The texts here ignore the system's text size, so the panel keeps its layout whatever the
  // reader has set there.
  return (
    <View style={[style.panel, { paddingBottom: PANEL_FOOT + bottom }]}>
      <Text allowFontScaling={false} style={style.title}>
        {t('changeFontSize')}
      </Text>
      <View style={style.row}>
        <Text allowFontScaling={false} style={[style.letter, style.smallLetter]}>
          A
        </Text>
        <Slider
          accessibilityLabel={t('changeFontSize')}
          maximumTrackTintColor={P2}
          maximumValue={HIGHEST_LEVEL}
          minimumTrackTintColor={P2}
          minimumValue={0}
          step={1}
          style={style.slider}
          thumbTintColor={P1}
          value={fontScale}
          onValueChange={onFontScaleChange}
        />
        <Text allowFontScaling={false} style={[style.letter, style.largeLetter]}>
          A
        </Text>
      </View>
    </View>
  );
}

/**
 * Both letters have the same width and the slider takes the rest of the row. The large one's line
 * height of 40 exceeds its size of 32 and fits the row's least height of 48.
 */
const createStyle = ({ sizing, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    panel: {
      paddingHorizontal: spacing.m,
      paddingTop: spacing.m,
      backgroundColor: colors.background.L2,
    },
    title: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H5,
      marginBottom: spacing.s,
      color: colors.typographyAndIcon.P2,
    },
    row: { flexDirection: 'row', alignItems: 'center', minHeight: 48 },
    slider: { flex: 1, height: 40 },
    letter: { width: sizing.s, textAlign: 'center', color: colors.typographyAndIcon.P2 },
    smallLetter: { marginRight: spacing.m, fontSize: typography.size.l },
    largeLetter: { marginLeft: spacing.m, fontSize: 32, lineHeight: 40 },
  });
