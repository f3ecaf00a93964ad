/*
 * Draws six placeholders in the shape of a comment: a round block for the avatar and three bars
 * beside it, of which the middle one changes its width.
 */
import { StyleSheet, View } from 'react-native';
import { spacing } from '../../design/kit/tokens';
import { Block } from '../../design/skeletons/Block';

/**
 * Each width is also the React key of its placeholder, so none may occur twice.
 */
const TEXT_WIDTHS = ['90%', '60%', '75%', '40%', '85%', '55%'] as const;

/** Comments that are on their way. */
export function CommentSkeleton() {
  return (
    <View>
      {TEXT_WIDTHS.map((width) => (
        <View key={width} style={style.comment}>
          <Block width={32} height={32} borderRadius={16} marginRight={spacing.s} />
          <View style={style.lines}>
            <Block width={96} height={14} />
            <Block width={width} height={14} />
            <Block width={140} height={12} />
          </View>
        </View>
      ))}
    </View>
  );
}

const style = StyleSheet.create({
  comment: { flexDirection: 'row', padding: spacing.s },
  lines: { flex: 1, gap: 10, paddingTop: spacing.xxs },
});
