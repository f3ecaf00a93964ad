import { GoogleSignin } from '@react-native-google-signin/google-signin';

interface GoogleSignInConfig {
  webClientId?: string;
  iosClientId?: string;
  scopes?: string[];
}

interface GoogleSignInResult {
  user: unknown;
  accessToken: string;
}

export const googleSignIn = {
  /** Fails on a device without usable Google Play services. */
  async checkPlayServices(): Promise<void> {
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: false });
  },
  async configure(config: GoogleSignInConfig): Promise<void> {
    GoogleSignin.configure(config);
  },
  /** Brings back a sign-in that the device still knows. */
  async restore(): Promise<void> {
    await GoogleSignin.signInSilently();
  },
  /** Lets the reader choose an account; gives nothing when it is cancelled. */
  async signIn(): Promise<GoogleSignInResult | undefined> {
    const { type, data } = await GoogleSignin.signIn();
    if (type !== 'success') return undefined;
    const { accessToken } = await GoogleSignin.getTokens();
    return { user: data.user, accessToken };
  },
  async signOut(): Promise<void> {
    await GoogleSignin.signOut();
  },
};
