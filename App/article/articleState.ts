import { Map as ImmutableMap, Record as ImmutableRecord, List, type RecordOf } from 'immutable';
import type { UnknownAction } from 'redux';
import type { RootState } from '../shell/store/rootState';

export type ArticleEntry = {
  articleId: string;
  fetching?: boolean;
  fetched?: boolean;
  blockAd?: boolean | null;
};

type ArticleStateFields = {
  fetching: boolean;
  error: string | null;
  relatedFetching: boolean;
  relatedError: string | null;
  data: ImmutableMap<string, ArticleEntry>;
  /** The most recently loaded articles, most recent first. */
  lruArticleIds: List<string>;
  /** Overrides the stored sticky-video preference for this run. */
  enableVideoStickyInArticle: boolean | null;
};
export type ArticleState = RecordOf<ArticleStateFields>;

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

export const ArticleTypes = {
  ARTICLE_REQUEST: 'ARTICLE_REQUEST',
  ARTICLE_SUCCESS: 'ARTICLE_SUCCESS',
  ARTICLE_CLEAN_UP: 'ARTICLE_CLEAN_UP',
} as const;

export const ArticleActions = {
  articleCleanUp: () => ({ type: ArticleTypes.ARTICLE_CLEAN_UP }),
};

export function reducer(state: ArticleState = INITIAL_STATE, _action: UnknownAction): ArticleState {
  return state;
}

export const getArticleSelector = (state: RootState) => (articleId: string | number) =>
  state.article.data.get(String(articleId));

/** Ads stay away from an article that isn't loaded yet. */
export const getArticleBlockAdSelector = (state: RootState) => (articleId: string | number) =>
  getArticleSelector(state)(articleId)?.blockAd ?? true;
