/**
 * Adds `NotificationCenter` and its optional parameters to the shared `RouteParams` type.
 */
declare module '../shell/navigation/routeParams' {
  interface RouteParams {
    NotificationCenter: { fromScreen?: string } | undefined;
  }
}

/**
 * Makes this a module, so that the block above extends the existing declarations.
 */
export {};
