import { linking } from '../../../platform/linking';

/** Every phone has an app for these. */
export const isPhoneLink = (url: string) => /^(tel|mailto|sms):/i.test(url);

/**
 * Opens the link in another app; gives whether there is one for it. What every phone can open is opened
 * without asking: the system denies knowing an app unless the host application lists it.
 */
export async function openOutside(url: string): Promise<boolean> {
  const isKnown = /^https?:/i.test(url) || isPhoneLink(url);
  if (!isKnown && !(await linking.canOpenURL(url))) return false;
  await linking.openURL(url);
  return true;
}
