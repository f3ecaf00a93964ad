/*
 * Checks the three social sign-ins by what reaches their callbacks after a success, a cancel or a
 * failure. The Google and Facebook tests queue one-time answers on the mocked libraries; once
 * these are used up, the default answers give a token. The Apple test draws the screen around a
 * mocked web view that only keeps its props, so that the test itself can report the addresses
 * visited.
 */
import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { renderAsync } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { AccessToken, LoginManager } from 'react-native-fbsdk-next';
import { getBuildConfig } from '../../Config/buildConfig';
import type { ConnectedWebView } from '../../webview/connectedWebView/ConnectedWebView';
import { AppleSignInWebView } from './AppleSignInWebView';
import { setupGoogleSignIn, signInWithFacebook, signInWithGoogle } from './socialSignIn';

type PageProps = ComponentProps<typeof ConnectedWebView>;
/**
 * Jest lifts `jest.mock` above the imports and refuses outer variables in its factory unless their
 * names begin with `mock`.
 */
let mockPage: PageProps;
jest.mock('../../webview/connectedWebView/ConnectedWebView', () => ({
  ConnectedWebView: (props: PageProps) => {
    mockPage = props;
    return null;
  },
}));

it('calls back only for a Google account that was chosen', async () => {
  const [onSuccess, onError] = [jest.fn(), jest.fn()];
  jest.mocked(GoogleSignin.signIn).mockResolvedValueOnce({ type: 'cancelled', data: null });
  await signInWithGoogle(onSuccess, onError);
  // The failure reaches `onError`, while the cancel before it reached neither callback; hence a
  // single call in all.
  jest.mocked(GoogleSignin.signIn).mockRejectedValueOnce(new Error('no network'));
  await signInWithGoogle(onSuccess, onError);
  expect(onSuccess).not.toHaveBeenCalled();
  expect(onError).toHaveBeenCalledTimes(1);
  await signInWithGoogle(onSuccess);
  expect(onSuccess).toHaveBeenCalledWith({ name: 'Reader' }, 'google-token');

  // The check for Play Services throws before `configure` is reached, and the setup swallows the
  // error, so the awaited call still resolves.
  jest.mocked(GoogleSignin.hasPlayServices).mockRejectedValueOnce(new Error('none'));
  await setupGoogleSignIn(['email']);
  expect(GoogleSignin.configure).not.toHaveBeenCalled();
});

it('asks Facebook anew each time, and calls back only with a token', async () => {
  const [onSuccess, onCancel] = [jest.fn(), jest.fn()];
  jest.mocked(LoginManager.logInWithPermissions).mockResolvedValueOnce({ isCancelled: true });
  await signInWithFacebook(onSuccess, onCancel);
  // A login that ends without a token is no cancel: `signInWithFacebook` calls `onCancel` only for
  // `undefined`, so the count stays at one.
  jest.mocked(AccessToken.getCurrentAccessToken).mockResolvedValueOnce(null);
  await signInWithFacebook(onSuccess, onCancel);
  expect(onSuccess).not.toHaveBeenCalled();
  expect(onCancel).toHaveBeenCalledTimes(1);
  await signInWithFacebook(onSuccess);
  expect(onSuccess).toHaveBeenCalledWith('facebook-token');
  // One sign-out for each of the three attempts, the cancelled one included.
  expect(LoginManager.logOut).toHaveBeenCalledTimes(3);
});

it("takes Apple's result once, from the member service's own page", async () => {
  const onSuccess = jest.fn();
  const navigation = { goBack: jest.fn() };
  const props = { navigation, route: { params: { onSuccess } } } as never;
  await renderAsync(<AppleSignInWebView {...(props as ComponentProps<typeof AppleSignInWebView>)} />);
  // Reads `mockPage` at the time of the call, so it reaches the handler of the latest render.
  const visit = (url: string) => mockPage.onNavigationStateChange?.({ url } as never);
  const result = `${getBuildConfig('MEMBERSHIP_API_BASE_URL')}/auth/apple/result`;
  visit(`https://elsewhere.example/${new URL(result).pathname}?id_token=x`);
  expect(onSuccess).not.toHaveBeenCalled();
  visit(`${result}?id_token=x%2By`);
  // Another token on the same page comes too late: the screen has already handed over its result
  // and gone back.
  visit(`${result}?id_token=z`);
  expect(onSuccess.mock.calls).toEqual([['{"id_token":"x+y"}']]);
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});
