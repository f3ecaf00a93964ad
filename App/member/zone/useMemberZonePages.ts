/*
 * Loads and holds the pages of the member zone tab in front. `activate` and `onRefresh` start at
 * page 0, `retrieveMore` goes one page on, and all of them run through `load`, which picks the
 * endpoint by tab and merges the reply. The state lives twice: in the ref `live`, which the logic
 * reads, and in `shown`, which renders. Failed pages are asked for again when loading becomes
 * possible again.
 */
import { useIsFocused } from '@react-navigation/native';
import uniqBy from 'lodash/uniqBy';
import { useEffect, useRef, useState } from 'react';
import type { ListOffset } from '../../lists/commonListActions';
import { ListType } from '../../lists/listTypes';
import { useNetworkReturn } from '../../network/useNetworkReturn';
import { useLazyGetCategoryArticlesQuery } from '../../search/newsFeedApi';
import type { MemberEventsPage } from './memberEvents';
import { MEMBER_ZONE_PORT_KEY_LIST, type MemberZoneTab } from './memberZone';
import { useLazyGetMemberPointListQuery, useLazyGetMemberRecommendListQuery } from './memberZoneApi';
import { getItemKey, type MemberZoneItem } from './memberZoneItem';

const MEMBER_EVENTS_CATEGORY_ID = 178;

interface Page {
  listData: MemberZoneItem[];
  isEndOfList: boolean;
  nextOffset?: ListOffset;
}

interface LivePages {
  tab: MemberZoneTab;
  /** Of the last page that has come; -1 before the first. */
  pageIndex: number;
  /**
   * Undefined until a first page has come, which differs from an empty list.
   */
  items?: MemberZoneItem[];
  isEndOfList: boolean;
  nextOffset?: ListOffset;
  fetching: boolean;
  hasFailed: boolean;
}

const createPages = (tab: MemberZoneTab): LivePages => ({
  tab,
  pageIndex: -1,
  isEndOfList: false,
  fetching: false,
  hasFailed: false,
});

/** The pages of the one tab that is in front; only the reply to the last request counts. */
export function useMemberZonePages(isConnected: boolean | null | undefined) {
  const [getMemberRecommendList] = useLazyGetMemberRecommendListQuery();
  const [getMemberPointList] = useLazyGetMemberPointListQuery();
  const [getCategoryArticles] = useLazyGetCategoryArticlesQuery();
  const [shown, setShown] = useState(() => createPages('recommend'));
  const live = useRef(shown);
  const requestCount = useRef(0);

  // The ref changes at once, while `setShown` takes effect at the next render; a second call in
  // the same tick therefore already sees `fetching`.
  const update = (changes: Partial<LivePages>) => {
    live.current = { ...live.current, ...changes };
    setShown(live.current);
  };

  // A result without data comes back as undefined, which `load` treats as a failure.
  async function requestPage(
    tab: MemberZoneTab,
    page: number,
    offset?: ListOffset,
  ): Promise<Page | undefined> {
    const { POINT, RECOMMEND, REWARD } = MEMBER_ZONE_PORT_KEY_LIST;
    switch (tab) {
      case 'point':
        return (await getMemberPointList({ page, portKey: POINT })).data;
      case 'event': {
        const { data } = await getCategoryArticles({
          categoryId: MEMBER_EVENTS_CATEGORY_ID,
          listType: ListType.CATEGORY_ARTICLE,
          offset: page === 0 ? 0 : offset,
          usage: 'memberzone',
        });
        return data as MemberEventsPage | undefined;
      }
      default: {
        const portKey = tab === 'reward' ? REWARD : RECOMMEND;
        return (await getMemberRecommendList({ page, portKey })).data;
      }
    }
  }

  /** A page that is loaded again joins what stands there, and gives way to the next one that the reader reaches. */
  async function load(tab: MemberZoneTab, pageIndex: number, isAgain = false) {
    // Kept from before the reset below, to be put back if a refresh fails.
    const before = live.current;
    if (pageIndex === 0 && !isAgain) live.current = createPages(tab);
    // Loading again leaves `fetching` false, so `retrieveMore` isn't blocked meanwhile.
    update({ fetching: !isAgain, hasFailed: false });
    requestCount.current += 1;
    const request = requestCount.current;
    const page = await requestPage(tab, pageIndex, before.nextOffset);
    // A newer request has taken over the state, including `fetching`, so a late reply must change
    // nothing.
    if (request !== requestCount.current) return;

    if (page) {
      const earlier = (pageIndex > 0 && live.current.items) || [];
      // The first of two equal keys stays, so an item already listed keeps its place and content
      // when a later page repeats it.
      const items = uniqBy([...earlier, ...page.listData], getItemKey);
      update({ ...page, items, pageIndex, fetching: false });
    } else if (isAgain || (pageIndex === 0 && before.tab === tab && before.items)) {
      // A refresh that failed leaves what there was.
      update({ ...before, fetching: false, hasFailed: false });
    } else {
      // `pageIndex` stays at the last page that came, so `retrieveMore` asks for the failed one:
      // after a failed page 3 it is still 2, and 2 + 1 is asked for.
      update({ fetching: false, hasFailed: true });
    }
  }

  const retrieveMore = () => {
    const { fetching, isEndOfList, pageIndex, tab } = live.current;
    if (!fetching && !isEndOfList) load(tab, pageIndex + 1);
  };

  // Events are left out because they page by offset, and the one held already points past the last
  // page.
  const renewLastPage = () => {
    const { fetching, pageIndex, tab } = live.current;
    if (!fetching && pageIndex >= 0 && tab !== 'event') load(tab, pageIndex, true);
  };

  // What failed is asked for again when the phone is connected again or the reader comes back; after an outage the
  // last page is, too.
  const isFocused = useIsFocused();
  // Only a definite false counts as offline; null and undefined don't hold loading back.
  const canLoad = isFocused && isConnected !== false;
  const couldLoad = useRef(canLoad);
  const wasOffline = useRef(false);
  // Without a dependency list this runs after each render, and the refs pick out the moment when
  // `canLoad` turns from false to true. A mere return to the screen retries a failure; only an
  // outage also renews the last page.
  useEffect(() => {
    if (isConnected === false) wasOffline.current = true;
    if (canLoad && !couldLoad.current) {
      if (live.current.hasFailed) retrieveMore();
      else if (wasOffline.current) renewLastPage();
      wasOffline.current = false;
    }
    couldLoad.current = canLoad;
  });
  // If the effect above has already started the retry, `hasFailed` is cleared in `live` and
  // nothing is sent twice.
  useNetworkReturn(() => {
    if (isFocused && live.current.hasFailed) retrieveMore();
  });

  return {
    ...shown,
    activate: (tab: MemberZoneTab) => load(tab, 0),
    onRefresh: () => load(live.current.tab, 0),
    retrieveMore,
  };
}
