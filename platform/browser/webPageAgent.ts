/** What a page gets to know when it has started. */
interface PageStart {
  appOrigin: string;
  userAgentSuffix: string;
  historyLength: number;
  historyState: unknown;
}

/** From the page to the view that shows it. */
export type PageReport =
  | { type: 'start' | 'title' | 'load'; url: string; title: string }
  | { type: 'message'; text: string }
  | { type: 'push' | 'replace'; url: string; title: string; state: unknown }
  | { type: 'go'; delta: number }
  | { type: 'open'; url: string; isReplace: boolean };

/** From the view to the page. */
export type PageOrder =
  { type: 'message'; text: string } | { type: 'pop'; url: string; state: unknown } | { type: 'stop' };

/**
 * Runs inside the page, sent there as text: it may use nothing from outside itself. It gives the page the
 * message channel of a phone's web view and a history of its own, since a frame's entries would go into the
 * browser's history, where the back button belongs to the app.
 */
export function runPageAgent(start: PageStart, runInjectedScript: () => void): void {
  const { appOrigin, historyLength, historyState, userAgentSuffix } = start;
  const report = (message: PageReport) => parent.postMessage({ webView: message }, appOrigin);
  const here = () => ({ url: location.href, title: document.title });
  const replaceEntry = history.replaceState.bind(history);
  let length = historyLength;

  if (historyState !== null) replaceEntry(historyState, '');
  Object.defineProperty(history, 'length', { configurable: true, get: () => length });
  history.pushState = (state, _title, url) => {
    replaceEntry(state, '', url);
    length += 1;
    report({ type: 'push', state, ...here() });
  };
  history.replaceState = (state, _title, url) => {
    replaceEntry(state, '', url);
    report({ type: 'replace', state, ...here() });
  };
  history.go = (delta = 0) => (delta ? report({ type: 'go', delta }) : location.reload());
  history.back = () => history.go(-1);
  history.forward = () => history.go(1);

  Object.defineProperty(navigator, 'userAgent', { value: `${navigator.userAgent} ${userAgentSuffix}` });
  Object.assign(window, {
    ReactNativeWebView: { postMessage: (text: string) => report({ type: 'message', text: String(text) }) },
    open(url?: string | URL) {
      if (url) location.assign(url);
      return null;
    },
  });

  window.addEventListener('message', ({ data, source }: MessageEvent<{ webViewOrder?: PageOrder }>) => {
    const order = data?.webViewOrder;
    if (source !== parent || !order) return;
    if (order.type === 'stop') window.stop();
    if (order.type === 'message') {
      document.dispatchEvent(new MessageEvent('message', { data: order.text }));
    }
    if (order.type === 'pop') {
      replaceEntry(order.state, '', order.url);
      window.dispatchEvent(new PopStateEvent('popstate', { state: order.state }));
      report({ type: 'title', ...here() });
    }
  });

  // New windows open in the same view.
  const stayInView = ({ target }: Event) =>
    (target as Element | null)?.closest?.('[target]')?.removeAttribute('target');
  document.addEventListener('click', stayInView, true);
  document.addEventListener('submit', stayInView, true);

  window.navigation?.addEventListener('navigate', (event) => {
    const { cancelable, destination, formData, hashChange, navigationType } = event;
    const isOwnEntry = destination.sameDocument && !hashChange;
    if (!cancelable || formData || isOwnEntry || navigationType === 'reload') return;
    const isReplace = navigationType === 'replace';
    if (!hashChange) {
      event.preventDefault();
      report({ type: 'open', url: destination.url, isReplace });
    } else if (!isReplace) {
      event.preventDefault();
      location.replace(destination.url);
      length += 1;
      report({ type: 'push', url: destination.url, title: document.title, state: null });
    }
  });

  // Pages made from a text get no such events.
  const followLink = (event: MouseEvent) => {
    const link = (event.target as Element | null)?.closest?.('a');
    if (!link?.href || event.defaultPrevented || link.getAttribute('href')?.startsWith('#')) return;
    event.preventDefault();
    report({ type: 'open', url: link.href, isReplace: false });
  };
  if (!window.navigation?.currentEntry) window.addEventListener('click', followLink);

  const onceRead = () => {
    new MutationObserver(() => report({ type: 'title', ...here() })).observe(
      document.querySelector('title') ?? document.head,
      { childList: true, subtree: true },
    );
    // The page has started without the state that it left here.
    if (historyState !== null) window.dispatchEvent(new PopStateEvent('popstate', { state: historyState }));
    runInjectedScript();
  };
  const onceLoaded = () => report({ type: 'load', ...here() });
  if (document.readyState === 'loading') document.addEventListener('DOMContentLoaded', onceRead);
  else onceRead();
  if (document.readyState === 'complete') onceLoaded();
  else window.addEventListener('load', onceLoaded);
}

/** Opens a page of our own to the agent; the local back end puts the same into its pages. */
export const PAGE_OPENING = `<script>
addEventListener('message', function start(event) {
  if (event.source !== parent || !event.data.webViewScript) return;
  removeEventListener('message', start);
  (0, eval)(event.data.webViewScript);
});
parent.postMessage({ webView: { type: 'start', url: location.href, title: '' } }, '*');
</script>`;
