/*
 * Shows the reader's chosen shortcuts in a grid that can be sorted while editing, below the pinned
 * ones, or an invitation to choose some when there are neither. It holds no state of its own:
 * presses and a new order are passed on to the parent, which gives back the changed lists as
 * props. `isEditing` decides what a press means and whether cells can be moved. Sizes come from
 * the shared shortcut geometry, so headings and cells follow the same screen width.
 */
import type { ReactElement } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { RoundedButton } from '../../design/widgets/RoundedButton';
import type { ShortcutData } from '../../home/shortcut/shortcutState';
import { ThemeImages } from '../../Images/themeImages';
import { t } from '../../localisation/i18n';
import { ShortCutItem } from './ShortCutItem';
import { ShortCutRow } from './ShortCutRow';
import { SortableGrid } from './SortableGrid';
import { getShortcutCellProps } from './shortcutCellProps';
import { getShortcutGeometry, ITEM_OF_ROW, SORTABLE_CELL_HEIGHT } from './shortcutGeometry';

interface MyShortCutProps {
  /** Shows everything that there is to choose. */
  backToAllShortCut: () => void;
  /**
   * Stands on top in both layouts, the empty one and the grid; null for none.
   */
  customHeader: ReactElement | null;
  /** The chosen ones. */
  customShortCutSet: ReadonlySet<string>;
  isEditing: boolean;
  /** Given by the service: they can't be removed or moved. */
  pinnedShortCuts: readonly ShortcutData[];
  /**
   * The grid shows them in this order; `onOrderChange` hands back the new one.
   */
  shortCuts: readonly ShortcutData[];
  /**
   * Takes the place of `onClickShortCut` while editing, so a press then never opens a shortcut.
   */
  onClickEdit: (id: string) => void;
  onClickShortCut: (shortCut: ShortcutData) => void;
  onOrderChange: (shortCuts: ShortcutData[]) => void;
}

/** The reader's own shortcuts, to put in order. */
export function MyShortCut(props: MyShortCutProps) {
  const { customHeader, customShortCutSet, isEditing, pinnedShortCuts, shortCuts } = props;
  const { screenSize, style, theme } = useAppDesign(createStyle);

  // Both lists have to be empty: with pinned shortcuts alone the grid is still drawn, as they are
  // part of its header.
  if (shortCuts.length === 0 && pinnedShortCuts.length === 0) {
    return (
      <ScrollView contentContainerStyle={style.empty}>
        {customHeader}
        <Image
          source={ThemeImages.emptyStateNews[theme.colorScheme === 'dark' ? 'dark' : 'light']}
          style={style.emptyPicture}
        />
        <Text maxFontSizeMultiplier={getMultiplier(style.emptyText, 10)} style={style.emptyText}>
          {t('shortCut.addShortCutMsg')}
        </Text>
        <RoundedButton title={t('shortCut.toAllShortCut')} onPress={props.backToAllShortCut} />
      </ScrollView>
    );
  }

  const isCustomShortCut = ({ id }: ShortcutData) => customShortCutSet.has(id);
  // Marks a copy for drawing only. The grid itself is given the plain items, so the mark doesn't
  // get into the order that is handed back.
  const shown = (item: ShortcutData) => ({ ...item, isCustomShortCut: isCustomShortCut(item) });
  // The pinned shortcuts stand in the header and not among the grid's items, which keeps them out
  // of the sorting. While editing they are dimmed and lose their press handler. The heading for
  // the reader's own shortcuts is left out when there are none, and its hint about sorting shows
  // only while sorting is possible.
  const header = (
    <>
      {customHeader}
      {pinnedShortCuts.length > 0 && (
        <>
          <Heading title={t('shortCut.pinned')} />
          <View style={isEditing && style.dimmed}>
            <ShortCutRow
              disableExpand
              items={pinnedShortCuts}
              onClick={isEditing ? undefined : props.onClickShortCut}
            />
          </View>
        </>
      )}
      {shortCuts.length > 0 && (
        <Heading
          title={t('shortCut.custom')}
          note={isEditing ? t('shortCut.longPressToSortMsg') : undefined}
        />
      )}
    </>
  );

  // The cell size is given in advance and has to agree with what `renderItem` draws: the width
  // comes from the same geometry as the item's margins, the height from the shared constant. Both
  // the cell's props and the drawn item get the marked copy, so they agree on whether a shortcut
  // is chosen.
  return (
    <SortableGrid
      items={shortCuts}
      shape={{
        columns: ITEM_OF_ROW,
        cellWidth: getShortcutGeometry(screenSize.width).columnWidth,
        cellHeight: SORTABLE_CELL_HEIGHT,
      }}
      isSortable={isEditing}
      header={header}
      footer={<View style={style.footer} />}
      getCellProps={(item) => getShortcutCellProps(shown(item), isEditing)}
      renderItem={(item) => (
        <ShortCutItem disableExpand isEditing={isEditing} shortCut={shown(item)} customStyle={style.cell} />
      )}
      onPressItem={(item) => (isEditing ? props.onClickEdit(item.id) : props.onClickShortCut(item))}
      onOrderChange={props.onOrderChange}
    />
  );
}

/**
 * Title and note share one line and are aligned by their baselines, as their type sizes differ.
 * Without a note no second text is drawn.
 */
function Heading({ title, note }: { title: string; note?: string }) {
  const { style } = useAppDesign(createStyle);
  return (
    <View style={style.heading}>
      <Text
        accessibilityRole="header"
        maxFontSizeMultiplier={getMultiplier(style.title, 4)}
        style={style.title}
      >
        {title}
      </Text>
      {note !== undefined && (
        <Text maxFontSizeMultiplier={getMultiplier(style.note, 4)} style={style.note}>
          {note}
        </Text>
      )}
    </View>
  );
}

/**
 * Depends on the screen's width, so the heading is as wide as a row of shortcuts and is padded by
 * the same spacing as each cell's margin; its text thus starts where the first item does.
 */
const createStyle = ({ screenSize, spacing, theme: { colors }, typography }: AppDesign) => {
  const { horizontalSpacing, rowWidth } = getShortcutGeometry(screenSize.width);
  return StyleSheet.create({
    heading: {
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
    note: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B4,
      color: colors.typographyAndIcon.S1,
    },
    cell: { marginHorizontal: horizontalSpacing },
    dimmed: { opacity: 0.38 },
    footer: { height: 50 },
    empty: { alignItems: 'center', paddingBottom: spacing.l },
    emptyPicture: { width: 160, height: 160, marginTop: 64 },
    emptyText: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      marginVertical: spacing.m,
      textAlign: 'center',
      color: colors.typographyAndIcon.S1,
    },
  });
};
