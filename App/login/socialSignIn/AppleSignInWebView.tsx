/*
 * Shows Apple's sign-in page in a web view and watches the addresses it moves to until one is the
 * member service's result page. That address is turned into a JSON text, which goes to the
 * `onSuccess` of the route's parameters, and the screen then closes itself. A sign-in that doesn't
 * get to that page calls nothing back.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useRef } from 'react';
import { URL } from '../../../platform/url';
import { getBuildConfig } from '../../Config/buildConfig';
import { memberApiPaths } from '../../network/apiPaths';
import { ConnectedWebView } from '../../webview/connectedWebView/ConnectedWebView';
import type { PageNavigation } from '../../webview/connectedWebView/pageNavigation';
import type { AuthScreens } from '../routeParams';

/** The reader's names and Apple's identity token, from the address on which the sign-in ends. */
function readResult(address: string): string | undefined {
  const { origin, pathname, searchParams } = new URL(address);
  const resultPage = `${getBuildConfig('MEMBERSHIP_API_BASE_URL')}/${memberApiPaths.siwaResult}`;
  // Origin and path must match in full, so the same path on another host gives nothing; the query
  // plays no part in the comparison.
  if (origin + pathname !== resultPage) return undefined;
  const read = (name: string) => searchParams.get(name) ?? undefined;
  // Names that are missing from the query are `undefined`, and JSON leaves those fields out:
  // `?id_token=x%2By` alone gives `{"id_token":"x+y"}`.
  return JSON.stringify({
    first_name: read('firstName'),
    id_token: read('id_token'),
    last_name: read('lastName'),
    middle_name: read('middleName'),
  });
}

export function AppleSignInWebView({
  navigation,
  route,
}: NativeStackScreenProps<AuthScreens, 'AppleSignInWebView'>) {
  const isDone = useRef(false);
  const callback = `${getBuildConfig('MEMBERSHIP_API_BASE_URL')}/${memberApiPaths.siwaCallback}`;

  const onNavigationStateChange = ({ url }: PageNavigation) => {
    const result = url && !isDone.current ? readResult(url) : undefined;
    if (!result) return;
    // Set before the callback, so that a further report of the result page can't deliver a second
    // result or go back twice.
    isDone.current = true;
    route.params?.onSuccess?.(result);
    navigation.goBack();
  };

  return (
    <ConnectedWebView
      navigation={navigation}
      url={`${getBuildConfig('SIGN_IN_WITH_APPLE_URL')}&redirect_uri=${callback}`}
      onNavigationStateChange={onNavigationStateChange}
    />
  );
}
