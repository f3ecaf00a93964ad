/*
 * Shows one page, or an HTML fragment, in the platform's web view and follows its history well
 * enough to handle the hardware back key. News of the history arrives by two ways, the view's own
 * reports and navStateChange messages from the page, and both end in handleNavigationStateChange.
 * That method stores canGoBack and pageUrl, which backHandling and onMessage read, and then tells
 * the owner. Requests go from the bridged view straight to onRequest, and the owner answers
 * through reply on a ref.
 */
import { createRef, PureComponent } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BackHandler } from '../../../platform/backHandler';
import {
  WebView as PlatformWebView,
  type WebViewLoadRequest,
  type WebViewMessageEvent,
  type WebViewSource,
} from '../../../platform/webView';
import { getBuildConfig } from '../../Config/buildConfig';
import { ThemeContext } from '../../design/theme/ThemeContext';
import type { Theme } from '../../design/theme/themes';
import { t } from '../../localisation/i18n';
import { getSourceWithToken } from '../../shell/deepLink/getSourceWithToken';
import type { BridgeReply, BridgeRequest } from '../bridge/bridgeNames';
import { parsePageMessage } from '../bridge/parsePageMessage';
import { withBridgeEvents } from '../bridge/withBridgeEvents';
import { generateHtml } from '../generateHtml';
import { injectedHistoryScript } from '../historyScript';
import { shouldOverrideBackBehaviour } from '../shouldOverrideBackBehaviour';
import { trackClosing } from '../webViewEvents';
import { webViewUserAgent } from '../webViewUserAgent';
import { LoadError } from './LoadError';
import { isSameSite, type PageNavigation, type PageReport, readPageReport } from './pageNavigation';

export interface WebViewComponentProps {
  url?: string;
  /** An HTML fragment to show in place of `url`. */
  scriptTag?: string;
  baseUrl?: string;
  accessToken?: string | null;
  accountId?: string;
  incognito?: boolean;
  /** The page is a screen of its own. */
  isOpenedByReader?: boolean;
  style?: StyleProp<ViewStyle>;
  injectedJavaScript?: string;
  /** Whether going back leads through the page's history, where the page or its owner has a say. */
  enableBackButton?: boolean;
  /** The page belongs to a site that the app treats as its own. */
  isDomainHandled?: boolean;
  isCurrentScreen: boolean;
  onRequest: (request: BridgeRequest, sender: string) => void;
  onNavigationStateChange?: (navigation: PageNavigation) => void;
  onShouldStartLoadWithRequest?: (request: WebViewLoadRequest) => boolean;
}

/**
 * Wrapped once, outside render: a new component type on each draw would make React mount the view
 * again and lose the page.
 */
const BridgedWebView = withBridgeEvents(PlatformWebView);

/**
 * A fragment wins over url, and only a fragment uses baseUrl, with the build's own base as the
 * fallback. The access token is used only when an address is loaded.
 */
function getSource({ accessToken, baseUrl, scriptTag, url = '' }: WebViewComponentProps): WebViewSource {
  return scriptTag
    ? { html: generateHtml(scriptTag, false), baseUrl: baseUrl ?? getBuildConfig('WEBVIEW_BASE_URL') }
    : getSourceWithToken({ uri: url }, 'X-UT', accessToken);
}

/** A web page of the service: the bridge, its history and the back key. */
export class WebViewComponent extends PureComponent<WebViewComponentProps> {
  static contextType = ThemeContext;

  // Later changes of these don't load the page anew.
  private readonly source = getSource(this.props);
  private userAgentSuffix?: string;

  private readonly bridge = createRef<InstanceType<typeof BridgedWebView>>();
  /**
   * A plain field, since only the back key reads it and a change needn't redraw the view.
   */
  private canGoBack = false;
  /**
   * The yardstick for messages from the page: their sender must be of this address's site. It
   * follows each report that carries an address.
   */
  private pageUrl = this.props.url;
  private removeBackListener?: () => void;

  componentDidMount() {
    const subscription = BackHandler.addEventListener('hardwareBackPress', this.backHandling);
    this.removeBackListener = () => subscription.remove();
  }

  componentWillUnmount() {
    this.removeBackListener?.();
  }

  private getView = () => this.bridge.current?.getWrappedInstance();

  reply = (reply: BridgeReply): void => this.bridge.current?.reply(reply);
  onPressBack = (): void => this.getView()?.goBack();
  onPressForward = (): void => this.getView()?.goForward();
  onStopLoading = (): void => this.getView()?.stopLoading();

  /**
   * True tells the system that the key press is used up; false leaves it to the next handler. With
   * history and the screen in front, the page goes back and the result is true. With history but
   * another screen in front, nothing happens here and the result is false.
   */
  private backHandling = (): boolean => {
    const { accountId, enableBackButton, isCurrentScreen, isDomainHandled, url } = this.props;
    if (!shouldOverrideBackBehaviour(isDomainHandled, enableBackButton)) return false;
    // Going back may change it at once.
    const { canGoBack } = this;
    // No history is left, so the press isn't kept here and is recorded as a closing by the
    // system's key.
    if (!canGoBack) trackClosing(accountId, url, 'OS');
    else if (isCurrentScreen) this.onPressBack();
    return canGoBack && isCurrentScreen;
  };

  private handleNavigationStateChange = (navigation: PageReport) => {
    const { enableBackButton, onNavigationStateChange } = this.props;
    // A report without the flag counts as no history, so the back key is then left to others.
    this.canGoBack = navigation.canGoBack ?? false;
    this.pageUrl = navigation.url || this.pageUrl;
    // The owner gets the report together with the controls to act on it. isEnableBack is added
    // only once the page or its owner has said something, so undefined never shows up as a member.
    onNavigationStateChange?.({
      ...navigation,
      stopLoading: this.onStopLoading,
      onPressBack: this.onPressBack,
      onPressForward: this.onPressForward,
      ...(enableBackButton === undefined ? undefined : { isEnableBack: enableBackButton }),
    });
  };

  private onMessage = ({ nativeEvent }: WebViewMessageEvent) => {
    const message = parsePageMessage(nativeEvent.data);
    // Other messages, and those that can't be parsed into this type, are dropped here.
    if (message?.type !== 'navStateChange' || !message.navState) return;
    // The frames in a page, an ad's for one, can send messages too.
    if (!isSameSite(nativeEvent.url, this.pageUrl)) return;
    const report = readPageReport(message.navState);
    // What a page says of its own address counts only within its site.
    const url = isSameSite(report.url, this.pageUrl) ? report.url : this.pageUrl;
    // The checked address replaces the reported one. A page that claims an address on another site
    // keeps its known one, while the other members of its report still count.
    this.handleNavigationStateChange({ ...report, url });
  };

  render() {
    const {
      incognito,
      injectedJavaScript,
      isOpenedByReader,
      onRequest,
      onShouldStartLoadWithRequest,
      style,
    } = this.props;
    // Built on the first draw and then kept, so a later change of theme doesn't alter the user
    // agent of an open page. A dark theme gives a suffix that ends in "darkMode/true".
    this.userAgentSuffix ??= `${webViewUserAgent.appInfo} darkMode/${(this.context as Theme).name === 'dark'}`;
    return (
      <View style={styles.container}>
        <BridgedWebView
          ref={this.bridge}
          source={this.source}
          incognito={incognito}
          isOpenedByReader={isOpenedByReader}
          style={style}
          injectedJavaScript={`${injectedHistoryScript}\n${injectedJavaScript ?? ''}`}
          applicationNameForUserAgent={this.userAgentSuffix}
          registersWithAds
          startInLoadingState={'uri' in this.source}
          downloadingMessage={t('downloading')}
          lackPermissionToDownloadMessage={t('downloadNotPermitted')}
          renderError={this.renderError}
          onRequest={onRequest}
          onMessage={this.onMessage}
          onNavigationStateChange={this.handleNavigationStateChange}
          onShouldStartLoadWithRequest={onShouldStartLoadWithRequest}
        />
      </View>
    );
  }

  /**
   * Retrying reloads through the existing view and doesn't create a new one.
   */
  private renderError = () => <LoadError onRetry={() => this.getView()?.reload()} />;
}

const styles = StyleSheet.create({ container: { flex: 1 } });
