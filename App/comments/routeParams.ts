declare module '../shell/navigation/routeParams' {
  interface RouteParams {
    Comment: { commentInfo: Readonly<Record<string, unknown>> };
  }
}

export {};
