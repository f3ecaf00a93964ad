/*
 * Draws one profile field as a menu row and decides what a tap on it does. ProfileRow picks the
 * component by field; nickname and birth month open the text editor with a save callback, phone
 * and email go to the login screens, and the remaining fields open a list of options. Consent is
 * the exception, as it is changed in place by a switch. Nickname, birth month and consent are
 * stored by dispatching `saveProfile`, while the labels come from the `profile` prop and so change
 * only when the parent passes a new one.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { screenNames } from '../../analytics/screenNames';
import { Tracker } from '../../analytics/Tracker';
import { accessibilityLabels, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { MenuRow, type MenuRowProps } from '../../design/rows/MenuRow';
import { useTakesTaps } from '../../design/widgets/useTakesTaps';
import { t } from '../../localisation/i18n';
import { NICKNAME_MAX_LENGTH } from '../../session/memberRules';
import type { Profile } from '../../session/profileDecoders';
import { useAppDispatch } from '../../shell/store/hooks';
import { appendSeparator } from '../../utilities/dateTime';
import type { OptionField } from '../routeParams';
import { formatBirthMonth } from './birthMonth';
import { ConfirmSwitch } from './ConfirmSwitch';
import { optionFields } from './optionFields';
import { findSectionedMappedLabelByValue } from './optionLabels';
import type { ProfileRowKey } from './profileSections';
import { rowGround } from './RowSeparator';
import { saveProfile } from './saveProfile';

interface RowProps {
  profile: Profile;
}

/** One field of the profile with its stored value. */
export function ProfileRow({ field, profile }: RowProps & { field: ProfileRowKey }) {
  switch (field) {
    case 'name':
      return <NicknameRow profile={profile} />;
    case 'phone':
      return <PhoneRow profile={profile} />;
    case 'email':
      return <EmailRow profile={profile} />;
    case 'dob':
      return <BirthMonthRow profile={profile} />;
    case 'isEdmSubscribed':
      return <ConsentRow profile={profile} />;
    // The cases above narrow `field` to the fields that have options. A new key without a case of
    // its own lands here and needs an entry in `optionFields`.
    default:
      return <OptionRow field={field} profile={profile} />;
  }
}

/**
 * The order of the props matters: the arrow and the test id stand before the spread, so a caller
 * can replace them, as the consent row does with its switch. The two styles stand after it and are
 * left out of the type, so all rows keep the same ground.
 */
function Row(props: Omit<MenuRowProps, 'overrideContainerStyle' | 'overrideDescriptionStyle'>) {
  const { style } = useAppDesign(createStyle);
  return (
    <MenuRow
      rightComponent="arrowWithLabel"
      {...testProps(`${accessibilityLabels.PROFILE.MENU_ROW}-${props.label}`)}
      {...props}
      overrideContainerStyle={style.row}
      overrideDescriptionStyle={style.row}
    />
  );
}

function NicknameRow({ profile }: RowProps) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const title = t('editProfile.nickName.title');
  const edit = () =>
    navigation.navigate('EditProfileText', {
      title,
      placeholder: title,
      profileKey: 'name',
      maxLength: NICKNAME_MAX_LENGTH,
      shouldShowClearBtn: true,
      screenName: screenNames.EDIT_NICKNAME,
      // The value is read from `name` in the profile but saved as `nickname`.
      onPressSave: (nickname) => dispatch(saveProfile({ nickname })),
    });
  return <Row label={title} rightLabel={profile.name} onPressRow={edit} />;
}

function BirthMonthRow({ profile }: RowProps) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const title = t('editProfile.dob.title');
  // The limit of 7 is the length of YYYY/MM, slash included.
  const edit = () =>
    navigation.navigate('EditProfileText', {
      title,
      placeholder: 'YYYY/MM',
      profileKey: 'dob',
      keyboardType: 'number-pad',
      maxLength: 7,
      screenName: screenNames.EDIT_DOB,
      appendSeparator,
      dataFieldFormatter: formatBirthMonth,
      description: t('editProfile.dob.policy'),
      // The editor works with a slash and the saved value has a hyphen, so "1990/05" is sent as
      // "1990-05".
      onPressSave: (text) => dispatch(saveProfile({ date_of_birth: text.replace('/', '-') })),
    });
  // `||` rather than `??`, so that an empty result also shows the "not filled" text.
  const rightLabel = formatBirthMonth(profile.dob) || t('editProfile.notFill');
  return <Row label={title} rightLabel={rightLabel} onPressRow={edit} />;
}

function PhoneRow({ profile: { accountId, phone } }: RowProps) {
  const navigation = useNavigation();
  const edit = () => {
    Tracker.trackEvent(EVT_CATEGORY.PROFILE_SCREEN, EVT_ACTION.PROFILE_SCREEN_TAP_MOBILE, {
      accountId: accountId?.toString(),
    });
    navigation.navigate('Auth', {
      screen: 'LoginWithPhoneNumber',
      params: { isAuthenticateAction: false },
    });
  };
  // Joins the parts with no plus sign or space: '852' and '12345678' give "85212345678". A missing
  // part is left out, and without a phone the label is empty.
  const number = phone ? `${phone.countryCode ?? ''}${phone.nationalNumber ?? ''}` : '';
  return <Row label={t('editProfile.mobileNumber.title')} rightLabel={number} onPressRow={edit} />;
}

function EmailRow({ profile: { email } }: RowProps) {
  const navigation = useNavigation();
  const edit = () =>
    navigation.navigate('Auth', {
      screen: 'LoginWithEmail',
      params: { isAuthenticateAction: false, isLoggedIn: true },
    });
  return (
    <Row
      description={t('editProfile.email.disclaimer')}
      label={t('email')}
      rightLabel={email?.address}
      onPressRow={edit}
    />
  );
}

/**
 * A profile that doesn't say whether the member has agreed counts as not agreed, so the switch
 * starts off.
 */
function ConsentRow({ profile: { isEdmSubscribed = false } }: RowProps) {
  const dispatch = useAppDispatch();
  // It lies where the list of an answer was, which closes by the choice.
  const takesTaps = useTakesTaps(useIsFocused());
  // The wrapper blocks touches on the switch alone. ConfirmSwitch awaits what the dispatch returns
  // before it shows the stored value again, so the callback has to return it. Its `title` is the
  // question asked before consent is withdrawn.
  return (
    <Row
      description={t('editProfile.edm.disclaimer')}
      label={t('editProfile.edm.title')}
      rightComponent={
        <View pointerEvents={takesTaps ? 'auto' : 'none'}>
          <ConfirmSwitch
            switchValue={isEdmSubscribed}
            switchValueChangeCallback={(promotion) => dispatch(saveProfile({ promotion }))}
            testID={accessibilityLabels.PROFILE.EDM_SWITCH}
            spokenName={t('editProfile.edm.title')}
            title={t('notReceiveEdm')}
          />
        </View>
      }
    />
  );
}

/**
 * `optionFields` serves both the row and the screen it opens. `profileKey` comes after the spread,
 * so the field tapped is the one that gets edited.
 */
function OptionRow({ field, profile }: RowProps & { field: OptionField }) {
  const navigation = useNavigation();
  const { dataSource, title } = optionFields[field];
  return (
    <Row
      label={title}
      rightLabel={findSectionedMappedLabelByValue(dataSource, profile[field])}
      onPressRow={() =>
        navigation.navigate('EditProfileMenuRow', { ...optionFields[field], profileKey: field })
      }
    />
  );
}

/**
 * Shares its colour with RowSeparator, so the ground beside the inset line matches the rows.
 */
const createStyle = (design: AppDesign) => StyleSheet.create({ row: rowGround(design) });
