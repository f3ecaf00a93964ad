/*
 * Holds loaded articles, their related items and the request flags in an Immutable record, with
 * the actions, reducer and selectors for them. Entries are merged, not replaced, so a page keeps
 * its content while it reloads. A separate list orders the ids of recent loads, and the clean-up
 * action uses it to limit the entries. Clean-up has to follow a success, because the success is
 * what updates that list.
 */
import { createSelector } from '@reduxjs/toolkit';
import { Map as ImmutableMap, Record as ImmutableRecord, List, type RecordOf } from 'immutable';
import type { UnknownAction } from 'redux';
import type { RootState } from '../shell/store/rootState';
import type { RelatedFeedItem } from './renderObjects/articleRenderObject';
import {
  type ArticleRenderObject,
  type FeedArticle,
  getRenderArticleDetailObject,
} from './renderObjects/articleRenderObject';

/** A loaded article, or what is there of one that isn't loaded (yet). */
export type ArticleEntry = Partial<ArticleRenderObject> & { articleId: string };
type ArticleId = string | number;
type Problem = string | null | undefined;

type ArticleStateFields = {
  /** An article request is running; there is only one at a time. */
  fetching: boolean;
  error: string | null;
  relatedFetching: boolean;
  relatedError: string | null;
  /**
   * Keyed by the id as text. An entry may exist before its article is loaded, since a request or
   * related items create one too.
   */
  data: ImmutableMap<string, ArticleEntry>;
  /** The most recently loaded articles, most recent first. */
  lruArticleIds: List<string>;
  /** Overrides the stored sticky-video preference for this run. */
  enableVideoStickyInArticle: boolean | null;
};
export type ArticleState = RecordOf<ArticleStateFields>;

/**
 * An Immutable record knows only the keys declared here, so a new state field needs a default in
 * this list.
 */
export const ArticleStateRecord = ImmutableRecord<ArticleStateFields>(
  {
    fetching: false,
    error: null,
    relatedFetching: false,
    relatedError: null,
    data: ImmutableMap(),
    lruArticleIds: List(),
    enableVideoStickyInArticle: null,
  },
  'ArticleStateRecord',
);
export const INITIAL_STATE: ArticleState = ArticleStateRecord();

/** How many loaded articles are kept. */
export const MAX_ARTICLE_COUNT = 15;

export const ArticleTypes = {
  ARTICLE_REQUEST: 'ARTICLE_REQUEST',
  ARTICLE_SUCCESS: 'ARTICLE_SUCCESS',
  ARTICLE_FAILURE: 'ARTICLE_FAILURE',
  ARTICLE_CLEAN_UP: 'ARTICLE_CLEAN_UP',
  RELATED_ARTICLE_REQUEST: 'RELATED_ARTICLE_REQUEST',
  RELATED_ARTICLE_SUCCESS: 'RELATED_ARTICLE_SUCCESS',
  RELATED_ARTICLE_FAILURE: 'RELATED_ARTICLE_FAILURE',
  TOGGLE_VIDEO_STICKY_IN_ARTICLE: 'TOGGLE_VIDEO_STICKY_IN_ARTICLE',
} as const;

export const ArticleActions = {
  articleRequest: (articleId: string) => ({ type: ArticleTypes.ARTICLE_REQUEST, articleId }),
  // The id is the one asked for; the article carries its own.
  articleSuccess: (articleId: string, article: FeedArticle) => ({
    type: ArticleTypes.ARTICLE_SUCCESS,
    articleId,
    article,
  }),
  articleFailure: (articleId: string, error: Problem) => ({
    type: ArticleTypes.ARTICLE_FAILURE,
    articleId,
    error,
  }),
  articleCleanUp: () => ({ type: ArticleTypes.ARTICLE_CLEAN_UP }),
  relatedArticleRequest: (articleId: string) => ({ type: ArticleTypes.RELATED_ARTICLE_REQUEST, articleId }),
  relatedArticleSuccess: (articleId: string, items: RelatedFeedItem[]) => ({
    type: ArticleTypes.RELATED_ARTICLE_SUCCESS,
    articleId,
    items,
  }),
  relatedArticleFailure: (articleId: string, error: Problem) => ({
    type: ArticleTypes.RELATED_ARTICLE_FAILURE,
    articleId,
    error,
  }),
  toggleVideoStickyInArticle: (enable: boolean) => ({
    type: ArticleTypes.TOGGLE_VIDEO_STICKY_IN_ARTICLE,
    enable,
  }),
};
/**
 * Derived from the creators, so a new creator joins the union by itself.
 */
export type ArticleAction = ReturnType<(typeof ArticleActions)[keyof typeof ArticleActions]>;

/** Lays the fields over the entry of that article. */
const mergeEntry = (state: ArticleState, articleId: string, fields: Partial<ArticleEntry>): ArticleState =>
  state.update('data', (data) => data.set(articleId, { ...data.get(articleId), ...fields, articleId }));

/**
 * Removing the id before putting it in front keeps the list free of duplicates: touching 1 in [3,
 * 2, 1] gives [1, 3, 2]. Beyond the limit the oldest falls off the end.
 */
const touch = (ids: List<string>, articleId: string) =>
  ids
    .filter((id) => id !== articleId)
    .unshift(articleId)
    .take(MAX_ARTICLE_COUNT);

/** The reply counts under its own id, which needn't be the one that was asked for. */
function updateArticleInState(state: ArticleState, reply: FeedArticle): ArticleState {
  // Without an id there is no key to store under. The flags and the recent list, already set by
  // the caller, are kept.
  if (!reply.articleId) return state;
  const article = getRenderArticleDetailObject(reply);
  // A field that the new object holds as undefined overwrites the old one, while fields it lacks,
  // such as the related items, survive.
  return mergeEntry(state, article.articleId, article);
}

function cleanUp(state: ArticleState): ArticleState {
  const { lruArticleIds } = state;
  // Until the list is full nothing is dropped, so entries of articles that never loaded stay as
  // well. With 14 loaded and one failed, all 15 entries remain.
  if (lruArticleIds.size < MAX_ARTICLE_COUNT) return state;
  // Goes by the list alone: whatever isn't in it is removed, loaded or not.
  return state.update('data', (data) =>
    data.filter((_entry, articleId) => lruArticleIds.includes(articleId)),
  );
}

export function reducer(state: ArticleState = INITIAL_STATE, anyAction: UnknownAction): ArticleState {
  // The cast is only for the types. Actions of other slices reach the default case, which returns
  // the same object, so nothing appears changed.
  const action = anyAction as ArticleAction;
  switch (action.type) {
    case ArticleTypes.ARTICLE_REQUEST:
      // The flags are set twice, for the slice and for this entry. Content from an earlier load
      // stays, which lets the page go on showing it.
      return mergeEntry(state.merge({ fetching: true, error: null }), action.articleId, {
        fetching: true,
        fetched: false,
      });
    case ArticleTypes.ARTICLE_SUCCESS:
      return updateArticleInState(
        state.merge({
          fetching: false,
          error: null,
          lruArticleIds: touch(state.lruArticleIds, action.articleId),
        }),
        action.article,
      );
    case ArticleTypes.ARTICLE_FAILURE:
      // The problem may be undefined, but the state holds only text or null.
      return state.merge({ fetching: false, error: action.error ?? null });
    case ArticleTypes.ARTICLE_CLEAN_UP:
      return cleanUp(state);
    case ArticleTypes.RELATED_ARTICLE_REQUEST:
      return state.merge({ relatedFetching: true, relatedError: null });
    case ArticleTypes.RELATED_ARTICLE_SUCCESS:
      // Works in either order: if the article isn't loaded yet, this creates an entry that its
      // reply is later merged into.
      return mergeEntry(state.merge({ relatedFetching: false, relatedError: null }), action.articleId, {
        relatedArticlesFromApi: action.items,
      });
    case ArticleTypes.RELATED_ARTICLE_FAILURE:
      return state.merge({ relatedFetching: false, relatedError: action.error ?? null });
    case ArticleTypes.TOGGLE_VIDEO_STICKY_IN_ARTICLE:
      return state.set('enableVideoStickyInArticle', action.enable);
    default:
      return state;
  }
}

const articleStateSelector = (state: RootState) => state.article;
/**
 * One shared list, so that an article without related items yields the same reference each time. A
 * fresh array would look like a change to subscribers.
 */
const NO_ITEMS: RelatedFeedItem[] = [];

/**
 * The result is a lookup function that is rebuilt only when the article slice changes. Callers may
 * pass 7 or '7', since the id is turned into text for the map.
 */
export const getArticleSelector = createSelector(
  articleStateSelector,
  ({ data }) =>
    (articleId: ArticleId): ArticleEntry | undefined =>
      data.get(String(articleId)),
);

/** For a screen that may have no article. */
export const articleSelector = (articleId: ArticleId | undefined) => (state: RootState) =>
  articleId === undefined ? undefined : getArticleSelector(state)(articleId);

/** Ads stay away from an article that isn't loaded yet. */
export const getArticleBlockAdSelector = createSelector(
  getArticleSelector,
  (getArticle) =>
    (articleId: ArticleId): boolean =>
      getArticle(articleId)?.blockAd ?? true,
);

/**
 * Gives the shared empty list both for an unknown article and for one whose related items haven't
 * arrived.
 */
export const getRelatedArticlesSelector = createSelector(
  getArticleSelector,
  (getArticle) =>
    (articleId: ArticleId): RelatedFeedItem[] =>
      getArticle(articleId)?.relatedArticlesFromApi ?? NO_ITEMS,
);

/**
 * Concerns the slice as a whole and doesn't tell which article is loading.
 */
export const isAnyArticleFetchingSelector = (state: RootState) => state.article.fetching;
/**
 * Null until the reader's choice is toggled, which differs from a choice of false: only null falls
 * back to the stored preference.
 */
export const enableVideoStickyInArticle = (state: RootState) => state.article.enableVideoStickyInArticle;

/** The choice made in an article holds for the run; before it, the stored preference. */
export const enableVideoStickyInArticleSelector = (state: RootState): boolean =>
  enableVideoStickyInArticle(state) ?? state.videoSetting.enableVideoSticky;

/** Ids of bookmarks are text. */
export const getIsBookmarkedSelector = createSelector(
  (state: RootState) => state.bookmarkSlice.articles,
  (articles) => {
    // Built once per change of the bookmarks, so many rows can ask without searching the list
    // again. A Set doesn't convert, so '7' and 7 are different ids here.
    const ids = new Set<ArticleId>(articles.map(({ id }) => id));
    return (id: ArticleId): boolean => ids.has(id);
  },
);
