import { useEffect, useState } from 'react';
import { linking } from '../../../platform/linking';
import { linkService } from '../../../platform/linkService';
import { type PushNotification, pushService } from '../../../platform/pushService';
import { getBuildConfig } from '../../Config/buildConfig';
import { DeepLinkSourceOption, type PendingDeepLink } from './deepLinkState';

const getScheme = (link: string) => link.match(/^([a-z][a-z\d+.-]*):/i)?.[1].toLowerCase() ?? '';

function getQueryValue(link: string, name: string): string | null {
  const query = link.split('#')[0].split('?').slice(1).join('?');
  return new URLSearchParams(query).get(name);
}

/** The launch link to follow: a Facebook link's target, and none for what the link service reports itself. */
export function filterFacebookAndBranchAppLink(link: string): string | undefined {
  const scheme = getScheme(link);
  const target = scheme.startsWith('fb') && getQueryValue(link, 'target_url');
  if (target) return target;
  const isOwnScheme = scheme.startsWith(getBuildConfig('URL_SCHEME_PROTOCOL_STARTS_WITH') ?? '');
  const host = link.match(/^[^:]+:\/\/([^/?#]*)/)?.[1];
  return isOwnScheme && host?.toLowerCase() === 'open' ? undefined : link;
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
          console.log('Error from Branch: ', error);
        } else if (typeof params?.link === 'string' && params.link) {
          setDeeplink({ link: params.link, params, source: Branch });
        }
      }),
      linking.addURLListener((link) => {
        if (link) setDeeplink({ link, source: Linking });
      }),
      pushService.addClickListener((notification) => {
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
