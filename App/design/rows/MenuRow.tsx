/*
 * Lays out a row of a settings list: icon, label, sub label, red dot and a right-hand part, with
 * an optional description below. With onPressRow the whole becomes one button with one spoken
 * text; without it, it is a plain View. RightComponent picks the right-hand part from a name or
 * takes a ready element. The row remembers only whether it is being pressed; the value of a switch
 * belongs to the owner.
 */
import { isValidElement, type ReactNode, useState } from 'react';
import {
  Image,
  type ImageSourcePropType,
  Pressable,
  type StyleProp,
  StyleSheet,
  type SwitchProps,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Images } from '../../Images/images';
import { spokenText, type TestProps } from '../accessibility/testProps';
import { type AppDesign, useAppDesign } from '../kit';
import { getMultiplier } from '../theme/getMultiplier';
import { MenuRowSwitch } from './MenuRowSwitch';

/**
 * The built-in right-hand parts. An element can be given in their place.
 */
type RightPart = 'arrow' | 'arrowWithLabel' | 'label' | 'switch' | 'none';

export interface MenuRowProps extends TestProps {
  label: string;
  /**
   * Stands after the label in the same row and raises its height from 48 to 72.
   */
  subLabel?: string;
  /**
   * Stands below the row, outside its fixed height, so a long text can wrap without being cut.
   */
  description?: string;
  /**
   * Reaches the switch but doesn't hold back onPressRow. A caller that wants a row without presses
   * leaves the handler out, as ChoiceRow does.
   */
  isDisabled?: boolean;
  /** Of rows that one is chosen from: whether it is this one. */
  isSelected?: boolean;
  leftIcon?: ImageSourcePropType;
  /**
   * Without it the icon keeps its own colours.
   */
  leftIconTint?: string;
  showRedDot?: boolean;
  rightComponent?: RightPart | ReactNode;
  /**
   * Read by the two parts that show a text, "label" and "arrowWithLabel".
   */
  rightLabel?: string;
  /** Lets the reader copy the text of a "label". */
  selectable?: boolean;
  /**
   * Stands before the right-hand part and is drawn whatever that part is, even with "none".
   */
  rightExtraComponent?: ReactNode;
  switchValue?: boolean;
  onSwitchValueChange?: (value: boolean) => void;
  switchTrackColor?: SwitchProps['trackColor'];
  /**
   * Comes after the row's own styles but before the pressed one, so a custom background still
   * gives way to the pressed colour.
   */
  overrideContainerStyle?: StyleProp<ViewStyle>;
  overrideLabelStyle?: StyleProp<TextStyle>;
  overrideDescriptionStyle?: StyleProp<TextStyle>;
  onPressRow?: () => void;
}

/** How far a description may grow: to the size of the label, which doesn't. */
const DESCRIPTION_GROWTH = 4;

/** Two texts share a row: the right one takes what the label leaves. */
const isText = (part: MenuRowProps['rightComponent']) => part === 'label' || part === 'arrowWithLabel';

/** One row of a settings-style list. */
export function MenuRow(props: MenuRowProps) {
  const { description, isDisabled, label, leftIcon, leftIconTint, subLabel } = props;
  // The label steps in only when no accessibility label is given; an empty one is kept.
  const { accessibilityLabel = label } = props;
  const { style } = useAppDesign(createStyle);
  // Kept as state because the row and the description have backgrounds of their own, and both have
  // to change during a press.
  const [isPressed, setIsPressed] = useState(false);

  // Built once and wrapped in one of two ways below, so that rows with and without a handler look
  // the same.
  const row = (
    <>
      <View
        style={[
          style.row,
          Boolean(subLabel) && style.tallRow,
          props.overrideContainerStyle,
          isPressed && style.pressed,
        ]}
      >
        {leftIcon && (
          <Image
            source={leftIcon}
            style={[style.leftIcon, leftIconTint ? { tintColor: leftIconTint } : undefined]}
          />
        )}
        <Text
          allowFontScaling={false}
          numberOfLines={2}
          style={[
            style.label,
            isText(props.rightComponent) && style.labelBesideText,
            isDisabled && style.disabledLabel,
            props.overrideLabelStyle,
          ]}
        >
          {label}
        </Text>
        {Boolean(subLabel) && (
          <Text allowFontScaling={false} numberOfLines={3} style={style.subLabel}>
            {subLabel}
          </Text>
        )}
        {props.showRedDot && <Image source={Images.icoRedDotLarge} style={style.redDot} />}
        <View style={[style.right, isText(props.rightComponent) && style.shrinking]}>
          {props.rightExtraComponent}
          <RightComponent {...props} />
        </View>
      </View>
      {Boolean(description) && (
        <Text
          maxFontSizeMultiplier={getMultiplier(style.description, DESCRIPTION_GROWTH)}
          style={[style.description, props.overrideDescriptionStyle, isPressed && style.pressed]}
        >
          {description}
        </Text>
      )}
    </>
  );
  // A Pressable would gather its children into one element for a screen reader. Without a handler
  // the parts stay separate, so a switch in the row can be reached by itself.
  if (!props.onPressRow) return <View style={style.outer}>{row}</View>;
  // The spoken text adds what the accessibility label lacks. For the label "Language" with
  // "English" beside an arrow, the label is left out, as the accessibility label is the same text,
  // and "English" is passed. With an accessibility label of "menu-language" the label is passed
  // too, since the comparison heeds capitals.
  return (
    <Pressable
      accessibilityLabel={accessibilityLabel}
      accessible={props.accessible}
      accessibilityRole="button"
      accessibilityState={{ selected: props.isSelected }}
      {...spokenText(
        !accessibilityLabel.includes(label) && label,
        subLabel,
        isText(props.rightComponent) && props.rightLabel,
        description,
      )}
      style={style.outer}
      onPress={props.onPressRow}
      onPressIn={() => setIsPressed(true)}
      onPressOut={() => setIsPressed(false)}
    >
      {row}
    </Pressable>
  );
}

/**
 * Gets all props of the row, and each case reads just the ones it needs.
 */
function RightComponent({ label, rightComponent, rightLabel, selectable, ...props }: MenuRowProps) {
  const { style } = useAppDesign(createStyle);
  const arrow = <Image source={Images.icoGo_profile} style={style.arrow} />;
  switch (rightComponent) {
    case 'arrow':
      return arrow;
    case 'arrowWithLabel':
      return (
        <View style={style.labelWithArrow}>
          <Text
            accessibilityLabel={`menu-row-arrowWithLabel-${label}`}
            {...spokenText(rightLabel)}
            allowFontScaling={false}
            ellipsizeMode="tail"
            numberOfLines={1}
            style={[style.rightLabel, style.shrinking]}
          >
            {rightLabel}
          </Text>
          {arrow}
        </View>
      );
    // Without a text nothing is drawn here, whereas "arrowWithLabel" keeps its arrow.
    case 'label':
      return rightLabel ? (
        <Text
          accessibilityLabel={`menu-row-${rightLabel}-selectable`}
          {...spokenText(rightLabel)}
          allowFontScaling={false}
          numberOfLines={2}
          selectable={selectable}
          style={[style.rightLabel, style.shrinking]}
        >
          {rightLabel}
        </Text>
      ) : null;
    // The switch has its own handler, apart from onPressRow, and goes by the row's label.
    case 'switch':
      return (
        <MenuRowSwitch
          accessibilityLabel={label}
          disabled={props.isDisabled}
          trackColor={props.switchTrackColor}
          value={props.switchValue}
          onValueChange={props.onSwitchValueChange}
        />
      );
    // Covers "none", a missing part and ready elements. Only a single element passes the check;
    // other text, numbers or arrays draw nothing.
    default:
      return isValidElement(rightComponent) ? rightComponent : null;
  }
}

/**
 * Normally the label gives way when space is short. Beside a right-hand text it holds its width up
 * to 60% of the row, and the text, its wrapper and the right side shrink. The red dot's margin is
 * half the shorter side of the screen, 200 at 400 by 800, and so is the same in portrait and
 * landscape.
 */
const createStyle = ({ screenSize, sizing, spacing, theme, typography }: AppDesign) => {
  const { background, typographyAndIcon } = theme.colors;
  const { font, lineHeight, size } = typography;
  return StyleSheet.create({
    outer: { flexDirection: 'column' },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      height: 48,
      paddingHorizontal: spacing.m,
      backgroundColor: background.L0,
    },
    tallRow: { height: 72 },
    pressed: { backgroundColor: background.L4 },
    label: {
      ...font.regular,
      fontSize: size.l,
      lineHeight: lineHeight.m,
      flexShrink: 1,
      marginRight: spacing.l,
      color: typographyAndIcon.P2,
    },
    labelBesideText: { flexShrink: 0, maxWidth: '60%' },
    disabledLabel: { marginRight: 10 },
    subLabel: {
      ...font.regular,
      fontSize: size.m,
      lineHeight: lineHeight.s,
      flexShrink: 1,
      textAlign: 'left',
      color: typographyAndIcon.S2,
    },
    leftIcon: { width: sizing.s, height: sizing.s, marginRight: spacing.l },
    redDot: { width: 12, height: 12, marginRight: Math.min(screenSize.width, screenSize.height) / 2 },
    right: {
      flexDirection: 'row',
      alignItems: 'center',
      flexGrow: 1,
      justifyContent: 'flex-end',
    },
    arrow: { width: sizing.s, height: sizing.s, tintColor: typographyAndIcon.P1 },
    labelWithArrow: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
    rightLabel: {
      ...font.regular,
      fontSize: size.m,
      lineHeight: lineHeight.s,
      textAlign: 'right',
      color: typographyAndIcon.S2,
    },
    shrinking: { flexShrink: 1 },
    description: {
      ...font.regular,
      fontSize: size.s,
      lineHeight: lineHeight.s,
      paddingBottom: spacing.s,
      paddingHorizontal: spacing.m,
      backgroundColor: background.L0,
      color: theme.colorScheme === 'dark' ? typographyAndIcon.S1 : typographyAndIcon.S2,
    },
  });
};
