declare module '../shell/navigation/routeParams' {
  interface RouteParams {
    UniversalSearch: { keywords?: string; targetLink?: string; screenName?: string } | undefined;
  }
}

export {};
