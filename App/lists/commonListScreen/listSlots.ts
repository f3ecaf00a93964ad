/**
 * What other parts of the app bring to a list. Until one is set here the list neither shows it nor
 * offers what leads to it.
 */
export const listSlots: {
  /** The route "Comment" can be opened. */
  hasComments?: boolean;
} = {};
