/*
 * Translates an event of the video player into an analytics action with its fields. A table maps
 * event types to rules, and the one exported function looks up the rule, gives up if there is none
 * or a required value is missing, then gathers common and rule-specific fields. It sends nothing
 * itself; the caller gets the action and fields, or undefined.
 */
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

interface EventRule {
  action: string;
  /** Added to the fields that every event has. */
  fields: string[];
  /** Without a value in each of these the event isn't worth sending. */
  required?: (keyof VideoEvent)[];
}

/**
 * Shared by End and Pause, so a video that ends is counted as a pause.
 */
const PAUSE: EventRule = { action: EVT_ACTION.VIDEO_PAUSE, fields: ['is_sticky_video', 'video_time'] };
/**
 * Three event types share this action, so only the fields can tell them apart.
 */
const CLICK: EventRule = {
  action: EVT_ACTION.VIDEO_CLICK_VIDEO_BUTTON,
  fields: ['button', 'is_sticky_video', 'video_time'],
};

const RULES = new Map<string, EventRule>([
  ['Resume', { action: EVT_ACTION.VIDEO_PLAY, fields: ['is_sticky_video', 'video_time'] }],
  ['End', PAUSE],
  ['Pause', PAUSE],
  ['Stop', { action: EVT_ACTION.VIDEO_STOP, fields: ['is_paused', 'is_sticky_video', 'video_time'] }],
  [
    'Seek',
    {
      action: EVT_ACTION.VIDEO_SEEK,
      fields: ['is_paused', 'is_sticky_video', 'video_from_time', 'video_to_time'],
      required: ['video_from_time', 'video_to_time'],
    },
  ],
  [
    'StartPlay',
    { action: EVT_ACTION.VIDEO_START, fields: ['is_muted', 'network', 'video_length', 'video_time'] },
  ],
  ['AdStart', { action: EVT_ACTION.VIDEO_AD_START, fields: ['adID', 'adType', 'video_time'] }],
  ['AudioOption', CLICK],
  ['FullScreenEnter', CLICK],
  ['FullScreenExit', CLICK],
  ['Quality', { action: EVT_ACTION.VIDEO_TAP_QUALITY, fields: [] }],
  [
    'QualityOption',
    { action: EVT_ACTION.VIDEO_TAP_QUALITY_OPTION, fields: ['option'], required: ['option'] },
  ],
  ['Subtitle', { action: EVT_ACTION.VIDEO_TAP_SUBTITLE, fields: [] }],
  [
    'SubtitleOption',
    { action: EVT_ACTION.VIDEO_TAP_SUBTITLE_OPTION, fields: ['option'], required: ['option'] },
  ],
]);

/** The analytics event of a player event; none for those that nobody counts. */
export function getPlayerEvent(event: VideoEvent, connectionType: string): PlayerEvent | undefined {
  const rule = RULES.get(event.eventType);
  if (!rule || rule.required?.some((name) => !event[name])) {
    return undefined;
  }
  const { is_live, session_id, video_id } = event;
  const extra = event.extra ?? {};
  // The entries after the spread replace the event's own: a live video gets length 0 whatever the
  // player says, and is_sticky_video comes from extra.
  const values: Payload = {
    ...event,
    is_sticky_video: extra.is_sticky_video,
    network: connectionType,
    video_length: is_live === true ? 0 : event.video_length,
  };
  // Later entries win. On StartPlay the whole of extra is laid over the common fields, and the
  // rule's fields come last, so the length worked out above beats one in extra.
  const fields = {
    appVer: getAppVersion(),
    ...pick(extra, 'cached_first_session_id', 'cached_first_session_ts'),
    is_live,
    session_id,
    video_id,
    ...(event.eventType === 'StartPlay' ? extra : undefined),
    ...Object.fromEntries(rule.fields.map((name) => [name, values[name]])),
  };
  // Only null and undefined are dropped. A zero or false stays, so a live video still reports a
  // video_length of 0.
  return {
    action: rule.action,
    fields: omitBy(fields, (value) => value === null || value === undefined),
  };
}
