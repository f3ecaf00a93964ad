import { createApi } from '@reduxjs/toolkit/query/react';
import { getAppVersionNumber, getBundleId, getDeviceId } from '../Config/deviceIdentity';
import { createServiceBaseQuery } from '../network/serviceBaseQuery';

/** The authorization service's API object before its endpoints are added: import `authApi` to use them. */
export const authApiShell = createApi({
  reducerPath: 'authApi',
  baseQuery: createServiceBaseQuery({
    baseUrlKey: 'AUTH_API_BASE_URL',
    getHeaders: () => ({
      'Cache-Control': 'no-cache',
      'x-zelo-device-id': getDeviceId(),
      'x-zelo-app-id': getBundleId(),
      'x-zelo-app-version': String(getAppVersionNumber()),
      'x-zelo-app-platform': 'android',
    }),
    hasBypassCodes: true,
    renewsTokens: false,
  }),
  endpoints: () => ({}),
});
