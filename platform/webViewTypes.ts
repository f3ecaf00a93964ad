import type { ReactElement, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type WebViewSource =
  { uri: string; headers?: Record<string, string> } | { html: string; baseUrl?: string };

export interface WebViewNavigation {
  url: string;
  title: string;
  loading: boolean;
  canGoBack: boolean;
  canGoForward: boolean;
}

export interface WebViewMessageEvent {
  /** `url` is the origin of the page or frame that sent the text, as the view itself knows it. */
  nativeEvent: { data: string; url: string };
}

export interface WebViewLoadRequest {
  url: string;
  /** The view is loading; on a phone this load counts already. */
  loading: boolean;
}

export interface WebViewHandle {
  /** Hands a text to the page, which hears it as `message` event of its document. */
  postMessage(text: string): void;
  goBack(): void;
  goForward(): void;
  stopLoading(): void;
  reload(): void;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  source: WebViewSource;
  style?: StyleProp<ViewStyle>;
  /** Runs in every page that the view loads, but not in the frames inside it. */
  injectedJavaScript?: string;
  /** Added to the browser's name for itself. */
  applicationNameForUserAgent?: string;
  /** Keeps no cookies, storage or history. */
  incognito?: boolean;
  scrollEnabled?: boolean;
  /** Size of the page's texts in percent; without it they follow the phone's text size. */
  textZoom?: number;
  /** The reader has pressed something for this page: it may lead straight on to a call, a mail or a message. */
  isOpenedByReader?: boolean;
  /** Tells the ad SDK about the pages, so that their ads count as the app's. */
  registersWithAds?: boolean;
  /** Shows the platform's spinner until the first page has loaded. */
  startInLoadingState?: boolean;
  /** The system's short notice when a download begins. */
  downloadingMessage?: string;
  /** The one when it can't, as the reader refuses the app to store files. */
  lackPermissionToDownloadMessage?: string;
  /** Takes the place of a page that can't be loaded. */
  renderError?: () => ReactElement;
  onError?: () => void;
  /** A text that the page gave to `ReactNativeWebView.postMessage`. */
  onMessage?: (event: WebViewMessageEvent) => void;
  onNavigationStateChange?: (navigation: WebViewNavigation) => void;
  /** Decides on every page that a page leads to; without it all are loaded. */
  onShouldStartLoadWithRequest?: (request: WebViewLoadRequest) => boolean;
  /** The height in px that the page's content takes, whenever it changes. */
  onContentHeightChange?: (height: number) => void;
}
