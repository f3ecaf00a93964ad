/*
 * Shows a picture and a line of text for a reader without notifications. It takes no props, so a
 * list can use the component itself as its empty content. The fixed space above stands in for
 * vertical centring, which would need a parent of known height.
 */
import { StyleSheet, Text, View } from 'react-native';
import { type AppDesign, ThemedImage, useAppDesign } from '../../design/kit';
import { ThemeImages } from '../../Images/themeImages';
import { t } from '../../localisation/i18n';

export function NoNotificationView() {
  const { style } = useAppDesign(createStyle);
  return (
    <View style={style.container}>
      <ThemedImage source={ThemeImages.noNotification} style={style.picture} />
      <Text style={style.text}>{t('noNotification')}</Text>
    </View>
  );
}

const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    container: { alignItems: 'center', paddingTop: 120, gap: spacing.m },
    picture: { width: 154, height: 121, resizeMode: 'contain' },
    text: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      color: colors.typographyAndIcon.S1,
    },
  });
