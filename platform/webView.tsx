/**
 * A web page inside the app, from an address or from a text:
 *
 *     <WebView source={{ uri }} onNavigationStateChange={…} onMessage={…} ref={…} />
 *     <WebView source={{ html, baseUrl }} onContentHeightChange={setHeight} style={{ height }} />
 *
 * The page talks to the app with `ReactNativeWebView.postMessage(text)`, which may appear only after the
 * page's own scripts have started. `webViewTypes.ts` tells what each property does.
 */
import { type ComponentProps, useImperativeHandle, useRef, useState } from 'react';
import { NativeModules, requireNativeComponent, StyleSheet, View } from 'react-native';
import { WebView as PackageWebView } from 'react-native-webview';
import { isPhoneLink } from './isPhoneLink';
import { usePageProcess } from './usePageProcess';
import { usePageTouch } from './usePageTouch';
import { getFrameStyle, getPageScript, getPageSource, readContentHeight, shouldLoad } from './webContent';
import type { WebViewHandle, WebViewProps } from './webViewTypes';

export type * from './webViewTypes';

/** The host application's own view: the package's, made known to the ad SDK. */
type NativeConfig = ComponentProps<typeof PackageWebView>['nativeConfig'];
let hostView: NativeConfig;
const getHostView = () =>
  (hostView ??= { component: requireNativeComponent('RCTCustomWebView') } as NativeConfig);

/**
 * The package's own private mode begins by deleting the cookies of the view's profile: without a profile of
 * its own that would log the reader out of every other page.
 */
const getPrivacy = (): ComponentProps<typeof PackageWebView> =>
  NativeModules.AndroidApp.hasWebProfiles?.()
    ? { incognito: true, profile: 'private' }
    : { cacheMode: 'LOAD_NO_CACHE', saveFormDataDisabled: true };

export function WebView(props: WebViewProps) {
  const {
    incognito,
    isOpenedByReader,
    onContentHeightChange,
    onMessage,
    onNavigationStateChange,
    onShouldStartLoadWithRequest,
    ref,
    registersWithAds,
    renderError,
    source,
    style,
    ...rest
  } = props;
  const [privacy] = useState(() => (incognito ? getPrivacy() : undefined));
  const view = useRef<WebViewHandle>(null);
  const shownAddress = useRef<string>(undefined);
  const [resumedAddress, setResumedAddress] = useState<string>();
  const { begin, end, hasGivenUp, isGone } = usePageProcess();
  const { noteTouch, takeTouch } = usePageTouch(isOpenedByReader);
  useImperativeHandle(
    ref,
    () => ({
      postMessage: (text) => view.current?.postMessage(text),
      goBack: () => view.current?.goBack(),
      goForward: () => view.current?.goForward(),
      stopLoading: () => view.current?.stopLoading(),
      reload: () => (view.current ? view.current.reload() : begin()),
    }),
    [begin],
  );
  const { backgroundColor } = StyleSheet.flatten(style) ?? {};
  if (isGone) return <View style={getFrameStyle(style)}>{hasGivenUp && renderError?.()}</View>;
  return (
    <View style={getFrameStyle(style)} onTouchStart={noteTouch}>
      <PackageWebView
        {...rest}
        {...privacy}
        ref={view as never}
        // What was sent along for the first page is none of another's business.
        source={resumedAddress ? { uri: resumedAddress } : getPageSource(props)}
        renderError={renderError}
        style={backgroundColor && { backgroundColor }}
        // The ad SDK could touch a private view before the view has cookies of its own.
        nativeConfig={registersWithAds && !privacy ? getHostView() : undefined}
        injectedJavaScript={getPageScript(props)}
        injectedJavaScriptForMainFrameOnly
        domStorageEnabled
        javaScriptEnabled
        allowsFullscreenVideo
        allowsInlineMediaPlayback
        mediaPlaybackRequiresUserAction={false}
        paymentRequestEnabled
        setSupportMultipleWindows={false}
        // What stands still in the screen around it can't be enlarged either.
        setBuiltInZoomControls={props.scrollEnabled !== false}
        // Every address comes to the decision below.
        originWhitelist={['*']}
        onMessage={({ nativeEvent }) => {
          const height = onContentHeightChange && readContentHeight(nativeEvent.data);
          if (height) onContentHeightChange(height);
          else onMessage?.({ nativeEvent });
        }}
        onRenderProcessGone={() => {
          const isFirstPage = !('uri' in source) || shownAddress.current === source.uri;
          setResumedAddress(isFirstPage ? undefined : shownAddress.current);
          end();
          // Its history is gone with it: going back leaves the page.
          onNavigationStateChange?.({
            canGoBack: false,
            canGoForward: false,
            loading: false,
            title: '',
            url: shownAddress.current ?? '',
          });
        }}
        onLoadStart={({ nativeEvent }) => {
          shownAddress.current = nativeEvent.url;
        }}
        // A load that a page asks for and then breaks off ends under its own address, with the page still there.
        onNavigationStateChange={({ canGoBack, canGoForward, loading, title, url }) =>
          onNavigationStateChange?.({
            canGoBack,
            canGoForward,
            loading,
            title,
            url: shownAddress.current ?? url,
          })
        }
        onShouldStartLoadWithRequest={({ loading, url }) => {
          const decide = () => shouldLoad({ loading, url }, onShouldStartLoadWithRequest);
          if (!isPhoneLink(url)) return decide();
          takeTouch().then((isTouched) => isTouched && decide());
          return false;
        }}
      />
    </View>
  );
}
