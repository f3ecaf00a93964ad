/*
 * Checks how loosely typed replies are brought into a declared shape: usable values are kept, in
 * one form where the shape asks for it, and a value that doesn't fit becomes undefined.
 */
import { keepReply, keepShape, needed, type Shape } from './keepShape';

// An id of 0 is kept as text, while empty text is dropped. In a number list a lone space is
// dropped too, although `Number` would make it 0.
test.each<[string, Shape, unknown, unknown]>([
  ['a table', { '*': ['value'] }, { zone: [1] }, { zone: [1] }],
  ['an empty table sent as a list', { '*': ['value'] }, [], {}],
  ['a table whose keys are positions', { '*': { id: 'value' } }, [null, { id: 4 }], { 1: { id: 4 } }],
  ['a list of something else', { '*': ['value'] }, ['busy'], undefined],
  ['ids in one form', ['id'], [12, '12', 'like', 0, '', null, {}], ['12', '12', 'like', '0']],
  ['numbers in one form', ['number'], [12, '12', 0, '', ' ', 'like', null, {}], [12, 12, 0]],
])('%s', (_case, shape, value, kept) => {
  expect(keepShape(value, shape)).toEqual(kept);
});

const feed = { items: [{ id: needed('value') }], nextOffset: 'value' } as const;
// `toEqual` treats an undefined field like a missing one, so the row with `items: null` doesn't
// tell the two apart.
test.each([
  [
    { items: [{ id: 1 }], nextOffset: 2 },
    { items: [{ id: 1 }], nextOffset: 2 },
  ],
  [
    { nextOffset: 2, total: 0 },
    { nextOffset: 2, total: 0 },
  ],
  [
    { items: null, total: 0 },
    { items: undefined, total: 0 },
  ],
  [{}, {}],
  [{ items: {} }, { items: [] }],
  [{ message: 'busy' }, undefined],
  [{ items: 'busy' }, undefined],
  [null, undefined],
  ['busy', undefined],
])('of the reply %j is kept %j', (reply, kept) => {
  expect(keepReply(reply, feed)).toEqual(kept);
});
