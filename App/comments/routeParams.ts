declare module '../shell/navigation/routeParams' {
  interface RouteParams {
    Comment: {
      commentInfo: object;
      shouldOpenKeyboard?: boolean;
      /** The comment to answer. */
      targetComment?: unknown;
      onCloseCommentPanel?: () => void;
    };
  }
}

export {};
