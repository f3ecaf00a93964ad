/*
 * Shows up to five lines of a text, and a button for the rest if there is more. To find out, it
 * draws the text a second time, whole and invisible, and compares the two heights; the second copy
 * goes once it is measured. The heights aren't reset for another text, so a caller that changes it
 * should change the `key` as well.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { t } from '../../localisation/i18n';

const LINES = 5;
/** No shorter text without breaks fills the lines, on any phone and in any size. */
const SHORT_LENGTH = 30;

/** A text that is cut when it is long, until the reader wants all of it. */
export function ReadMoreText({ text, style: textStyle }: { text: string; style: StyleProp<TextStyle> }) {
  const { style } = useAppDesign(createStyle);
  const [isOpen, setIsOpen] = useState(false);
  // In both heights 0 means not measured yet.
  const [cutHeight, setCutHeight] = useState(0);
  const [fullHeight, setFullHeight] = useState(0);
  const canBeLong = text.length > SHORT_LENGTH || text.includes('\n');
  // With 100 for the cut text, a full height of 160 brings the button and 100.5 doesn't:
  // differences up to 1 count as rounding.
  const isCut = !isOpen && cutHeight > 0 && fullHeight > cutHeight + 1;
  // Both copies need the same multiplier, or their heights couldn't be compared.
  const maxFontSizeMultiplier = getMultiplier(StyleSheet.flatten(textStyle));

  return (
    <View>
      <Text
        maxFontSizeMultiplier={maxFontSizeMultiplier}
        numberOfLines={isOpen ? undefined : LINES}
        style={textStyle}
        onLayout={({ nativeEvent }) => setCutHeight(nativeEvent.layout.height)}
      >
        {text}
      </Text>
      {canBeLong && fullHeight === 0 && (
        <Text
          aria-hidden
          accessible={false}
          importantForAccessibility="no-hide-descendants"
          maxFontSizeMultiplier={maxFontSizeMultiplier}
          style={[textStyle, style.measured]}
          onLayout={({ nativeEvent }) => setFullHeight(nativeEvent.layout.height)}
        >
          {text}
        </Text>
      )}
      {isCut && (
        <Text
          accessibilityRole="button"
          maxFontSizeMultiplier={getMultiplier(style.more)}
          style={style.more}
          onPress={() => setIsOpen(true)}
        >
          {`${t('commentKit.readMore')}...`}
        </Text>
      )}
    </View>
  );
}

/**
 * `left` and `right` at 0 give the measured copy the width of the visible one, so its lines break
 * alike.
 */
const createStyle = ({ theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    measured: { position: 'absolute', left: 0, right: 0, opacity: 0, pointerEvents: 'none' },
    more: {
      ...typography.font.regular,
      alignSelf: 'flex-start',
      fontSize: typography.size.s,
      lineHeight: typography.lineHeight.m,
      color: colors.button.P1,
    },
  });
