import { useEffect } from 'react';
import { usePagedSearch } from './PagedSearch';

/** Puts the words to search for into the search around it. */
export function VirtualSearchBox({ keyword }: { keyword: string }) {
  const { setQuery } = usePagedSearch();
  useEffect(() => setQuery(keyword), [keyword, setQuery]);
  return null;
}
