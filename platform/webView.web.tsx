import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { PageBrowser } from './browser/pageBrowser';
import { useSystemColorScheme } from './colorScheme';
import { getFrameStyle } from './webContent';
import type { WebViewProps } from './webViewTypes';

export type * from './webViewTypes';

const ALLOWED = 'autoplay; clipboard-write; encrypted-media; fullscreen; geolocation; payment';
/** All that a page needs, but not the window that the app stands in. */
const SANDBOX =
  'allow-forms allow-modals allow-popups allow-presentation allow-same-origin allow-scripts allow-downloads';

/**
 * Shows the page in a frame. Pages of other sites are shown only: a browser lets nobody add scripts to them,
 * or headers to their requests.
 */
export function WebView(props: WebViewProps) {
  const frameRef = useRef<HTMLIFrameElement>(null);
  const [outcome, setOutcome] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [browser] = useState(() => new PageBrowser(props, () => frameRef.current, setOutcome));
  const [address] = useState(browser.current.address);
  // A page's own colours follow the system, whatever theme the app has: so does the paper under them.
  const colorScheme = useSystemColorScheme();
  const paper = StyleSheet.flatten(props.style)?.backgroundColor
    ? undefined
    : { background: 'Canvas', colorScheme };

  useEffect(() => {
    browser.props = props;
  });
  useEffect(() => {
    window.addEventListener('message', browser.hear);
    return () => window.removeEventListener('message', browser.hear);
  }, [browser]);
  useEffect(() => {
    if (outcome === 'failed') browser.props.onError?.();
  }, [browser, outcome]);
  useImperativeHandle(props.ref, () => browser, [browser]);

  return (
    <View style={[style.container, getFrameStyle(props.style)]}>
      <iframe
        ref={frameRef}
        title={browser.current.url}
        src={address}
        allow={ALLOWED}
        sandbox={SANDBOX}
        scrolling={props.scrollEnabled === false ? 'no' : undefined}
        onLoad={browser.onFrameLoad}
        style={{ flex: 1, width: '100%', border: 0, ...paper }}
      />
      {outcome === 'loading' && props.startInLoadingState && <ActivityIndicator style={style.cover} />}
      {outcome === 'failed' && <View style={style.cover}>{props.renderError?.()}</View>}
    </View>
  );
}

const style = StyleSheet.create({
  container: { overflow: 'hidden' },
  cover: { ...StyleSheet.absoluteFill },
});
