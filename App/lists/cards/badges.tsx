/*
 * Supplies the small marks of a card: plain icons, icons with a label, and chips with a photo
 * count or a video's length. A chip returns null when its number is missing or 0, as a bare 0
 * outside a Text is an error in React Native. It is positioned absolutely, so it must be a direct
 * child of the view that wraps the picture. Fixed sizes sit in static style sheets, while theme
 * colours are read through useThemeStyle at drawing time.
 */
import { Image, type ImageStyle, type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { spacing } from '../../design/kit/tokens';
import { CommonStyles } from '../../design/styles/CommonStyles';
import { Metrics } from '../../design/styles/Metrics';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { secondToDuration } from '../../utilities/dateTime';

/**
 * Drawn in the picture's own colours: unlike ShareIcon, this mark and the cart below set no tint.
 */
export const SponsorContent = () => <Image source={Images.icoSponsor} style={markStyle.mark} />;
export const ShopContent = () => <Image source={Images.icoCart} style={markStyle.mark} />;

export function ShareIcon() {
  const style = useThemeStyle(themeStyles);
  return <Image source={Images.icoShare} style={[markStyle.mark, style.secondaryTint]} />;
}

export function FeatureBadge() {
  const style = useThemeStyle(themeStyles);
  return <Image source={Images.featureLabel} style={style.feature} />;
}

/** How many pictures a photo story has, over its thumbnail. */
export const ImageCountBadge = ({ totalImageCount }: { totalImageCount?: number }) =>
  totalImageCount ? (
    <View style={badgeStyle.chip}>
      <Image source={Images.icoGalleryIndicator} style={markStyle.galleryIndicator} />
      <Text allowFontScaling={false} style={badgeStyle.text}>
        {totalImageCount}
        {t('photoBadge')}
      </Text>
    </View>
  ) : null;

/** The length of a video, in seconds, over its thumbnail. */
export const VideoIcon = ({ duration }: { duration?: number }) =>
  duration ? (
    <View style={badgeStyle.chip}>
      <Image source={Images.icoVideoIndicator} style={markStyle.videoIndicator} />
      <Text allowFontScaling={false} style={badgeStyle.text}>
        {secondToDuration(duration)}
      </Text>
    </View>
  ) : null;

interface MarkWithTextProps {
  icon: typeof Images.icoSponsor;
  text: string;
  /**
   * Applied after the defaults, so it can replace both the size and the tint.
   */
  iconStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
}

function MarkWithText({ icon, text, iconStyle, textStyle }: MarkWithTextProps) {
  const style = useThemeStyle(themeStyles);
  return (
    <View style={markStyle.markWithText}>
      <Image source={icon} style={[markStyle.smallMark, style.secondaryTint, iconStyle]} />
      <Text style={[style.markText, textStyle]}>{text}</Text>
    </View>
  );
}

/**
 * These are plain functions with positional arguments, to be called and not used as JSX tags. They
 * run no theme hook themselves, since the theme is read inside MarkWithText, so a caller may call
 * them under a condition.
 */
export const badgeWithText = {
  SponsorImageWithText: (iconStyle?: StyleProp<ImageStyle>, textStyle?: StyleProp<TextStyle>) => (
    <MarkWithText
      icon={Images.icoSponsor}
      text={t('sponsorContent')}
      iconStyle={iconStyle}
      textStyle={textStyle}
    />
  ),
  // A missing or empty text falls back to the translated default.
  ShopArticleImageWithText: (
    text?: string,
    iconStyle?: StyleProp<ImageStyle>,
    textStyle?: StyleProp<TextStyle>,
  ) => (
    <MarkWithText
      icon={Images.icoCart}
      text={text || t('shopArticle')}
      iconStyle={iconStyle}
      textStyle={textStyle}
    />
  ),
};

/**
 * The same object as the named export, so both ways of importing it give the same functions.
 */
export default badgeWithText;

/** A label over the lower right corner of a picture. */
export const badgeStyle = StyleSheet.create({
  chip: {
    position: 'absolute',
    right: Metrics.listItem.badgePadding,
    bottom: Metrics.listItem.badgePadding,
    height: 24,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 5,
    borderRadius: 2,
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
  text: { ...CommonStyles.display09ThumbIndicator, marginLeft: spacing.xxs },
});

const markStyle = StyleSheet.create({
  mark: { width: 20, height: 20 },
  smallMark: { width: 16, height: 16 },
  galleryIndicator: { width: 16, height: 16 },
  videoIndicator: { width: 12, height: 12 },
  markWithText: { flexDirection: 'row', alignItems: 'center', gap: spacing.xxs },
});

/**
 * The feature label's margin scales with the title ratio and drops the fraction: at a ratio of
 * 1.2, 8 * 1.2 = 9.6 gives 9.
 */
const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  secondaryTint: { tintColor: colors.secondaryText },
  feature: {
    width: 28,
    height: 16,
    marginRight: Math.trunc(8 * Metrics.listItem.titleRatio),
    tintColor: colors.highlight,
  },
  markText: { ...CommonStyles.p3Dim, color: colors.secondaryText },
}));
