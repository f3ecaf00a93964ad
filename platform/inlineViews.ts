/** How a view that stands in a text meets its line: with its bottom, or with the text inside it. */
export const inlineViewsStandOnBaseline = true;
