/*
 * Shows items in a scrolling grid and lets the reader reorder them by dragging, by screen reader
 * actions or by Shift with an arrow key. Dragging is left to createGridDrag, which is made once
 * and reads the current props through the host ref. Both ways of moving end in onOrderChange with
 * a complete new list. The grid doesn't store that order: the parent has to pass it back as items,
 * after which an effect glides the cells to their places.
 */
import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';
import { type AccessibilityProps, Animated, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { keyPresses } from '../../../platform/keyPresses';
import { watchHeldTouches } from '../../../platform/touchHold';
import { t } from '../../localisation/i18n';
import { createGridDrag, type GridDragHost } from './createGridDrag';
import { type GridShape, moveItem } from './gridOrder';

interface SortableGridProps<Item extends { id: string }> {
  /**
   * The ids must be unique, as they identify the cells, their animated places and the held one.
   */
  items: readonly Item[];
  shape: GridShape;
  /**
   * When false, lifting, accessibility actions and arrow keys are all off, while a plain press
   * still works.
   */
  isSortable: boolean;
  header: ReactNode;
  footer: ReactNode;
  renderItem: (item: Item) => ReactElement;
  /** How a cell is called and what it says of itself. */
  getCellProps: (item: Item) => AccessibilityProps;
  onPressItem: (item: Item) => void;
  onOrderChange: (items: Item[]) => void;
}

const LIFT_DELAY_MS = 300;
/**
 * The names must match keys of getSteps, where moveBy's distance is looked up.
 */
const MOVES = [
  { name: 'moveEarlier', label: t('shortCut.moveEarlier') },
  { name: 'moveLater', label: t('shortCut.moveLater') },
];

/** How many cells further an item goes: by screen reader, or by an arrow key together with Shift. */
const getSteps = (columns: number): Record<string, number | undefined> => ({
  moveEarlier: -1,
  moveLater: 1,
  ArrowLeft: -1,
  ArrowRight: 1,
  ArrowUp: -columns,
  ArrowDown: columns,
});

/** Cells in rows that the reader can put in order: a long press lifts one, which then follows the finger. */
export function SortableGrid<Item extends { id: string }>(props: SortableGridProps<Item>) {
  const { items, shape, isSortable, header, footer, renderItem, getCellProps, onPressItem, onOrderChange } =
    props;
  const keys = items.map(({ id }) => id);
  const steps = getSteps(shape.columns);
  const scroller = useRef<ScrollView>(null);
  const frame = useRef<View>(null);
  const cells = useRef(new Map<string, View | null>());
  // Remembers the item moved by key or screen reader action until the effect below has given it
  // the focus again.
  const movedByKey = useRef<string | null>(null);
  // State rather than a ref, since holding a cell must render again to stop the scrolling and
  // raise the cell.
  const [heldKey, setHeldKey] = useState<string | null>(null);

  const currentHost: GridDragHost = {
    shape,
    keys,
    scrollTo: (y) => scroller.current?.scrollTo({ y, animated: false }),
    onLift: setHeldKey,
    onDrop: (from, to) => onOrderChange(moveItem(items, from, to)),
  };
  const host = useRef(currentHost);
  // Has to stand before the effect that settles the cells: effects run in order, and that one
  // reads the keys and the shape from this ref.
  useEffect(() => {
    host.current = currentHost;
  });
  // The initialiser runs once, so the places and a drag in progress outlive each render.
  const [drag] = useState(() => createGridDrag(host));
  // A joined string compares by value, so a new array with the same order doesn't start the effect
  // again.
  const order = keys.join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the cells move when their order or width changes
  useEffect(() => {
    drag.settle(host.current.keys);
    // A cell that is put elsewhere in the page loses the keyboard.
    if (movedByKey.current) cells.current.get(movedByKey.current)?.focus();
    movedByKey.current = null;
  }, [drag, order, shape.cellWidth]);
  // The cleanup also stops the scroll timer of a drag that is still going on when the grid goes
  // away.
  useEffect(() => {
    const stopWatching = watchHeldTouches(drag.isHolding);
    return () => {
      stopWatching();
      drag.stop();
    };
  }, [drag]);

  /** Tells whether there was anything to do. */
  function moveBy(item: Item, distance?: number): boolean {
    // A key without an entry in steps arrives as undefined and is reported as not handled.
    if (!isSortable || distance === undefined) return false;
    const from = items.indexOf(item);
    // Keeps the target inside the list. With 10 items in 4 columns, ArrowDown from index 8 aims at
    // 12 and lands on 9; ArrowUp from index 2 aims at -2 and lands on 0.
    const to = Math.min(Math.max(0, from + distance), items.length - 1);
    // At the end of the list nothing moves, yet the key still counts as handled.
    if (from === to) return true;
    // Must be set before the order changes, because the effect that follows the change reads it.
    movedByKey.current = item.id;
    onOrderChange(moveItem(items, from, to));
    return true;
  }

  return (
    <View
      ref={frame}
      style={style.frame}
      onLayout={() =>
        frame.current?.measure((_x, _y, _width, height, _pageX, pageY) =>
          Object.assign(drag.viewport, { top: pageY, height }),
        )
      }
    >
      <ScrollView
        ref={scroller}
        scrollEnabled={heldKey === null}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        onContentSizeChange={(_width, height) => Object.assign(drag.viewport, { contentHeight: height })}
        onScroll={({ nativeEvent }) => {
          // During a drag createGridDrag writes the offset itself, and a late scroll event would
          // put an older value back.
          if (!drag.isHolding()) drag.viewport.offset = nativeEvent.contentOffset.y;
        }}
      >
        {header}
        <View
          {...drag.panHandlers}
          style={[
            style.grid,
            {
              width: shape.columns * shape.cellWidth,
              height: Math.ceil(items.length / shape.columns) * shape.cellHeight,
            },
          ]}
        >
          {items.map((item, index) => (
            <Animated.View
              key={item.id}
              {...keyPresses(({ key, shiftKey }) => shiftKey && moveBy(item, steps[key]))}
              style={[
                style.cell,
                { width: shape.cellWidth, height: shape.cellHeight },
                { transform: drag.placeOf(item.id, index).getTranslateTransform() },
                item.id === heldKey && style.heldCell,
              ]}
            >
              <Pressable
                ref={(cell) => {
                  cells.current.set(item.id, cell);
                }}
                {...getCellProps(item)}
                accessibilityActions={isSortable ? MOVES : undefined}
                onAccessibilityAction={({ nativeEvent }) => moveBy(item, steps[nativeEvent.actionName])}
                delayLongPress={LIFT_DELAY_MS}
                onLongPress={isSortable ? (event) => drag.lift(item.id, event) : undefined}
                onPress={() => onPressItem(item)}
                onPressOut={drag.endPress}
              >
                <View style={[style.content, item.id === heldKey && style.heldContent]}>
                  {renderItem(item)}
                </View>
              </Pressable>
            </Animated.View>
          ))}
        </View>
        {footer}
      </ScrollView>
    </View>
  );
}

/**
 * The cells are absolute and give the grid no height, so it is worked out from the rows: 9 items
 * in 4 columns need 3. content ignores touches, so that they land on the Pressable around it and
 * not on what renderItem drew.
 */
const style = StyleSheet.create({
  frame: { flex: 1 },
  grid: { alignSelf: 'center' },
  cell: { position: 'absolute', userSelect: 'none' },
  heldCell: { zIndex: 1, elevation: 8 },
  content: { pointerEvents: 'none' },
  heldContent: { transform: [{ scale: 1.1 }], opacity: 0.9 },
});
