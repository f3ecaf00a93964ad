import { facebookSignIn } from '../../../platform/facebookSignIn';
import { googleSignIn } from '../../../platform/googleSignIn';
import { getBuildConfig } from '../../Config/buildConfig';
import { FACEBOOK_PERMISSIONS } from '../../Config/constants';

/** Never fails: a device that can't sign in with Google isn't offered it. */
export async function setupGoogleSignIn(scopes: string[]): Promise<void> {
  try {
    await googleSignIn.checkPlayServices();
    await googleSignIn.configure({
      webClientId: getBuildConfig('GOOGLE_WEB_CLIENT_ID'),
      iosClientId: getBuildConfig('GOOGLE_IOS_CLIENT_ID'),
      scopes,
    });
    await googleSignIn.restore();
  } catch {
    // The reader can still choose an account.
  }
}

/** Calls nothing when the reader cancels. */
export async function signInWithGoogle(
  onSuccess: (userData: unknown, accessToken: string) => void,
  onError?: (error: unknown) => void,
): Promise<void> {
  const result = await googleSignIn.signIn().catch((error) => {
    onError?.(error);
  });
  if (result) onSuccess(result.user, result.accessToken);
}

export async function signInWithFacebook(
  onSuccess: (accessToken: string) => void,
  onCancel?: () => void,
  onError?: (error: unknown) => void,
): Promise<void> {
  // A login that Facebook still remembers would be taken without asking.
  facebookSignIn.signOut();
  let token: string | null | undefined;
  try {
    token = await facebookSignIn.signIn(FACEBOOK_PERMISSIONS);
  } catch (error) {
    onError?.(error);
    return;
  }
  if (token) onSuccess(token);
  else if (token === undefined) onCancel?.();
}

/** The result text holds the reader's names and Apple's identity token. */
export function signInWithApple(
  navigation: {
    navigate(name: 'AppleSignInWebView', params: { onSuccess: (resultText: string) => void }): void;
  },
  onSuccess: (resultText: string) => void,
): void {
  navigation.navigate('AppleSignInWebView', { onSuccess });
}
