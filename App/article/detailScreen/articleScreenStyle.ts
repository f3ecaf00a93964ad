import { spacing } from '../../design/kit/tokens';
import { StyleFactory } from '../../design/theme/StyleFactory';

const SHORTCUT_BOTTOM = 32;

export const articleScreenStyle = StyleFactory.createStyle(({ colors }) => ({
  container: { flex: 1, backgroundColor: colors.navigationBarBackgroundColor },
  content: { flex: 1 },
  /** The first button stands at the right edge. */
  headerButtons: { flexDirection: 'row-reverse', alignItems: 'center' },
  shortcut: {
    position: 'absolute',
    right: 0,
    bottom: SHORTCUT_BOTTOM,
    left: 0,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  /** In the flow under the shortcut instead of over the page. */
  reactionBar: {
    position: 'relative',
    right: 0,
    left: 0,
    alignSelf: 'stretch',
    marginTop: 10,
    marginHorizontal: spacing.m,
  },
  overlay: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
}));
