/*
 * Draws a back arrow that does nothing but call `onPress`; it doesn't navigate by itself. The
 * label is the fixed one by which tests find it, while the translated word goes out as the hint.
 */
import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { accessibilityLabels, spokenText } from '../accessibility/testProps';
import { type AppDesign, useAppDesign } from '../kit';

/** The way back that every stack screen's header has unless it brings a left button of its own. */
export function BackButton({ onPress }: { onPress?: () => void }) {
  const { style } = useAppDesign(createStyle);
  return (
    <TouchableOpacity
      accessibilityLabel={accessibilityLabels.NAVIGATION_BACK_BTN}
      {...spokenText(t('back'))}
      accessibilityRole="button"
      testID={accessibilityLabels.NAVIGATION_BACK_BTN}
      onPress={onPress}
    >
      <Image source={Images.icoBack} style={style.icon} />
    </TouchableOpacity>
  );
}

/**
 * The margin belongs to the image inside the button and so takes touches too: 24 + 2 * 12 makes an
 * area of 48 by 48.
 */
const createStyle = ({ theme }: AppDesign) =>
  StyleSheet.create({
    icon: {
      width: 24,
      height: 24,
      margin: 12,
      resizeMode: 'contain',
      tintColor: theme.colors.typographyAndIcon.P2,
    },
  });
