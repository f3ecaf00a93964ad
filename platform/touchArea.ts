/** Style of a view that takes every touch gesture for itself. */
export const touchArea = {};
