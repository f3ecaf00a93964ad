/*
 * Reads lists out of the store by their key and puts ads between their rows. Results derived from
 * rows or ad entries are remembered by the identity of the objects they came from, which works
 * because the reducer replaces arrays and does not change them in place. Unchanged state therefore
 * gives the same references, and components that select it are not drawn again.
 */
import type { ListingRow } from '../ads/adConfigTypes';
import { adConfigSelector } from '../Config/configSelectors';
import type { MenuItem } from '../home/homeMenu/menuMapping';
import type { RootState } from '../shell/store/rootState';
import { type PreparedAdSlots, prepareAdConfig, prepareListItems } from './adRows';
import { type CommonListRecord, getListRecord } from './commonListState';
import { getListKey } from './listAddressing';
import { type AdListRow, type ListInfo, type ListItem, type ListParams, ListType } from './listTypes';

/** One result for each object, kept as long as the object is. */
function oncePer<Key extends object, Result>(make: (key: Key) => Result) {
  const results = new WeakMap<Key, { result: Result }>();
  return (key: Key): Result => {
    // The result sits in a wrapper object, so even an undefined or false result counts as known
    // and is not made twice.
    const known = results.get(key);
    if (known) return known.result;
    const result = make(key);
    results.set(key, { result });
    return result;
  };
}

const slotsOfEntries = oncePer((entries: readonly ListingRow[]) => prepareAdConfig(entries));
const builtInSlots = prepareAdConfig();

/** Unchanged rows give the same array, however many lists are on screen. */
const rowsWithAds = oncePer((rows: readonly ListItem[]) =>
  oncePer((slots: PreparedAdSlots) => prepareListItems(slots, rows)),
);

export const getListFromState = (
  state: RootState,
  listParams: ListParams,
  isChannelDetail = false,
): CommonListRecord => getListRecord(state.commonList, getListKey(listParams, isChannelDetail));

function adSlotsSelector(state: RootState, listType?: ListType): PreparedAdSlots {
  // A remote configuration may come without any of these.
  const listing: Partial<Record<string, ListingRow[]>> | undefined = adConfigSelector(state)?.BANNER?.listing;
  // A missing type or a type without entries falls back to the default ones, and without those to
  // the built-in slots. An empty array is still an entry: it is used as it is, and the default is
  // not consulted.
  const entries = (listType && listing?.[listType]) ?? listing?.default;
  return entries ? slotsOfEntries(entries) : builtInSlots;
}

/** The rows of a list as it shows them: with ads in between. */
export function convertApiToCommonListDataSelector(
  state: RootState,
  listParams: ListParams,
  isChannelDetail = false,
): readonly (ListItem | AdListRow)[] {
  const { listItemInfos } = getListFromState(state, listParams, isChannelDetail);
  // The video list gets the stored array itself, with no ads put in.
  if (listParams.listType === ListType.OTT_VIDEO) return listItemInfos;
  // The lookup goes by rows first, then by slots, so a change of either gives a new array.
  return rowsWithAds(listItemInfos)(adSlotsSelector(state, listParams.listType));
}

export function getCacheDataByTypeSelector(
  state: RootState,
  listType?: ListType,
): CommonListRecord | undefined {
  if (listType === ListType.RECOMMEND) return getListRecord(state.commonList, ListType.RECOMMEND_CACHE);
  if (listType === ListType.HOT_ARTICLE) return getListRecord(state.commonList, ListType.HOTARTICLES_CACHE);
  return undefined;
}

/** The first page of an earlier run, when there is one. */
export function cacheDataSelector(state: RootState, listType?: ListType): readonly ListItem[] | undefined {
  // A cache never filled reads as the empty record, so absent and empty caches both come out as
  // undefined.
  const rows = getCacheDataByTypeSelector(state, listType)?.listItemInfos;
  return rows?.length ? rows : undefined;
}

/**
 * Shared on purpose: a fresh array at each call would look like a change to whoever selects it.
 */
const NO_MENU_ITEMS: readonly MenuItem[] = [];

export const getMenuItemsSelector = (
  state: RootState,
  listParams: ListParams,
  isChannelDetail = false,
): readonly MenuItem[] => getListFromState(state, listParams, isChannelDetail).menuItems ?? NO_MENU_ITEMS;

export const listInfoSelector = (
  state: RootState,
  listParams: ListParams,
  isChannelDetail = false,
): ListInfo | null => getListFromState(state, listParams, isChannelDetail).listInfo;
