import { readMessages } from './promptMessageState';

test('of a reply only the messages are kept that can be read at every later start', () => {
  const plain = { id: 1, body: '歡迎' };
  const scoped = { id: 2, body: '港聞', actions: null, displayScopes: [{ type: 'article', scopes: null }] };
  const broken = [
    null,
    'text',
    { ...plain, actions: 'none' },
    { ...plain, displayScopes: [null] },
    { ...plain, displayScopes: [{ type: 'article', scopes: 'all' }] },
  ];
  expect(readMessages([plain, ...broken, scoped])).toEqual([plain, scoped]);
  for (const reply of [undefined, null, 'text', { messages: [] }]) expect(readMessages(reply)).toEqual([]);
});
