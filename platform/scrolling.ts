/** Whether a scrolling list tells when the finger leaves it. */
export const reportsDragEnd = true;
