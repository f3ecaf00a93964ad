/*
 * Turns a block's HTML string into a full page and shows it in a web view among the native blocks.
 * Extra CSS travels inside the page, while the load handler and the style go straight to the web
 * view.
 */
import { useMemo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { WebViewProps } from '../../../platform/webView';
import { spacing } from '../../design/kit';
import { generateHtml } from '../../webview/generateHtml';
import type { ArticleBlock } from './articleBlock';
import { ZeloAutoHeightWebView } from './ZeloAutoHeightWebView';

interface ArticleBlockEmbedHtmlProps {
  block: ArticleBlock;
  /** Laid over the styles that the fragment brings. */
  customCSS?: string;
  onShouldStartLoadWithRequest?: WebViewProps['onShouldStartLoadWithRequest'];
  style?: StyleProp<ViewStyle>;
  webViewBaseUrl?: string;
}

/** A fragment of HTML as a page in the article. */
export function ArticleBlockEmbedHtml({
  block: { htmlString },
  customCSS = '',
  onShouldStartLoadWithRequest,
  style,
  webViewBaseUrl,
}: ArticleBlockEmbedHtmlProps) {
  // The memo keeps one source object while its inputs stay the same, so a redraw of the parent
  // does not hand the web view a new page. It stands above the early return because hooks must run
  // on every render.
  const source = useMemo(() => {
    const script = customCSS && `<style>${customCSS}</style>`;
    const html = generateHtml(htmlString ?? '', false, { script });
    // An empty base address is left out of the source altogether.
    return webViewBaseUrl ? { html, baseUrl: webViewBaseUrl } : { html };
  }, [customCSS, htmlString, webViewBaseUrl]);
  if (!htmlString) return null;
  return (
    <View style={styles.block}>
      <ZeloAutoHeightWebView
        source={source}
        style={style}
        onShouldStartLoadWithRequest={onShouldStartLoadWithRequest}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginBottom: spacing.xl },
});
