/*
 * Draws one list with a section for each tab that has hits, and tells the parent which tabs those
 * are. `getResultSections` finds each tab's reply by id and keeps the order of the tabs. Until
 * every tab has a reply nothing is reported; a failed search gives way to a view with a retry.
 */
import { useEffect, useEffectEvent, useMemo } from 'react';
import type { SearchTabConfig } from '../../Config/defaultAppConfig';
import { ArticleListSkeleton } from '../../design/skeletons';
import { t } from '../../localisation/i18n';
import {
  getListSection,
  type ResultPressHandler,
  type SearchResultSection,
  type ViewabilityHandler,
} from '../resultList/resultSections';
import { SearchErrorView } from '../resultList/SearchMessageView';
import { SearchResultList } from '../resultList/SearchResultList';
import { ListTypeOption } from '../searchConstants';
import { type ScopeResults, useScopedSearch } from './ScopedSearch';

interface StateResultsProps {
  query: string;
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
  results: ScopeResults,
): SearchResultSection[] {
  return tabConfigs.flatMap(({ tabId, displayName, hitsPerPage, listType }) => {
    const { hits = [], nbHits = 0 } = results.get(tabId) ?? {};
    if (nbHits <= 0) return [];
    const title = displayName || tabId;
    const section = getListSection(title, hits, nbHits, listType ?? ListTypeOption.VERTICAL);
    // With `hitsPerPage` 5, a total of 5 gets no footer and 6 gets one. A 0 is kept by `??`, so
    // such a tab leads on from its first hit.
    const hasMore = nbHits > (hitsPerPage ?? DEFAULT_SHOWN_HITS);
    // `tabId` goes with the footer, as a press on it needs the tab to open.
    return hasMore ? { ...section, tabId, footer: { text: t('viewMore', { item: title }) } } : section;
  });
}

/** The first hits of every tab that has any. */
export function StateResults(props: StateResultsProps) {
  const { query, tabConfigs, onFooterPress, onItemPress, onResult, onViewableItemsChanged } = props;
  const { status, results, retry } = useScopedSearch();
  const isWaiting = tabConfigs.some(({ tabId }) => !results.has(tabId));
  const sections = useMemo(() => getResultSections(tabConfigs, results), [tabConfigs, results]);

  // Reads the latest `onResult` without depending on it: the parent passes a new function in each
  // render, which would otherwise report the same results again.
  const reportResult = useEffectEvent(() =>
    onResult(tabConfigs.flatMap(({ tabId }) => ((results.get(tabId)?.nbHits ?? 0) > 0 ? tabId : []))),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: every new result is reported
  useEffect(() => {
    if (!isWaiting) reportResult();
  }, [isWaiting, results]);

  // Comes before the check for waiting, since a failed first search has no replies and would leave
  // the skeleton up.
  if (status === 'error') return <SearchErrorView onRetry={retry} />;
  // While a later search is merely loading, the earlier replies stay in view; the skeleton
  // replaces them once it stalls.
  if (isWaiting || status === 'stalled') return <ArticleListSkeleton itemNumber={10} />;
  // The report of an empty result makes the parent show its recommendations instead.
  if (sections.length === 0) return null;
  return (
    <SearchResultList
      // Results for other words are read from their top.
      key={query}
      sections={sections}
      onFooterPress={onFooterPress}
      onItemPress={onItemPress}
      onViewableItemsChanged={onViewableItemsChanged}
    />
  );
}
