/*
 * Gives the login two functions that open the terms and the privacy page in the app's web view, at
 * addresses read from the store. Their result tells the caller whether there was an address to
 * open.
 */
import { screenNames } from '../../analytics/screenNames';
import { appLinkSelector } from '../../Config/appSelectors';
import { t } from '../../localisation/i18n';
import { push } from '../../shell/navigation/navigation';
import { useAppSelector } from '../../shell/store/hooks';

/**
 * Made once, outside the hook, so that renders share the same selector.
 */
const selectTerms = appLinkSelector('terms');
const selectPrivacy = appLinkSelector('privacy');

/** Opens the page over the login; gives false when there is none. */
function open(url: string, title: string, screenName: string): boolean {
  if (url) push('AppNavigator', { screen: 'WebView', params: { screenName, title, url } });
  return url !== '';
}

export function useTermsPages() {
  const termsUrl = useAppSelector(selectTerms);
  const privacyUrl = useAppSelector(selectPrivacy);
  return {
    openTerms: () => open(termsUrl, t('tnc'), screenNames.TNC),
    openPrivacy: () => open(privacyUrl, t('privacy'), screenNames.PRIVACY),
  };
}
