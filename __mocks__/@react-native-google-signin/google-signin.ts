export const GoogleSignin = {
  configure: jest.fn(),
  signOut: jest.fn(async () => null),
};
