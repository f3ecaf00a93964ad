/*
 * Checks the pure rules behind the rows: which ads are drawn, what the reader is told about rows
 * still to come, and how the video that plays is followed from one state to the next. Small
 * hand-made rows are enough, as none of it needs a store or a component.
 */
import type { ListItem } from '../listTypes';
import { getDrawnRows } from './drawnRows';
import { getListOutlook } from './listOutlook';
import type { ShownRow } from './shownList';
import { type AutoplayState, isSameVideo, nextAutoplayState } from './videoAutoplay';

const item = (id: string) => ({ id, type: 'article', data: {} }) as ListItem;
const ad = { type: 'ad', data: {} } as ShownRow;
const types = (rows: readonly ShownRow[]) => rows.map((row) => ('id' in row ? row.id : 'ad')).join(' ');

it('draws the ads that have a place in this list', () => {
  const rows = [item('1'), ad, item('2'), item('3'), ad, item('4')];
  // `toBe` asks for the same array: without a rule to apply, no copy is made.
  expect(getDrawnRows(rows, {})).toBe(rows);
  expect(types(getDrawnRows(rows, { blockAd: true }))).toBe('1 2 3 4');
  // The first ad has one row before it and stays; the second has three, and 3 < 3 fails, so it
  // goes.
  expect(types(getDrawnRows(rows, { maxRowsBeforeAd: 3 }))).toBe('1 ad 2 3 4');
});

// The last two cases fix the order of the checks: a finished list is at its end even offline, but
// an error outweighs the end.
it.each([
  ['loading', {}, true],
  ['loading', { fetching: true, error: 'NETWORK_ERROR' }, null],
  ['failed', { error: 'SERVER_ERROR' }, true],
  ['offline', { error: 'NETWORK_ERROR' }, false],
  ['end', { isEndOfList: true }, false],
  ['failed', { isEndOfList: true, error: 'SERVER_ERROR' }, true],
] as const)('tells the reader %s for %j', (outlook, list, isReachable) => {
  expect(getListOutlook({ fetching: false, error: null, isEndOfList: false, ...list }, isReachable)).toBe(
    outlook,
  );
});

describe('the video on the line', () => {
  const [one, two, three] = ['1', '2', '3'].map(item);
  const start: AutoplayState = {
    onScreenItems: [one, two],
    onTop30PercentScreenItem: one,
    preOnTop30PercentScreenItem: null,
  };

  it('plays on while no other takes its place, until it is out of sight', () => {
    // With nothing on the line, the video that just left it is remembered as the previous one.
    const between = nextAutoplayState(start, [one, two], null);
    expect(between).toEqual({
      onScreenItems: [one, two],
      onTop30PercentScreenItem: null,
      preOnTop30PercentScreenItem: one,
    });
    // Video one is now off screen, so it must not come back as the previous one in the step after.
    const gone = nextAutoplayState(between, [two, three], null);
    expect(nextAutoplayState(gone, [three], two).preOnTop30PercentScreenItem).toBeNull();
  });

  it('keeps the state when nothing changed', () => {
    // The array is a copy with the same items, so the comparison has to go by content, and the old
    // state object itself must be returned.
    expect(nextAutoplayState(start, [...start.onScreenItems], start.onTop30PercentScreenItem)).toBe(start);
  });

  it('is recognised by article and video', () => {
    const video = (articleId: string, videoId?: string) =>
      ({ id: '1', type: 'article', data: { articleId, video: { videoId } } }) as ListItem;
    expect(isSameVideo(video('1', 'a'), video('1', 'a'))).toBe(true);
    expect(isSameVideo(video('1', 'a'), video('2', 'a'))).toBe(false);
    // Two items without a video id don't match, even with equal article ids.
    expect(isSameVideo(video('1'), video('1'))).toBe(false);
    expect(isSameVideo(video('1'), null)).toBe(false);
  });
});
