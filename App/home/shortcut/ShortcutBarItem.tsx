/*
 * Draws one cell of the shortcut bar, either a shortcut with its icon and title or a skeleton in
 * its place. Both take their column and icon box from the same `createStyle`, so the bar shifts
 * little when a skeleton gives way to the real item. A press hands the shortcut itself back to
 * `onClick`; nothing here navigates or tracks.
 */
import { memo } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ChannelIcon } from '../../lists/channelHeader/ChannelIcon';
import type { ShortcutData } from './shortcutState';

interface ShortcutBarItemProps {
  shortcut: ShortcutData;
  onClick: (shortcut: ShortcutData) => void;
  enableGriefMode: boolean;
}

const ICON_SIZE = 32;

export const ShortcutBarItem = memo(({ shortcut, onClick, enableGriefMode }: ShortcutBarItemProps) => {
  const { style } = useAppDesign(createStyle);
  return (
    <TouchableOpacity accessibilityRole="button" onPress={() => onClick(shortcut)} style={style.column}>
      <ChannelIcon imagePath={shortcut.imagePath} enableGriefMode={enableGriefMode} iconStyle={style.icon} />
      <Text allowFontScaling={false} numberOfLines={1} style={style.title}>
        {shortcut.title}
      </Text>
    </TouchableOpacity>
  );
});
// The arrow function given to `memo` has no name of its own, so the one that React's developer
// tools show is set by hand.
ShortcutBarItem.displayName = 'ShortcutBarItem';

/** Stands where a shortcut is still on its way. */
export function ShortcutBarItemSkeleton() {
  const { style } = useAppDesign(createStyle);
  return (
    <View style={style.column}>
      <View style={[style.icon, style.skeleton]} />
      <View style={[style.skeletonTitle, style.skeleton]} />
    </View>
  );
}

/**
 * A column is at least 56 wide and grows with its title up to 72, after which the single line is
 * cut short.
 */
const createStyle = ({ sizing, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    column: { minWidth: 56, maxWidth: 72, paddingHorizontal: spacing.xxs, alignItems: 'center' },
    icon: { width: ICON_SIZE, height: ICON_SIZE, borderRadius: 4.5 },
    title: {
      ...typography.font.regular,
      fontSize: typography.size.xs,
      lineHeight: typography.lineHeight.xs,
      marginTop: 6,
      textAlign: 'center',
      color: colors.typographyAndIcon.P2,
    },
    skeleton: { backgroundColor: colors.stroke.S1 },
    skeletonTitle: { width: sizing.l, height: 10, marginTop: 10, borderRadius: 2 },
  });
