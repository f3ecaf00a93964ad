/*
 * Shows the wallet's web page once a token for the signed-in account has been asked for and
 * answered. An effect clears the old state and requests a token; the store then says whether the
 * page may be visible and which token goes into its address. The page appears only when the effect
 * has run, the store allows it and the config has an address; until then the screen is an empty
 * background.
 */
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { appConfigSelector } from '../../Config/configSelectors';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { accountIdSelector, isLoggedInSelector } from '../../session/sessionSelectors';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import {
  WebViewFromNavigation,
  type WebViewScreenNavigation,
} from '../../webview/webViewScreen/WebViewFromNavigation';
import { AccountIdTokenActions, accountIDTokenSelector, webViewVisibilitySelector } from './walletV2State';

/** The service's wallet, with the member signed in. */
export function WalletHomeWebView({ navigation }: { navigation: WebViewScreenNavigation }) {
  const dispatch = useAppDispatch();
  const { style } = useAppDesign(createStyle);
  const accountId = useAppSelector(accountIdSelector);
  const hasLoggedIn = useAppSelector(isLoggedInSelector);
  const isWebViewVisible = useAppSelector(({ walletV2 }) => webViewVisibilitySelector(walletV2));
  const token = useAppSelector(({ walletV2 }) => accountIDTokenSelector(walletV2));
  const walletHomeV2Url = useAppSelector((state) => appConfigSelector(state).wallet?.home?.v2?.url);

  // The page never opens with another member's token, nor with that of an earlier visit.
  const [isPrepared, setIsPrepared] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another member has another wallet
  useLayoutEffect(() => {
    // The order matters: the earlier answer is marked as not fetched before a new token is
    // requested, so the page stays hidden until the new answer is in. Signed out, the token state
    // is simply reset.
    if (hasLoggedIn) {
      dispatch(AccountIdTokenActions.setIsFetched(false));
      dispatch(AccountIdTokenActions.generatePavoToken());
    } else {
      dispatch(AccountIdTokenActions.reset());
    }
    // The first render happens before this effect and may still see the store of an earlier visit.
    // This flag keeps the page unmounted until the dispatches above have gone through.
    setIsPrepared(true);
  }, [accountId, dispatch, hasLoggedIn]);

  // Without a token the plain address is opened, and the page runs incognito. The address also
  // serves as the page's key, so a token that arrives or changes mounts the page anew.
  const url = token && walletHomeV2Url ? `${walletHomeV2Url}?accountIdToken=${token}` : walletHomeV2Url;
  return (
    <View style={style.screen}>
      {isPrepared && isWebViewVisible && walletHomeV2Url && (
        <WebViewFromNavigation
          // A page keeps the address that it was opened with.
          key={url}
          incognito={!token}
          navigation={navigation}
          route={{ params: { url } }}
          shouldHideShareButton
        />
      )}
    </View>
  );
}

const createStyle = ({ theme: { colors } }: AppDesign) =>
  StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.background.L0 } });
