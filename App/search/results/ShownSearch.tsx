import { createContext, type ReactNode, useContext, useState } from 'react';
import { useAppSelector } from '../../shell/store/hooks';
import { searchSelector } from '../searchSelectors';

type Search = ReturnType<typeof searchSelector>;

const ShownSearchContext = createContext<Search | undefined>(undefined);

/** The search whose results are shown: the latest, unless `ShownSearch` keeps another. */
export function useShownSearch(): Search {
  const latest = useAppSelector(searchSelector);
  return useContext(ShownSearchContext) ?? latest;
}

/** Keeps a screen's own search while another search screen lies over it. */
export function ShownSearch({ searchTerm, children }: { searchTerm: string; children: ReactNode }) {
  const latest = useAppSelector(searchSelector);
  const [own, setOwn] = useState(latest);
  if (latest !== own && latest.keyword === searchTerm) setOwn(latest);
  return <ShownSearchContext value={own}>{children}</ShownSearchContext>;
}
