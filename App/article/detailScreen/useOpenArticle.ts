import { useRef, useState } from 'react';
import { useAppSelector, useAppStore } from '../../shell/store/hooks';
import { type ArticleEntry, getArticleSelector, isAnyArticleFetchingSelector } from '../articleState';
import { findKnownArticle } from '../content/knownArticle';
import type { OpenArticleProps } from './articleScreenProps';

/** The article of an open page, from what lists know of it to the last that was loaded. */
export function useOpenArticle(articleId: string): OpenArticleProps {
  const store = useAppStore();
  const stored = useAppSelector(getArticleSelector)(articleId);
  const isLoading = useAppSelector(isAnyArticleFetchingSelector);
  const [knownArticle] = useState(() => findKnownArticle(store.getState(), articleId));
  const [placeholder] = useState<ArticleEntry>({ articleId });

  // Only the latest articles stay in the store; a page further down the stack keeps its own.
  const lastLoaded = useRef<ArticleEntry | undefined>(undefined);
  if (stored?.hasDetail) lastLoaded.current = stored;
  const isDropped = !stored?.hasDetail && !stored?.fetched;
  const article = (isDropped && lastLoaded.current) || stored || placeholder;

  // A reload that has failed or was cancelled leaves the article marked as not loaded. Once it has settled,
  // the loading of another article is nothing to this one.
  const settled = useRef<ArticleEntry | undefined>(undefined);
  if (!isLoading) settled.current = article;
  const isLoaded = article.fetched === true || (article.hasDetail === true && settled.current === article);
  return { article, isLoaded, isLoading, knownArticle };
}
