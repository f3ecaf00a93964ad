/*
 * Holds the one link that waits to be followed, with its source and whatever was delivered along
 * with it. Both actions replace the whole value, so a newer link takes the place of one still
 * waiting, and nothing is queued.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '../store/rootState';

export const DeepLinkSourceOption = {
  Branch: 'branch',
  Internal: 'internal',
  Linking: 'linking',
  Onboarding: 'onboarding',
  Onesignal: 'onesignal',
} as const;
export type DeepLinkSource = (typeof DeepLinkSourceOption)[keyof typeof DeepLinkSourceOption];

export const DeepLinkFormatOption = { Link: 'universal link', UrlScheme: 'url scheme' } as const;
export const DeepLinkActionType = { Setting: 'settings_notification' } as const;

export type PendingDeepLink = {
  /** As it arrived, not decoded. */
  link: string;
  source: DeepLinkSource;
  /** Everything the link-attribution service delivered with the link. */
  params?: Record<string, unknown>;
  /** Of a push notification. */
  payload?: { notiBody?: string; pushId?: string };
};

export type DeepLinkState = { deeplink: PendingDeepLink | null };

const initialState: DeepLinkState = { deeplink: null };

const deepLinkSlice = createSlice({
  name: 'deepLink',
  initialState,
  reducers: {
    // A payload whose link is empty is stored as null too, so readers need to check for one empty
    // state only.
    updateDeepLink: (state, { payload }: PayloadAction<PendingDeepLink | null>) => {
      state.deeplink = payload?.link ? payload : null;
    },
    /** A link from one of the app's own screens. */
    updateInternalDeepLink: (state, { payload }: PayloadAction<string>) => {
      state.deeplink = payload ? { link: payload, source: DeepLinkSourceOption.Internal } : null;
    },
  },
});

export const { updateDeepLink, updateInternalDeepLink } = deepLinkSlice.actions;
export const { reducer } = deepLinkSlice;

export const deeplinkSelector = (state: RootState) => state.deepLink.deeplink;
