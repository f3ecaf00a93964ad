/*
 * Asks the points service for the balance and for pages of the transaction history, decodes the
 * replies and dispatches them to the two slices the screens read. Both endpoints take the same
 * path: mark the call as the latest, dispatch the request action, wait for the reply, drop it if
 * it is outdated, then dispatch success or failure. They end with EMPTY_RESULT after a failure
 * too, so a caller finds the error in the slice and not in the mutation's result.
 */
import { type BaseQueryApi, createApi } from '@reduxjs/toolkit/query/react';
import { currencyApiPaths } from '../../network/apiPaths';
import { mergeCommonParamsForNewApi } from '../../network/httpConventions';
import { bearerHeader, createServiceBaseQuery } from '../../network/serviceBaseQuery';
import { getErrorCode } from '../../session/memberErrorCodes';
import { isPlainRecord } from '../../session/profileDecoders';
import { isSameMember } from '../../session/sameMember';
import { EMPTY_RESULT } from '../../session/sessionRequest';
import { userJwtSelector } from '../../session/sessionSelectors';
import {
  myMembershipPointFailure,
  myMembershipPointRequest,
  myMembershipPointSuccess,
} from './myMembershipPointState';
import { errorMessageFromCode } from './pointErrorMessage';
import { balancesReply, transactionsReply } from './pointReplies';
import { groupByMonth, parseTransactions } from './pointTransaction';
import {
  transactionListFailure,
  transactionListRequest,
  transactionListSuccess,
} from './transactionListState';

interface TransactionPage {
  limit: number;
  /**
   * Counted from 1; asking for page 1 empties the stored list.
   */
  page: number;
}

/**
 * The signal of the last call by endpoint name, so a balance call does not outdate a history call.
 */
const latestCalls = new Map<string, AbortSignal>();

/** Whether a reply may still be stored: no later call was made, and the member is still there. */
function isStillWanted(api: BaseQueryApi): () => boolean {
  const isCurrentMember = isSameMember(api);
  // Each call has a signal of its own, which serves here as its identity. This must run before the
  // request is awaited, or a slow earlier call could pass for the latest.
  latestCalls.set(api.endpoint, api.signal);
  return () => latestCalls.get(api.endpoint) === api.signal && isCurrentMember();
}

/**
 * The points service. Its replies go to the state. The endpoints are mutations, since every call has to ask
 * anew, also while an earlier one is unanswered.
 */
export const currencyApi = createApi({
  reducerPath: 'currencyApi',
  baseQuery: createServiceBaseQuery({
    baseUrlKey: 'CURRENCY_API_BASE_URL',
    getHeaders: (state) => bearerHeader(userJwtSelector(state)),
  }),
  endpoints: (build) => ({
    getMyMembershipPoint: build.mutation<null, void>({
      queryFn: async (_argument, api, _options, request) => {
        const isWanted = isStillWanted(api);
        api.dispatch(myMembershipPointRequest());
        const { data, error } = await request({
          url: currencyApiPaths.balances,
          reply: balancesReply,
          params: mergeCommonParamsForNewApi(),
        });
        // Nothing is dispatched for an outdated reply: the later call has raised the fetching flag
        // and settles it itself.
        if (!isWanted()) return EMPTY_RESULT;
        // A reply that is no plain record counts as a failure. Amounts that are missing or not
        // numeric become 0, and a flag holds for a literal true alone. Rows without an id are
        // dropped, as the list uses the id as its key.
        api.dispatch(
          error || !isPlainRecord(data)
            ? myMembershipPointFailure(errorMessageFromCode(getErrorCode(error)))
            : myMembershipPointSuccess({
                balance: Number(data.balance_amount) || 0,
                expiredDate: String(data.recently_expire_at ?? ''),
                expiredPoint: Number(data.recently_expire_amount) || 0,
                isPhoneBinded: data.has_binding_phone === true,
                isWhitelisted: data.isWhitelisted === true,
                transactions: parseTransactions(data.transactions).filter(({ id }) => Boolean(id)),
              }),
        );
        return EMPTY_RESULT;
      },
    }),

    getTransactionList: build.mutation<null, TransactionPage>({
      queryFn: async ({ limit, page }, api, _options, request) => {
        const isWanted = isStillWanted(api);
        api.dispatch(transactionListRequest({ page }));
        const { data, error } = await request({
          url: currencyApiPaths.transactions,
          reply: transactionsReply,
          params: mergeCommonParamsForNewApi({ limit, page }),
        });
        if (!isWanted()) return EMPTY_RESULT;
        if (error || !isPlainRecord(data)) {
          api.dispatch(transactionListFailure(errorMessageFromCode(getErrorCode(error))));
          return EMPTY_RESULT;
        }
        // Without pagination both numbers are 0, and 0 < 0 ends the list.
        const { current_page: current = 0, last_page: last = 0 } = (data.pagination ?? {}) as {
          current_page?: number;
          last_page?: number;
        };
        // Page 1 of 2 gives nextPage 2; page 2 of 2 gives hasNext false and nextPage -1.
        const hasNext = current < last;
        api.dispatch(
          transactionListSuccess({
            hasNext,
            nextPage: hasNext ? current + 1 : -1,
            transactions: groupByMonth(parseTransactions(data.data)),
          }),
        );
        return EMPTY_RESULT;
      },
    }),
  }),
});

/**
 * Despite their new names these are mutation hooks: the trigger sends a request whenever it is
 * called and serves nothing from a cache.
 */
export const {
  useGetMyMembershipPointMutation: useLazyGetMyMembershipPointQuery,
  useGetTransactionListMutation: useLazyGetTransactionListQuery,
} = currencyApi;
