/*
 * Checks the derived measures for three windows, listed in the order of the array below.
 */
import { createMetrics } from './Metrics';

// The first two rows are one phone held upright and sideways, and must give equal results. The
// third is wider than 360, which switches the header icon from 20 to 24.
test.each([
  [{ width: 360, height: 640 }, [360, 640, 202, 270, 336, 189, 66, 22, 17, 20, 160, 480, 192]],
  [{ width: 640, height: 360 }, [360, 640, 202, 270, 336, 189, 66, 22, 17, 20, 160, 480, 192]],
  [{ width: 412, height: 915 }, [412, 915, 231, 309, 388, 218, 76, 25, 19, 24, 228.75, 686.25, 274.5]],
])('measures of a window of %j', (window, expected) => {
  const { listItem, commonList, ...metrics } = createMetrics(window);
  expect([
    metrics.screenWidth,
    metrics.screenHeight,
    metrics.ratioHeight16To9,
    metrics.ratioHeight4To3,
    listItem.containerWidth,
    listItem.contentHeight,
    listItem.smallImageHeight16To9,
    listItem.titleLineHeight,
    listItem.titleFontSize,
    metrics.headerIconSize,
    commonList.firstQuater,
    commonList.thirdQuater,
    commonList.Top30Percent,
  ]).toEqual(expected);
});
