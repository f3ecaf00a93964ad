import type { facebookSignIn as AndroidFacebookSignIn } from './facebookSignIn';
import { askForSignIn } from './signInDialog.web';

/** A dialog stands in for Facebook's own; there is nothing to sign out of. */
export const facebookSignIn: typeof AndroidFacebookSignIn = {
  signIn: async () => ((await askForSignIn('Facebook')) ? 'demo-facebook-reader' : undefined),
  signOut: () => undefined,
};
