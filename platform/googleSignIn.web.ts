import { askForSignIn } from './browser/signInDialog';
import type { googleSignIn as AndroidGoogleSignIn } from './googleSignIn';

/** A dialog stands in for Google's own; there is nothing to sign out of. */
export const googleSignIn: typeof AndroidGoogleSignIn = {
  checkPlayServices: async () => undefined,
  configure: async () => undefined,
  restore: async () => undefined,
  async signIn() {
    const isSignedIn = await askForSignIn('Google');
    return isSignedIn ? { user: { name: '谷讀者' }, accessToken: 'demo-google-reader' } : undefined;
  },
  signOut: async () => undefined,
};
