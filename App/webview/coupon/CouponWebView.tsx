/*
 * Shows the coupon pages inside a themed safe area. The route's parameters, the coupon site's
 * address from the app's configuration and the account token from the wallet state all go into
 * `composeCouponURI`, and the address it returns is what the connected web view loads. The wallet
 * state also decides whether that web view is mounted at all.
 */
import { View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { appConfigSelector } from '../../Config/configSelectors';
import { accessibilityLabels, testProps } from '../../design/accessibility/testProps';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { accountIDTokenSelector, webViewVisibilitySelector } from '../../member/wallet/walletV2State';
import type { RouteParams } from '../../shell/navigation/routeParams';
import { useAppSelector } from '../../shell/store/hooks';
import { ConnectedWebView } from '../connectedWebView/ConnectedWebView';
import type { PageOwnerNavigation } from '../connectedWebView/pageRequests';
import { composeCouponURI } from './composeCouponURI';

/** The pages leave room for a browser's own bars, which the app doesn't have. */
const SPACING_SCRIPT = `(function () {
  var style = document.createElement('style');
  style.textContent =
    '[class*="MobileCouponHeader__HeaderTop"],[class*="Layout__FlexWrapper"]{padding-top:0!important}' +
    '[class*="BottomTabs__BottomTabsWrapper"]{padding-bottom:0!important}' +
    '[class*="CouponButton__ButtonWapper"]{padding-bottom:8px!important}';
  document.head.appendChild(style);
})();`;

interface CouponWebViewProps {
  navigation: PageOwnerNavigation;
  /**
   * `params` may be missing when the screen is opened without any; the component then uses an
   * empty object, because `composeCouponURI` destructures its first argument and would throw on
   * undefined.
   */
  route: { params?: RouteParams['CouponV2'] };
}

/** The service's coupon pages, with the member signed in. */
export function CouponWebView({ navigation, route: { params = {} } }: CouponWebViewProps) {
  const style = useThemeStyle(themeStyles);
  // While this is false the web view is unmounted, not just hidden, so the page and its state are
  // gone and only the coloured background stays.
  const isWebViewVisible = useAppSelector(({ walletV2 }) => webViewVisibilitySelector(walletV2));
  // Without a token the address simply lacks `accountIdToken`. The address is composed again on
  // each render, so a changed token changes the `url` of a page that is already showing.
  const token = useAppSelector(({ walletV2 }) => accountIDTokenSelector(walletV2));
  const couponHomeV2Url = useAppSelector((state) => appConfigSelector(state).coupon?.home?.v2?.url);
  return (
    <SafeAreaView
      {...testProps(accessibilityLabels.COUPON_SCREEN)}
      accessible={false}
      edges={['top', 'bottom']}
      style={style.screen}
    >
      <View style={style.page}>
        {isWebViewVisible && (
          <ConnectedWebView
            url={composeCouponURI(params, { couponHomeV2Url, token })}
            navigation={navigation}
            showBackButton
            injectedJavaScript={SPACING_SCRIPT}
          />
        )}
      </View>
    </SafeAreaView>
  );
}

const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.navigationBarBackgroundColor },
  page: { flex: 1 },
}));
