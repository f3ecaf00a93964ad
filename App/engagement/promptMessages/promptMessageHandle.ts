import type { ReactElement } from 'react';
import { getIdsFromMessages, parsePromptMessageData } from './promptMessageData';

type ShowingCallback = (isShowing: boolean) => void;

export interface PromptMessageItem {
  autoDismiss: boolean;
  autoDismissDuration?: number;
  element: ReactElement;
  /** The presenter's running number of the card. */
  messageId: number;
  slideDuration?: number;
  onShow?: () => void;
}

/** What the one presenter of prompt messages offers. */
export interface PromptMessagePresenter {
  show(item: PromptMessageItem): void;
  close(card: { messageId: number }): void;
  getMessageId(): number;
  /** Called with true when a message comes up and with false when the last one closes. */
  handleMessageShowing?: ShowingCallback;
}

let presenter: PromptMessagePresenter | undefined;

/** Reaches the presenter that is mounted; does nothing while there is none. */
export const promptMessageHandle = {
  setRef(mounted?: PromptMessagePresenter | null): void {
    presenter = mounted ?? presenter;
  },
  show: (item: PromptMessageItem): void => presenter?.show(item),
  close: (card: { messageId: number }): void => presenter?.close(card),
  /** 0 without a presenter. */
  getMessageId: (): number => presenter?.getMessageId() ?? 0,
  setPromptMessageDismissCallBack(callback: ShowingCallback): void {
    if (presenter) presenter.handleMessageShowing = callback;
  },
  parsePromptMessageData,
  getIdsFromMessages,
};
