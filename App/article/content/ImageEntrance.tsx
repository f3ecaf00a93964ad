/*
 * Shows a pressable banner picture that leads to the hotline, with a bundled picture as the
 * default source. Where a press goes is up to the callback.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { FastImage } from '../../design/widgets/FastImage';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';

interface ImageEntranceProps {
  hotlineEntranceImageUrl: string;
  onPressHotlineBanner: () => void;
}

/** The way from an article to the service's hotline. */
export function ImageEntrance({ hotlineEntranceImageUrl, onPressHotlineBanner }: ImageEntranceProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <TouchableOpacity
      accessibilityLabel={t('hotline')}
      accessibilityRole="button"
      activeOpacity={0.6}
      onPress={onPressHotlineBanner}
      style={style.banner}
    >
      <FastImage
        source={{ uri: hotlineEntranceImageUrl }}
        defaultSource={Images.hotlineEntranceDefault}
        resizeMode="cover"
        style={style.image}
      />
    </TouchableOpacity>
  );
}

/**
 * The height follows from the width, so the banner keeps its room before the picture arrives: 360
 * wide gives 90 high. The "cover" mode crops pictures of another shape rather than distorting
 * them.
 */
const createStyle = ({ spacing, theme }: AppDesign) =>
  StyleSheet.create({
    banner: { marginHorizontal: spacing.m, marginBottom: spacing.xl },
    image: { width: '100%', aspectRatio: 4, backgroundColor: theme.colors.static.white },
  });
