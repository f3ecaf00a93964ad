import { needed, type Shape, withOneOf } from '../utilities/keepShape';
import type { LoginEntry, LoginReply, ProfileReply, Referral } from './profileDecoders';

type ShapeOf<Reply> = { [Field in keyof Reply]?: Shape | ReturnType<typeof needed> };

export const logins = [
  {
    method: needed('name'),
    authId: 'text',
    verified: 'flag',
    countryCode: 'text',
    nationalNumber: 'text',
  } satisfies ShapeOf<LoginEntry>,
] as const;

export const referral = {
  code: 'text',
  codeUsedCount: 'value',
  isBeingReferred: 'flag',
  link: 'text',
} as const satisfies ShapeOf<Referral>;

/** Nobody is logged in without a member token. */
export const loginReply = {
  accountId: 'number',
  firstName: 'text',
  lastName: 'text',
  avatar: 'text',
  district: 'text',
  dob: 'text',
  isSubscribed: 'flag',
  isNewMember: 'flag',
  logins,
  referral,
  tokens: needed({
    member: needed('name'),
    refreshToken: 'text',
    comment: 'text',
    legacy: 'text',
    getStreamV8: 'text',
  }),
} as const satisfies ShapeOf<LoginReply>;

const profile = {
  account_id: 'number',
  nickname: 'text',
  email: 'text',
  country_code: 'text',
  phone: 'text',
  date_of_birth: 'text',
  avatar: 'text',
  child_under_18: 'value',
  district: 'text',
  driver_license: 'value',
  education_level: 'value',
  gender: 'text',
  income_level: 'value',
  promotion: 'flag',
  marital_status: 'value',
  residence: 'value',
  referral,
} as const satisfies ShapeOf<ProfileReply>;

/** Any field may be missing, but one that tells nothing of the member would empty the profile. */
export const profileReply = withOneOf(profile, 'account_id', 'nickname', 'email', 'phone');

export const avatarReply = { avatar: needed('name') };
export const loginsReply = { logins: needed(logins) };
export const accessTokenReply = { accessToken: needed('name') };
export const captchaReply = { bypass: 'flag', bypassedToken: 'text', link: 'text' } as const;
export const accountStatusReply = { accountStatus: 'value', forceLogout: 'flag' } as const;

const token = { token: 'text', refreshToken: 'text' } as const;
export const serviceTokensReply = {
  items: needed({ userJwt: token, legacy: token, getStreamV8: token, uid2: { advertising_token: 'text' } }),
};
