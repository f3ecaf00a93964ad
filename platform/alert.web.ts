/*
 * Shows the alert of the phone as a modal dialog element in the browser. Each call builds a new
 * dialog, and every way of closing it runs through one function that takes away the back key
 * listener and the element before it calls back. A pressed button calls its own onPress; the back
 * key, Escape and a press beside the dialog call onDismiss, and only if the alert is cancelable.
 */
import { BackHandler } from './backHandler.web';
import { alertStyles } from './browser/alertStyles';

export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

interface AlertOptions {
  /** Whether a press beside the dialog or the back key closes it. */
  cancelable?: boolean;
  onDismiss?: () => void;
}

const STYLE_ELEMENT_ID = 'zelo-alert-styles';
/**
 * Numbers the dialogs, so that the ids which the aria attributes point to stay unique when several
 * are open.
 */
let alertCount = 0;

function addStylesOnce(): void {
  if (document.getElementById(STYLE_ELEMENT_ID)) {
    return;
  }
  const style = document.createElement('style');
  style.id = STYLE_ELEMENT_ID;
  style.textContent = alertStyles;
  document.head.append(style);
}

function addText(dialog: HTMLElement, className: string, text: string, labelAttribute: string): void {
  const element = document.createElement('p');
  element.className = className;
  // The first alert's title gets the id zelo-alert-1-zelo-alert-title.
  element.id = `${dialog.id}-${className}`;
  element.textContent = text;
  dialog.append(element);
  dialog.setAttribute(labelAttribute, element.id);
}

/** Opens an alert dialog over the page; the focus goes back to where it was when it closes. */
export function showAlert(
  title: string,
  message?: string,
  buttons: AlertButton[] = [{ text: 'OK' }],
  { cancelable = false, onDismiss }: AlertOptions = {},
): void {
  addStylesOnce();
  const dialog = document.createElement('dialog');
  alertCount += 1;
  dialog.id = `zelo-alert-${alertCount}`;
  dialog.className = 'zelo-alert';
  dialog.setAttribute('role', 'alertdialog');
  if (title) {
    addText(dialog, 'zelo-alert-title', title, 'aria-labelledby');
  }
  if (message) {
    // Without a title the message becomes the dialog's name, since an alert dialog needs one.
    addText(dialog, 'zelo-alert-message', message, title ? 'aria-describedby' : 'aria-labelledby');
  }

  const close = (callback?: () => void) => {
    backKey.remove();
    dialog.close();
    dialog.remove();
    // Comes last, so that a callback which opens another alert finds this one gone.
    callback?.();
  };
  const backKey = BackHandler.addEventListener('hardwareBackPress', () => {
    if (cancelable) close(onDismiss);
    // Keeps the press even when the alert may not be cancelled; otherwise the page behind it would
    // go back.
    return true;
  });

  const row = document.createElement('div');
  row.className = 'zelo-alert-buttons';
  for (const { text, onPress } of buttons) {
    const button = document.createElement('button');
    button.type = 'button';
    button.textContent = text;
    button.addEventListener('click', () => close(onPress));
    row.append(button);
  }
  dialog.append(row);

  dialog.addEventListener('keydown', (event) => {
    if (event.key === 'Escape') {
      event.preventDefault();
      event.stopPropagation();
      if (cancelable) {
        close(onDismiss);
      }
    }
  });
  // The browser's own closing would go past close and leave the back key listener behind.
  dialog.addEventListener('cancel', (event) => event.preventDefault());
  dialog.addEventListener('click', (event) => {
    // A press on the dialog's padding also has the dialog as its target, so the position decides.
    if (cancelable && event.target === dialog && isBeside(dialog, event)) {
      close(onDismiss);
    }
  });

  document.body.append(dialog);
  dialog.showModal();
  row.querySelector<HTMLButtonElement>('button:last-child')?.focus();
}

function isBeside(dialog: HTMLElement, { clientX, clientY }: MouseEvent): boolean {
  const { left, right, top, bottom } = dialog.getBoundingClientRect();
  return clientX < left || clientX > right || clientY < top || clientY > bottom;
}
