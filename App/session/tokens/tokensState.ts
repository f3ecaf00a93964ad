/*
 * Keeps the service tokens, the comment access token and the progress of a renewal in an Immutable
 * map. A request raises the fetching flag, a success replaces the whole set and notes the time,
 * and a failure or reset puts the empty set back. The sagas listen for the same action types and
 * do the network work, so the reducer only records outcomes.
 */
import { Map as ImmutableMap } from 'immutable';

/** A service's token as the authorization service sends it. */
export interface ServiceToken {
  token?: string;
}

export interface Uid2Identity {
  advertising_token?: string;
  refresh_token?: string;
  refresh_response_key?: string;
  [field: string]: unknown;
}

export interface ServiceTokens {
  /**
   * Maps a feed's name straight to its token, unlike the services whose entry holds it under
   * `token`.
   */
  notificationCenterV8?: Record<string, string> | null;
  uid2?: Uid2Identity | null;
  [service: string]: ServiceToken | Record<string, string> | Uid2Identity | null | undefined;
}

export interface TokensFields {
  tokens: ServiceTokens;
  isFetching: boolean;
  /** The service's `errors`, or empty text. */
  error: unknown;
  /** Milliseconds since 1970. */
  tokensLastUpdated: number | undefined;
  commentAccessToken: string | undefined;
}

/**
 * Values are untyped here, so the selectors cast them to the fields of TokensFields. The token set
 * inside stays a plain object, which `getIn` and `setIn` can still reach into.
 */
export type TokensState = ImmutableMap<string, unknown>;

/**
 * With nothing but nulls, hasServiceTokensSelector finds no token and answers false.
 */
const INITIAL_TOKENS: ServiceTokens = { comment: null, getStream: null, ticketing: null };

export const initialTokensState: TokensState = ImmutableMap<string, unknown>({
  tokens: INITIAL_TOKENS,
  isFetching: false,
  error: null,
});

export const TokenTypes = {
  GENERATE_TOKENS_REQUEST: 'GENERATE_TOKENS_REQUEST',
  GENERATE_TOKENS_SUCCESS: 'GENERATE_TOKENS_SUCCESS',
  GENERATE_TOKENS_FAILURE: 'GENERATE_TOKENS_FAILURE',
  RESET_TOKENS: 'RESET_TOKENS',
  GET_COMMENT_ACCESS_TOKEN_REQUEST: 'GET_COMMENT_ACCESS_TOKEN_REQUEST',
  GET_COMMENT_ACCESS_TOKEN_SUCCESS: 'GET_COMMENT_ACCESS_TOKEN_SUCCESS',
  GET_COMMENT_ACCESS_TOKEN_FAILURE: 'GET_COMMENT_ACCESS_TOKEN_FAILURE',
  GET_UNIFIED_I_D_SUCCESS: 'GET_UNIFIED_I_D_SUCCESS',
} as const;

export const TokenActions = {
  generateTokensRequest: () => ({ type: TokenTypes.GENERATE_TOKENS_REQUEST }),
  generateTokensSuccess: (tokens: ServiceTokens) => ({ type: TokenTypes.GENERATE_TOKENS_SUCCESS, tokens }),
  generateTokensFailure: (error: unknown) => ({ type: TokenTypes.GENERATE_TOKENS_FAILURE, error }),
  resetTokens: () => ({ type: TokenTypes.RESET_TOKENS }),
  getCommentAccessTokenRequest: () => ({ type: TokenTypes.GET_COMMENT_ACCESS_TOKEN_REQUEST }),
  getCommentAccessTokenSuccess: (accessToken: string | undefined) => ({
    type: TokenTypes.GET_COMMENT_ACCESS_TOKEN_SUCCESS,
    accessToken,
  }),
  getCommentAccessTokenFailure: () => ({ type: TokenTypes.GET_COMMENT_ACCESS_TOKEN_FAILURE }),
  getUnifiedIDSuccess: (uid2: Uid2Identity) => ({ type: TokenTypes.GET_UNIFIED_I_D_SUCCESS, uid2 }),
};

/**
 * Derived from the creators, so a new one joins the union by itself and the switch can narrow by
 * `type`.
 */
type TokenAction = ReturnType<(typeof TokenActions)[keyof typeof TokenActions]>;

export function tokensReducer(
  state: TokensState = initialTokensState,
  // The store hands every action to every reducer.
  incoming: { type: string },
): TokensState {
  const action = incoming as TokenAction;
  switch (action.type) {
    case TokenTypes.GENERATE_TOKENS_REQUEST:
      return state.set('isFetching', true);
    // Nothing is merged: a service that the new set lacks is gone, a `uid2` set on its own
    // included.
    case TokenTypes.GENERATE_TOKENS_SUCCESS:
      return state
        .set('isFetching', false)
        .set('error', null)
        .set('tokens', action.tokens)
        .set('tokensLastUpdated', Date.now());
    // The time of the last success stays, so it says nothing about whether tokens are held;
    // heldTokensUpdatedSelector checks that first.
    case TokenTypes.GENERATE_TOKENS_FAILURE:
      return state.set('isFetching', false).set('tokens', INITIAL_TOKENS).set('error', action.error);
    case TokenTypes.RESET_TOKENS:
      return state.set('isFetching', false).set('tokens', INITIAL_TOKENS).set('error', null);
    case TokenTypes.GET_COMMENT_ACCESS_TOKEN_SUCCESS:
      return state.set('commentAccessToken', action.accessToken);
    // Replaces this one entry and leaves the other tokens and their time alone.
    case TokenTypes.GET_UNIFIED_I_D_SUCCESS:
      return state.setIn(['tokens', 'uid2'], action.uid2);
    default:
      return state;
  }
}
