import { linking } from '../../../platform/linking';

/**
 * Opens the link in another app; gives whether there is one for it. Web pages are opened without asking: the
 * system denies knowing a browser unless the host application lists it.
 */
export async function openOutside(url: string): Promise<boolean> {
  const isWebPage = /^https?:/i.test(url);
  if (!isWebPage && !(await linking.canOpenURL(url))) return false;
  await linking.openURL(url);
  return true;
}
