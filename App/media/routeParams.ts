declare module '../shell/navigation/routeParams' {
  interface RouteParams {
    TTSSetting: undefined;
    VideoSetting: { mode: 'page' | 'panel' } & Readonly<Record<string, unknown>>;
  }
}

export {};
