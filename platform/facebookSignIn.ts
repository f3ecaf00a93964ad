import { AccessToken, LoginManager } from 'react-native-fbsdk-next';

export const facebookSignIn = {
  /** Gives the access token, null when there is none after a login, and nothing when it is cancelled. */
  async signIn(permissions: string[]): Promise<string | null | undefined> {
    const { isCancelled } = await LoginManager.logInWithPermissions(permissions);
    if (isCancelled) return undefined;
    return (await AccessToken.getCurrentAccessToken())?.accessToken ?? null;
  },
  signOut(): void {
    LoginManager.logOut();
  },
};
