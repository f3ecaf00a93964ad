/*
 * Draws a business unit card: a wide image, its texts and a button on the last text line. The
 * button reports ACTION_BUTTON_MAIN with its label and link, which the dispatcher turns into
 * onPressActionButton. Image and texts are given no press handler, so a touch on them falls to the
 * surrounding card.
 */
import { Pressable, Text, View } from 'react-native';
import { spacing } from '../../../design/kit/tokens';
import { cardText } from '../../../design/theme/cardText';
import { StyleFactory } from '../../../design/theme/StyleFactory';
import { useThemeStyle } from '../../../design/theme/useThemeStyle';
import { FastImage } from '../../../design/widgets/FastImage';
import { Images } from '../../../Images/images';
import type { BuCardListItem } from '../../listTypes';
import { type ActionButtonPress, type CardPressHandler, PressArea } from '../cardPresses';

interface BuViewProps {
  listItem: BuCardListItem;
  onPress: CardPressHandler;
}

/** One of the service's business units with a way into it. */
export function BuView({ listItem, onPress }: BuViewProps) {
  const style = useThemeStyle(themeStyles);
  // Data may be missing; the empty object then leaves the fields undefined, and the card draws
  // without texts instead of failing.
  const { title, description, thumbnails, actionButtonText = '', actionLink } = listItem.data ?? {};
  const image = thumbnails?.[0]?.url;
  // Made once and placed in one of two spots. With a description the title has its own line and
  // the description stands beside the button; without one the title takes that place and needs
  // flex to fill the line up to the button.
  const titleText = (
    <Text numberOfLines={2} style={[style.title, description ? undefined : style.besideButton]}>
      {title}
    </Text>
  );
  return (
    <View>
      <FastImage
        source={{ uri: image }}
        defaultSource={Images.thumbPlaceHolder_l}
        resizeMode="cover"
        style={style.image}
      />
      <View style={style.texts}>
        {description ? titleText : null}
        <View style={style.buttonLine}>
          {description ? (
            <Text numberOfLines={1} style={[style.description, style.besideButton]}>
              {description}
            </Text>
          ) : (
            titleText
          )}
          <Pressable
            accessibilityRole="button"
            hitSlop={spacing.xs}
            onPress={() =>
              onPress(PressArea.ACTION_BUTTON_MAIN, {
                button_id: actionButtonText,
                actionUrl: actionLink ?? '',
              } satisfies ActionButtonPress)
            }
            style={style.button}
          >
            <Text allowFontScaling={false} numberOfLines={1} style={style.buttonText}>
              {actionButtonText}
            </Text>
          </Pressable>
        </View>
      </View>
      <View style={style.divider} />
    </View>
  );
}

/**
 * The image height follows from the width: 320 wide gives 320 * 9 / 16 = 180. The button is 60 to
 * 100 wide, and as its label has one line, a longer one is cut off.
 */
const themeStyles = StyleFactory.createStyle(({ colors, style }) => ({
  image: { width: '100%', aspectRatio: 16 / 9, backgroundColor: colors.imageBackground },
  texts: { gap: spacing.xxs, paddingHorizontal: spacing.s, paddingTop: spacing.s },
  title: { ...cardText(16, 24, 'medium'), color: colors.primaryText },
  description: { ...cardText(14, 20), color: colors.secondaryText },
  besideButton: { flex: 1 },
  buttonLine: { flexDirection: 'row', alignItems: 'center', gap: spacing.s },
  button: {
    minWidth: 60,
    maxWidth: 100,
    paddingHorizontal: spacing.s,
    paddingVertical: 6,
    borderRadius: 16,
    backgroundColor: colors.highlight,
  },
  buttonText: { ...cardText(14, 20, 'medium'), textAlign: 'center', color: 'white' },
  divider: { ...style.divider, marginTop: spacing.xs },
}));
