/*
 * Lays a card with an icon, a label and a button over a background picture. The name fills both
 * texts, and opening the page is left to `onPress`. The background is positioned absolutely and
 * drawn first, so the card lies on top and a shift of the background doesn't move it.
 */
import {
  Image,
  type StyleProp,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { type AppDesign, darkColor, lightColor, useAppDesign } from '../../design/kit';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';

interface DefaultWebViewProps {
  name: string;
  onPress: () => void;
  /**
   * Missing or empty, it gives way to the default channel picture.
   */
  iconUrl?: string;
  /** Shifts the background. */
  style?: StyleProp<ViewStyle>;
}

/** A card that invites the reader to open a web page. */
export function DefaultWebView({ name, onPress, iconUrl, style: backgroundStyle }: DefaultWebViewProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <View style={style.container}>
      <View style={[style.background, backgroundStyle]}>
        <Image source={Images.defaultWebviewBg} style={style.backgroundImage} />
      </View>
      <View style={style.card}>
        <Image source={iconUrl ? { uri: iconUrl } : Images.defaultChannelAvatar} style={style.icon} />
        <Text style={style.label}>{t('channelDetail.webviewDefaultLabel', { name })}</Text>
        <TouchableOpacity accessibilityRole="button" onPress={onPress} style={style.button}>
          <Text numberOfLines={1} style={style.buttonText}>
            {t('channelDetail.webviewDefaultBtn', { name })}
          </Text>
        </TouchableOpacity>
      </View>
    </View>
  );
}

const ICON_SIZE = 64;
/**
 * How far the icon sticks out above the card. Of its 64 points, 34 stay inside; with the card's
 * top at 150 the icon runs from 120 to 184.
 */
const ICON_RISE = 30;

/**
 * Colours come from the fixed light and dark palettes rather than from the current theme, so the
 * card stays white with dark-theme white on its button in either theme. The background picture is
 * a square as wide as the screen. In the card of fixed height, `flex: 1` lets the label take the
 * spare room, which keeps the button at the bottom edge.
 */
const createStyle = ({ cornerRadius, screenSize, shadow, spacing, typography }: AppDesign) =>
  StyleSheet.create({
    container: { flex: 1 },
    background: { position: 'absolute', top: 0, left: 0 },
    backgroundImage: { width: screenSize.width, height: screenSize.width },
    card: {
      ...shadow.m,
      height: 171,
      marginTop: 150,
      marginHorizontal: 26,
      paddingHorizontal: spacing.m,
      alignItems: 'center',
      borderRadius: cornerRadius.m,
      backgroundColor: lightColor.static.white,
    },
    icon: { width: ICON_SIZE, height: ICON_SIZE, marginTop: -ICON_RISE, borderRadius: cornerRadius.m },
    label: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      flex: 1,
      marginTop: spacing.m,
      textAlign: 'center',
      color: lightColor.typographyAndIcon.P2,
    },
    button: {
      width: 168,
      height: 32,
      marginBottom: spacing.m,
      paddingHorizontal: spacing.s,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 16,
      backgroundColor: lightColor.button.P1,
    },
    buttonText: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B3,
      color: darkColor.static.white,
    },
  });
