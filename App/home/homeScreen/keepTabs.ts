import type { NavigationState, Router } from '@react-navigation/native';
import { MenuActionType, type MenuItem } from '../homeMenu/menuMapping';

/** What a tab leads to, whatever its name and its place in the menu are. */
type TabTarget = Pick<MenuItem, 'actionLink' | 'actionType'>;

/** Only the service's own menu gives the recommended feed a link. */
const getTargetKey = ({ actionLink, actionType }: Partial<TabTarget> = {}) =>
  actionType === MenuActionType.RECOMMEND ? actionType : `${actionType}/${actionLink}`;

export const leadsToSame = (one?: Partial<TabTarget>, other?: Partial<TabTarget>) =>
  getTargetKey(one) === getTargetKey(other);

/** Where the tab stands in a new menu; the first place when it is gone. */
export const followTab = (tab: TabTarget | undefined, menuItems: readonly TabTarget[]) =>
  Math.max(
    0,
    menuItems.findIndex((item) => leadsToSame(item, tab)),
  );

type TabRouter = Router<NavigationState, never>;

/**
 * Each route's parameters hold its tab's target. A menu that inserts, moves or renames tabs then leaves the
 * reader on the tab that leads to the same place, and each tab with what it has loaded.
 */
export const keepTabs = (original: TabRouter): Partial<TabRouter> => ({
  getStateForRouteNamesChange(state, options) {
    const next = original.getStateForRouteNamesChange(state, options);
    const left = [...state.routes];
    const routes = options.routeNames.map((name) => {
      const params = options.routeParamList[name] as TabTarget;
      const known = left.findIndex((route) => leadsToSame(route.params as TabTarget, params));
      if (known >= 0) return { ...left.splice(known, 1)[0], name, params };
      return { name, params, key: `${name}-${params.actionType}-${params.actionLink}` };
    });
    const focused = state.routes[state.index].key;
    const index = Math.max(
      0,
      routes.findIndex(({ key }) => key === focused),
    );
    return { ...next, routes, index, history: [{ type: 'route', key: routes[index].key }] };
  },
});
