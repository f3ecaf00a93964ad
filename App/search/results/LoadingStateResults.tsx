import { useEffect, useEffectEvent } from 'react';
import { ArticleListSkeleton } from '../../design/skeletons';
import { SearchErrorView } from '../resultList/SearchMessageView';
import { usePagedSearch } from './PagedSearch';

/** Stands in for the first page until it is there, and tells whether anything was found. */
export function LoadingStateResults({ onResult }: { onResult: (isEmpty: boolean) => void }) {
  const { status, count, pagesLoaded, loadPage } = usePagedSearch();

  const reportResult = useEffectEvent(() => onResult(count <= 0));
  // biome-ignore lint/correctness/useExhaustiveDependencies: every new result is reported
  useEffect(() => {
    if (pagesLoaded > 0) reportResult();
  }, [pagesLoaded, count]);

  if (pagesLoaded > 0) return null;
  if (status === 'error') return <SearchErrorView onRetry={loadPage} />;
  return status === 'stalled' ? <ArticleListSkeleton itemNumber={10} /> : null;
}
