/*
 * Draws the notification's message and, when there is a first image, a bordered card below it with
 * that image in its wide form beside the name from the data. The styles are built by createStyle
 * from the design kit, so they follow the theme. Without an image the whole card is left out, and
 * the name goes with it.
 */
import { StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../../design/kit';
import { getMultiplier } from '../../../design/theme/getMultiplier';
import type { NotificationEntry } from '../notificationGroup';
import { NotificationMessage } from './NotificationMessage';
import { NotificationPicture } from './NotificationPicture';

/** The message over a small card of the article that it is about. */
export function ArticleContentView({ notification }: { notification: NotificationEntry }) {
  const { style } = useAppDesign(createStyle);
  // Both fields are optional, hence the chained reads below. Values in data are typed unknown, so
  // refName is tested first and then turned into a string; a missing or empty one leaves the
  // picture alone in the card.
  const { data, images } = notification;
  return (
    <View>
      <NotificationMessage {...notification} />
      {images?.[0] && (
        <View style={style.card}>
          <NotificationPicture isWide image={images[0]} />
          {Boolean(data?.refName) && (
            <Text maxFontSizeMultiplier={getMultiplier(style.name, 6)} numberOfLines={2} style={style.name}>
              {String(data?.refName)}
            </Text>
          )}
        </View>
      )}
    </View>
  );
}

/**
 * flex: 1 gives the name the width that the picture leaves in the row, so a long name wraps and is
 * cut after its second line instead of running out of the card.
 */
const createStyle = ({ cornerRadius, spacing, stroke, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.s,
      marginTop: spacing.xs,
      padding: spacing.xs,
      borderWidth: stroke.s,
      borderColor: colors.stroke.S1,
      borderRadius: cornerRadius.m,
      backgroundColor: colors.background.L2,
    },
    name: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B4,
      flex: 1,
      color: colors.typographyAndIcon.S1,
    },
  });
