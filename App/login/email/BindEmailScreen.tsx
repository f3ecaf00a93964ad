/*
 * Asks for an email address, requests a mail to it and then replaces the form with a message that
 * it was sent. The same screen serves login and binding, told apart by the login state and the
 * route params. useEmailRequest holds the address and the progress of the request, while the form
 * and the message only display them and call back. When the store reports the address as verified,
 * a separate hook leaves the screen. The request state in the store is reset on opening and again
 * on leaving.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { screenNames } from '../../analytics/screenNames';
import { Tracker } from '../../analytics/Tracker';
import { accessibilityLabels } from '../../design/accessibility/testProps';
import { HeaderTextButton } from '../../design/header/HeaderTextButton';
import { t } from '../../localisation/i18n';
import {
  isLoggedInSelector,
  isNewMemberSelector,
  verifyEmailSuccessSelector,
} from '../../session/sessionSelectors';
import { resetOtp } from '../../session/sessionState';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { logInFirst } from '../loginStack/logInFirst';
import { closeLoginStack, isInFront, redirectLoggedInUser } from '../loginStack/redirectLoggedInUser';
import type { AuthScreens } from '../routeParams';
import { FormPage } from '../widgets/FormPage';
import { EmailForm } from './EmailForm';
import { SentMessage } from './SentMessage';
import { useEmailRequest } from './useEmailRequest';

type BindEmailScreenProps = NativeStackScreenProps<AuthScreens, 'LoginWithEmail'>;

/** The link mailed to bind an address is followed elsewhere in the app; this screen then leads on. */
function useRedirectAfterBinding({ navigation, route }: BindEmailScreenProps) {
  const dispatch = useAppDispatch();
  const isNewMember = useAppSelector(isNewMemberSelector);
  const isVerified = useAppSelector(verifyEmailSuccessSelector);
  // Remembers the last value seen, so that only a change from unverified to verified redirects. A
  // flag that is already true when the screen opens does nothing.
  const wasVerified = useRef(isVerified);

  // An effect event reads the current params and member state without making them dependencies, so
  // a change in them alone cannot trigger a redirect.
  const redirect = useEffectEvent(() => {
    // A screen covered by another must not navigate, since several of its kind can be open at
    // once.
    if (route.params?.isAuthenticateAction || !isInFront(navigation, route)) return;
    if (route.params?.changeBindEmail) navigation.goBack();
    else redirectLoggedInUser(navigation, route, isNewMember, dispatch);
  });
  useEffect(() => {
    // The comparison has to come before the next line overwrites the remembered value.
    if (isVerified && !wasVerified.current) redirect();
    wasVerified.current = isVerified;
  }, [isVerified]);
}

export function BindEmailScreen({ navigation, route }: BindEmailScreenProps) {
  const { backScreenKey, isAuthenticateAction = false, successAction, title } = route.params ?? {};
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const { authId, changeText, checkAddress, submit, ...request } = useEmailRequest(isAuthenticateAction);
  useRedirectAfterBinding({ navigation, route });

  // Reads the login state at the moment of the press. A visitor who is not logged in is led to the
  // login first, and nothing is submitted.
  const submitFromHeader = useEffectEvent(() => {
    if (isLoggedIn) submit(false);
    else logInFirst(navigation, route);
  });
  // Logged out with isAuthenticateAction set, there is no header button; once the mail is sent,
  // there is none in any case.
  const hasHeaderButton = (isLoggedIn || !isAuthenticateAction) && !request.isSent;
  const isEmpty = authId === '';
  // Runs before the screen is painted, so the header does not show an outdated button. It depends
  // on whether the address is empty and not on its text, so typing "ab" after "a" leaves the
  // header alone. Passing undefined removes a button set earlier.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: hasHeaderButton
        ? () => (
            <HeaderTextButton
              handlePressed={() => submitFromHeader()}
              nickNameIsEmpty={isEmpty}
              text={t('continue')}
            />
          )
        : undefined,
    });
  }, [hasHeaderButton, isEmpty, navigation]);

  // The name is chosen by the login state on opening; logging in later does not count as a second
  // view.
  const onOpen = useEffectEvent(() =>
    Tracker.trackScreenView(isLoggedIn ? screenNames.BIND_EMAIL : screenNames.EMAIL_LOGIN),
  );
  useEffect(() => {
    onOpen();
    // Another one below may still wait for its mail.
    dispatch(resetOtp());
    return () => {
      dispatch(resetOtp());
    };
  }, [dispatch]);

  // Sends no mail: the address is only checked and handed on, and a failed check keeps the user
  // here.
  const goToPassword = () => {
    if (checkAddress()) {
      navigation.navigate('LoginWithEmailPassword', { backScreenKey, email: authId, successAction });
    }
  };

  return (
    <FormPage label={accessibilityLabels.EMAIL_LOGIN_SCREEN}>
      {request.isSent ? (
        <SentMessage
          email={authId}
          handleResetEmailPress={() => submit(true)}
          handleReturnAfterEmailSent={() => closeLoginStack(navigation)}
        />
      ) : (
        <EmailForm
          email={authId}
          emailError={request.isWrong}
          emailErrorMessage={request.errorMessage}
          isLoading={request.isLoading}
          shouldShowActionButton={title !== undefined}
          onChangeText={changeText}
          onPressEmailPasswordLogin={goToPassword}
          onPressRequestEmailOtp={() => submit(false)}
        />
      )}
    </FormPage>
  );
}
