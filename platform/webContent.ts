import { StyleSheet } from 'react-native';
import { isPhoneLink } from './isPhoneLink';
import { linking } from './linking';
import type { WebViewLoadRequest, WebViewProps, WebViewSource } from './webViewTypes';

const HEIGHT_MARK = '__contentHeight__';

/** Reports the height of the page's content through the page's own messages. */
const HEIGHT_SCRIPT = `(function () {
  if (window.${HEIGHT_MARK}) return;
  window.${HEIGHT_MARK} = true;
  // A page that is set to fill its view would stay as low as the view begins.
  document.documentElement.style.height = 'auto';
  var last = 0;
  var content = 0;
  var view = 0;
  var echoes = 0;
  function measure() {
    // What is wider than the view is drawn smaller, until the reader enlarges it.
    var scale = Math.min(window.visualViewport.scale, 1);
    return Math.ceil(document.documentElement.getBoundingClientRect().height * scale);
  }
  function report() {
    var height = measure();
    var change = height - content;
    var viewChange = window.innerHeight - view;
    // A page that grows by itself may do so whenever the view changes, but by another part or the other way.
    var isEcho = viewChange !== 0 && change / viewChange > 0.25;
    if (change || viewChange) echoes = isEcho ? echoes + 1 : 0;
    content = height;
    view = window.innerHeight;
    // What takes its height from the view, and so only ever changes with it, would grow for ever.
    if (echoes > 5) height = window.screen.height;
    if (!height || height === last) return;
    if (!window.ReactNativeWebView) return setTimeout(report, 10);
    last = height;
    window.ReactNativeWebView.postMessage(JSON.stringify({ ${HEIGHT_MARK}: height }));
  }
  new ResizeObserver(report).observe(document.documentElement);
  window.visualViewport.addEventListener('resize', report);
  window.addEventListener('load', report);
  report();
})();`;

export function getPageScript({ injectedJavaScript = '', onContentHeightChange }: WebViewProps): string {
  return onContentHeightChange ? `${HEIGHT_SCRIPT}\n${injectedJavaScript}` : injectedJavaScript;
}

/** A phone runs the page's script only once every picture has loaded: a text brings what tells its height itself. */
export const getPageSource = ({ onContentHeightChange, source }: WebViewProps): WebViewSource =>
  onContentHeightChange && 'html' in source
    ? {
        ...source,
        html: source.html.replace(/<\/head>|$/i, (place) => `<script>${HEIGHT_SCRIPT}</script>${place}`),
      }
    : source;

export function readContentHeight(data: string): number | undefined {
  if (!data.includes(HEIGHT_MARK)) return undefined;
  try {
    const height = JSON.parse(data)[HEIGHT_MARK];
    return typeof height === 'number' ? height : undefined;
  } catch {
    return undefined;
  }
}

const PAGE_ADDRESS = /^(https?|about|data|blob|javascript):/i;

/** An address that only another app could open leaves the page as it is; calls, mails and messages go to theirs. */
export function shouldLoad(
  request: WebViewLoadRequest,
  decide: WebViewProps['onShouldStartLoadWithRequest'],
): boolean {
  const { url } = request;
  if (decide?.(request) === false) return false;
  if (isPhoneLink(url)) linking.openURL(url).catch(() => undefined);
  return PAGE_ADDRESS.test(url);
}

/** A view fills its place unless it is given a height. */
export const getFrameStyle = (style: WebViewProps['style']) =>
  StyleSheet.flatten(style)?.height === undefined ? [styles.fill, style] : style;

const styles = StyleSheet.create({ fill: { flex: 1 } });
