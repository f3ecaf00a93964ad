/*
 * Carries the state of one list screen to its rows, so the list view between them need not pass it
 * on. The screen provides the value, and rows read it through the hook.
 */
import { createContext, useContext } from 'react';
import type { View } from 'react-native';
import type { AllSegments } from '../../Config/appSelectors';
import type { CardCallbacks } from '../cards/cardPresses';
import type { ListItem } from '../listTypes';
import type { CommonListScreenProps } from './commonListScreenProps';
import type { ShownRow } from './shownList';
import type { AutoplayState } from './videoAutoplay';

/** What the rows of a list need besides their own data. */
export interface ListContextValue {
  /**
   * Narrowed to the props that rows use, so a row cannot come to depend on the rest of the host.
   */
  host: Pick<
    CommonListScreenProps,
    'categoryId' | 'categoryName' | 'listType' | 'navigation' | 'tabLabel' | 'zoneId'
  >;
  eventCategory: string;
  videoAdUnit: string;
  adSegments: AllSegments;
  /** Of the ad rows that were seen, by their index. */
  adHeights: Map<number, number>;
  canPlayVideo: boolean;
  autoplay: AutoplayState;
  /**
   * Null while no choice of reactions is open.
   */
  reactingRefId: string | null;
  notInterestedList: readonly ListItem[];
  zoneSubscriptions: readonly number[];
  categorySubscriptions: readonly number[];
  cardViewCallBacks(item: ListItem): CardCallbacks;
  /**
   * Also serves as the card's ref, so `view` is null when the card is unmounted.
   */
  registerCard(row: ShownRow, view: View | null): void;
  onVideoEnd(item: ListItem): void;
}

export const ListContext = createContext<ListContextValue | null>(null);

export function useListContext(): ListContextValue {
  const value = useContext(ListContext);
  // The default value is null, so a row drawn outside a provider fails here with a clear message
  // instead of at its first field access.
  if (!value) throw new Error('Rows stand inside a list screen.');
  return value;
}
