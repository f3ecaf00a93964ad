/*
 * Adds the parameters of four screens to the shared RouteParams interface by declaration merging;
 * where undefined is allowed, the screen can be opened without parameters.
 */
import type { ListParams } from '../lists/listTypes';
import type { HomeRouteParams } from './homeScreen/homeScreenProps';
import type { ChannelRouteParams } from './shortcut/channelParams';

declare module '../shell/navigation/routeParams' {
  interface RouteParams {
    Home: (HomeRouteParams & { screen?: string }) | undefined;
    Video: undefined;
    Services: { targetServiceItem?: string } | undefined;
    /** `screen` is the tab to show, by its route name. */
    ChannelDetail: ChannelRouteParams & { listParams?: ListParams; screen?: string };
  }
}
