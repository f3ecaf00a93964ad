import type { RouteName } from '../navigation/routeParams';

/** A route, or an errand that ends on another one. */
export type LinkRouteName = RouteName | 'Login' | 'NewMember' | 'Service';

/** Where a link leads: a route by its name, or an instruction to the link handler. */
export interface LinkRoute {
  name: LinkRouteName;
  params?: Record<string, unknown>;
}

/** Leaves out the parameters without a value. */
export function filled(params: Record<string, string | undefined>): Record<string, string> {
  return Object.fromEntries(
    Object.entries(params).filter((entry): entry is [string, string] => Boolean(entry[1])),
  );
}
