/** How much a loaded banner at the bottom of the screen pushes up what floats above it. */
export const ANCHORED_AD_HEIGHT = 50;
