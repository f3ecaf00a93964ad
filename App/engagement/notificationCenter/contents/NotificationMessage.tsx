/*
 * Shows a notification's message in at most two lines, after transformMessage has worked on it
 * with the notification's data. The content views draw their message through it, directly or by
 * way of another view.
 */
import { StyleSheet, Text } from 'react-native';
import { type AppDesign, useAppDesign } from '../../../design/kit';
import { getMultiplier } from '../../../design/theme/getMultiplier';
import type { NotificationEntry } from '../notificationGroup';
import { transformMessage } from '../transformMessage';

export function NotificationMessage({ data, message }: NotificationEntry) {
  const { style } = useAppDesign(createStyle);
  // A missing or empty message draws nothing. The check must stay below the hook, because React
  // needs the same hooks in the same order on each render.
  if (!message) return null;
  return (
    <Text maxFontSizeMultiplier={getMultiplier(style.text, 6)} numberOfLines={2} style={style.text}>
      {transformMessage(message, data)}
    </Text>
  );
}

const createStyle = ({ theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    text: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      flexShrink: 1,
      color: colors.typographyAndIcon.P2,
    },
  });
