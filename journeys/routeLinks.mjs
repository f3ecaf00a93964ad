import { readFileSync } from 'node:fs';

const table = readFileSync(new URL('../App/shell/navigators/mainRoutes.ts', import.meta.url), 'utf8');

/** A link may name any route, and brings it none of its parameters. */
export const routeLinks = [...table.matchAll(/name: '(\w+)'/g)]
  .map(([, name]) => name)
  .filter((name) => name !== 'MainTab')
  .map((name) => `zelo://action?action=settings_notification&route=${name}`);
