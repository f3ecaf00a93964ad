import { NonSocialMethod, SocialMethod } from '../../session/sessionState';

/** The ways into an account, as the services name them. */
export const accountTypes = {
  PHONE: NonSocialMethod.phone,
  EMAIL: NonSocialMethod.email,
  FACEBOOK: SocialMethod.facebook,
  GOOGLE: SocialMethod.google,
  APPLE: SocialMethod.apple,
} as const;
