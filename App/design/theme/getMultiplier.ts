const DEFAULT_GROWTH = 8;

/** The `maxFontSizeMultiplier` that lets a text grow by at most `extra` layout units. */
export function getMultiplier(style: { fontSize?: number }, extra = DEFAULT_GROWTH): number {
  const { fontSize = 0 } = style;
  return fontSize > 0 ? (fontSize + extra) / fontSize : 1;
}
