import { createApi, fetchBaseQuery } from '@reduxjs/toolkit/query/react';
import { getBuildConfig } from '../../Config/buildConfig';
import { mergeCommonParamsForNewApi } from '../../network/httpConventions';
import { type ShapedRequest, withReplyShape } from '../../network/shapedReply';
import { encodeText } from '../../utilities/encodeText';
import { cardReply } from './cardReply';

/** Names the content that cards are wanted for, and its kind as `ServiceWidgetSourceType` numbers it. */
interface CardRequest {
  key: string | number;
  type: number;
}

export interface ServiceCard {
  id: number | string;
  title?: string;
  description?: string;
  image?: string;
  serviceIcon?: string;
  serviceName?: string;
  serviceColor?: string;
  buttonText?: string;
  url?: string;
  /** Opens outside the app. */
  isPopUp?: boolean;
}

interface CardReply {
  /** Of the service that supplies the whole set. */
  serviceName?: string;
  destinations?: ServiceCard[];
}

const REQUEST_TIMEOUT_MS = 10_000;
const GET_CARD_BY_KEY = '/cards/key/{key}/type/{type}';

const getPath = (request: CardRequest): string =>
  GET_CARD_BY_KEY.replace(/\{(key|type)\}/g, (_match, name: keyof CardRequest) => encodeText(request[name]));

/** The cards that lead from a piece of content to services. */
export const getCardApi = createApi({
  reducerPath: 'getCardApi',
  baseQuery: (args: ShapedRequest, api, extraOptions) =>
    withReplyShape(
      fetchBaseQuery({
        baseUrl: getBuildConfig('CONNECT_APP_WIDGET_API_BASE_URL'),
        headers: { 'Cache-Control': 'no-cache' },
        timeout: REQUEST_TIMEOUT_MS,
      }),
    )(args, api, extraOptions),
  endpoints: (build) => ({
    getCards: build.query<CardReply | null, CardRequest>({
      query: (request) => ({ url: getPath(request), params: mergeCommonParamsForNewApi(), reply: cardReply }),
      transformResponse: (reply: { data?: CardReply | null } | null) => reply?.data ?? null,
    }),
  }),
});

export const { useLazyGetCardsQuery } = getCardApi;
