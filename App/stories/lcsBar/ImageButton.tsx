import {
  type ColorValue,
  Image,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { spokenText, testProps } from '../../design/accessibility/testProps';
import { useAppDesign } from '../../design/kit';
import { CountBadge } from '../CountBadge';

interface ImageButtonProps {
  source: ImageSourcePropType;
  /** A button without one isn't drawn. */
  onPress?: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
  isHighlight?: boolean;
  highlightStyle?: { tintColor?: ColorValue };
  nonHighlightStyle?: { tintColor?: ColorValue };
  withoutTintColor?: boolean;
  count?: number;
  showCountBadge?: boolean;
  countBadgeContainerStyle?: StyleProp<ViewStyle>;
  countBadgeTextStyle?: StyleProp<TextStyle>;
  testPropsId?: string;
  /** What the button is, where its label doesn't tell. */
  spokenName?: string;
}

/** An icon of the bar, with a count over its corner. */
export function ImageButton({
  disabled = false,
  count = 0,
  showCountBadge = false,
  isHighlight = false,
  withoutTintColor = false,
  ...props
}: ImageButtonProps) {
  const { sizing, theme } = useAppDesign(() => null);
  const { button, typographyAndIcon } = theme.colors;
  if (!props.onPress) return null;

  const highlightTint = props.highlightStyle?.tintColor ?? button.P1;
  const normalTint = props.nonHighlightStyle?.tintColor ?? typographyAndIcon.P1;
  const enabledTint = isHighlight ? highlightTint : normalTint;
  const tintColor = disabled ? typographyAndIcon.S2 : enabledTint;
  const size = { width: sizing.s, height: sizing.s };
  return (
    <TouchableOpacity
      {...testProps(props.testPropsId)}
      {...spokenText(props.spokenName, showCountBadge && count)}
      accessibilityRole="button"
      accessibilityState={{ disabled, selected: isHighlight }}
      disabled={disabled}
      hitSlop={BUTTON_HIT_SLOP}
      onPress={props.onPress}
      onLongPress={props.onLongPress}
    >
      <View style={row}>
        {/* A tint once given to a picture stays on it: an untinted one is another picture. */}
        <Image
          key={withoutTintColor ? 'plain' : 'tinted'}
          fadeDuration={0}
          source={props.source}
          style={withoutTintColor ? size : { ...size, tintColor }}
        />
        {showCountBadge && !disabled && (
          <CountBadge
            count={count}
            extraContainerStyles={[besideIcon, props.countBadgeContainerStyle]}
            extraTextStyles={props.countBadgeTextStyle}
          />
        )}
      </View>
    </TouchableOpacity>
  );
}

const BUTTON_HIT_SLOP = 10;
const row: ViewStyle = { flexDirection: 'row' };
/** Over the icon's corner; a long count widens the button, so that it never lies on what stands beside it. */
const besideIcon: ViewStyle = { position: 'relative', top: -8, right: 0, marginLeft: -10 };
