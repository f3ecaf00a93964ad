/*
 * Shows the general layout with a button under the message, labelled by the text in the
 * notification's data. A press goes to the handler that the caller hands in, so what it leads to
 * is decided outside. Without a label there is no button, and the result is the same as
 * GeneralContentView alone.
 */
import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import { type AppDesign, useAppDesign } from '../../../design/kit';
import { getMultiplier } from '../../../design/theme/getMultiplier';
import type { NotificationEntry } from '../notificationGroup';
import { GeneralContentView } from './GeneralContentView';

interface ButtonContentViewProps {
  notification: NotificationEntry;
  onPress: () => void;
}

export function ButtonContentView({ notification, onPress }: ButtonContentViewProps) {
  const { style } = useAppDesign(createStyle);
  const buttonText = notification.data?.buttonText;
  // Boolean() keeps a value such as 0 from being handed on as a child: React Native throws on bare
  // text outside a Text, while false draws nothing.
  const button = Boolean(buttonText) && (
    <TouchableOpacity accessibilityRole="button" style={style.button} onPress={onPress}>
      <Text maxFontSizeMultiplier={getMultiplier(style.text, 6)} numberOfLines={1} style={style.text}>
        {String(buttonText)}
      </Text>
    </TouchableOpacity>
  );
  return <GeneralContentView notification={notification} button={button} />;
}

/**
 * alignSelf keeps the button as narrow as its label instead of stretching it, and maxWidth stops a
 * long label at the width of the column, where its single line is cut.
 */
const createStyle = ({ spacing, stroke, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    button: {
      alignSelf: 'flex-end',
      maxWidth: '100%',
      marginTop: spacing.xs,
      paddingHorizontal: spacing.m,
      paddingVertical: spacing.xxs,
      borderWidth: stroke.s,
      borderColor: colors.button.P1,
      borderRadius: 100,
    },
    text: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B3,
      color: colors.typographyAndIcon.F1,
    },
  });
