/** More at once would hold up a scrolled list. */
const STARTS_PER_FRAME = 3;

const waiting = new Map<HTMLImageElement, string>();

function startSome() {
  for (const [element, uri] of [...waiting].slice(0, STARTS_PER_FRAME)) {
    waiting.delete(element);
    element.src = uri;
  }
  if (waiting.size > 0) requestAnimationFrame(startSome);
}

/**
 * A phone loads pictures beside the app. A browser begins to on the page's own thread, so that is spread over
 * the next frames. Returns what calls the picture off.
 */
export function loadSoon(element: HTMLImageElement, uri: string) {
  if (waiting.size === 0) requestAnimationFrame(startSome);
  waiting.set(element, uri);
  return () => void waiting.delete(element);
}

export const isWaiting = (element: HTMLImageElement) => waiting.has(element);
