/*
 * Shows a centred picture with a message below it, for a list that has no comments. The picture
 * follows the colour scheme: `dark` has one of its own, and every other value gets the ordinary
 * placeholder. The message is the caller's and is drawn as it comes.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { Images } from '../../Images/images';

export function CommentEmptyList({ message }: { message: string }) {
  const { style, theme } = useAppDesign(createStyle);
  return (
    <View style={style.column}>
      <Image
        source={theme.colorScheme === 'dark' ? Images.placeholderDark : Images.placeholder}
        style={style.picture}
      />
      <Text maxFontSizeMultiplier={getMultiplier(style.message, 6)} style={style.message}>
        {message}
      </Text>
    </View>
  );
}

const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    column: { alignItems: 'center', marginTop: spacing.xs },
    picture: { width: 180, height: 140 },
    message: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H5,
      marginTop: 22,
      color: colors.typographyAndIcon.S2,
      textAlign: 'center',
    },
  });
