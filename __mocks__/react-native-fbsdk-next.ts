/**
 * Facebook login that succeeds by default with a fixed access token; logging out does not clear
 * that token.
 */
export const LoginManager = {
  logInWithPermissions: jest.fn(async () => ({ isCancelled: false })),
  logOut: jest.fn(),
};

/**
 * The return type is widened to include null, so a test can also mock a reader without a token.
 */
export const AccessToken = {
  getCurrentAccessToken: jest.fn(
    async (): Promise<{ accessToken: string } | null> => ({
      accessToken: 'facebook-token',
    }),
  ),
};

export const Settings = {
  initializeSDK: jest.fn(),
  setAdvertiserTrackingEnabled: jest.fn(async () => true),
};
