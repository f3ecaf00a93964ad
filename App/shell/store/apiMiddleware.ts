import type { Middleware } from '@reduxjs/toolkit';
import { apiObjects, SHARED_PREFIX } from './apiObjects';

/**
 * The middlewares of the API objects. Each hears the actions whose type begins with its name, and nothing of
 * the rest, which would otherwise pass all of them one after another.
 */
export const apiMiddleware: Middleware = (store) => {
  const handlers = apiObjects.map(({ reducerPath, middleware }) => ({
    reducerPath,
    handle: middleware(store as never),
  }));
  return (next) => {
    const byName = new Map<string, (action: unknown) => unknown>(
      handlers.map(({ reducerPath, handle }) => [reducerPath, handle(next)]),
    );
    const all = handlers.reduceRight((inner, { handle }) => handle(inner), next);
    return (action) => {
      const { type } = action as { type?: unknown };
      if (typeof type !== 'string') return next(action);
      if (type.startsWith(SHARED_PREFIX)) return all(action);
      const end = type.indexOf('/');
      const handleOwn = end < 0 ? undefined : byName.get(type.slice(0, end));
      return handleOwn ? handleOwn(action) : next(action);
    };
  };
};
