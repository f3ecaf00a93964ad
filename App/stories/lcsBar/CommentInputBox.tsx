/*
 * Draws a button in the shape of a text field; nothing can be typed into it, and a press is handed
 * to the caller. The default look comes from the app's design, and the caller's styles are laid
 * over it.
 */
import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import { accessibilityLabels, spokenText, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { useIsNarrow } from '../../design/styles/useIsNarrow';
import { t } from '../../localisation/i18n';
import type { LCSBarStyle } from './lcsBarStyle';

interface CommentInputBoxProps {
  onPress?: () => void;
  /**
   * Blocks presses and fades the box, which stays in its place.
   */
  disableComment?: boolean;
  /**
   * These come last in the style lists, so they win over the defaults, the faded opacity included.
   */
  lcsBarCommentInputStyle?: Pick<LCSBarStyle, 'inputContainer' | 'inputPlaceholder'>;
}

/** Looks like an input and opens the comments to write one. */
export function CommentInputBox({
  onPress,
  disableComment = false,
  lcsBarCommentInputStyle,
}: CommentInputBoxProps) {
  const { style } = useAppDesign(createStyle);
  // On a narrow screen the text doesn't grow with the reader's font setting. Elsewhere it grows up
  // to the limit: a setting of 2 still gives 1.3, because the box has a fixed height and one line.
  const isNarrow = useIsNarrow();
  return (
    <TouchableOpacity
      {...testProps(accessibilityLabels.LCS_BAR.COMMENT_INPUT_BOX)}
      {...spokenText(t('commentInputPlaceholder'))}
      accessibilityRole="button"
      disabled={disableComment}
      hitSlop={HIT_SLOP}
      onPress={onPress}
      style={[style.box, disableComment && style.disabled, lcsBarCommentInputStyle?.inputContainer]}
    >
      <Text
        maxFontSizeMultiplier={isNarrow ? 1 : MAX_GROWTH}
        numberOfLines={1}
        style={[style.placeholder, lcsBarCommentInputStyle?.inputPlaceholder]}
      >
        {t('commentInputPlaceholder')}
      </Text>
    </TouchableOpacity>
  );
}

/**
 * Adds to the box's height of 32, so that a touch counts over 8 + 32 + 8 = 48 points.
 */
const HIT_SLOP = { top: 8, bottom: 8 };
/** What still fits into the box. */
const MAX_GROWTH = 1.3;

const createStyle = ({ spacing, stroke, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    box: {
      flex: 1,
      height: 32,
      justifyContent: 'center',
      paddingHorizontal: spacing.xs,
      borderWidth: stroke.s,
      borderRadius: 15,
      borderColor: colors.typographyAndIcon.S3,
    },
    disabled: { opacity: 0.4 },
    placeholder: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      color: colors.typographyAndIcon.S1,
    },
  });
