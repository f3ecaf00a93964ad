/**
 * Describes the member's profile as the app keeps it, and the two replies it is built from. Login
 * replies and membership replies name and nest their fields differently, so each has its own
 * decoder, and both yield a Profile. The login decoder extends a basic one with logins, tokens and
 * referral; the membership decoder also turns null values into undefined, as the optional fields
 * of Profile don't allow null.
 */
interface ProfilePhone {
  countryCode?: string;
  nationalNumber?: string;
  isVerified?: boolean;
}

interface ProfileEmail {
  address?: string;
  isVerified?: boolean;
}

export interface LoginEntry {
  method: string;
  authId?: string;
  verified?: boolean;
  countryCode?: string;
  nationalNumber?: string;
}

export interface Referral {
  code?: string;
  codeUsedCount?: number;
  isBeingReferred?: boolean;
  link?: string;
}

/** A value that the service defines and the app only shows and sends back. */
export type ProfileOption = string | number | boolean;

/** The logged-in member. */
export interface Profile {
  /**
   * The account id as a string, so it is '-1' when there is none.
   */
  userId?: string;
  authId?: string;
  /** -1 when the service gave none. */
  accountId?: number;
  /**
   * The first name after a login reply, but the nickname after a membership reply.
   */
  name?: string;
  firstName?: string;
  lastName?: string;
  avatar?: string;
  phone?: ProfilePhone;
  gender?: string;
  email?: ProfileEmail;
  dob?: string;
  district?: string;
  /**
   * Set from login replies; the membership decoder leaves the key out.
   */
  logins?: LoginEntry[];
  isEdmSubscribed?: boolean;
  isNewMember?: boolean;
  userJwt?: string;
  refreshToken?: string;
  referral?: Referral;
  maritalStatus?: ProfileOption;
  educationLevel?: ProfileOption;
  childUnder18?: ProfileOption;
  residence?: ProfileOption;
  driverLicense?: ProfileOption;
  incomeLevel?: ProfileOption;
}

/** What a login, a refresh and a code verification answer. */
export interface LoginReply {
  accountId?: number | null;
  firstName?: string | null;
  lastName?: string | null;
  avatar?: string;
  district?: string;
  dob?: string;
  isSubscribed?: boolean;
  isNewMember?: boolean;
  logins?: LoginEntry[] | null;
  referral?: Referral | null;
  /**
   * Only member and refreshToken are taken into the profile, as userJwt and refreshToken.
   */
  tokens?: {
    member?: string;
    refreshToken?: string;
    comment?: string;
    legacy?: string;
    getStreamV8?: string;
  } | null;
}

/** What the membership service answers for a profile. */
export interface ProfileReply {
  account_id?: number | null;
  nickname?: string | null;
  email?: string | null;
  country_code?: string | null;
  phone?: string | null;
  /**
   * Taken over as it comes, unlike the date of a login reply, whose dashes are removed.
   */
  date_of_birth?: string | null;
  avatar?: string | null;
  child_under_18?: ProfileOption | null;
  district?: string | null;
  driver_license?: ProfileOption | null;
  education_level?: ProfileOption | null;
  gender?: string | null;
  income_level?: ProfileOption | null;
  promotion?: boolean | null;
  marital_status?: ProfileOption | null;
  residence?: ProfileOption | null;
  referral?: Referral | null;
}

export const NO_ACCOUNT_ID = -1;

// Decoded records carry every field they know: one without a value clears the stored profile's.

export function decodeProfileData(reply: LoginReply): Profile {
  // Only null and undefined are replaced; an account id of 0 would be kept.
  const accountId = reply.accountId ?? NO_ACCOUNT_ID;
  const firstName = reply.firstName ?? '';
  // A date such as 1990-12-31 is stored as 19901231, and a missing one stays undefined. The first
  // name fills both firstName and name.
  return {
    accountId,
    avatar: reply.avatar,
    district: reply.district,
    dob: reply.dob?.replace(/-/g, ''),
    firstName,
    isEdmSubscribed: reply.isSubscribed,
    lastName: reply.lastName ?? '',
    name: firstName,
    userId: String(accountId),
  };
}

export function decodeLoginProfileData(reply: LoginReply): Profile {
  // Null counts as no logins, which leaves email and phone undefined and authId empty.
  const logins = reply.logins ?? [];
  // If a method occurs more than once, its first entry counts.
  const email = logins.find(({ method }) => method === 'email');
  const phone = logins.find(({ method }) => method === 'phone');
  const { referral, tokens } = reply;
  // authId comes from the first login whatever its method, so the order of the service's list
  // matters. Without tokens, userJwt and refreshToken are present but undefined.
  return {
    ...decodeProfileData(reply),
    authId: logins[0]?.authId ?? '',
    email: email && { address: email.authId, isVerified: email.verified },
    isNewMember: reply.isNewMember,
    logins,
    phone: phone && {
      countryCode: phone.countryCode ?? '',
      isVerified: phone.verified,
      nationalNumber: phone.nationalNumber ?? '',
    },
    referral: referral ? pickReferral(referral) : undefined,
    refreshToken: tokens?.refreshToken,
    userJwt: tokens?.member,
  };
}

export function decodeProfileDataExtra(reply: ProfileReply): Profile {
  const accountId = reply.account_id ?? NO_ACCOUNT_ID;
  // A phone needs both parts: a number without a country code gives no phone at all. Neither email
  // nor phone gets isVerified, because this reply doesn't tell it. A missing nickname, avatar or
  // date becomes '', whereas options without a value become undefined.
  return nullToUndefined({
    accountId,
    avatar: reply.avatar ?? '',
    childUnder18: reply.child_under_18,
    district: reply.district,
    dob: reply.date_of_birth ?? '',
    driverLicense: reply.driver_license,
    educationLevel: reply.education_level,
    email: reply.email ? { address: reply.email } : undefined,
    gender: reply.gender,
    incomeLevel: reply.income_level,
    isEdmSubscribed: reply.promotion,
    maritalStatus: reply.marital_status,
    name: reply.nickname ?? '',
    phone:
      reply.country_code && reply.phone
        ? { countryCode: reply.country_code, nationalNumber: reply.phone }
        : undefined,
    residence: reply.residence,
    userId: String(accountId),
    // Only some profile replies tell of referrals; the others must not clear what a login brought.
    ...(reply.referral ? { referral: pickReferral(reply.referral) } : undefined),
  }) as Profile;
}

/**
 * Copies just the four known fields, so anything else in the reply stays out of the profile.
 */
function pickReferral({ code, codeUsedCount, isBeingReferred, link }: Referral): Referral {
  return { code, codeUsedCount, isBeingReferred, link };
}

/**
 * Null and arrays are excluded because typeof calls them objects too. Instances such as a Date do
 * pass, so this suits decoded JSON only.
 */
export function isPlainRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** A copy whose null values, at any depth of nested records, are undefined; their keys stay. */
export function nullToUndefined(record: object): Record<string, unknown> {
  // { a: null, b: { c: null }, d: [null] } becomes { a: undefined, b: { c: undefined }, d: [null]
  // }: arrays are taken over as they are, nulls included. False, 0 and '' are kept, since ??
  // replaces only null and undefined.
  return Object.fromEntries(
    Object.entries(record).map(([key, value]) => [
      key,
      isPlainRecord(value) ? nullToUndefined(value) : (value ?? undefined),
    ]),
  );
}
