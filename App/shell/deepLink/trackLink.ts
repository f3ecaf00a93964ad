/*
 * Reports opened links to analytics. The source decides what is sent first: a push click goes
 * through `trackPush`, a Branch link is sent with its params. The general deep link event then
 * follows for every source.
 */
import { EVT_ACTION, EVT_CATEGORY, EVT_PUSH_NOTIFICATION_FEEDBACK } from '../../analytics/events';
import { trackBranchLinkData, trackDeepLinkData } from '../../analytics/payloads/linkPayloads';
import { Tracker } from '../../analytics/Tracker';
import { trackApi } from '../../analytics/trackApi';
import { getBuildConfig } from '../../Config/buildConfig';
import { getDeviceId } from '../../Config/deviceIdentity';
import type { AppDispatch } from '../store/hooks';
import { DeepLinkSourceOption, type PendingDeepLink } from './deepLinkState';
import { parseDeepLink } from './parseDeepLink';

function trackPush({ link, payload }: PendingDeepLink, dispatch: AppDispatch) {
  // The request goes out for each push click, even if its link leads to no named route.
  dispatch(
    trackApi.endpoints.postTrack.initiate({
      action: EVT_PUSH_NOTIFICATION_FEEDBACK.OPEN,
      message: payload?.notiBody,
      pushId: payload?.pushId,
      siteId: Number(getBuildConfig('SITE_ID_ANDROID')),
      uid: getDeviceId(),
      url: link,
    }),
  );
  // Just the name of the route is wanted here, so the link is parsed without source or login
  // state.
  const landing = parseDeepLink(link)?.name;
  if (landing) {
    Tracker.trackEvent(EVT_CATEGORY.PUSH_NOTIFICATION, EVT_PUSH_NOTIFICATION_FEEDBACK.OPEN, {
      landing,
      message_body: payload?.notiBody,
      target_url: link,
    });
  }
}

/** Reports an opened link, as it arrived. */
export function trackLink(opened: PendingDeepLink, dispatch: AppDispatch): void {
  if (opened.source === DeepLinkSourceOption.Onesignal) {
    trackPush(opened, dispatch);
  } else if (opened.source === DeepLinkSourceOption.Branch) {
    Tracker.trackEvent(EVT_CATEGORY.BRANCH_LINK, EVT_ACTION.LINK_OPEN, trackBranchLinkData(opened.params));
  }
  // Stands outside the branches, so a push with a landing yields the request and two tracker
  // events.
  Tracker.trackEvent(EVT_CATEGORY.DEEP_LINK, EVT_ACTION.LINK_OPEN, trackDeepLinkData(opened.link));
}
