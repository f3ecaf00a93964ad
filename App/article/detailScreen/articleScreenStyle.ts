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
  overlay: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
}));
