/*
 * Puts three actions in one go through a saga that watches with `latest`. The first run throws,
 * and the watching has to outlive it; the second is cancelled by the third while its 5 ms timer
 * runs, so only `last` gets as far as `finished`.
 */
import { runSaga, type SagaIterator, stdChannel } from 'redux-saga';
import { call } from 'redux-saga/effects';
import { latest } from './latest';

it('goes on watching after an error, and keeps only the latest run', async () => {
  const logError = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const channel = stdChannel();
  const finished: string[] = [];
  const routine = function* ({ id }: { id: string }): SagaIterator<void> {
    if (id === 'broken') throw new Error('not handled');
    yield call(() => new Promise((resolve) => setTimeout(resolve, 5)));
    finished.push(id);
  };
  runSaga({ channel }, function* () {
    yield latest('REQUEST', routine);
  });
  for (const id of ['broken', 'replaced', 'last']) channel.put({ type: 'REQUEST', id } as never);
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(finished).toEqual(['last']);
  expect(logError).toHaveBeenCalledWith(new Error('not handled'));
});
