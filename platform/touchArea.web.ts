/** Style of a view that takes every touch gesture for itself: the browser would zoom the page. */
export const touchArea = { touchAction: 'none' };
