import omitBy from 'lodash/omitBy';
import pick from 'lodash/pick';
import type { VideoEvent } from '../../platform/videoEvents';
import { getAppVersion } from '../Config/deviceIdentity';
import { EVT_ACTION } from './events';
import type { Payload } from './payloads/payloadText';

interface PlayerEvent {
  action: string;
  fields: Payload;
}

function describe(event: VideoEvent, connectionType: string): PlayerEvent | undefined {
  const extra = event.extra ?? {};
  const sticky = { is_sticky_video: extra.is_sticky_video };
  switch (event.eventType) {
    case 'Resume':
      return { action: EVT_ACTION.VIDEO_PLAY, fields: { ...sticky, ...pick(event, 'video_time') } };
    case 'End':
    case 'Pause':
      return { action: EVT_ACTION.VIDEO_PAUSE, fields: { ...sticky, ...pick(event, 'video_time') } };
    case 'Stop':
      return {
        action: EVT_ACTION.VIDEO_STOP,
        fields: { ...pick(event, 'is_paused'), ...sticky, ...pick(event, 'video_time') },
      };
    case 'Seek':
      if (!event.video_from_time || !event.video_to_time) {
        return undefined;
      }
      return {
        action: EVT_ACTION.VIDEO_SEEK,
        fields: {
          ...pick(event, 'is_paused'),
          ...sticky,
          ...pick(event, 'video_from_time', 'video_to_time'),
        },
      };
    case 'StartPlay':
      return {
        action: EVT_ACTION.VIDEO_START,
        fields: {
          ...extra,
          is_muted: event.is_muted,
          network: connectionType,
          video_length: event.is_live === true ? 0 : event.video_length,
          video_time: event.video_time,
        },
      };
    case 'AdStart':
      return { action: EVT_ACTION.VIDEO_AD_START, fields: pick(event, 'adID', 'adType', 'video_time') };
    case 'AudioOption':
    case 'FullScreenEnter':
    case 'FullScreenExit':
      return {
        action: EVT_ACTION.VIDEO_CLICK_VIDEO_BUTTON,
        fields: { ...pick(event, 'button'), ...sticky, ...pick(event, 'video_time') },
      };
    case 'Quality':
      return { action: EVT_ACTION.VIDEO_TAP_QUALITY, fields: {} };
    case 'QualityOption':
      return event.option
        ? { action: EVT_ACTION.VIDEO_TAP_QUALITY_OPTION, fields: pick(event, 'option') }
        : undefined;
    case 'Subtitle':
      return { action: EVT_ACTION.VIDEO_TAP_SUBTITLE, fields: {} };
    case 'SubtitleOption':
      return event.option
        ? { action: EVT_ACTION.VIDEO_TAP_SUBTITLE_OPTION, fields: pick(event, 'option') }
        : undefined;
    default:
      return undefined;
  }
}

/** The analytics event of a player event; none for those that nobody counts. */
export function getPlayerEvent(event: VideoEvent, connectionType: string): PlayerEvent | undefined {
  const described = describe(event, connectionType);
  if (!described) {
    return undefined;
  }
  const fields = {
    appVer: getAppVersion(),
    cached_first_session_id: event.extra?.cached_first_session_id,
    cached_first_session_ts: event.extra?.cached_first_session_ts,
    is_live: event.is_live,
    session_id: event.session_id,
    video_id: event.video_id,
    ...described.fields,
  };
  return {
    action: described.action,
    fields: omitBy(fields, (value) => value === null || value === undefined),
  };
}
