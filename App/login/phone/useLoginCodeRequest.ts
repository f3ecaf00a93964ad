/*
 * Returns a function that asks whether a login number needs a captcha and then requests the code,
 * either at once with a bypass token or with the token the captcha page hands back. The code
 * request isn't awaited and the loading flag stays on after it, so whoever hears the result has to
 * turn the flag off.
 */
import type { NavigationProp } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { crashReporter } from '../../../platform/crashReporter';
import { t } from '../../localisation/i18n';
import {
  type CaptchaInfo,
  useLazyGetCaptchaInfoQuery,
  useRequestAuthOtpRequestV3Mutation,
} from '../../session/authApi';
import { errorToast } from '../../session/sessionFeedback';
import { useAppDispatch } from '../../shell/store/hooks';
import type { AuthScreens } from '../routeParams';

/** Asks for the code of a login, after the captcha page if the service wants one. */
export function useLoginCodeRequest(
  navigation: Pick<NavigationProp<AuthScreens>, 'navigate'>,
  setIsLoading: (isLoading: boolean) => void,
) {
  const dispatch = useAppDispatch();
  const [getCaptchaInfo] = useLazyGetCaptchaInfoQuery();
  const [requestCode] = useRequestAuthOtpRequestV3Mutation();
  const isOpen = useRef(true);
  useEffect(() => {
    // Set again on mount, because React's strict mode runs the cleanup and the effect once more on
    // the same ref, which would otherwise stay false.
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const fail = (reason: string) => {
    crashReporter.recordError(new Error(reason));
    dispatch(errorToast(t('errorHappenRetry')));
    setIsLoading(false);
  };
  /** Gives nothing when the service fails, which tells the reader itself. */
  const askForCaptchaInfo = (authId: string) =>
    new Promise<CaptchaInfo | undefined>((resolve) => {
      // The first resolve wins. The one after the query also settles the promise when onSuccess
      // isn't called, so the caller can't wait forever.
      getCaptchaInfo({ authId, onSuccess: resolve }).then(({ data }) => resolve(data ?? undefined));
    });

  return async (authId: string) => {
    const info = await askForCaptchaInfo(authId);
    // The reader may have left during the wait, and the captcha page would then open over another
    // screen.
    if (!isOpen.current) return;
    if (!info) {
      setIsLoading(false);
    } else if (info.bypass) {
      if (info.bypassedToken) requestCode({ authId, bypassedToken: info.bypassedToken });
      else fail('bypassedToken is empty');
    } else if (info.link) {
      // Turned off before the page opens, so a reader who comes back without solving the captcha
      // finds no spinner.
      setIsLoading(false);
      navigation.navigate('MemberCaptchaWebView', {
        link: info.link,
        onSuccess: (captchaToken) => {
          setIsLoading(true);
          if (captchaToken) requestCode({ authId, captchaToken });
          else fail('captchaToken is empty');
        },
      });
    } else {
      fail('captcha link is empty');
    }
  };
}
