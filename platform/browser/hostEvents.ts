/**
 * What a phone reports from outside the app, a page gets as events of its window:
 * `window.dispatchEvent(new CustomEvent('zelo:push-click', { detail: { launchURL: '…' } }))`.
 */
export function listenToHost<Detail>(name: string, listener: (detail: Detail) => void): () => void {
  const onEvent = (event: Event) => listener((event as CustomEvent<Detail>).detail);
  window.addEventListener(`zelo:${name}`, onEvent);
  return () => window.removeEventListener(`zelo:${name}`, onEvent);
}
