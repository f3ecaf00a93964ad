/*
 * Merges the member screens into the shared `RouteParams` interface by declaration merging, so
 * each route's parameters are typed in one table; `undefined` lets a route open without any.
 */
import type { DeepLinkQuery } from '../shell/deepLink/parseDeepLink';

declare module '../shell/navigation/routeParams' {
  interface RouteParams {
    Me: undefined;
    Member: { screen?: string; deepLinkQuery?: DeepLinkQuery } | undefined;
    MemberReferral: undefined;
    MyMembershipPoint: undefined;
    MyTicketOrdersScreen: undefined;
    MyTicketsScreen: { sessionId: string } | undefined;
    TransactionListScreen: undefined;
    WalletV2: { fromDeepLink?: boolean } | undefined;
  }
}
