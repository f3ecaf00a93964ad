/*
 * Sends the signing request for the wallet's account service. The saga reads the service token
 * from the store, builds a client around it and posts the body. The exported factory passes that
 * saga through wrapOperations with the token renewal and network wrappers, so callers such as
 * walletSagas use the wrapped form.
 */
import type { SagaIterator } from 'redux-saga';
import { call, select } from 'redux-saga/effects';
import { getBuildConfig } from '../../Config/buildConfig';
import { getAppVersionNumber } from '../../Config/deviceIdentity';
import {
  callApiWhenNetworkAvailable,
  callApiWithRenewToken,
  wrapOperations,
} from '../../network/callWrappers';
import { type ApiResult, createHttpClient, DEFAULT_TIMEOUT_MS } from '../../network/httpClient';
import { bearerHeader } from '../../network/serviceBaseQuery';
import { isTokenExpired } from '../../session/jwt';
import { walletV2TokenSelector } from '../../session/tokens/tokenSelectors';

/** Signs the member's account id, so that the wallet's pages know the member. */
function* generatePavoAccountIdToken(body: { accountId: string }): SagaIterator<ApiResult> {
  // Read during the call and not when the factory runs: walletV2RootSaga builds the API once at
  // its start, when no token need be there yet.
  const serviceToken: string | undefined = yield select(walletV2TokenSelector);
  const client = createHttpClient({
    baseURL: getBuildConfig('WALLET_PAVO_ACCOUNT_API_BASE_URL') ?? '',
    headers: {
      ...bearerHeader(serviceToken),
      'ZELO-Auth-Schema': 'APP',
      'Zelo-App-Version': String(getAppVersionNumber()),
    },
    timeout: DEFAULT_TIMEOUT_MS,
  });
  // redux-saga calls post without a this, so post must not rely on being a method of client.
  return yield call(client.post, '/client/user/sign', body);
}

/** The wallet's account service. */
export const WalletPavoApi = () =>
  wrapOperations(
    { generatePavoAccountIdToken },
    callApiWithRenewToken(isTokenExpired),
    callApiWhenNetworkAvailable(),
  );
