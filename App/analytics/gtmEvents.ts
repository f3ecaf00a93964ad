/**
 * Fixed names for tag manager events and login methods; GTM_EVENT itself is the action under which
 * the tracker sends the others.
 */
export const APP_GTM_EVENT = {
  GTM_EVENT: 'GTM_EVENT',
  MEMBER_LOGIN: 'MEMBER_LOGIN',
  MEMBER_REGISTER_SUCCESS: 'MEMBER_REGISTER_SUCCESS',
  PAGE_VIEW: 'PAGE_VIEW',
  SHARE: 'SHARE',
} as const;

export const GTMLoginMethod = {
  APPLE: 'Apple',
  EMAIL: 'Email',
  FACEBOOK: 'Facebook',
  GOOGLE: 'Google',
  PHONE: 'Phone',
} as const;

export type GTMLoginMethod = (typeof GTMLoginMethod)[keyof typeof GTMLoginMethod];
