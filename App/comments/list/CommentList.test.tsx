/*
 * Checks when the list asks for further comments: by itself while the first ones leave room, and
 * after a failure only at a fling near the end. Heights and scroll positions are handed over as
 * events, since nothing is laid out here.
 */
import { configureStore } from '@reduxjs/toolkit';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { rootReducer } from '../../shell/store/rootReducer';
import type { SelectedComment } from '../commentTypes';
import { CommentList } from './CommentList';

const HEIGHT = 700;

/**
 * The store is kept in state, so a rerender goes on with the same one. `props` come last and can
 * replace each default.
 */
function List(props: Partial<ComponentProps<typeof CommentList>>) {
  const [store] = useState(() => configureStore({ reducer: rootReducer }));
  return (
    <Provider store={store}>
      <CommentList
        comments={[{ id: 1 } as SelectedComment]}
        renderComments={() => <Text>comment</Text>}
        getReplies={jest.fn()}
        isFetchingComments={false}
        replyingToComment={null}
        sortType="1"
        {...props}
      />
    </Provider>
  );
}

it('asks for more when the first comments leave room, and keeps what stands above them', async () => {
  const loadMoreComments = jest.fn();
  const renderHeader = () => <Text>banner</Text>;
  const { rerender } = await render(<List comments={[]} isFetchingComments {...{ renderHeader }} />);
  const banner = screen.getByText('banner');
  // The list goes from no rows to one, and its content of 100 then leaves most of the 700 free.
  await rerender(<List {...{ loadMoreComments, renderHeader }} />);
  await fireEvent(screen.root, 'layout', { nativeEvent: { layout: { height: HEIGHT, width: 360 } } });
  await fireEvent(screen.root, 'contentSizeChange', 360, 100);
  expect(loadMoreComments).toHaveBeenCalled();
  // Compares the elements themselves: a header that was mounted anew would have the same text but
  // be another element.
  expect(screen.getByText('banner') === banner).toBe(true);
});

// At 4000 there are 5000 - (4000 + 700) = 300 left below, less than one height of the list. At
// 1000 there are 3300, which is too far.
it.each([
  ['goes on at a fling near the end', { y: 4000, isFetchingComments: false }, 1],
  ['not at one far from it', { y: 1000, isFetchingComments: false }, 0],
  ['nor while a page is on its way', { y: 4000, isFetchingComments: true }, 0],
])('after a page that failed, %s', async (_name, { y, isFetchingComments }, requests) => {
  const loadMoreComments = jest.fn();
  await render(<List hasFailed {...{ isFetchingComments, loadMoreComments }} />);
  const nativeEvent = {
    contentOffset: { x: 0, y },
    contentSize: { height: 5000, width: 360 },
    layoutMeasurement: { height: HEIGHT, width: 360 },
  };
  // Drawing the list may have asked already; from here on only the fling counts.
  loadMoreComments.mockClear();
  await fireEvent(screen.getByText('comment'), 'momentumScrollBegin', { nativeEvent });
  expect(loadMoreComments).toHaveBeenCalledTimes(requests);
});
