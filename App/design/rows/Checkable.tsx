/*
 * Puts a check box cell before a list item and widens the row beyond the screen to make up for it.
 * While the cell is shown, the item's right end lies past the screen's edge.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../kit';
import { CheckBox } from './CheckBox';

interface CheckableProps {
  checked?: boolean;
  onToggle?: () => void;
  /** Takes the check box away. */
  disable?: boolean;
  testPropsId?: string;
  children?: ReactNode;
}

/**
 * The cell gets its real width from its padding and the box; the two have to add up to this number
 * for the item to keep the screen's width.
 */
export const CHECK_BOX_CELL_WIDTH = 50;

/** A list item that can be ticked; the item keeps its width and makes room by moving aside. */
export function Checkable({ checked, onToggle, disable, testPropsId, children }: CheckableProps) {
  const { screenSize, style } = useAppDesign(createStyle);
  // On a screen 400 wide the row is 450 with the box and 400 without.
  const width = screenSize.width + (disable ? 0 : CHECK_BOX_CELL_WIDTH);
  return (
    <View style={[style.row, { width }]}>
      {!disable && (
        <View style={style.cell}>
          <CheckBox checked={checked} testPropsId={testPropsId} onToggle={onToggle} />
        </View>
      )}
      <View style={style.item}>{children}</View>
    </View>
  );
}

const createStyle = ({ spacing, theme }: AppDesign) =>
  StyleSheet.create({
    row: { flexDirection: 'row' },
    item: { flex: 1 },
    cell: {
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: spacing.m,
      backgroundColor: theme.colors.background.L0,
    },
  });
