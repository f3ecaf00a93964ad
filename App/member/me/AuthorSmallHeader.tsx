/*
 * Lays out one row with the member's picture and name on the left and the search and notification
 * buttons on the right. Pressing the picture or the name calls navigateToEditProfile. The
 * remaining props go on unchanged to HeaderButtons, so a caller can spread a larger bundle of
 * actions into this component.
 */
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { AuthorIcon } from '../../design/widgets/AuthorIcon';
import type { Profile } from '../../session/profileDecoders';
import { HeaderButtons, type HeaderButtonsProps } from './HeaderButtons';

interface AuthorSmallHeaderProps extends HeaderButtonsProps {
  author: Profile;
  navigateToEditProfile: () => void;
}

/** Stands in for the member's card once that has scrolled away. */
export function AuthorSmallHeader({ author, navigateToEditProfile, ...buttons }: AuthorSmallHeaderProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <View style={style.bar}>
      <TouchableOpacity accessibilityRole="button" style={style.member} onPress={navigateToEditProfile}>
        <AuthorIcon imageSize={40} source={author.avatar} />
        <Text maxFontSizeMultiplier={getMultiplier(style.name)} numberOfLines={1} style={style.name}>
          {author.name}
        </Text>
      </TouchableOpacity>
      <HeaderButtons {...buttons} />
    </View>
  );
}

/**
 * The member part takes the width that the buttons leave, and the name may shrink inside it. With
 * its single line, a long name is therefore cut short instead of pushing the buttons off the row.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    bar: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.m,
      paddingHorizontal: spacing.m,
    },
    member: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.s },
    name: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H5,
      flexShrink: 1,
      color: colors.typographyAndIcon.P1,
    },
  });
