import { useEffect, useMemo, useState } from 'react';
import type { SearchClient, SearchReply } from '../../../platform/searchClient';
import type { SearchTabConfig } from '../../Config/defaultAppConfig';
import { ArticleListSkeleton } from '../../design/skeletons';
import { t } from '../../localisation/i18n';
import {
  getListSection,
  type ResultPressHandler,
  type SearchHit,
  type SearchResultSection,
} from '../resultList/resultSections';
import { SearchErrorView } from '../resultList/SearchMessageView';
import { SearchResultList, type ViewabilityHandler } from '../resultList/SearchResultList';
import { DEFAULT_HITS_PER_PAGE, ListTypeOption } from '../searchConstants';
import { combineFilters } from '../searchQuery';
import { runSearch, type SearchProgress } from './searchRun';

interface StateResultsProps {
  client: SearchClient;
  query: string;
  tagFilters: string;
  tabConfigs: readonly SearchTabConfig[];
  onFooterPress: (section: SearchResultSection) => void;
  onItemPress: ResultPressHandler;
  onResult: (tabIdsWithHits: string[]) => void;
  onViewableItemsChanged: ViewabilityHandler;
}

/** From how many hits on a tab offers more, when its settings don't tell. */
const DEFAULT_SHOWN_HITS = 4;

export function getResultSections(
  tabConfigs: readonly SearchTabConfig[],
  replies: readonly SearchReply<SearchHit>[],
): SearchResultSection[] {
  return tabConfigs.flatMap(({ tabId, displayName, hitsPerPage, listType }, index) => {
    const { hits, nbHits } = replies[index];
    if (nbHits <= 0) return [];
    const title = displayName || tabId;
    const section = getListSection(title, hits, nbHits, listType ?? ListTypeOption.VERTICAL);
    const hasMore = nbHits > (hitsPerPage ?? DEFAULT_SHOWN_HITS);
    return hasMore ? { ...section, footer: { text: t('viewMore', { item: title }) } } : section;
  });
}

/** The first hits of every tab that has any. */
export function StateResults(props: StateResultsProps) {
  const { client, query, tagFilters, tabConfigs, onResult } = props;
  const [progress, setProgress] = useState<SearchProgress>({ status: 'loading' });
  const [found, setFound] = useState<{ sections: SearchResultSection[]; tabIds: string[] }>();

  const requests = useMemo(
    () =>
      tabConfigs.map(({ index, filters, hitsPerPage }) => ({
        indexName: index,
        query,
        filters: combineFilters(tagFilters, filters),
        hitsPerPage: hitsPerPage || DEFAULT_HITS_PER_PAGE,
      })),
    [tabConfigs, query, tagFilters],
  );

  useEffect(
    () =>
      runSearch(client, requests, (next) => {
        setProgress(next);
        if (next.status !== 'idle') return;
        const { replies } = next;
        setFound({
          sections: getResultSections(tabConfigs, replies),
          tabIds: tabConfigs.flatMap(({ tabId }, index) => (replies[index].nbHits > 0 ? tabId : [])),
        });
      }),
    [client, requests, tabConfigs],
  );

  useEffect(() => {
    if (found) onResult(found.tabIds);
  }, [found, onResult]);

  if (progress.status === 'error') return <SearchErrorView />;
  if (!found || progress.status === 'stalled') return <ArticleListSkeleton itemNumber={10} />;
  if (found.sections.length === 0) return null;
  return (
    <SearchResultList
      sections={found.sections}
      onFooterPress={props.onFooterPress}
      onItemPress={props.onItemPress}
      onViewableItemsChanged={props.onViewableItemsChanged}
    />
  );
}
