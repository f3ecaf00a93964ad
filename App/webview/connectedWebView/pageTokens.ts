import { createSelector } from '@reduxjs/toolkit';
import pickBy from 'lodash/pickBy';
import { isLoggedInSelector, userJwtSelector } from '../../session/sessionSelectors';
import { serviceTokensSelector } from '../../session/tokens/tokenSelectors';

/** Logged in, with the tokens of the services at hand too. */
export const isLoggedInWithJwtsSelector = createSelector(
  [isLoggedInSelector, serviceTokensSelector],
  (isLoggedIn, tokens) => isLoggedIn && Object.values(tokens).some(Boolean),
);

/** Every token that a page might be granted, by name. */
export const pageTokensSelector = createSelector(
  [isLoggedInWithJwtsSelector, serviceTokensSelector, userJwtSelector],
  (isLoggedInWithJwts, tokens, userJwt): Record<string, unknown> =>
    isLoggedInWithJwts ? { ...tokens, memberJwt: { token: userJwt } } : { ...tokens },
);

export const pickGranted = (tokens: Record<string, unknown>, granted: readonly string[] = []) =>
  pickBy(tokens, (_token, name) => granted.includes(name));
