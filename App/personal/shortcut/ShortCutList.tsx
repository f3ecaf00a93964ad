/*
 * Lists all shortcuts in sections of rows, with the children of one expanded shortcut in a panel
 * that points at it. The sections from the store, the chosen ids and the expanded item go through
 * getShortCutSections, whose rows are then drawn either as normal rows or as the panel. Expansion
 * is the only state kept here; edits and openings go up through the props. As long as there are no
 * sections, a skeleton takes the place of the whole list, header included.
 */
import { type ReactElement, useMemo, useState } from 'react';
import { SectionList, StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import type { ShortcutSection } from '../../home/shortcut/shortcutSelectors';
import type { ShortcutData } from '../../home/shortcut/shortcutState';
import { t } from '../../localisation/i18n';
import { ShortCutListSkeleton } from './ShortCutListSkeleton';
import { ShortCutRow } from './ShortCutRow';
import { arrowWidth, getArrowLeft, getShortcutGeometry, ITEM_OF_ROW } from './shortcutGeometry';
import { getShortCutSections, type ShownShortcut } from './shortcutSections';

interface ShortCutListProps {
  /** The chosen ones. */
  customShortCutIDs: ReadonlySet<string>;
  headerComponent: ReactElement | null;
  isEditing: boolean;
  shortCutSections: readonly ShortcutSection[];
  onClickEdit: (id: string) => void;
  /**
   * parent is given only when the tapped item is a child in the open panel.
   */
  onClickShortCut: (shortCut: ShortcutData, parent?: ShortcutData) => void;
  /**
   * Called when a shortcut is unfolded, not when it is folded again.
   */
  onExpandShortcut: (title: string) => void;
}

/** Every channel and service. */
export function ShortCutList(props: ShortCutListProps) {
  const { customShortCutIDs, isEditing, shortCutSections, onClickEdit, onClickShortCut } = props;
  const { screenSize, style } = useAppDesign(createStyle);
  // The whole item is kept rather than its id, because its index places the triangle and the item
  // itself is handed on as the parent of its children. A single value also means that one panel at
  // most is open.
  const [expanded, setExpanded] = useState<ShownShortcut | null>(null);
  const sections = useMemo(
    () => getShortCutSections(shortCutSections, customShortCutIDs, expanded),
    [shortCutSections, customShortCutIDs, expanded],
  );
  // This return has to stay below the hooks, since React needs the same hooks to run in each
  // render.
  if (sections.length === 0) return <ShortCutListSkeleton />;

  // A tap on the open item closes it, and a tap on another one replaces it directly.
  function expand(item: ShownShortcut) {
    const isOpen = expanded?.id === item.id;
    setExpanded(isOpen ? null : item);
    if (!isOpen) props.onExpandShortcut(item.title);
  }
  const { horizontalSpacing } = getShortcutGeometry(screenSize.width);
  // The remainder turns the item's index into its column: with four to a row, index 6 gives 6 % 4
  // = 2, the third column. The fallback 0 merely keeps the sum valid while nothing is expanded.
  const arrowLeft = getArrowLeft((expanded?.index ?? 0) % ITEM_OF_ROW, horizontalSpacing);
  // Shared by normal rows and the panel, so that edits and taps work alike in both.
  const rowProps = {
    isEditing,
    expandedId: expanded?.id,
    onClickEdit,
    onClick: (item: ShownShortcut) =>
      item.isChild && expanded ? onClickShortCut(item, expanded) : onClickShortCut(item),
  };

  // A row's key joins its type with the id of its first item, so a normal row and a panel that
  // begin with the same id still differ.
  return (
    <SectionList
      sections={sections}
      stickySectionHeadersEnabled={false}
      showsVerticalScrollIndicator={false}
      keyExtractor={({ type, items }) => `${type}${items[0]?.id}`}
      ListHeaderComponent={props.headerComponent}
      ListFooterComponent={<View style={style.footer} />}
      renderSectionHeader={({ section: { key } }) => {
        // Fills the placeholder of the reminder text below, which differs between editing and
        // opening.
        const type = t(key === 'channel' ? 'shortCut.channel' : 'shortCut.service');
        return (
          <View style={style.header}>
            <Text
              accessibilityRole="header"
              maxFontSizeMultiplier={getMultiplier(style.title, 4)}
              style={style.title}
            >
              {t(key === 'channel' ? 'shortCut.newsChannels' : 'shortCut.allServices')}
            </Text>
            <Text maxFontSizeMultiplier={getMultiplier(style.reminder, 4)} style={style.reminder}>
              {t(isEditing ? 'shortCut.clickToAdd' : 'shortCut.clickToEnter', { type })}
            </Text>
          </View>
        );
      }}
      renderItem={({ item: { type, items } }) =>
        type === 'normal' ? (
          <ShortCutRow {...rowProps} items={items} onClickExpand={expand} />
        ) : (
          <View style={style.panel}>
            <View style={[style.triangle, { left: arrowLeft }]} />
            <ShortCutRow {...rowProps} disableExpand items={items} />
          </View>
        )
      }
    />
  );
}

/**
 * The triangle is a box without size: its transparent side borders cut the coloured bottom border
 * into an upward point, twice arrowWidth wide and arrowWidth high. A top of -arrowWidth rests it
 * on the panel's upper edge.
 */
const createStyle = ({
  cornerRadius,
  screenSize,
  spacing,
  theme: { colors, colorScheme },
  typography,
}: AppDesign) => {
  // The same geometry gives arrowLeft in the component, which keeps the triangle in line with the
  // columns.
  const { horizontalSpacing, rowWidth } = getShortcutGeometry(screenSize.width);
  // Panel and triangle must share this colour to look like one shape.
  const panelColor = colorScheme === 'dark' ? colors.background.L3 : colors.background.L6;
  return StyleSheet.create({
    header: {
      width: rowWidth,
      flexDirection: 'row',
      alignItems: 'baseline',
      alignSelf: 'center',
      gap: spacing.xs,
      paddingHorizontal: horizontalSpacing,
      paddingTop: spacing.m,
      paddingBottom: spacing.s,
    },
    title: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H5,
      color: colors.typographyAndIcon.P2,
    },
    reminder: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B4,
      color: colors.typographyAndIcon.S1,
    },
    panel: {
      width: rowWidth,
      alignSelf: 'center',
      // The row above keeps more room below it than the triangle takes.
      marginTop: arrowWidth - 16,
      marginBottom: spacing.m,
      paddingTop: spacing.m,
      borderRadius: cornerRadius.m,
      backgroundColor: panelColor,
    },
    triangle: {
      position: 'absolute',
      top: -arrowWidth,
      width: 0,
      height: 0,
      borderLeftWidth: arrowWidth,
      borderRightWidth: arrowWidth,
      borderBottomWidth: arrowWidth,
      borderLeftColor: 'transparent',
      borderRightColor: 'transparent',
      borderBottomColor: panelColor,
    },
    footer: { height: 50 },
  });
};
