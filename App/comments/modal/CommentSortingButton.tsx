/*
 * Draws the header button that names the current sort order beside an icon. It holds no state: a
 * press only calls the parent, and the title changes once the parent passes another `sortBy`.
 */
import { Image, StyleSheet, Text, TouchableOpacity } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { Images } from '../../Images/images';
import { getSortTitle } from '../commentOptions';
import type { CommentSortType } from '../commentTypes';

interface CommentSortingButtonProps {
  sortBy: CommentSortType;
  onPressSortType: () => void;
}

export function CommentSortingButton({ sortBy, onPressSortType }: CommentSortingButtonProps) {
  const { style } = useAppDesign(createStyle);
  // The label ignores the system's font size, so the button doesn't outgrow the header.
  return (
    <TouchableOpacity accessibilityRole="button" hitSlop={12} style={style.button} onPress={onPressSortType}>
      <Image source={Images.icoCommentSorting} style={style.icon} />
      <Text allowFontScaling={false} style={style.label}>
        {getSortTitle(sortBy)}
      </Text>
    </TouchableOpacity>
  );
}

/**
 * Icon and label take the same theme colour and so change together.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    button: { flexDirection: 'row', alignItems: 'center', gap: spacing.xxs, marginRight: spacing.xs },
    icon: { width: 20, height: 20, tintColor: colors.typographyAndIcon.P2 },
    label: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      color: colors.typographyAndIcon.P2,
    },
  });
