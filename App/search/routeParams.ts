declare module '../shell/navigation/routeParams' {
  interface RouteParams {
    UniversalSearch:
      | {
          /** Searched at once, percent-encoded as a link carries it. */
          keywords?: string;
          /** The link that opened the screen. */
          targetLink?: string;
          /** Where the reader came from, for analytics. */
          screenName?: string;
          /** The name of the result tab to show. */
          screen?: string;
        }
      | undefined;
  }
}

export {};
