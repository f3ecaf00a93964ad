/*
 * Draws a promotion as a big or a small card, chosen by the display mode in its data. Both layouts
 * share the button component, the styles and the helper that turns a button into the details of a
 * press. Pressing the card's content sends the main button's details too, and just the press area
 * tells it from a press on the button.
 */
import { Pressable, Text, View } from 'react-native';
import type { ActionButton } from '../../../article/renderObjects/feedRecords';
import { cornerRadius, spacing } from '../../../design/kit/tokens';
import { cardText } from '../../../design/theme/cardText';
import { StyleFactory } from '../../../design/theme/StyleFactory';
import { useThemeStyle } from '../../../design/theme/useThemeStyle';
import { FastImage } from '../../../design/widgets/FastImage';
import type { PromotionListItem } from '../../listTypes';
import { type ActionButtonPress, type CardPressHandler, PressArea } from '../cardPresses';

interface PromotionViewProps {
  listItem: PromotionListItem;
  onPress: CardPressHandler;
}

export function PromotionView(props: PromotionViewProps) {
  // Missing data and unknown modes both end in the default and draw nothing. The two cards read
  // the data without a check of their own, so code that renders them directly must have it at
  // hand.
  switch (props.listItem.data?.displayMode) {
    case 'big_card':
      return <PromotionBigCard {...props} />;
    case 'small_card':
      return <PromotionSmallCard {...props} />;
    default:
      return null;
  }
}

/**
 * Matches nothing but the empty string: a text of spaces, null and undefined give false.
 */
export const isEmptyString = (value: unknown) => value === '';

/**
 * The button's visible text doubles as its id in the press details, so a changed or translated
 * label changes the id as well. Without a button the id is an empty string and the URL is
 * undefined.
 */
const pressOf = (button?: ActionButton): ActionButtonPress => ({
  button_id: button?.text ?? '',
  actionUrl: button?.appUrl,
});

export function PromotionBigCard({ listItem, onPress }: PromotionViewProps) {
  const style = useThemeStyle(themeStyles);
  const { image, title, description, actionButtonMain, actionButtonOther } = listItem.data;
  // React Native asks the deepest view first who takes a touch, so the controls inside still get
  // theirs and this view claims just the rest. The other button sits on the left and the main one
  // on the right, matching the areas they report.
  return (
    // Takes the touches between its controls, which would else open the card.
    <View onStartShouldSetResponder={() => true} style={style.bigCard}>
      <Pressable onPress={() => onPress(PressArea.CARD_CONTENT, pressOf(actionButtonMain))}>
        <FastImage source={{ uri: image }} resizeMode="contain" style={style.image} />
        <View style={style.bigTexts}>
          <Text style={style.title}>{title}</Text>
          <Text style={style.text}>{description}</Text>
        </View>
      </Pressable>
      <View style={style.buttons}>
        <PromotionButton
          button={actionButtonOther}
          isMain={false}
          onPress={() => onPress(PressArea.ACTION_BUTTON_LEFT, pressOf(actionButtonOther))}
        />
        <PromotionButton
          button={actionButtonMain}
          isMain
          onPress={() => onPress(PressArea.ACTION_BUTTON_RIGHT, pressOf(actionButtonMain))}
        />
      </View>
    </View>
  );
}

export function PromotionSmallCard({ listItem, onPress }: PromotionViewProps) {
  const style = useThemeStyle(themeStyles);
  const { title, textFields = [], actionButtonMain } = listItem.data;
  // Empty fields are dropped before joining so that they leave no blank lines: 'A', '' and 'B'
  // become two lines, A and B. If nothing remains, the text element is left out, and with it the
  // gap it would take.
  const text = textFields.filter((field) => !isEmptyString(field)).join('\n');
  // The whole card is pressable here, yet a touch on the button inside goes to the button alone,
  // as the inner responder wins.
  return (
    <Pressable
      onPress={() => onPress(PressArea.CARD_CONTENT, pressOf(actionButtonMain))}
      style={style.smallCard}
    >
      <Text style={style.title}>{title}</Text>
      {text !== '' && <Text style={style.text}>{text}</Text>}
      <View style={style.mainButtonRow}>
        <PromotionButton
          button={actionButtonMain}
          isMain
          onPress={() => onPress(PressArea.ACTION_BUTTON_MAIN, pressOf(actionButtonMain))}
        />
      </View>
    </Pressable>
  );
}

interface PromotionButtonProps {
  button?: ActionButton;
  isMain: boolean;
  onPress: () => void;
}

function PromotionButton({ button, isMain, onPress }: PromotionButtonProps) {
  const style = useThemeStyle(themeStyles);
  // The label keeps its size when the system font grows and is cut to one line, which holds the
  // button near its minimum height.
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={[style.button, isMain ? style.mainButton : style.otherButton]}
    >
      <Text
        allowFontScaling={false}
        numberOfLines={1}
        style={[style.buttonText, isMain ? style.mainButtonText : style.otherButtonText]}
      >
        {button?.text}
      </Text>
    </Pressable>
  );
}

/**
 * The flex on the button splits the big card's row into equal halves and lets the small card's
 * single button fill its row. The other button's colours are fixed and don't follow the theme.
 */
const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  bigCard: { borderTopLeftRadius: 10, borderTopRightRadius: 10, overflow: 'hidden' },
  image: { width: '100%', aspectRatio: 16 / 9, backgroundColor: colors.imageBackground },
  bigTexts: { gap: spacing.xxs, paddingHorizontal: spacing.m, paddingTop: spacing.m },
  title: { ...cardText(20, 28, 'medium'), color: colors.promotionCardPrimary },
  text: { ...cardText(16, 24), color: colors.promotionCardPrimary },
  buttons: { flexDirection: 'row', gap: spacing.xs, padding: spacing.m },
  smallCard: { gap: spacing.xs, padding: spacing.m },
  mainButtonRow: { flexDirection: 'row', marginTop: spacing.xxs },
  button: {
    flex: 1,
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: spacing.s,
    paddingVertical: spacing.xs,
    borderRadius: cornerRadius.l,
  },
  buttonText: { ...cardText(16, 24, 'medium'), textAlign: 'center' },
  mainButton: { backgroundColor: colors.highlight },
  mainButtonText: { color: colors.highlightPrimaryText },
  otherButton: { backgroundColor: '#f2f2f2' },
  otherButtonText: { color: 'rgba(0, 0, 0, 0.78)' },
}));
