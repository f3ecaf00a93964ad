/*
 * Draws a line with a cross and a short text above the input while a comment is edited, answered
 * or reported, and nothing in the other modes. It holds no state: mode and comment come from the
 * editor state, and the cross merely calls `onCancel`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { ActionButton } from './ActionButton';
import { EditorMode, type EditorState } from './editorState';

interface StateBarProps {
  editorState: EditorState;
  onCancel: () => void;
}

/** Says what the text will be when it isn't a new comment. */
export function StateBar({ editorState: { comment, mode }, onCancel }: StateBarProps) {
  // The hook stands before the early return because hooks have to run in the same order on each
  // render, whatever the mode.
  const { style } = useAppDesign(createStyle);
  if (mode !== EditorMode.Edit && mode !== EditorMode.Reply && mode !== EditorMode.Report) return null;
  // Without a comment the name is empty and the bar is still drawn.
  const name = comment?.userName ?? '';
  return (
    <View style={style.bar}>
      <ActionButton
        imageSource={Images.cross}
        darkImageSource={Images.crossWhite}
        testPropsId={t('cancel')}
        imageStyle={style.cross}
        onPress={onCancel}
      />
      <Text numberOfLines={1} maxFontSizeMultiplier={getMultiplier(style.text, 6)} style={style.text}>
        {mode === EditorMode.Edit && t('commentKit.editComment')}
        {mode === EditorMode.Report && t('commentKit.pendingReportUser', { name })}
        {mode === EditorMode.Reply && (
          <>
            {t('commentKit.replyTo')} <Text style={style.name}>@{name}</Text>
          </>
        )}
      </Text>
    </View>
  );
}

/**
 * `text` takes the width that the cross leaves, and as it is held to one line, a long name is cut
 * off there.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.xs,
      paddingTop: spacing.xs,
      paddingHorizontal: spacing.s,
    },
    cross: { width: 16, height: 16 },
    text: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      flex: 1,
      color: colors.typographyAndIcon.P2,
    },
    name: typography.font.medium,
  });
