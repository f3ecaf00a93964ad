/*
 * Draws the two shapes of login button: a wide pill with icon and text, and a circle with an icon
 * alone. In both, an outer view gives the border and clips, and a ripple button inside it fills
 * the area and takes the press. They share one set of styles, scaled by the height of the screen.
 */
import { Image, type ImageSourcePropType, Text, View } from 'react-native';
import { spokenText, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { RippleEffectButton } from '../widgets/RippleEffectButton';

interface RoundSignInButtonProps {
  icon: ImageSourcePropType;
  /**
   * Required here, whereas the pill can fall back on its visible text.
   */
  label: string;
  /** Only heard. */
  text: string;
  onPress: () => void;
}

interface SignInButtonProps {
  icon: ImageSourcePropType;
  /** Drawn in the page's colours turned round. */
  isInverse?: boolean;
  /**
   * When it is missing, the text serves as the label and no separate spoken text is passed on.
   */
  label?: string;
  text: string;
  onPress: () => void;
}

export function SignInButton({ icon, isInverse = false, label, text, onPress }: SignInButtonProps) {
  const { style, theme } = useAppDesign(createStyle);
  // The inverse pill is filled with the text colour. Outside the dark scheme its icon is tinted
  // white to stand out; in the dark scheme the icon keeps its own colours.
  const isTinted = isInverse && theme.colorScheme !== 'dark';
  return (
    <View style={[style.pill, isInverse && style.inversePill]}>
      <RippleEffectButton
        {...testProps(label ?? text)}
        {...spokenText(label && text)}
        style={style.pillArea}
        onPress={onPress}
      >
        <Image source={icon} style={[style.icon, isTinted && style.whiteIcon]} />
        <Text allowFontScaling={false} style={[style.text, isInverse && style.inverseText]}>
          {text}
        </Text>
      </RippleEffectButton>
    </View>
  );
}

export function RoundSignInButton({ icon, label, text, onPress }: RoundSignInButtonProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <View style={style.round}>
      <RippleEffectButton
        {...testProps(label)}
        {...spokenText(text)}
        style={style.roundArea}
        onPress={onPress}
      >
        <Image source={icon} style={style.roundIcon} />
      </RippleEffectButton>
    </View>
  );
}

const DESIGN_HEIGHT = 667;

const createStyle = ({ screenSize, spacing, theme: { colors }, typography }: AppDesign) => {
  // Grows and shrinks with the height of the screen: 667 gives 1 and 1334 gives 2.
  const scale = screenSize.height / DESIGN_HEIGHT;
  // Height of the pill and both sides of the circle. Half of it is the radius, which makes the
  // ends fully round: 48 gives 24 at scale 1, 96 gives 48 at scale 2. The pill's width would then
  // be 622, but maxWidth holds it to its parent.
  const size = 48 * scale;
  return {
    // The ripple ends at the rounded edge of the view around it.
    pill: {
      width: 311 * scale,
      maxWidth: '100%',
      height: size,
      marginBottom: 12 * scale,
      borderWidth: 1,
      borderColor: colors.typographyAndIcon.P1,
      borderRadius: size / 2,
      overflow: 'hidden',
    },
    inversePill: { backgroundColor: colors.typographyAndIcon.P1 },
    pillArea: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
    icon: { width: 24, height: 24, marginRight: spacing.xs },
    whiteIcon: { tintColor: colors.static.white },
    text: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B2,
      color: colors.typographyAndIcon.P1,
    },
    inverseText: { color: colors.background.L1 },
    round: {
      width: size,
      height: size,
      borderWidth: 1,
      borderColor: colors.stroke.S1,
      borderRadius: size / 2,
      overflow: 'hidden',
    },
    roundArea: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    roundIcon: { width: size / 2, height: size / 2, resizeMode: 'contain' },
  } as const;
};
