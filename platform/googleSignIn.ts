import { GoogleSignin } from '@react-native-google-signin/google-signin';

export interface GoogleSignInConfig {
  webClientId?: string;
  iosClientId?: string;
}

export const googleSignIn = {
  async configure(config: GoogleSignInConfig): Promise<void> {
    GoogleSignin.configure(config);
  },
  async signOut(): Promise<void> {
    await GoogleSignin.signOut();
  },
};
