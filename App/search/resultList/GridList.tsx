/*
 * Shows result items in a list that scrolls sideways, each drawn by SearchListItem in its grid
 * form. Presses and visibility reports go straight to the caller's handlers.
 */
import { FlatList, StyleSheet } from 'react-native';
import { spacing } from '../../design/kit';
import { ListTypeOption } from '../searchConstants';
import type { ViewabilityHandler } from './resultSections';
import { keyExtractor, type ResultPressHandler, type SearchListItemProps } from './resultSections';
import { SearchListItem } from './SearchListItem';

interface GridListProps {
  data: SearchListItemProps[];
  /**
   * The position it receives counts within this list, not within the results around it.
   */
  onItemPressHandler: ResultPressHandler;
  /**
   * Must stay the same function between renders, since FlatList does not allow it to change once
   * mounted.
   */
  onViewableItemsChanged?: ViewabilityHandler;
}

/** Results side by side. */
export const GridList = ({ data, onItemPressHandler, onViewableItemsChanged }: GridListProps) => (
  <FlatList
    contentContainerStyle={styles.content}
    data={data}
    horizontal
    initialNumToRender={3}
    keyboardShouldPersistTaps="handled"
    keyExtractor={keyExtractor}
    onViewableItemsChanged={onViewableItemsChanged}
    renderItem={({ item, index }) => (
      <SearchListItem
        item={item}
        index={index}
        type={ListTypeOption.GRID}
        onItemPressHandler={onItemPressHandler}
      />
    )}
    showsHorizontalScrollIndicator={false}
  />
);

const styles = StyleSheet.create({ content: { paddingHorizontal: spacing.xs } });
