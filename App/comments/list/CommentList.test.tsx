import { configureStore } from '@reduxjs/toolkit';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { rootReducer } from '../../shell/store/rootReducer';
import type { SelectedComment } from '../commentTypes';
import { CommentList } from './CommentList';

const HEIGHT = 700;

it.each([
  ['goes on at a fling near the end', { y: 4000, isFetchingComments: false }, 1],
  ['not at one far from it', { y: 1000, isFetchingComments: false }, 0],
  ['nor while a page is on its way', { y: 4000, isFetchingComments: true }, 0],
])('after a page that failed, %s', async (_name, { y, isFetchingComments }, requests) => {
  const loadMoreComments = jest.fn();
  await render(
    <Provider store={configureStore({ reducer: rootReducer })}>
      <CommentList
        comments={[{ id: 1 } as SelectedComment]}
        renderComments={() => <Text>comment</Text>}
        getReplies={jest.fn()}
        replyingToComment={null}
        sortType="1"
        hasFailed
        {...{ isFetchingComments, loadMoreComments }}
      />
    </Provider>,
  );
  const nativeEvent = {
    contentOffset: { x: 0, y },
    contentSize: { height: 5000, width: 360 },
    layoutMeasurement: { height: HEIGHT, width: 360 },
  };
  loadMoreComments.mockClear();
  await fireEvent(screen.getByText('comment'), 'momentumScrollBegin', { nativeEvent });
  expect(loadMoreComments).toHaveBeenCalledTimes(requests);
});
