/*
 * Fetches the offers, rewards and tasks page by page. Both endpoints build their request with
 * `getPage`, pass an error on as it is, and otherwise turn the reply into cards with `readItems`.
 * Offers and rewards share one endpoint and differ only in the port key that the caller passes.
 */
import { createApi } from '@reduxjs/toolkit/query/react';
import { memberZoneApiPaths } from '../../network/apiPaths';
import { mergeCommonParamsForNewApi } from '../../network/httpConventions';
import { createServiceBaseQuery } from '../../network/serviceBaseQuery';
import { keepShape, type Shape } from '../../utilities/keepShape';
import { MEMBER_ZONE_CARD_LIST, type MemberCardItem, type PointCardItem } from './memberZone';
import { offersReply, tasksReply, zoneItem } from './memberZoneReplies';

interface MemberZonePage<Item> {
  listData: Item[];
  isEndOfList: boolean;
}

interface PageArguments {
  /** From 0. */
  page: number;
  portKey: string;
}

const PAGE_LENGTH = 20;

/**
 * The service counts in records, not pages: page 2 asks for `last_record` 40 with a limit of 20.
 */
const getPage = (url: string, reply: Shape, { page, portKey }: PageArguments) => ({
  url,
  reply,
  params: mergeCommonParamsForNewApi({
    last_record: page * PAGE_LENGTH,
    limit: PAGE_LENGTH,
    port_key: portKey,
  }),
});

/**
 * `cardType` is spread last, so it wins over a field of that name in the item. If `keepShape`
 * gives nothing, the result is an empty list.
 */
const readItems = <Item extends { cardType: string }>(list: unknown[], cardType: Item['cardType']) =>
  keepShape(list, [zoneItem])?.map((item) => ({ ...(item as object), cardType }) as Item) ?? [];

/** The offers, rewards and tasks for members. The service isn't told who asks. */
export const memberZoneApi = createApi({
  reducerPath: 'memberZoneApi',
  baseQuery: createServiceBaseQuery({ baseUrlKey: 'MEMBERZONE_API_BASE_URL' }),
  endpoints: (build) => ({
    getMemberRecommendList: build.query<MemberZonePage<MemberCardItem>, PageArguments>({
      queryFn: async (page, _api, _options, request) => {
        const { data: reply, error } = await request(
          getPage(memberZoneApiPaths.recommend, offersReply, page),
        );
        if (error) return { error };
        // The end is taken from the raw list, so items lost in `readItems` don't end it early. The
        // lower of `count` and the length decides: 20 items with a count of 20 leave the list
        // open, but without a readable count it ends.
        const { count, list = [] } = (reply as { data: { count?: number; list?: unknown[] } }).data;
        return {
          data: {
            listData: readItems<MemberCardItem>(list, MEMBER_ZONE_CARD_LIST.MEMBER_CARD),
            isEndOfList: Math.min(Number(count) || 0, list.length) < PAGE_LENGTH,
          },
        };
      },
    }),
    getMemberPointList: build.query<MemberZonePage<PointCardItem>, PageArguments>({
      queryFn: async (page, _api, _options, request) => {
        const { data: reply, error } = await request(getPage(memberZoneApiPaths.point, tasksReply, page));
        if (error) return { error };
        // This reply has no count, so a raw list shorter than 20 is the only sign of the end.
        const { data: list = [] } = reply as { data?: unknown[] };
        return {
          data: {
            listData: readItems<PointCardItem>(list, MEMBER_ZONE_CARD_LIST.POINT_CARD),
            isEndOfList: list.length < PAGE_LENGTH,
          },
        };
      },
    }),
  }),
});

export const { useLazyGetMemberRecommendListQuery, useLazyGetMemberPointListQuery } = memberZoneApi;
