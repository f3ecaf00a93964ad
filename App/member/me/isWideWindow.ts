const WIDE_RATIO = 0.8;

/** Whether cards would be too wide if they filled the window. */
export const isWideWindow = ({ height, width }: { height: number; width: number }) =>
  width / height > WIDE_RATIO;
