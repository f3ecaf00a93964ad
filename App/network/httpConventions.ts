import { getAppVersionNumber } from '../Config/deviceIdentity';
import {
  ACCOUNT_NOT_FOUND,
  AUTHENTICATE_FAILED,
  BIND_PHONE_USED,
  getErrorCode,
} from '../session/memberErrorCodes';

const NO_RETRY_CODES = [BIND_PHONE_USED, AUTHENTICATE_FAILED, ACCOUNT_NOT_FOUND];

/** The service's answer will not change, so the request is not sent again. */
export function needBypassErrorCode(failure: unknown): boolean {
  return NO_RETRY_CODES.includes(getErrorCode(failure));
}

let appVersionNumber: number | undefined;

function getVersion(): number {
  appVersionNumber ??= getAppVersionNumber();
  return appVersionNumber;
}

/** Adds the platform and app version that the newer back ends ask for; an entry of `params` wins. */
export function mergeCommonParamsForNewApi<P extends object = Record<never, never>>(params?: P) {
  return { platform: 'android', appv: getVersion(), ...(params as P) };
}

/** The same for the remote-content service, which calls the version `version`. */
export function mergeCommonParamsForRemoteConfigApi<P extends object = Record<never, never>>(params?: P) {
  return { platform: 'android', version: getVersion(), ...(params as P) };
}

type FormFieldValue = string | number | boolean | null | undefined;

/** A multipart form with one text field per entry; empty text, 0, false and missing values are left out. */
export function handlePostData(record: Record<string, FormFieldValue>): FormData {
  const form = new FormData();
  for (const [name, value] of Object.entries(record)) {
    if (value) {
      form.append(name, String(value));
    }
  }
  return form;
}
