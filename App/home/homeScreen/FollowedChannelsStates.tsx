/*
 * Shows what stands in the followed-channels tab when there is no feed to list: one view for
 * guests and one for members without channels. Both build on the same column, picture, message and
 * pill button, and leave each action to the caller's callbacks. The column fills at least the
 * height of the scroll view, so the picture can stretch or shrink with the screen, and it scrolls
 * once the texts and buttons alone no longer fit.
 */
import { Image, ScrollView, Text, TouchableOpacity } from 'react-native';
import { spacing } from '../../design/kit';
import { Metrics } from '../../design/styles/Metrics';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { ThemedImage } from '../../design/widgets/ThemedImage';
import { Images } from '../../Images/images';
import { ThemeImages } from '../../Images/themeImages';
import { t } from '../../localisation/i18n';

/** The followed-channels tab of a reader who isn't logged in. */
export function Guest({ onPressLogin }: { onPressLogin: () => void }) {
  const style = useThemeStyle(themeStyles);
  return (
    <ScrollView contentContainerStyle={style.column}>
      <ThemedImage source={ThemeImages.emptyStateNews} style={style.guestPicture} />
      <Message text={t('myContent.notLoginMessage')} />
      <PillButton label={t('loginBtn')} onPress={onPressLogin} />
    </ScrollView>
  );
}

/**
 * Two ways out of the empty tab: the bar at the top leads to the management of subscriptions, the
 * button at the bottom back to the recommendations.
 */
interface EmptySubscriptionProps {
  onPressOpenSubscriptionManagement: () => void;
  onPressBackToRecommendation: () => void;
}

/** The followed-channels tab of a member who follows none. */
export function EmptySubscription({
  onPressOpenSubscriptionManagement,
  onPressBackToRecommendation,
}: EmptySubscriptionProps) {
  const style = useThemeStyle(themeStyles);
  return (
    <ScrollView contentContainerStyle={style.column}>
      <TouchableOpacity
        accessibilityRole="button"
        onPress={onPressOpenSubscriptionManagement}
        style={style.managementBar}
      >
        <Text maxFontSizeMultiplier={getMultiplier(managementText)} style={style.managementText}>
          {t('myContent.goToSubscriptionManagementMessage')}
        </Text>
        <Image source={Images.icoArrowRight} style={style.managementArrow} />
      </TouchableOpacity>
      <ThemedImage source={ThemeImages.emptyStateNews} style={style.emptyPicture} />
      <Message text={t('myContent.emptyMessage')} />
      <PillButton label={t('myContent.btnBackToRecommendation')} onPress={onPressBackToRecommendation} />
    </ScrollView>
  );
}

/**
 * The text grows with the reader's font setting up to the limit that `getMultiplier` works out
 * from the same font record that styles it.
 */
function Message({ text }: { text: string }) {
  const style = useThemeStyle(themeStyles);
  return (
    <Text maxFontSizeMultiplier={getMultiplier(messageText)} style={style.message}>
      {text}
    </Text>
  );
}

/**
 * The label ignores the reader's font setting, because the button has a fixed height of 40. Its
 * width starts at 144 and grows with a longer label.
 */
function PillButton({ label, onPress }: { label: string; onPress: () => void }) {
  const style = useThemeStyle(themeStyles);
  return (
    <TouchableOpacity accessibilityRole="button" onPress={onPress} style={style.button}>
      <Text allowFontScaling={false} style={style.buttonText}>
        {label}
      </Text>
    </TouchableOpacity>
  );
}

/** Takes what room a short screen leaves. */
const picture = { width: 213, height: 0, flexGrow: 1, maxHeight: 213, resizeMode: 'contain' } as const;
/**
 * Kept apart from the sheet because the style and the scaling limit both need it; a size changed
 * in the sheet alone would leave the limit based on the old one.
 */
const messageText = { fontFamily: 'PingFangHK-Regular', fontSize: 16, lineHeight: 24 };
const managementText = { fontFamily: 'PingFangHK-Medium', fontSize: 16, lineHeight: 24 };

/**
 * Built from the current theme's colours and shared by the four components above, which read it
 * when they render and so may stand before it. The top padding keeps the content below the header
 * that lies over the tab. `picture` starts at height 0 and grows into the spare room: with 150
 * points left it is 150 high, with 400 it stops at 213. The management bar stretches to the
 * column's width although the other children are centred. Its arrow is tinted white in the dark
 * theme and otherwise keeps the colours of the image.
 */
const themeStyles = StyleFactory.createStyle(({ colors, name }) => ({
  column: {
    flexGrow: 1,
    alignItems: 'center',
    paddingTop: Metrics.headerFullHeight,
    paddingBottom: spacing.m,
    paddingHorizontal: Metrics.xxsmallSpace,
  },
  guestPicture: { ...picture, marginTop: 64 },
  emptyPicture: { ...picture, marginTop: 36 },
  message: { ...messageText, marginTop: 8, textAlign: 'center', color: colors.secondaryText },
  button: {
    height: 40,
    minWidth: 144,
    marginTop: 24,
    paddingHorizontal: spacing.l,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.highlight,
  },
  buttonText: {
    fontFamily: 'PingFangHK-Medium',
    fontSize: 16,
    lineHeight: 24,
    color: '#FFFFFF',
  },
  managementBar: {
    alignSelf: 'stretch',
    height: 40,
    marginTop: 4,
    paddingHorizontal: spacing.m,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: colors.myContentChannelMessageBorderColor,
    backgroundColor: colors.myContentChannelMessageBackgrounColor,
  },
  managementText: { ...managementText, flex: 1, color: colors.myContentChannelMessageColor },
  managementArrow: { width: 20, height: 20, tintColor: name === 'dark' ? '#FFFFFF' : undefined },
}));
