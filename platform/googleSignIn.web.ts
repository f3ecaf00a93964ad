export interface GoogleSignInConfig {
  webClientId?: string;
  iosClientId?: string;
}

/** The browser host holds no Google account of its own, so there is nothing to sign out of. */
export const googleSignIn = {
  async configure(_config: GoogleSignInConfig): Promise<void> {},
  async signOut(): Promise<void> {},
};
