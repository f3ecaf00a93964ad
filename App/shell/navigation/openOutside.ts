import { linking } from '../../../platform/linking';
import { readIntentLink } from '../deepLink/readIntentLink';

/**
 * Opens the link in another app; gives whether there is one for it. Only trying tells: the system denies
 * knowing an app unless the host application lists its links, and those come from the services' settings.
 */
export async function openOutside(url: string): Promise<boolean> {
  for (const link of readIntentLink(url) ?? [url]) {
    const isOpened = await linking.openURL(link).then(
      () => true,
      () => false,
    );
    if (isOpened) return true;
  }
  return false;
}
