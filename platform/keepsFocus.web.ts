/** Props of a button that leaves the focus to the text field: a browser moves it as the pointer goes down. */
export const keepsFocus = { onMouseDown: (event: Event) => event.preventDefault() };
