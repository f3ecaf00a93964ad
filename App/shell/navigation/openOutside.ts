import { linking } from '../../../platform/linking';

/** Every phone has an app for these. */
export const isPhoneLink = (url: string) => /^(tel|mailto|sms):/i.test(url);

/**
 * Opens the link in another app; gives whether there is one for it. Only trying tells: the system denies
 * knowing an app unless the host application lists its links, and those come from the services' settings.
 */
export const openOutside = (url: string): Promise<boolean> =>
  linking.openURL(url).then(
    () => true,
    () => false,
  );
