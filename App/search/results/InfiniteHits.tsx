/*
 * Draws the hits that `PagedSearch` has gathered as a single section and asks for the next page as
 * the list nears its end. Before the first page is there it draws nothing, since
 * `LoadingStateResults` covers that time.
 */
import { useMemo } from 'react';
import { ListNotice } from '../../design/widgets/ListNotice';
import { t } from '../../localisation/i18n';
import { getListSection, type ResultPressHandler } from '../resultList/resultSections';
import { SearchResultList } from '../resultList/SearchResultList';
import { ListTypeOption } from '../searchConstants';
import { usePagedSearch } from './PagedSearch';

interface InfiniteHitsProps {
  tabLabel?: string;
  onItemPress: ResultPressHandler;
  onLoadMore: () => void;
}

/** The hits of all pages so far; the next page loads as the reader nears the end. */
export function InfiniteHits({ tabLabel = '', onItemPress, onLoadMore }: InfiniteHitsProps) {
  const { status, hits, count, pagesLoaded, isLastPage, loadPage } = usePagedSearch();
  const sections = useMemo(
    () => [getListSection(tabLabel, hits, count, ListTypeOption.VERTICAL)],
    [tabLabel, hits, count],
  );
  if (pagesLoaded === 0) return null;
  return (
    <SearchResultList
      sections={sections}
      listFooter={
        status === 'error' ? <ListNotice text={t('errorHappenRetry')} onRetry={loadPage} /> : undefined
      }
      onItemPress={onItemPress}
      onEndReached={() => {
        // A load under way would be stopped and started again by another `loadPage`. After an
        // error the notice's retry is the way on, so scrolling doesn't repeat a failing request.
        if (status !== 'idle' || isLastPage) return;
        loadPage();
        onLoadMore();
      }}
    />
  );
}
