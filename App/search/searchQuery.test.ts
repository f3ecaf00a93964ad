/*
 * Fixes the rules of the query helpers in tables of input and outcome: what counts as searchable
 * text, how tags become a filter and how filters are filled and joined.
 */
import { cleanupQuery, combineFilters, extractTagFiltersFromQuery, parse } from './searchQuery';

// One word that isn't pure punctuation is enough to keep the whole trimmed text, its inner blanks
// included.
test.each([
  ['  typhoon \n', 'typhoon'],
  ['!!!', ''],
  ['?? !!', ''],
  ['一', ''],
  ['', ''],
  ['!!  ok*', '!!  ok*'],
  // The empty word between two blanks counts as text.
  ['!  !', '!  !'],
  ['# typhoon', '# typhoon'],
  ['100%', '100%'],
  ['、。', '、。'],
])('%j searches for %j', (typed, term) => expect(cleanupQuery(typed)).toBe(term));

// A lone "#" stays a word, since a tag needs text after its prefix.
test.each([
  ['#typhoon signal #traffic', 'signal', 'tags:typhoon AND tags:traffic'],
  ['#typhoon', ' ', 'tags:typhoon'],
  ['#', '#', ''],
  ['#NOT #or #ANDES', ' ', 'tags:"NOT" AND tags:"or" AND tags:ANDES'],
  ['', ' ', ''],
  [
    '#a"b #(c) #d\\e #f\u3000g #h:i',
    ' ',
    'tags:"a\\"b" AND tags:"(c)" AND tags:"d\\\\e" AND tags:"f\u3000g" AND tags:h:i',
  ],
])('%j gives the words %j and the filter %j', (keyword, query, tagFilters) =>
  expect(extractTagFiltersFromQuery(keyword)).toEqual({ query, tagFilters }),
);

test('filters are filled and joined', () => {
  expect(parse('a<{currentTs} AND b:{other}', { currentTs: 5 })).toBe('a<5 AND b:');
  // 0 is falsy, so it leaves the place as empty as a missing value does.
  expect(parse('a<{currentTs}', { currentTs: 0 })).toBe('a<');
  expect(combineFilters('tags:a', 'b:c')).toBe('tags:a AND b:c');
  expect(combineFilters('', 'b:c')).toBe('b:c');
  expect(combineFilters('', '')).toBe('');
});
