/*
 * Stacks an optional one-line title, the message and an optional extra node.
 * NotificationItemContent uses it for styles that have no view of their own, and ButtonContentView
 * builds on it by passing its button in.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../../design/kit';
import { getMultiplier } from '../../../design/theme/getMultiplier';
import type { NotificationEntry } from '../notificationGroup';
import { NotificationMessage } from './NotificationMessage';

interface GeneralContentViewProps {
  notification: NotificationEntry;
  /**
   * Drawn last, under the message; undefined or false adds nothing.
   */
  button?: ReactNode;
}

export function GeneralContentView({ notification, button }: GeneralContentViewProps) {
  const { style } = useAppDesign(createStyle);
  // An empty title is left out like a missing one, so no blank line stands above the message.
  const { title } = notification;
  return (
    <View>
      {Boolean(title) && (
        <Text maxFontSizeMultiplier={getMultiplier(style.title, 6)} numberOfLines={1} style={style.title}>
          {title}
        </Text>
      )}
      <NotificationMessage {...notification} />
      {button}
    </View>
  );
}

const createStyle = ({ theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    title: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H6,
      color: colors.typographyAndIcon.P1,
    },
  });
