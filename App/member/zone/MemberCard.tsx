/*
 * Draws an offer or a reward as a half-width card with a picture, title, optional description,
 * price lines and a button. A press on the card and a press on its button both go to onPressCard,
 * told apart by the last argument. The caller's two flags choose between the layout for offers and
 * the one for rewards.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { useIsNarrow } from '../../design/styles/useIsNarrow';
import { CardButton } from './CardButton';
import { CardPicture } from './CardPicture';
import { createCardStyle, useCardFrames } from './cardStyles';
import type { MemberCardItem } from './memberZone';
import { getPriceLabel } from './priceLabel';

/**
 * Shared with EventCard, so that the list can give the same index and handler to either card.
 */
export interface CardProps<Item> {
  item: Item;
  index: number;
  /**
   * Only a card's button passes isButton as true; a press elsewhere on the card leaves it out.
   */
  onPressCard: (item: Item, index: number, isButton?: boolean) => void;
}

interface MemberCardProps extends CardProps<MemberCardItem> {
  /** A lower picture, as rewards have it. */
  isSmallImage: boolean;
  /**
   * Shows the description between title and price.
   */
  isSubTitle: boolean;
}

/** An offer of the member shop, or a reward. */
export function MemberCard({ item, index, isSmallImage, isSubTitle, onPressCard }: MemberCardProps) {
  const { style } = useAppDesign(createStyle);
  const frame = useCardFrames();
  // On a narrow screen the button moves below the prices, through the stacked style.
  const isNarrow = useIsNarrow();
  const { button_text, description, poster_display_url: uri, title } = item;
  // Each on a line of its own: long points never push out the cash.
  const prices = getPriceLabel(item).split('\n');
  // The button lies inside the card's Pressable. The inner one takes the touch, so a press on it
  // reports once, with isButton true. At a width of 180, the small picture (4 / 3) is 135 high and
  // the other (15 / 16) is 192. Two price lines are set at 12 instead of 13.
  return (
    <View style={frame.halfCell}>
      <Pressable accessibilityRole="button" style={frame.card} onPress={() => onPressCard(item, index)}>
        <CardPicture aspectRatio={isSmallImage ? 4 / 3 : 15 / 16} uri={uri} />
        <View style={frame.titleArea}>
          <Text allowFontScaling={false} numberOfLines={2} style={style.title}>
            {title}
          </Text>
        </View>
        {isSubTitle && (
          <View style={style.subTitle}>
            <Text allowFontScaling={false} numberOfLines={2} style={style.description}>
              {description}
            </Text>
          </View>
        )}
        <View style={[style.bottom, isNarrow && style.stacked]}>
          <View style={style.prices}>
            {prices.map((price) => (
              <Text
                key={price}
                adjustsFontSizeToFit
                allowFontScaling={false}
                numberOfLines={1}
                style={[style.price, prices.length > 1 && style.smallPrice]}
              >
                {price}
              </Text>
            ))}
          </View>
          <CardButton caption={button_text} onPress={() => onPressCard(item, index, true)} />
        </View>
      </Pressable>
    </View>
  );
}

/**
 * The subtitle's fixed height holds its place even when a description is short or empty. Entries
 * such as stacked are applied after bottom in the style array and so override it.
 */
const createStyle = (design: AppDesign) =>
  StyleSheet.create({
    ...createCardStyle(design),
    subTitle: { height: 40, marginTop: design.spacing.xxs, marginHorizontal: design.spacing.xs },
    prices: { flex: 1, justifyContent: 'center' },
    price: {
      ...design.typography.font.medium,
      fontSize: 13,
      lineHeight: 16,
      color: design.theme.colors.typographyAndIcon.F1,
    },
    smallPrice: { fontSize: 12 },
    /** The button below the price. */
    stacked: { height: 64, flexDirection: 'column', alignItems: 'stretch' },
  });
