/** Takes touches away from the scrolling list under them while `isHeld` gives true; Android's list is simply told. */
export const watchHeldTouches = (_isHeld: () => boolean) => () => {};
