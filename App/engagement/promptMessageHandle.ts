type ShowingCallback = (isShowing: boolean) => void;

/** What the one presenter of prompt messages offers. */
export interface PromptMessagePresenter {
  /** Called with true when a message comes up and with false when the last one closes. */
  handleMessageShowing?: ShowingCallback;
}

let presenter: PromptMessagePresenter | undefined;

/** Reaches the presenter that is mounted; does nothing while there is none. */
export const promptMessageHandle = {
  setRef(mounted?: PromptMessagePresenter | null): void {
    presenter = mounted ?? presenter;
  },
  setPromptMessageDismissCallBack(callback: ShowingCallback): void {
    if (presenter) presenter.handleMessageShowing = callback;
  },
};
