/*
 * Shows one task as a pressable row: picture, then texts, then a button. A press on the row and a
 * press on the button both end in `onPressCard` with the item and its index, but only the button
 * passes `true` as a third argument, which lets the receiver tell the two apart. The colours and
 * sizes come from `createStyle`, built on the style the cards share, while the outer cell and card
 * come from `useCardFrames`.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { FastImage } from '../../design/widgets/FastImage';
import { CardButton } from './CardButton';
import { createCardStyle, useCardFrames } from './cardStyles';
import type { CardProps } from './MemberCard';
import type { PointCardItem } from './memberZone';

/** A task that earns points. */
export function PointCard({ item, index, onPressCard }: CardProps<PointCardItem>) {
  const { style } = useAppDesign(createStyle);
  const frame = useCardFrames();
  return (
    <View style={frame.fullCell}>
      <Pressable
        accessibilityRole="button"
        style={[frame.card, style.row]}
        onPress={() => onPressCard(item, index)}
      >
        <FastImage resizeMode="contain" source={{ uri: item.poster_display_url }} style={style.icon} />
        <View style={style.texts}>
          <Text allowFontScaling={false} style={style.title}>
            {item.title}
          </Text>
          <Text allowFontScaling={false} numberOfLines={2} style={style.description}>
            {item.description}
          </Text>
        </View>
        <CardButton
          caption={item.extend_info?.button_description}
          onPress={() => onPressCard(item, index, true)}
        />
      </Pressable>
    </View>
  );
}

/**
 * The shared style is spread first, so a key repeated below would replace it. `flex: 1` on `texts`
 * keeps a long description from pushing the button out of the row.
 */
const createStyle = (design: AppDesign) =>
  StyleSheet.create({
    ...createCardStyle(design),
    row: {
      minHeight: 76,
      flexDirection: 'row',
      alignItems: 'center',
      gap: design.spacing.s,
      padding: design.spacing.m,
    },
    icon: { width: design.sizing.l, height: design.sizing.l, borderRadius: design.cornerRadius.s },
    texts: { flex: 1, gap: 2 },
  });
