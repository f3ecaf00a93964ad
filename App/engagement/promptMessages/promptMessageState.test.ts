/*
 * Checks that `readMessages` drops malformed messages one by one, keeps the order of the rest, and
 * gives an empty list for a reply that is no array.
 */
import { readMessages } from './promptMessageState';

test('of a reply only the messages are kept that can be read at every later start', () => {
  const plain = { id: 1, body: '歡迎' };
  // Null stands for a missing list, both for `actions` and for `scopes`.
  const scoped = { id: 2, body: '港聞', actions: null, displayScopes: [{ type: 'article', scopes: null }] };
  const click = { action: 'click', title: '去', url: 'zelo://point' };
  const linked = { id: 3, body: '積分', actions: [{ ...click, tracking: { tags: ['a'] } }] };
  // Each entry breaks one rule, from not being an object at all to having `scopes` that are no
  // list.
  const broken = [
    null,
    'text',
    { ...plain, actions: 'none' },
    { ...plain, actions: [{ ...click, url: {} }] },
    { ...plain, displayScopes: [null] },
    { ...plain, displayScopes: [{ type: 'article', scopes: 'all' }] },
  ];
  expect(readMessages([plain, ...broken, scoped, linked])).toEqual([plain, scoped, linked]);
  for (const reply of [undefined, null, 'text', { messages: [] }]) expect(readMessages(reply)).toEqual([]);
});
