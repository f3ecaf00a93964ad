import { Metrics } from '../styles/Metrics';
import { StyleFactory } from '../theme/StyleFactory';

/** Keeps the line under the tab's name apart from the feed that follows. */
const SPACE_UNDER_INDICATOR = 4;
const indicator = { height: Metrics.menubarTabIndicatorHeight, bottom: SPACE_UNDER_INDICATOR };

/** The bar and the pages of tabs that can be swiped. */
export const tabPagerStyle = StyleFactory.createStyle(({ colors, name }) => ({
  page: { backgroundColor: colors.background },
  bar: {
    height: Metrics.menuBarTabHeight,
    elevation: 0,
    boxShadow: 'none',
    backgroundColor: 'transparent',
  },
  barContent: { paddingHorizontal: Metrics.xxsmallSpace },
  item: {
    width: 'auto',
    height: Metrics.menuBarTabHeight,
    minHeight: 0,
    paddingTop: 0,
    paddingBottom: SPACE_UNDER_INDICATOR + Metrics.menubarTabIndicatorHeight,
  },
  indicator: { ...indicator, backgroundColor: colors.highlight },
  griefIndicator: { ...indicator, backgroundColor: name === 'dark' ? '#969696' : '#464646' },
}));
