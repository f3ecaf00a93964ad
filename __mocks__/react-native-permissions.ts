/**
 * Makes a function giving one status to each permission: answer('denied') turns ['a', 'b'] into {
 * a: 'denied', b: 'denied' }.
 */
const answer = (status: string) => async (permissions: string[]) =>
  Object.fromEntries(permissions.map((permission) => [permission, status]));

export const checkMultiple = jest.fn(answer('denied'));
export const requestMultiple = jest.fn(answer('granted'));
