/*
 * Holds the answers that the profile's choice fields offer, as sections of rows that pair a
 * translated label with the value to store. The same tables feed the selection list, which draws
 * the sections and hands back the chosen value, and the label lookup, which goes from a stored
 * value to its label. Labels are translated once, when the module is loaded. Values are compared
 * strictly elsewhere, so their type and spelling matter.
 */
import { t } from '../../localisation/i18n';
import type { ProfileOption } from '../../session/profileDecoders';

/**
 * Within one table no two rows may share a value: the lookup would return the first label only,
 * and the list would tick both.
 */
export interface ProfileOptionRow {
  /**
   * Display text only; it is never compared or stored.
   */
  label: string;
  /** What the member service stores; the row that gives no answer has none. */
  value?: ProfileOption;
}

/**
 * A group of rows that the selection list draws together, in array order.
 */
export interface ProfileOptionSection {
  /**
   * Without a title the list draws no heading for the group.
   */
  title?: string;
  /**
   * The order here is the order on the screen.
   */
  data: ProfileOptionRow[];
}

/**
 * One row object shared by all the tables. Having no `value`, it equals a profile field that is
 * `undefined`, so it gets the tick when nothing is stored, and choosing it passes `undefined` to
 * the save.
 */
const notProvided: ProfileOptionRow = { label: t('editProfile.notProvide') };

/**
 * A single section without a title, as in every table here but the districts.
 */
export const GENDER_MAPPING: ProfileOptionSection[] = [
  {
    data: [
      notProvided,
      { label: t('editProfile.gender.mapping.male'), value: 'male' },
      { label: t('editProfile.gender.mapping.female'), value: 'female' },
      { label: t('editProfile.gender.mapping.undisclosed'), value: 'undisclosed' },
    ],
  },
];

export const MARITAL_STATUS_MAPPING: ProfileOptionSection[] = [
  {
    data: [
      notProvided,
      { label: t('editProfile.maritalStatus.mapping.single'), value: 'single' },
      { label: t('editProfile.maritalStatus.mapping.married'), value: 'married' },
      { label: t('editProfile.maritalStatus.mapping.others'), value: 'others' },
    ],
  },
];

export const EDUCATION_LEVEL_MAPPING: ProfileOptionSection[] = [
  {
    data: [
      notProvided,
      { label: t('editProfile.educationLevel.mapping.college_or_below'), value: 'college_or_below' },
      { label: t('editProfile.educationLevel.mapping.diploma'), value: 'diploma' },
      { label: t('editProfile.educationLevel.mapping.bachelor_or_above'), value: 'bachelor_or_above' },
    ],
  },
];

/**
 * The values are booleans, not strings. `false` is a real answer and differs from `undefined`: the
 * first shows the "false" label, the second that of `notProvided`.
 */
export const CHILD_UNDER_18_MAPPING: ProfileOptionSection[] = [
  {
    data: [
      notProvided,
      { label: t('editProfile.childUnder18.mapping.true'), value: true },
      { label: t('editProfile.childUnder18.mapping.false'), value: false },
    ],
  },
];

/**
 * `getProfileSections` compares the stored residence with 'hong_kong' to decide whether to show
 * the district row, so that value must stay the same in both places.
 */
export const RESIDENCE_MAPPING: ProfileOptionSection[] = [
  {
    data: [
      notProvided,
      { label: t('editProfile.residence.mapping.hong_kong'), value: 'hong_kong' },
      { label: t('editProfile.residence.mapping.macau'), value: 'macau' },
      { label: t('editProfile.residence.mapping.china'), value: 'china' },
      { label: t('editProfile.residence.mapping.oversea'), value: 'oversea' },
    ],
  },
];

export const DRIVER_LICENSE_MAPPING: ProfileOptionSection[] = [
  {
    data: [
      notProvided,
      { label: t('editProfile.driverLicense.mapping.true'), value: true },
      { label: t('editProfile.driverLicense.mapping.false'), value: false },
    ],
  },
];

/**
 * The ranges are plain strings, matched whole and never parsed as numbers.
 */
export const INCOME_LEVEL_MAPPING: ProfileOptionSection[] = [
  {
    data: [
      notProvided,
      { label: t('editProfile.incomeLevel.mapping.10000_or_below'), value: '10000_or_below' },
      { label: t('editProfile.incomeLevel.mapping.10001_to_30000'), value: '10001_to_30000' },
      { label: t('editProfile.incomeLevel.mapping.30001_to_50000'), value: '30001_to_50000' },
      { label: t('editProfile.incomeLevel.mapping.50001_or_above'), value: '50001_or_above' },
    ],
  },
];

/**
 * `notProvided` has a section of its own, so that it stands above the titled groups and belongs to
 * none of them. Label key and stored value mostly agree, but not always: 'north' is stored for the
 * label under `northern`.
 */
export const DISTRICTS_MAPPING: ProfileOptionSection[] = [
  { data: [notProvided] },
  {
    title: t('editProfile.district.hong_kong'),
    data: [
      { label: t('editProfile.district.mapping.central_and_western'), value: 'central_and_western' },
      { label: t('editProfile.district.mapping.wan_chai'), value: 'wan_chai' },
      { label: t('editProfile.district.mapping.eastern'), value: 'eastern' },
      { label: t('editProfile.district.mapping.southern'), value: 'southern' },
    ],
  },
  {
    title: t('editProfile.district.kowloon'),
    data: [
      { label: t('editProfile.district.mapping.yau_tsim_mong'), value: 'yau_tsim_mong' },
      { label: t('editProfile.district.mapping.sham_shui_po'), value: 'sham_shui_po' },
      { label: t('editProfile.district.mapping.kowloon_city'), value: 'kowloon_city' },
      { label: t('editProfile.district.mapping.wong_tai_sin'), value: 'wong_tai_sin' },
      { label: t('editProfile.district.mapping.kwun_tong'), value: 'kwun_tong' },
    ],
  },
  {
    title: t('editProfile.district.new_territories_and_others'),
    data: [
      { label: t('editProfile.district.mapping.kwai_tsing'), value: 'kwai_tsing' },
      { label: t('editProfile.district.mapping.tsuen_wan'), value: 'tsuen_wan' },
      { label: t('editProfile.district.mapping.tuen_mun'), value: 'tuen_mun' },
      { label: t('editProfile.district.mapping.yuen_long'), value: 'yuen_long' },
      { label: t('editProfile.district.mapping.northern'), value: 'north' },
      { label: t('editProfile.district.mapping.tai_po'), value: 'tai_po' },
      { label: t('editProfile.district.mapping.sha_tin'), value: 'sha_tin' },
      { label: t('editProfile.district.mapping.sai_kung'), value: 'sai_kung' },
      { label: t('editProfile.district.mapping.islands'), value: 'islands' },
    ],
  },
];
