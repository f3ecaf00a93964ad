/** Props of a button that leaves the focus to the text field: on Android a press never takes it. */
export const keepsFocus = {};
