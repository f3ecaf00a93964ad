const forgetters: (() => void)[] = [];

/** For the next member, whose lists needn't wait until the last one's changes are answered. */
export function forgetChangesUnderWay(): void {
  for (const forget of forgetters) forget();
}

/**
 * Counts what the reader changes in a list or record that is also loaded from a service. A reply that was asked
 * for before a change doesn't know it, however late it comes: it is asked for again.
 */
export function createLocalChanges() {
  let count = 0;
  const underWay = new Set<object>();
  const waiting: (() => void)[] = [];
  const release = () => {
    if (underWay.size === 0) for (const resolve of waiting.splice(0)) resolve();
  };
  forgetters.push(() => {
    underWay.clear();
    release();
  });

  /** Ends when the service has answered all that is shown already. */
  async function settled(): Promise<void> {
    while (underWay.size > 0) await new Promise<void>((resolve) => waiting.push(resolve));
  }
  /** Taken when the list is asked for; tells whether nothing has changed since. */
  function watch(): () => boolean {
    const asked = count;
    return () => asked === count;
  }

  /** A change that shows at once; the function given back is called when the service has answered. */
  function begin(): () => void {
    count += 1;
    const change = {};
    underWay.add(change);
    return () => {
      count += 1;
      underWay.delete(change);
      release();
    };
  }

  return {
    settled,
    watch,
    begin,
    /** A change that shows once the service has confirmed it. */
    note(): void {
      count += 1;
    },
    /** Tells the service of a change that shows already. */
    async during<Reply>(request: () => PromiseLike<Reply> | Reply): Promise<Reply> {
      const end = begin();
      try {
        return await request();
      } finally {
        end();
      }
    },
    /** Asks until nothing has changed meanwhile, or until nobody wants the reply any more. */
    async ask<Reply>(request: () => PromiseLike<Reply> | Reply, isWanted = () => true): Promise<Reply> {
      for (;;) {
        if (underWay.size > 0) await settled();
        const isCurrent = watch();
        const reply = await request();
        if (isCurrent() || !isWanted()) return reply;
      }
    },
  };
}
