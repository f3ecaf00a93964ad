/** Whether a scrolling list tells when the finger leaves it: a browser only tells that it scrolls. */
export const reportsDragEnd = false;
