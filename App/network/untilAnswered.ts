/**
 * Keeps a subscription as long as a query runs. Without one, the query would be broken off when the unused
 * result of the one before it is removed from the cache.
 */
export async function untilAnswered<Result>(
  request: PromiseLike<Result> & { unsubscribe: () => void },
): Promise<Result> {
  try {
    return await request;
  } finally {
    request.unsubscribe();
  }
}
