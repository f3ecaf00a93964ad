/*
 * Decides which rows the profile screen shows and how they are grouped, from the profile and a
 * flag for the additional questions.
 */
import type { Profile } from '../../session/profileDecoders';
import type { OptionField } from '../routeParams';

export type ProfileRowKey = 'name' | 'phone' | 'email' | 'dob' | 'isEdmSubscribed' | OptionField;

interface ProfileSection {
  key: string;
  data: ProfileRowKey[];
}

const LIVES_IN_HONG_KONG = 'hong_kong';

/** Districts are those of Hong Kong: other residents aren't asked for one. */
export function getProfileSections(
  profile: Profile | undefined,
  hasAdditionalProfile: boolean,
): ProfileSection[] {
  // No profile gives no sections at all, whereas an empty profile still gets the three basic ones.
  if (!profile) return [];
  const sections: ProfileSection[] = [
    { key: 'section1', data: ['name'] },
    { key: 'section2', data: ['phone', 'email', 'gender', 'dob'] },
    { key: 'section3', data: ['isEdmSubscribed'] },
  ];
  // 'district' comes right after 'residence', and only for a stored residence of 'hong_kong';
  // 'macau' or `undefined` leaves it out.
  if (hasAdditionalProfile) {
    sections.push({
      key: 'section4',
      data: [
        'maritalStatus',
        'educationLevel',
        'childUnder18',
        'residence',
        ...(profile.residence === LIVES_IN_HONG_KONG ? (['district'] as const) : []),
        'driverLicense',
        'incomeLevel',
      ],
    });
  }
  return sections;
}
