import { useWindowDimensions } from 'react-native';

export const STICKER_COLUMNS = 4;
const GAP = 4;

/** A sticker's place in the keyboard. */
export function useItemSize() {
  const { width } = useWindowDimensions();
  const side = (width - 2 * GAP) / STICKER_COLUMNS - 2 * GAP;
  return { width: side, height: side };
}
