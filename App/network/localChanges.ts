/**
 * Counts what the reader changes in a list or record that is also loaded from a service. A reply that was asked
 * for before a change doesn't know it, however late it comes: it is asked for again.
 */
export function createLocalChanges() {
  let count = 0;
  let underWay = 0;
  const waiting: (() => void)[] = [];

  /** Ends when the service has answered all that is shown already. */
  async function settled(): Promise<void> {
    while (underWay > 0) await new Promise<void>((resolve) => waiting.push(resolve));
  }
  /** Taken when the list is asked for; tells whether nothing has changed since. */
  function watch(): () => boolean {
    const asked = count;
    return () => asked === count;
  }

  /** A change that shows at once; the function given back is called when the service has answered. */
  function begin(): () => void {
    count += 1;
    underWay += 1;
    return () => {
      count += 1;
      underWay -= 1;
      if (underWay === 0) for (const resolve of waiting.splice(0)) resolve();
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
        if (underWay > 0) await settled();
        const isCurrent = watch();
        const reply = await request();
        if (isCurrent() || !isWanted()) return reply;
      }
    },
  };
}
