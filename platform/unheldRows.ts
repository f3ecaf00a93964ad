/** Style of a list in which no row holds its place when others come in above it: as every one on Android. */
export const unheldRows = {};
