/*
 * Pins the key a list is stored under, the place its parameters are read from, and the request
 * that fetches its page. Keys are compared as literal text, and requests as the action objects
 * handed to a mocked dispatch, so neither store nor network takes part.
 */
import { CommonListActions as Actions } from './commonListActions';
import { dispatchGetItemsAction, getListKey, getListParams } from './listAddressing';
import type { ListParams } from './listTypes';

// The third column is the key on a channel page, left out where it equals the first key. The ids 0
// and '' still make a key; a missing one gives ''.
it.each<[ListParams, string, string?]>([
  [{ listType: 'categoryArticle', categoryId: 0 }, 'categoryArticles-0', 'categoryArticles-0-channelDetail'],
  [{ listType: 'categoryArticle' }, ''],
  [{ listType: 'recommend', categoryId: 5 }, 'recommend'],
  [{ listType: 'ottVideo', categoryId: 5 }, 'ottVideos'],
  [{ listType: 'issueMore', issueId: 3, blockId: 'b', blockIndex: 1 }, 'issueMore-3-b'],
  [{ listType: 'issueMore', issueId: 3, blockIndex: 0 }, 'issueMore-3-0'],
  [{ listType: 'issueMore', issueId: 3 }, ''],
  [{ listType: 'tag', tagId: 8 }, 'tag-8', 'tag-8-channelDetail'],
  [{ listType: 'zone', zoneId: '' }, 'zone-', 'zone--channelDetail'],
  [{}, ''],
])('%j has the key "%s"', (listParams, key, channelPageKey = key) => {
  expect(getListKey(listParams)).toBe(key);
  expect(getListKey(listParams, true)).toBe(channelPageKey);
});

it('names a list by its own properties first, else by its route', () => {
  const route = { params: { listParams: { listType: 'tag', tagId: 1 } } };
  expect(getListParams({ listType: 'zone', zoneId: null, route })).toEqual({ listType: 'zone' });
  expect(getListParams({ route })).toEqual({ listType: 'tag', tagId: 1 });
  expect(getListParams({})).toEqual({});
});

it('asks for a page with the request of the list type', () => {
  const dispatch = jest.fn();
  dispatchGetItemsAction(dispatch, 'tag', {}, 1, 0, true);
  dispatchGetItemsAction(dispatch, 'myContent', {}, 1, null);
  dispatchGetItemsAction(dispatch, 'video', {}, 1, null);
  // Three calls leave two actions, because 'video' has no request here.
  expect(dispatch.mock.calls).toEqual([
    [Actions.tagListRequest(0, 0, true)],
    [Actions.categoryArticleListRequest('myContent', null, null)],
  ]);
});
