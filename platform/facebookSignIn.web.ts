import { askForSignIn } from './browser/signInDialog';
import type { facebookSignIn as AndroidFacebookSignIn } from './facebookSignIn';

/** A dialog stands in for Facebook's own; there is nothing to sign out of. */
export const facebookSignIn: typeof AndroidFacebookSignIn = {
  signIn: async () => ((await askForSignIn('Facebook')) ? 'demo-facebook-reader' : undefined),
  signOut: () => undefined,
};
