/*
 * Fills a scroll view with placeholder article rows: 10 gives 9 rows, and 1, 0 or less gives none.
 */
import { ScrollView } from 'react-native';
import { ListSkeleton } from './ListSkeleton';

/** Draws one row fewer than `itemNumber`. */
export function ArticleListSkeleton({ itemNumber }: { itemNumber: number }) {
  return (
    <ScrollView>
      {Array.from({ length: Math.max(0, itemNumber - 1) }, (_, index) => (
        <ListSkeleton key={index} />
      ))}
    </ScrollView>
  );
}
