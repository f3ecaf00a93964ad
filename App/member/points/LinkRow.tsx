/*
 * Draws a row with an icon, a title and an arrow, in one of two forms. Without linkText the whole
 * row is a single button; with it the row is a plain view, and the label and arrow together form
 * the button. Both forms reuse the same heading, arrow and row style, so a change to those shows
 * in both.
 */
import { Image, type ImageSourcePropType, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { Images } from '../../Images/images';

interface LinkRowProps {
  icon: ImageSourcePropType;
  title: string;
  onPress: () => void;
  /** Names what the row leads to; then only this label is pressed, not the whole row. */
  linkText?: string;
}

export function LinkRow({ icon, linkText, onPress, title }: LinkRowProps) {
  const { style } = useAppDesign(createStyle);
  const arrow = <Image source={Images.icoGo_new} style={style.arrow} />;
  const heading = (
    <>
      <Image source={icon} style={style.icon} />
      <Text allowFontScaling={false} style={style.title}>
        {title}
      </Text>
    </>
  );
  // Compared with undefined rather than tested for truth, so an empty linkText still gives the
  // second form, with just the arrow to press. There hitSlop widens the small target by 12 on each
  // side.
  return linkText === undefined ? (
    <TouchableOpacity accessibilityRole="button" style={style.row} onPress={onPress}>
      {heading}
      {arrow}
    </TouchableOpacity>
  ) : (
    <View style={style.row}>
      {heading}
      <TouchableOpacity accessibilityRole="button" hitSlop={12} style={style.link} onPress={onPress}>
        <Text maxFontSizeMultiplier={1.5} style={style.linkText}>
          {linkText}
        </Text>
        {arrow}
      </TouchableOpacity>
    </View>
  );
}

/**
 * The title takes the spare width and so pushes the arrow or link to the right edge. The height is
 * a minimum, which lets the row grow with a wrapped title or enlarged link text.
 */
const createStyle = ({ sizing, spacing, stroke, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    row: {
      minHeight: 56,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.s,
      marginTop: spacing.s,
      paddingHorizontal: spacing.m,
      borderBottomWidth: stroke.s,
      borderBottomColor: colors.stroke.S1,
      backgroundColor: colors.background.L2,
    },
    icon: { width: sizing.m, height: sizing.m, resizeMode: 'contain' },
    title: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B2,
      flex: 1,
      color: colors.typographyAndIcon.P1,
    },
    link: { flexDirection: 'row', alignItems: 'center' },
    linkText: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      color: colors.typographyAndIcon.F1,
    },
    arrow: { width: sizing.xs, height: sizing.xs },
  });
