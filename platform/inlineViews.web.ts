/**
 * In a browser, such a view meets its line with the text inside it.
 */
export const inlineViewsStandOnBaseline = false;
