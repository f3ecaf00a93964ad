/*
 * Checks how the script from getPageScript turns a page's changing size into reported heights,
 * with no browser. The follow function runs the script on a fake window whose page and view
 * heights it sets step by step, and gives back the last height that the script posted. The two
 * cases tell apart a page that merely copies its view's height, which has to end at the screen's
 * height, and one that grows on its own.
 */
import { getPageScript } from './webContent';

const SCREEN_HEIGHT = 800;

/** Gives the height that the view gets in the end, whose page is looked at with these heights of it and its view. */
function follow(looks: [height: number, viewHeight: number][]) {
  const heights: number[] = [];
  // The script hands its report function to the observer, which keeps it here so that each later
  // step can run it by hand.
  let look = () => {};
  let [height] = looks[0];
  const page = {
    innerHeight: looks[0][1],
    screen: { height: SCREEN_HEIGHT },
    visualViewport: { scale: 1, addEventListener: () => {} },
    addEventListener: () => {},
    ReactNativeWebView: {
      // Each message is an object with a single entry, the height under the script's own mark, so
      // its values are taken without naming that mark.
      postMessage: (text: string) => heights.push(...(Object.values(JSON.parse(text)) as number[])),
    },
  };
  const documentElement = { style: {}, getBoundingClientRect: () => ({ height }) };
  class Observer {
    constructor(report: () => void) {
      look = report;
    }
    observe() {}
  }
  new Function(
    'window',
    'document',
    'ResizeObserver',
    getPageScript({ source: { uri: '' }, onContentHeightChange: () => {} }),
  )(page, { documentElement }, Observer);
  // The first look is left out because the script has already measured it while starting.
  for (const [nextHeight, viewHeight] of looks.slice(1)) {
    height = nextHeight;
    page.innerHeight = viewHeight;
    look();
  }
  return heights.at(-1);
}

/**
 * The script distrusts a page after more than five echoes in a row, so eight steps are enough: in
 * the first case it posts 20 to 100, then 800 from the sixth look on.
 */
const steps = [...Array(8).keys()];

// In the second case the sixth look also gives 800. Then the view shrinks from 1500 to 800 while
// the page grows from 1550 to 1600: -700 against +50 is no echo, so the count starts again and
// 1600 is posted.
test.each<[string, [number, number][], number]>([
  ['takes its height from its view', steps.map((step) => [(step + 1) * 20, step * 20 + 1]), SCREEN_HEIGHT],
  [
    'has grown by itself each time that its view did',
    [...steps.map((step): [number, number] => [1200 + step * 50, 1150 + step * 50]), [1600, SCREEN_HEIGHT]],
    1600,
  ],
])('tells the height of a page that %s', (_page, looks, height) => expect(follow(looks)).toBe(height));
