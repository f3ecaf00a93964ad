import { createApi, type FetchBaseQueryError } from '@reduxjs/toolkit/query/react';
import { memberZoneApiPaths } from '../../network/apiPaths';
import { mergeCommonParamsForNewApi } from '../../network/httpConventions';
import { createServiceBaseQuery } from '../../network/serviceBaseQuery';
import { isPlainRecord } from '../../session/profileDecoders';
import { MEMBER_ZONE_CARD_LIST, type MemberCardItem, type PointCardItem } from './memberZone';

export interface MemberZonePage<Item> {
  listData: Item[];
  isEndOfList: boolean;
}

interface PageArguments {
  /** From 0. */
  page: number;
  portKey: string;
}

const PAGE_LENGTH = 20;

const UNREADABLE: FetchBaseQueryError = { status: 'CUSTOM_ERROR', error: 'unreadable reply' };

const getPage = (url: string, { page, portKey }: PageArguments) => ({
  url,
  params: mergeCommonParamsForNewApi({
    last_record: page * PAGE_LENGTH,
    limit: PAGE_LENGTH,
    port_key: portKey,
  }),
});

function tagItems<Item extends { cardType: string }>(list: unknown, cardType: Item['cardType']): Item[] {
  return Array.isArray(list)
    ? list.filter(isPlainRecord).map((item) => ({ ...item, cardType }) as unknown as Item)
    : [];
}

/** The offers, rewards and tasks for members. The service isn't told who asks. */
export const memberZoneApi = createApi({
  reducerPath: 'memberZoneApi',
  baseQuery: createServiceBaseQuery({ baseUrlKey: 'MEMBERZONE_API_BASE_URL' }),
  endpoints: (build) => ({
    getMemberRecommendList: build.query<MemberZonePage<MemberCardItem>, PageArguments>({
      queryFn: async (page, _api, _options, request) => {
        const { data: reply, error } = await request(getPage(memberZoneApiPaths.recommend, page));
        if (error) return { error };
        const data = isPlainRecord(reply) ? reply.data : undefined;
        if (!isPlainRecord(data)) return { error: UNREADABLE };
        const listData = tagItems<MemberCardItem>(data.list, MEMBER_ZONE_CARD_LIST.MEMBER_CARD);
        const count = Number(data.count) || 0;
        return { data: { listData, isEndOfList: Math.min(count, listData.length) < PAGE_LENGTH } };
      },
    }),
    getMemberPointList: build.query<MemberZonePage<PointCardItem>, PageArguments>({
      queryFn: async (page, _api, _options, request) => {
        const { data: reply, error } = await request(getPage(memberZoneApiPaths.point, page));
        if (error) return { error };
        if (!isPlainRecord(reply) || !('data' in reply)) return { error: UNREADABLE };
        const listData = tagItems<PointCardItem>(reply.data, MEMBER_ZONE_CARD_LIST.POINT_CARD);
        return { data: { listData, isEndOfList: listData.length < PAGE_LENGTH } };
      },
    }),
  }),
});

export const { useLazyGetMemberRecommendListQuery, useLazyGetMemberPointListQuery } = memberZoneApi;
