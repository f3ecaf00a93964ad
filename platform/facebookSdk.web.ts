/** The browser host loads no Facebook SDK. */
export const facebookSdk = {
  allowAdvertiserTracking: async (): Promise<void> => undefined,
  initialize: (): void => undefined,
};
