/*
 * Draws a whole news card in grey blocks: a logo with two name bars, a picture, two title lines,
 * and a bar with counters on the left and buttons on the right. Styles that need theme colours
 * come from a themed factory, while the plain layout styles sit in a static sheet at the end.
 */
import { StyleSheet, View } from 'react-native';
import { StyleFactory } from '../theme/StyleFactory';
import { useThemeStyle } from '../theme/useThemeStyle';
import { Block } from './Block';
import { CARD_VIEW_PADDING_HORIZONTAL, newsCardFrame } from './cardViewStyle';

/**
 * The shared frame supplies background, corners, and the shadow or border that fits the theme; the
 * margins are added here because they belong to the list, not to the frame.
 */
const cardStyle = StyleFactory.createStyle((theme) => ({
  card: { ...newsCardFrame(theme), marginVertical: 6, marginHorizontal: CARD_VIEW_PADDING_HORIZONTAL },
  countBar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    marginTop: 8,
    padding: 12,
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.divider,
  },
}));

/** A news card that is still loading. */
export function Skeleton() {
  const style = useThemeStyle(cardStyle);
  return (
    <View style={style.card}>
      <View style={styles.identity}>
        <Block width={48} height={48} borderRadius={10} marginRight={8} />
        <View>
          <Block width={66} height={12} />
          <Block width={104} height={12} marginTop={10} />
        </View>
      </View>
      <Block height={184} marginHorizontal={4} marginBottom={14} />
      <Block height={18} marginHorizontal={12} />
      <Block width={125} height={18} marginTop={8} marginLeft={12} />
      <View style={style.countBar}>
        <View style={styles.group}>
          <Block width={20} height={20} borderRadius={10} />
          <Block width={20} height={20} borderRadius={10} marginHorizontal={4} />
          <Block width={20} height={20} borderRadius={10} />
        </View>
        <View style={styles.group}>
          <Block width={45} height={24} />
          <Block width={45} height={24} marginLeft={12} />
          <Block width={24} height={24} marginLeft={12} />
          <Block width={24} height={24} marginLeft={12} />
        </View>
      </View>
    </View>
  );
}

/**
 * These two depend on no theme, so they are created once for the module.
 */
const styles = StyleSheet.create({
  identity: { flexDirection: 'row', alignItems: 'center', margin: 12 },
  group: { flexDirection: 'row', alignItems: 'center' },
});
