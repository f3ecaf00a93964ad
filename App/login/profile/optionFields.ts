import { screenNames } from '../../analytics/screenNames';
import { t } from '../../localisation/i18n';
import type { EditProfileMenuRowParams, OptionField } from '../routeParams';
import {
  CHILD_UNDER_18_MAPPING,
  DISTRICTS_MAPPING,
  DRIVER_LICENSE_MAPPING,
  EDUCATION_LEVEL_MAPPING,
  GENDER_MAPPING,
  INCOME_LEVEL_MAPPING,
  MARITAL_STATUS_MAPPING,
  RESIDENCE_MAPPING,
} from './optionTables';

/** How each field with a choice of answers is shown, edited and stored. */
export const optionFields: Record<OptionField, Omit<EditProfileMenuRowParams, 'profileKey'>> = {
  gender: {
    dataKey: 'gender',
    dataSource: GENDER_MAPPING,
    screenName: screenNames.EDIT_GENDER,
    title: t('editProfile.gender.title'),
  },
  maritalStatus: {
    dataKey: 'marital_status',
    dataSource: MARITAL_STATUS_MAPPING,
    screenName: screenNames.EDIT_MARITAL_STATUS,
    title: t('editProfile.maritalStatus.title'),
  },
  educationLevel: {
    dataKey: 'education_level',
    dataSource: EDUCATION_LEVEL_MAPPING,
    screenName: screenNames.EDIT_EDUCATION_LEVEL,
    title: t('editProfile.educationLevel.title'),
  },
  childUnder18: {
    dataKey: 'child_under_18',
    dataSource: CHILD_UNDER_18_MAPPING,
    screenName: screenNames.EDIT_CHILD_UNDER_18,
    title: t('editProfile.childUnder18.title'),
  },
  residence: {
    dataKey: 'residence',
    dataSource: RESIDENCE_MAPPING,
    screenName: screenNames.EDIT_RESIDENCE,
    title: t('editProfile.residence.title'),
  },
  district: {
    dataKey: 'district',
    dataSource: DISTRICTS_MAPPING,
    screenName: screenNames.EDIT_DISTRICT,
    title: t('editProfile.district.title'),
  },
  driverLicense: {
    dataKey: 'driver_license',
    dataSource: DRIVER_LICENSE_MAPPING,
    screenName: screenNames.EDIT_DRIVER_LICENSE,
    title: t('editProfile.driverLicense.title'),
  },
  incomeLevel: {
    dataKey: 'income_level',
    dataSource: INCOME_LEVEL_MAPPING,
    screenName: screenNames.EDIT_INCOME_LEVEL,
    title: t('editProfile.incomeLevel.title'),
  },
};
