/** The browser host holds no Facebook login of its own, so there is nothing to sign out of. */
export const facebookSignIn = {
  signOut(): void {},
};
