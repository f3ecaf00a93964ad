/**
 * By default an interactive Google sign-in succeeds as 'Reader', while a silent one finds no saved
 * credential. Tests override single functions for other outcomes.
 */
export const GoogleSignin = {
  configure: jest.fn(),
  getTokens: jest.fn(async () => ({ accessToken: 'google-token', idToken: 'id' })),
  hasPlayServices: jest.fn(async () => true),
  signIn: jest.fn(async () => ({ type: 'success', data: { user: { name: 'Reader' } } })),
  signInSilently: jest.fn(async () => ({ type: 'noSavedCredentialFound', data: null })),
  signOut: jest.fn(async () => null),
};
