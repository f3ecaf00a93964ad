/*
 * Draws the card of an alert: an optional picture, a scrolling area for the two messages, a row
 * with one or two buttons and, on a cancelable alert, a close cross. The card changes nothing
 * about the alert itself; it reports presses through three callbacks and leaves their effects to
 * its owner. The state it keeps is two measured heights, which come from the scroll view's
 * callbacks and decide in turn whether that view may scroll.
 */
import { useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { accessibilityLabels, spokenText, testProps } from '../accessibility/testProps';
import { type AppDesign, darkColor, lightColor, useAppDesign } from '../kit';
import { getMultiplier } from '../theme/getMultiplier';
import type { PopUpAlertProps } from './popUpAlertState';

/**
 * Both the cap on the message area in the styles and the height assumed for that area until its
 * first layout.
 */
const scrollViewMaxHeight = 350;
const { POPUP_ALERT } = accessibilityLabels;

/**
 * The callbacks get no arguments, so the owner has to know which alert is open when one of them
 * runs.
 */
interface PopUpAlertCardProps {
  alert: PopUpAlertProps;
  onCancel: () => void;
  onPressNegative: () => void;
  onPressPositive: () => void;
}

/**
 * The negative button needs a text to appear, whereas the positive one is drawn in any case. Both
 * have the same flex share, so a lone positive button fills the whole row.
 */
export function PopUpAlertCard({ alert, onCancel, onPressNegative, onPressPositive }: PopUpAlertCardProps) {
  const { style, typography } = useAppDesign(createStyle);
  // Starts at 0, so the area counts as not scrollable until the content has been measured.
  const [contentHeight, setContentHeight] = useState(0);
  // Follows the laid-out height, which drops below the cap for a short message or in a low window.
  // Content of 300 in an area squeezed to 250 therefore scrolls, although it is under 350. A
  // single pixel of excess doesn't count: 351 in 350 stays fixed, 352 scrolls.
  const [areaHeight, setAreaHeight] = useState(scrollViewMaxHeight);
  // The two are rounded to whole pixels each for itself.
  const isScrollable = contentHeight > areaHeight + 1;
  const { alertName, icon, largeMessage, message, negativeText, positiveText } = alert;
  // Puts the alert's name before the part, so that the buttons of different alerts can be told
  // apart: an alert named "test" gets "test-positive-button". Without a name the part stands
  // alone.
  const label = (part: string) => testProps(alertName ? `${alertName}-${part}` : part);

  // The Boolean() guards turn an empty text into false. The text itself would otherwise become a
  // child of a View, which can't hold bare strings.
  return (
    <View accessibilityViewIsModal style={style.card}>
      {Boolean(icon) && (
        <Image
          source={typeof icon === 'string' ? { uri: icon } : icon}
          style={alert.isLargeImage ? style.largeImage : style.icon}
        />
      )}
      <ScrollView
        accessibilityLiveRegion="polite"
        style={style.messageArea}
        contentContainerStyle={style.messageContent}
        scrollEnabled={isScrollable}
        showsVerticalScrollIndicator={isScrollable}
        onContentSizeChange={(_width, height) => setContentHeight(height)}
        onLayout={({ nativeEvent }) => setAreaHeight(nativeEvent.layout.height)}
      >
        {Boolean(largeMessage) && (
          <Text allowFontScaling={false} style={style.largeMessage}>
            {largeMessage}
          </Text>
        )}
        {Boolean(message) && (
          <Text
            maxFontSizeMultiplier={getMultiplier(typography.sizeAndSpacing.body.B3, 6)}
            style={style.message}
          >
            {message}
          </Text>
        )}
      </ScrollView>
      <View style={style.buttons}>
        {Boolean(negativeText) && (
          <Pressable
            {...label(POPUP_ALERT.NEGATIVE_BTN)}
            {...spokenText(negativeText)}
            accessibilityRole="button"
            style={[style.button, style.divided]}
            onPress={onPressNegative}
          >
            <Text allowFontScaling={false} numberOfLines={1} style={[style.caption, style.negativeCaption]}>
              {negativeText}
            </Text>
          </Pressable>
        )}
        <Pressable
          {...label(POPUP_ALERT.POSITIVE_BTN)}
          {...spokenText(positiveText)}
          accessibilityRole="button"
          style={style.button}
          onPress={onPressPositive}
        >
          <Text allowFontScaling={false} numberOfLines={1} style={[style.caption, style.positiveCaption]}>
            {positiveText}
          </Text>
        </Pressable>
      </View>
      {alert.cancelable && (
        <Pressable
          {...label(POPUP_ALERT.CLOSE_BTN)}
          {...spokenText(t('close'))}
          accessibilityRole="button"
          hitSlop={12}
          style={style.cross}
          onPress={onCancel}
        >
          <Image source={Images.icoCloseDim} style={style.crossIcon} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * A ScrollView grows by default; flexGrow 0 takes that away, so a short message makes a low card.
 * The large image is as wide as the card, and overflow "hidden" clips it to the rounded corners.
 * The line between the buttons belongs to the negative one and so goes away with it.
 */
const createStyle = ({ sizing, stroke, theme: { colors, colorScheme }, typography }: AppDesign) =>
  StyleSheet.create({
    card: {
      width: 300,
      // In a low window the message gives way, so that the buttons stay in reach.
      flexShrink: 1,
      borderRadius: 5,
      overflow: 'hidden',
      backgroundColor: colors.background.L4,
    },
    icon: { width: 160, height: 160, marginTop: 40, alignSelf: 'center', resizeMode: 'contain' },
    largeImage: { width: 300, height: 221 },
    messageArea: { flexGrow: 0, maxHeight: scrollViewMaxHeight },
    messageContent: { padding: 20 },
    largeMessage: {
      ...typography.font.medium,
      fontSize: typography.size.xl,
      lineHeight: typography.lineHeight.xl,
      textAlign: 'justify',
      color: colors.button.P1,
      marginBottom: 8,
    },
    message: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      textAlign: 'center',
      color: colors.typographyAndIcon.P2,
    },
    buttons: {
      flexDirection: 'row',
      height: 50,
      borderTopWidth: stroke.s,
      borderTopColor: colors.stroke.S1,
    },
    button: { flex: 1, justifyContent: 'center', paddingHorizontal: 8 },
    divided: { borderRightWidth: stroke.s, borderRightColor: colors.stroke.S1 },
    caption: { ...typography.font.regular, ...typography.sizeAndSpacing.body.B2, textAlign: 'center' },
    negativeCaption: {
      color: colorScheme === 'dark' ? darkColor.typographyAndIcon.S1 : lightColor.typographyAndIcon.S2,
    },
    positiveCaption: { color: colors.button.P1 },
    cross: { position: 'absolute', top: 8, right: 8 },
    crossIcon: { width: sizing.s, height: sizing.s },
  });
