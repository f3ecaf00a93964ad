/**
 * Holds the style sheet of the browser's alert dialog as text, which is put into a style element;
 * its class names must match those that the dialog's code sets. The colour scheme comes from
 * --app-color-scheme, or from the system when that is not set, and light-dark() picks each colour
 * by it. The dialog leaves 32 pixels at either side up to 400 wide: a 393 pixel screen gives 329.
 * The pre-line rule keeps line breaks in a message, and the animations stop for readers who prefer
 * less motion.
 */
export const alertStyles = `
.zelo-alert {
  color-scheme: var(--app-color-scheme, light dark);
  --surface: light-dark(#fff, #2b2930);
  --title: light-dark(#1c1b1f, #e6e1e5);
  --message: light-dark(#49454f, #cac4d0);
  --action: light-dark(#00639b, #8ccdff);
  --press: light-dark(rgba(0, 99, 155, 0.12), rgba(140, 205, 255, 0.14));
  box-sizing: border-box;
  width: min(calc(100% - 64px), 400px);
  max-height: calc(100% - 96px);
  margin: auto;
  padding: 24px 24px 16px;
  border: 0;
  border-radius: 16px;
  background: var(--surface);
  box-shadow: 0 8px 24px rgba(0, 0, 0, 0.28);
  font-family: Roboto, 'Noto Sans TC', 'Noto Sans CJK TC', system-ui, sans-serif;
  overflow-y: auto;
  animation: zelo-alert-in 160ms cubic-bezier(0.2, 0, 0, 1);
}
.zelo-alert::backdrop { background: rgba(0, 0, 0, 0.5); animation: zelo-alert-dim 160ms linear; }
.zelo-alert p { margin: 0 0 16px; white-space: pre-line; overflow-wrap: anywhere; }
.zelo-alert .zelo-alert-title { color: var(--title); font-size: 20px; font-weight: 500; line-height: 28px; }
.zelo-alert .zelo-alert-message { color: var(--message); font-size: 16px; line-height: 24px; }
.zelo-alert-buttons { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 4px 8px; margin: 8px -8px 0; }
.zelo-alert button {
  min-width: 64px;
  min-height: 48px;
  padding: 0 12px;
  border: 0;
  border-radius: 24px;
  background: transparent;
  color: var(--action);
  font-family: inherit;
  font-size: 14px;
  font-weight: 500;
  cursor: pointer;
}
.zelo-alert button:hover, .zelo-alert button:active { background: var(--press); }
.zelo-alert button:focus { outline: none; }
.zelo-alert button:focus-visible { outline: 2px solid var(--action); outline-offset: -4px; }
@media (prefers-reduced-motion: reduce) { .zelo-alert, .zelo-alert::backdrop { animation: none; } }
@keyframes zelo-alert-in { from { opacity: 0; transform: scale(0.92); } }
@keyframes zelo-alert-dim { from { opacity: 0; } }
`;
