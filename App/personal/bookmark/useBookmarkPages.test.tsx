/*
 * Checks how the paged bookmark list keeps in step with a service whose content changes.
 * `openList` serves pages of ten from an array and renders the hook together with the selection.
 * The tests change that array as a deletion on the service would, tell the hook about it, and
 * compare what is listed.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { loginSuccess } from '../../session/sessionState';
import { createSessionStore, fakeServices, loginReply } from '../../session/sessionTestSupport';
import { useRowSelection } from '../selection/useRowSelection';
import { bookmarkKey } from './bookmarkRows';
import { useBookmarkPages } from './useBookmarkPages';

const PATH = 'GET /membership/member/bookmark';

function openList(ids: number[]) {
  // A copy that the tests alter in place; the fake service reads it anew at each request.
  const stored = [...ids];
  // An object, so that a test can switch the service off and on after the handler has been set up.
  const service = { isDown: false };
  fakeServices({
    // The limit is ignored: a page has ten items at most, even after a reload that asks for more.
    // A null `nextOffset` means the end.
    [PATH]: ({ query }) => {
      if (service.isDown) return { status: 404 };
      const offset = Number(query.offset ?? 0);
      const items = stored.slice(offset, offset + 10);
      return {
        body: {
          items: items.map((id) => ({ id, type: 'zelopgc_photostory', data: { articleId: id } })),
          nextOffset: offset + 10 < stored.length ? offset + 10 : null,
        },
      };
    },
  });
  const store = createSessionStore();
  store.dispatch(loginSuccess(loginReply(7)));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(
    () => {
      const pages = useBookmarkPages();
      return { ...pages, selection: useRowSelection(pages.items.map(bookmarkKey)) };
    },
    { wrapper },
  );
  return {
    stored,
    service,
    // Functions, because `result.current` is replaced at each render and a stored value would go
    // stale.
    list: () => result.current,
    ids: () => result.current.items.map(({ id }) => Number(id)),
  };
}

const count = (length: number) => Array.from({ length }, (_, index) => index + 1);

it('misses no bookmark after some of the first page were deleted', async () => {
  const { stored, list, ids } = openList(count(15));
  await act(() => list().reload());
  const deleted = ['2', '3'];
  // Ids 2 and 3 leave the service, so id 11 moves from offset 10 to 8. The hook lowers its next
  // offset from 10 to 8 as well; asking at 10 would skip 11 and 12.
  stored.splice(1, 2);
  act(() => list().dropItems(({ id }) => deleted.includes(id)));
  await act(() => list().loadMore());
  expect(ids()).toEqual(stored);
  expect(list().isEndOfList).toBe(true);
});

it('goes on to the next page when everything shown was deleted', async () => {
  const { stored, list, ids } = openList(count(15));
  await act(() => list().reload());
  stored.splice(0, 10);
  // Nothing is left and the next offset falls from 10 to 0, so the hook loads by itself. That is
  // why the test waits instead of calling `loadMore`.
  act(() => list().dropItems(() => true));
  await waitFor(() => expect(ids()).toEqual([11, 12, 13, 14, 15]));
});

it('has all selected only while each listed bookmark is, not when their number fits', async () => {
  const { stored, list } = openList(count(12));
  await act(() => list().reload());
  await act(() => list().loadMore());
  // Selects 3 to 12, ten of twelve. Each toggle has its own `act`, so the next one works on the
  // updated selection.
  for (const item of list().items.slice(2)) act(() => list().selection.toggle(bookmarkKey(item)));
  // Removes 11 and 12. Ten bookmarks are then listed, as many as were selected, but only 3 to 10
  // are in both: eight.
  stored.splice(10);
  await act(() => list().reload());
  expect(list().selection.selected.size).toBe(8);
  expect(list().selection.isSelectedAll).toBe(false);
  act(() => list().selection.toggleAll());
  expect(list().selection.isSelectedAll).toBe(true);
});

it('after a reload that failed, keeps the list without what was deleted, and a retry loads it anew', async () => {
  const { list, ids, service, stored } = openList(count(4));
  await act(() => list().reload());
  stored.splice(1, 1);
  act(() => list().dropItems(({ id }) => id === '2'));
  service.isDown = true;
  // The failed reload must keep 1, 3 and 4 without bringing 2 back from an earlier answer.
  await act(() => list().reload());
  expect([list().status, ids()]).toEqual(['failed', [1, 3, 4]]);
  service.isDown = false;
  stored.push(5);
  // The list had reached its end, so `loadMore` turns into a full reload here, which also finds
  // the new 5.
  await act(() => list().loadMore());
  expect([list().status, ids()]).toEqual(['loaded', [1, 3, 4, 5]]);
});
