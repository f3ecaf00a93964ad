/** Style of a list in which no row holds its place when others come in above it. */
export const unheldRows = { overflowAnchor: 'none' };
