/*
 * Opens the captcha page in a web view and waits for it to rewrite its own address to one that
 * ends in /result. The token is read from that address and given to onSuccess, and the screen
 * closes itself.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useRef } from 'react';
import { SafeAreaView } from 'react-native-safe-area-context';
import { crashReporter } from '../../../platform/crashReporter';
import { URL } from '../../../platform/url';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ConnectedWebView } from '../../webview/connectedWebView/ConnectedWebView';
import type { PageNavigation } from '../../webview/connectedWebView/pageNavigation';
import type { AuthScreens } from '../routeParams';

/**
 * Tested against the path without its query: /captcha/result?token=x matches, /captcha/results
 * doesn't.
 */
const RESULT_PATH = /\/result$/;

function withTheme(link: string, colorScheme = 'light'): string {
  const url = new URL(link);
  // Replaces a theme the link may already have and leaves its other parameters in place.
  url.searchParams.set('theme', colorScheme);
  return url.href;
}

/** Shows the captcha page, which ends by putting its token into its address. */
export function MemberCaptchaWebView({
  navigation,
  route,
}: NativeStackScreenProps<AuthScreens, 'MemberCaptchaWebView'>) {
  const { style, theme } = useAppDesign(createStyle);
  const { link, onSuccess } = route.params;
  // A ref takes effect at once, without a render. A second address change right after the first
  // would otherwise call goBack again and close the screen below too.
  const isDone = useRef(false);

  const onNavigationStateChange = ({ trigger, url }: PageNavigation) => {
    if (trigger !== 'replaceState' || !url || isDone.current) return;
    const { pathname, searchParams } = new URL(url);
    if (!RESULT_PATH.test(pathname)) return;
    isDone.current = true;
    const token = searchParams.get('token');
    // A missing or empty token is recorded as an error and onSuccess isn't called; the screen
    // closes all the same.
    if (token) onSuccess?.(token);
    else crashReporter.recordError(new Error('MemberCaptchaWebView: token not found in query'));
    navigation.goBack();
  };

  return (
    <SafeAreaView edges={['top', 'bottom']} style={style.screen}>
      <ConnectedWebView
        navigation={navigation}
        url={withTheme(link, theme.colorScheme)}
        onNavigationStateChange={onNavigationStateChange}
      />
    </SafeAreaView>
  );
}

const createStyle = ({ theme }: AppDesign) => ({
  screen: { flex: 1, backgroundColor: theme.colors.background.L1 },
});
