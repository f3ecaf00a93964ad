export const LoginManager = { logOut: jest.fn() };

export const Settings = {
  initializeSDK: jest.fn(),
  setAdvertiserTrackingEnabled: jest.fn(async () => true),
};
