import { StyleFactory } from '../../design/theme/StyleFactory';

export const channelDetailStyle = StyleFactory.createStyle(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  banner: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'box-none' },
}));
