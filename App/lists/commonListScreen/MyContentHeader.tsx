/*
 * Draws a pressable bar with an arrow, the number of followed channels and a message; where it
 * leads is up to onPress. The two text styles serve both the style sheet and the limits on font
 * scaling, so they stand apart from the themed styles.
 */
import { Image, Pressable, Text, View } from 'react-native';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';

interface MyContentHeaderProps {
  onPress: () => void;
  /** How many followed channels the channel menu holds. */
  subscriptionsCount: number;
}

/** Leads from the followed channels' feed to the screen where the reader manages them. */
export function MyContentHeader({ onPress, subscriptionsCount }: MyContentHeaderProps) {
  const style = useThemeStyle(themeStyles);
  // The container is a reversed row, so the children are listed from right to left: the arrow
  // stands at the right edge, the count beside it, and the message fills the rest. The comparison
  // with 0 yields false for an empty menu; a bare 0 would be rendered outside a Text, which React
  // Native does not allow.
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={style.channelTouchableContainer}>
      <View style={style.channelMessageContainer}>
        <Image source={Images.icoArrowRight} style={style.channelMessageArrow} />
        {subscriptionsCount > 0 && (
          <Text maxFontSizeMultiplier={getMultiplier(countText, 2)} style={style.subscriptionCount}>
            {subscriptionsCount}
          </Text>
        )}
        <Text maxFontSizeMultiplier={getMultiplier(messageText, 6)} style={style.channelMessage}>
          {t('myContent.goToSubscriptionManagementMessageInArticleList')}
        </Text>
      </View>
    </Pressable>
  );
}

/**
 * Spread into the style and passed to getMultiplier, so a change of size or line height here
 * reaches both.
 */
const countText = { fontFamily: 'PingFangHK-Regular', fontSize: 16, lineHeight: 24 };
const messageText = { fontFamily: 'PingFangHK-Medium', fontSize: 16, lineHeight: 24 };

/**
 * The bar stays 40 high whatever the font scale, so its texts need their limits. Only the theme
 * named 'dark' tints the arrow; undefined leaves the picture its own colour.
 */
const themeStyles = StyleFactory.createStyle(({ name, colors }) => ({
  channelTouchableContainer: {
    maxWidth: '100%',
    height: 40,
    marginHorizontal: 8,
    marginTop: 5,
    marginBottom: 8,
    borderRadius: 8,
    justifyContent: 'center',
    backgroundColor: colors.myContentChannelMessageBackgrounColor,
  },
  channelMessageContainer: { flexDirection: 'row-reverse', alignItems: 'center', marginHorizontal: 16 },
  channelMessageArrow: { width: 20, height: 20, tintColor: name === 'dark' ? '#FFFFFF' : undefined },
  subscriptionCount: { ...countText, marginRight: 4, color: colors.myContentChannelMessageColor },
  channelMessage: { ...messageText, flex: 1, textAlign: 'left', color: colors.myContentChannelMessageColor },
}));
