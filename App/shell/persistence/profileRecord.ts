import { Record as ImmutableRecord, List } from 'immutable';

/** The form in which older releases saved the member's profile. */
export const ProfileRecord = ImmutableRecord(
  {
    userId: null,
    authId: null,
    accountId: null,
    name: null,
    firstName: null,
    lastName: null,
    avatar: null,
    phone: null,
    gender: null,
    email: null,
    dob: null,
    district: null,
    logins: List(),
    isEdmSubscribed: false,
    isNewMember: true,
    userJwt: null,
    refreshToken: null,
    referral: null,
    maritalStatus: null,
    educationLevel: null,
    childUnder18: null,
    residence: null,
    driverLicense: null,
    incomeLevel: null,
  },
  'ProfileRecord',
);
