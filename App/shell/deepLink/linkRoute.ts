/** Where a link leads: a route by its name, or an instruction to the link handler. */
export interface LinkRoute {
  name: string;
  params?: Record<string, unknown>;
}

/** Leaves out the parameters without a value. */
export function filled(params: Record<string, string | undefined>): Record<string, string> {
  return Object.fromEntries(
    Object.entries(params).filter((entry): entry is [string, string] => Boolean(entry[1])),
  );
}
