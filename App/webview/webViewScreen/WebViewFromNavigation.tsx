/*
 * Shows the web page named by the route's params and builds the navigation header from what that
 * page reports. Two callbacks go to ConnectedWebView: one decides whether a request may load, the
 * other records each change of page in state. The header is memoised from that state and an effect
 * passes it to navigation.setOptions, so no header is set until the first page state with an
 * address arrives. The share dialog reads the same state, and so offers the page now shown, not
 * the one first opened.
 */
import { type ReactNode, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { WebViewLoadRequest } from '../../../platform/webView';
import { maskLink } from '../../analytics/maskSecrets';
import {
  domainEscapeFromWebViewSelector,
  domainInternalHandleSelector,
  domainOpenInAppBrowserFromWebviewSelector,
} from '../../Config/configSelectors';
import { HeaderLeft } from '../../design/header/HeaderLeft';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { Images } from '../../Images/images';
import { accountIdSelector } from '../../session/sessionSelectors';
import { handleExternalApp, isInDomainList, isInternalLink } from '../../shell/deepLink/webLink';
import { openURL } from '../../shell/navigation/navigation';
import type { RouteParams } from '../../shell/navigation/routeParams';
import { useAppSelector } from '../../shell/store/hooks';
import { ConnectedWebView } from '../connectedWebView/ConnectedWebView';
import type { PageNavigation } from '../connectedWebView/pageNavigation';
import type { PageOwnerNavigation } from '../connectedWebView/pageRequests';
import { openInAppBrowser } from '../openInAppBrowser';
import { shouldOverrideBackBehaviour } from '../shouldOverrideBackBehaviour';
import { trackClosing, trackOpening } from '../webViewEvents';
import { HeaderBackButton, HeaderRight, WebViewTitleBar } from './headerParts';
import { WVShareDialogAndroid } from './WVShareDialogAndroid';

export interface WebViewScreenNavigation extends PageOwnerNavigation {
  setOptions(options: Partial<Record<'headerTitle' | 'headerLeft' | 'headerRight', () => ReactNode>>): void;
}

export interface WebViewFromNavigationProps {
  navigation: WebViewScreenNavigation;
  route: { params: RouteParams['WebView'] };
  incognito?: boolean;
  shouldHideShareButton?: boolean;
  /** The page waits while it is false. */
  canShowContent?: boolean;
}

/**
 * A page state whose address is known to be present and whose title has already been chosen
 * between the route's and the page's own.
 */
interface ShownPage extends PageNavigation {
  url: string;
  title: string;
}

/** One web page under the app's header. */
export function WebViewFromNavigation(props: WebViewFromNavigationProps) {
  const { canShowContent, incognito, navigation, shouldHideShareButton = false } = props;
  const { baseUrl, hideHeader, screenName, scriptTag, title: fixedTitle, url } = props.route.params;
  const style = useThemeStyle(themeStyles);
  const accountId = useAppSelector(accountIdSelector);
  const ownDomains = useAppSelector(domainInternalHandleSelector);
  const appSchemes = useAppSelector(domainEscapeFromWebViewSelector);
  const browserDomains = useAppSelector(domainOpenInAppBrowserFromWebviewSelector);
  const [page, setPage] = useState<ShownPage>();
  const isOwnPage = (address?: string) => isInDomainList(ownDomains, address) || isInternalLink(address);
  // Judged on the address the screen was opened with, so the choice that rests on it does not
  // change as the reader follows links. The foreign address below is judged on the current page
  // instead.
  const isDomainHandled = isOwnPage(url);
  // A link may have led from one of the service's pages to somebody else's.
  const foreignAddress = page && !isOwnPage(page.url) ? maskLink(page.url) : undefined;

  const [isShareDialogOpen, setIsShareDialogOpen] = useState(false);

  // The effect event reads the current account and params without making them dependencies, so the
  // opening is tracked on mount and not again when the account changes.
  const startTracking = useEffectEvent(() => trackOpening(accountId, url, screenName));
  useEffect(() => startTracking(), []);

  const onNavigationStateChange = (state: PageNavigation) => {
    if (!url || !state.url) return;
    if (handleExternalApp(state.url, appSchemes)) openURL(state.url);
    // The route's title wins. Otherwise the page's own title counts only once loading is over:
    // with no fixed title, a state of loading true and title 'News' gives an empty title, and the
    // next state with loading false gives 'News'.
    const title = fixedTitle || (!state.loading && state.title) || '';
    setPage({ ...state, title, url: state.url });
  };

  // Answering false keeps the web view where it is. Addresses for other apps are tested first and
  // handed to openURL, then those for the in-app browser; whatever is left loads here.
  const onShouldStartLoadWithRequest = ({ loading, url: target }: WebViewLoadRequest) => {
    if (!target) return false;
    if (handleExternalApp(target, appSchemes)) {
      openURL(target);
      return false;
    }
    // A listed domain leaves for the in-app browser only when the request is marked as loading;
    // otherwise it loads in place.
    if (loading && isInDomainList(browserDomains, target)) {
      openInAppBrowser(target, { useChrome: true });
      return false;
    }
    return true;
  };

  // Without the memo each render would make new header functions, and the effect below would call
  // setOptions after each one. A new page state is a new object, so the header is rebuilt with it.
  const header = useMemo(() => {
    if (!page) return undefined;
    const { canGoBack, isEnableBack, onPressBack, title, url: currentUrl } = page;
    // Tracks the closing under the address now shown, before the screen goes away.
    const close = () => {
      trackClosing(accountId, currentUrl, 'APP');
      navigation.goBack();
    };
    return {
      headerTitle: () =>
        title || foreignAddress ? <WebViewTitleBar title={title} url={foreignAddress} /> : null,
      // With the back behaviour overridden, the arrow steps back through the page's history while
      // canGoBack is true; once there is nothing to go back to, the same arrow tracks the closing
      // and leaves the screen.
      headerLeft: () =>
        shouldOverrideBackBehaviour(isDomainHandled, isEnableBack) ? (
          <HeaderBackButton handlePress={canGoBack ? onPressBack : close} />
        ) : (
          <HeaderLeft iconSource={Images.icoCloseBar} onPress={canGoBack ? navigation.goBack : close} />
        ),
      headerRight: () =>
        shouldHideShareButton ? null : (
          <HeaderRight
            iconSource={Images.webViewNavigationBar.icoMoreButton}
            onPress={() => setIsShareDialogOpen(true)}
          />
        ),
    };
  }, [accountId, foreignAddress, isDomainHandled, navigation, page, shouldHideShareButton]);

  // Header options are set from an effect, not while rendering, because setOptions changes the
  // navigator outside this component.
  useEffect(() => {
    if (header) navigation.setOptions(header);
  }, [header, navigation]);

  return (
    <SafeAreaView edges={hideHeader ? ['top', 'bottom'] : ['bottom']} style={style.screen}>
      <ConnectedWebView
        accountId={accountId}
        baseUrl={baseUrl}
        canShowContent={canShowContent}
        currentUrl={page?.url}
        incognito={incognito}
        isDomainHandled={isDomainHandled}
        isOpenedByReader
        navigation={navigation}
        onNavigationStateChange={onNavigationStateChange}
        onShouldStartLoadWithRequest={onShouldStartLoadWithRequest}
        scriptTag={scriptTag}
        url={url}
      />
      {isShareDialogOpen && (
        <WVShareDialogAndroid
          accountId={accountId}
          url={page?.url ?? ''}
          webviewTitle={page?.title ?? ''}
          onCloseShareDialog={() => setIsShareDialogOpen(false)}
        />
      )}
    </SafeAreaView>
  );
}

const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.navigationBarBackgroundColor },
}));
