const BREAKABLE = /\n|[\u2e80-\uffff]|[^\s\u2e80-\uffff]+|[^\S\n]+/gu;
const CHINESE = /[\u2e80-\uffff]/;
const DEFAULT_FONT = { fontSize: 14, letterSpacing: 0, lineHeight: undefined };
/** A width that was rounded must still hold its text. */
const ROUNDING = 0.5;

/** Of a letter that is one point high: a fair guess, since there are no fonts here. */
const widthOf = (letter) =>
  /[ijl.,:;'|!()[\]\s]/.test(letter) ? 0.27 : /[A-Zmw%@]/.test(letter) ? 0.68 : 0.55;

/** What a text doesn't say itself, it has from the text around it. */
const fontOf = (props, outer = DEFAULT_FONT) =>
  Object.fromEntries(Object.keys(DEFAULT_FONT).map((key) => [key, props[key] ?? outer[key]]));

function partsOfText(text, { fontSize, letterSpacing, lineHeight }) {
  return (text.match(BREAKABLE) ?? ['']).map((part) => {
    const isChinese = CHINESE.test(part);
    const widths = isChinese ? [1] : [...part].map(widthOf);
    return {
      width: widths.reduce((sum, width) => sum + width * fontSize + letterSpacing, 0),
      height: lineHeight ?? fontSize * (isChinese ? 1.45 : 1.17),
      letterHeight: fontSize,
      endsLine: part === '\n',
      isSpace: !part.trim(),
    };
  });
}

function partsIn({ props, children }, outerFont) {
  const font = fontOf(props, outerFont);
  return children.flatMap((child) => {
    if (child.name === 'RCTRawText') return partsOfText(String(child.props.text), font);
    if (child.name === 'RCTVirtualText') return partsIn(child, font);
    child.node.calculateLayout();
    const height = child.node.getComputedHeight();
    return { width: child.node.getComputedWidth(), height, letterHeight: height, view: child };
  });
}

/** What can't be broken over two lines, in order, each with its size. */
export function partsOf(view) {
  const { name, props } = view;
  if (name === 'AndroidTextInput') return partsOfText(props.text || props.placeholder || '', fontOf(props));
  const parts = partsIn(view);
  return parts.length > 0 ? parts : partsOfText('', fontOf(props));
}

const emptyLine = () => ({ width: 0, height: 0, letterHeight: 0 });

/** Breaks a text into lines that are at most so wide, and tells where the views in it stand. */
export function breakLines(parts, maxWidth) {
  const lines = [emptyLine()];
  const places = [];
  let x = 0;
  for (const { width, height, letterHeight, endsLine, isSpace, view } of parts) {
    if (endsLine || (!isSpace && x > 0 && x + width > maxWidth + ROUNDING)) {
      lines.push(emptyLine());
      x = 0;
    }
    const line = lines.at(-1);
    line.height = Math.max(line.height, height);
    line.letterHeight = Math.max(line.letterHeight, letterHeight);
    if (view) places.push({ view, x, line: lines.length - 1 });
    x += width;
    if (!isSpace) line.width = x;
  }
  return { lines, places };
}
