import type { RootState } from '../../shell/store/rootState';
import { isExpired } from '../jwt';
import { accessTokenSelector, userJwtSelector } from '../sessionSelectors';
import type { ServiceTokens, TokensFields } from './tokensState';

/** Name of the member's own notification feed, whose token comes with the login. */
const OWN_FEED = 'userfeed';

function tokenIn<T>(state: RootState, ...path: string[]): T | undefined {
  return state.tokens.getIn(['tokens', ...path]) as T | undefined;
}

export const serviceTokensSelector = (state: RootState): ServiceTokens =>
  state.tokens.get('tokens') as ServiceTokens;

export const tokensLastUpdatedSelector = (state: RootState): TokensFields['tokensLastUpdated'] =>
  state.tokens.get('tokensLastUpdated') as TokensFields['tokensLastUpdated'];

/** None are there after a logout and after a renewal that failed. */
export const hasServiceTokensSelector = (state: RootState): boolean =>
  Object.values(serviceTokensSelector(state)).some(Boolean);

/** Whether one of the member's tokens has run out, or those of the services are missing. */
export function hasExpiredTokens(state: RootState): boolean {
  const given = Object.values(serviceTokensSelector(state)).map(
    (entry) => entry?.token as string | undefined,
  );
  const held = [userJwtSelector(state), accessTokenSelector(state), ...given];
  return !given.some(Boolean) || held.some(isExpired);
}

/** When the tokens that are held were given; undefined while there are none. */
export const heldTokensUpdatedSelector = (state: RootState) =>
  hasServiceTokensSelector(state) ? tokensLastUpdatedSelector(state) : undefined;

export const serviceTokenSelector = (service: string) => (state: RootState) =>
  tokenIn<string>(state, service, 'token');

export const commentTokenSelector = serviceTokenSelector('comment');
export const walletV2TokenSelector = serviceTokenSelector('walletV2');

export const commentAccessTokenSelector = (state: RootState) =>
  state.tokens.get('commentAccessToken') as TokensFields['commentAccessToken'];

export const notificationCenterTokenSelector = (state: RootState, feed: string = OWN_FEED) =>
  feed === OWN_FEED
    ? state.session.getStreamFeedToken
    : (tokenIn<string>(state, 'notificationCenterV8', feed) ?? null);

export const promptFeedTokenSelector = (state: RootState) =>
  tokenIn<string>(state, 'notificationCenterV8', 'promptfeed') ?? null;

export const uid2RefreshTokenSelector = (state: RootState) => tokenIn<string>(state, 'uid2', 'refresh_token');
export const uid2RefreshResponseKeySelector = (state: RootState) =>
  tokenIn<string>(state, 'uid2', 'refresh_response_key');
export const uid2AdvertisingTokenSelector = (state: RootState) =>
  tokenIn<string>(state, 'uid2', 'advertising_token');
