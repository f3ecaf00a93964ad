import { LoginManager } from 'react-native-fbsdk-next';

export const facebookSignIn = {
  signOut(): void {
    LoginManager.logOut();
  },
};
