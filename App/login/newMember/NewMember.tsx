/*
 * Shows the form that follows a first login and sends it through the profile mutation. The button
 * that submits it sits in the navigator's header, so the screen passes its submit function and the
 * disabled flag there as route params. After a save without an error, or on the Android back key,
 * goOn closes the login stack and, if the reader is still logged in, runs the action the login was
 * for. A failed save leaves the form as it was typed.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { APP_GTM_EVENT } from '../../analytics/gtmEvents';
import { Tracker } from '../../analytics/Tracker';
import { setIsActivityIndicatorShown } from '../../design/activityIndicator/overlayActivityIndicatorState';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { CheckBox, Shape } from '../../design/rows/CheckBox';
import { useAndroidBackHandler } from '../../design/widgets/useAndroidBackHandler';
import { t } from '../../localisation/i18n';
import { NICKNAME_MAX_LENGTH } from '../../session/memberRules';
import { useUpdateProfileMutation } from '../../session/membershipApi';
import {
  errorSelector,
  gtmLoginMethodSelector,
  isLoggedInSelector,
  isVerifyingEmailSelector,
  nameSelector,
  updatingSelector,
} from '../../session/sessionSelectors';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { closeLoginStack, redirectLoggedInUser } from '../loginStack/redirectLoggedInUser';
import type { AuthScreens } from '../routeParams';
import { FormPage } from '../widgets/FormPage';
import { TAndCContent } from '../widgets/TAndCContent';
import { useTermsPages } from '../widgets/useTermsPages';
import { BasicInput } from './BasicInput';

export const checkboxSize = { height: 20, width: 20 };

/** The last step of a first login: the member's nickname, and an objection to marketing. */
export function NewMember() {
  const { style } = useAppDesign(createStyle);
  const navigation = useNavigation<NativeStackNavigationProp<AuthScreens, 'NewMember'>>();
  const route = useRoute<RouteProp<AuthScreens, 'NewMember'>>();
  const dispatch = useAppDispatch();
  const hasFailed = useAppSelector(errorSelector);
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const isUpdating = useAppSelector(updatingSelector);
  const isVerifyingEmail = useAppSelector(isVerifyingEmailSelector);
  const loginMethod = useAppSelector(gtmLoginMethodSelector);
  const { openPrivacy } = useTermsPages();
  // The stored name is just the starting value; a later change of it in the store doesn't
  // overwrite what is being typed.
  const [nickname, setNickname] = useState(useAppSelector(nameSelector) ?? '');
  const [isObjecting, setIsObjecting] = useState(false);
  const [updateProfile, save] = useUpdateProfileMutation();

  const edit = (text: string) => {
    setNickname(text);
    // A name of spaces alone, such as '  ', disables the button as an empty one does.
    navigation.setParams({ isHeaderButtonDisabled: text.trim() === '' });
  };

  const submit = useEffectEvent(() => {
    // A second press while a save is running is dropped, so one form isn't sent twice at the same
    // time.
    if (isUpdating || save.isLoading) return;
    Keyboard.dismiss();
    // Until edit has run, nothing here sets isHeaderButtonDisabled, so the button may be pressed
    // with no name filled in.
    if (nickname === '') return;
    // The box states an objection and the service takes a consent, so the value is turned round:
    // ticked gives promotion: false, unticked gives true.
    updateProfile({ nickname, promotion: !isObjecting });
    if (loginMethod) {
      Tracker.trackGtmEvent(APP_GTM_EVENT.MEMBER_REGISTER_SUCCESS, { RegisterMethod: loginMethod });
    }
  });
  useEffect(() => {
    // Set once per navigation object and still up to date, because submit is an effect event and
    // reads the latest nickname and box when it is called. Without that, the header would send the
    // values of the first render.
    navigation.setParams({ handleSubmitEditing: () => submit() });
  }, [navigation]);

  // Passes false for isNewMember, since true would navigate to NewMember again instead of closing
  // the stack.
  const goOn = useCallback(() => {
    // Logged out by the service meanwhile, the reader can't do what the login was for.
    if (isLoggedIn) redirectLoggedInUser(navigation, route, false, dispatch);
    else closeLoginStack(navigation);
    // Tells Android that the back press has been dealt with, so the default step back doesn't
    // follow.
    return true;
  }, [dispatch, isLoggedIn, navigation, route]);
  // The login is done: the back key skips this step, and never leads back into the screens before it.
  useAndroidBackHandler(goOn);
  // The mutation can count as a success while the session holds an error, so both are checked
  // before the form is left.
  const finish = useEffectEvent(() => {
    // What wasn't stored, the objection too, can be mended and sent again.
    if (!hasFailed) goOn();
  });
  // A new save sets isSuccess back to false while it runs, so a second success after a mended form
  // triggers this again.
  useEffect(() => {
    if (save.isSuccess) finish();
  }, [save.isSuccess]);

  useEffect(() => {
    dispatch(setIsActivityIndicatorShown(isVerifyingEmail));
  }, [dispatch, isVerifyingEmail]);

  return (
    <FormPage>
      <BasicInput
        hint={t('editProfile.nickName.title')}
        input={nickname}
        maxLength={NICKNAME_MAX_LENGTH}
        handleTextChange={edit}
        handleClearPress={() => edit('')}
      />
      <Text style={style.description}>{t('newMember.inputDescription')}</Text>
      <View style={style.separator} />
      <Text style={style.company}>{t('newMember.company')}</Text>
      <TAndCContent content={t('newMember.tncDescription')} handleTapPrivacyTerms={openPrivacy} />
      <View style={style.objection}>
        <CheckBox
          checked={isObjecting}
          shape={Shape.Square}
          size={checkboxSize}
          testPropsId={t('newMember.agreementPromotion')}
          onToggle={() => setIsObjecting(!isObjecting)}
        />
        <View style={style.objectionText}>
          <TAndCContent content={t('newMember.agreementPromotion')} handleTapPrivacyTerms={openPrivacy} />
        </View>
      </View>
    </FormPage>
  );
}

/**
 * The const assertion keeps 'row' a literal type, which flexDirection needs; as a plain string it
 * wouldn't fit the style type.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  ({
    description: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B4,
      marginTop: spacing.xs,
      color: colors.typographyAndIcon.S1,
    },
    separator: {
      height: StyleSheet.hairlineWidth,
      marginVertical: spacing.l,
      backgroundColor: colors.stroke.S1,
    },
    company: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B3,
      marginBottom: spacing.xxs,
      color: colors.typographyAndIcon.P2,
    },
    objection: { flexDirection: 'row', marginTop: spacing.m },
    objectionText: { flex: 1, marginLeft: spacing.s },
  }) as const;
