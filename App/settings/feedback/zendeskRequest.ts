/*
 * Turns a feedback submission into the help desk's request format, adding facts about the app and
 * device. Values are first gathered under readable names and then paired with the numeric field
 * ids.
 */
import { Platform } from 'react-native';
import { getAppVersionNumber, getDeviceId, getDeviceModel } from '../../Config/deviceIdentity';
import { t } from '../../localisation/i18n';

export const DEFAULT_ZENDESK_NICKNAME = 'Anonymous from Zendesk';
export const DEFAULT_ZENDESK_SUBJECT = 'Comments from Zendesk';

/** The help desk's ids of its own fields. */
export const ZENDESK_MAPPER = {
  REQUEST_TYPE: 360007677914,
  APP_VERSION: 360010094214,
  PLATFORM: 360010007353,
  DEVICE_MODEL: 360010007393,
  DEVICE_ID: 360010094194,
  OS_VERSION: 360010007373,
  ACCOUNT_ID: 360012646293,
  NAME: 360010007413,
  CONTACT: 360010007433,
  ARTICLE_ID: 360010187953,
} as const;

const REQUEST_TYPES = ['app', 'member', 'wallet', 'article'];
const ENTRANCES = ['Me', 'Article', 'Rating', 'Wallet'];

/**
 * Matching is case-sensitive: 'Me' gives the default subject followed directly by the text for
 * zendeskSubject.me, while 'me', an unknown entrance or none gives an empty subject.
 */
function getSubject(entrance: string | undefined): string {
  if (!entrance || !ENTRANCES.includes(entrance)) return '';
  return DEFAULT_ZENDESK_SUBJECT + t(`zendeskSubject.${entrance.toLowerCase()}`);
}

/** The body of a support ticket; the help desk keeps its order. */
export function createZendeskRequestBody(
  articleId: string | undefined,
  contact: string,
  message: string,
  accountId: string | undefined,
  entrance: string | undefined,
  requesterName: string,
  requestType: string,
) {
  // 'other' isn't in the list but is what everything unlisted becomes, so passing 'other' gives
  // the same result.
  const type = REQUEST_TYPES.includes(requestType) ? requestType : 'other';
  // The Record type demands a value for every key of ZENDESK_MAPPER, so a new id won't compile
  // without one. Missing ids are sent as '' rather than left out.
  const values: Record<keyof typeof ZENDESK_MAPPER, string | number> = {
    REQUEST_TYPE: t(`zendeskRequestType.${type}`),
    APP_VERSION: String(getAppVersionNumber()),
    PLATFORM: 'android',
    DEVICE_MODEL: getDeviceModel(),
    DEVICE_ID: getDeviceId(),
    OS_VERSION: Number(Platform.Version),
    ACCOUNT_ID: accountId ?? '',
    NAME: requesterName,
    CONTACT: contact,
    ARTICLE_ID: articleId ?? '',
  };
  // Object.entries types its keys as plain strings, hence the cast. An empty nickname stays empty
  // in the NAME field, while the requester gets the default name.
  return {
    request: {
      comment: { body: message },
      custom_fields: Object.entries(values).map(([field, value]) => ({
        id: ZENDESK_MAPPER[field as keyof typeof ZENDESK_MAPPER],
        value,
      })),
      description: { body: '' },
      requester: { name: requesterName || DEFAULT_ZENDESK_NICKNAME },
      subject: getSubject(entrance),
    },
  };
}
