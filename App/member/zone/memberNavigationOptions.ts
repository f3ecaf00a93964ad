/**
 * Turns off the navigator's own header for screens given these options.
 */
export const memberNavigationOptions = { headerShown: false };
