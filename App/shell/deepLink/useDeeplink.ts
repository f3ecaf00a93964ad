import { useEffect, useState } from 'react';
import { linking } from '../../../platform/linking';
import { linkService } from '../../../platform/linkService';
import { type PushNotification, pushService } from '../../../platform/pushService';
import { maskLink } from '../../analytics/maskSecrets';
import { DeepLinkSourceOption, type PendingDeepLink } from './deepLinkState';
import { isOwnScheme, parseLink } from './webLink';

/** The launch link to follow: a Facebook link's target, and none for what the link service reports itself. */
export function filterFacebookAndBranchAppLink(link: string): string | undefined {
  const parsed = parseLink(link);
  if (!parsed) return link;
  const target = parsed.protocol.startsWith('fb') && parsed.query.target_url;
  if (target) return target;
  return isOwnScheme(parsed.protocol) && parsed.host === 'open' ? undefined : link;
}

/** The sender's own address wins over the notification's. */
export function parseUrlToHandle({ additionalData, launchURL }: PushNotification) {
  return additionalData?.url
    ? { handleUrl: additionalData.url, isLaunchUrl: false }
    : { handleUrl: launchURL, isLaunchUrl: true };
}

/** The latest link that reached the app from outside; each arrival is a new record. */
export function useDeeplink(): PendingDeepLink | null {
  const [deeplink, setDeeplink] = useState<PendingDeepLink | null>(null);

  useEffect(() => {
    const { Branch, Linking, Onesignal } = DeepLinkSourceOption;
    linking
      .getInitialURL()
      .then((url) => {
        const link = url && filterFacebookAndBranchAppLink(url);
        if (link) setDeeplink({ link, source: Linking });
      })
      .catch(() => undefined);

    const stopListening = [
      linkService.subscribe(({ error, params }) => {
        if (error) {
          console.log('Error from Branch: ', maskLink(String(error)));
        } else if (typeof params?.link === 'string' && params.link) {
          setDeeplink({ link: params.link, params, source: Branch });
        }
      }),
      linking.addURLListener((link) => {
        if (link) setDeeplink({ link, source: Linking });
      }),
      pushService.addClickListener((notification) => {
        // Without an address, too, it is what the reader came for: the app opens at its main screen.
        const { handleUrl: link = '' } = parseUrlToHandle(notification);
        const payload = { notiBody: notification.body, pushId: notification.additionalData?.push_id };
        setDeeplink({ link, payload, source: Onesignal });
      }),
    ];
    return () => {
      for (const stop of stopListening) stop();
    };
  }, []);

  return deeplink;
}
