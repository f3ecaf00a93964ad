import { onLoginEnd } from '../session/sameMember';

const forgetters: (() => void)[] = [];

/** For the next member, whose lists needn't wait until the last one's changes are answered. */
export function forgetChangesUnderWay(): void {
  for (const forget of forgetters) forget();
}

interface Turn {
  things: string[];
  answered: Promise<void>;
}

/** A change that names nothing concerns everything. */
const concernsSame = (some: string[], others: string[]) =>
  some.length === 0 || others.length === 0 || some.some((thing) => others.includes(thing));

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
  let line: Turn[] = [];
  onLoginEnd(() => {
    line = [];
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

  /** Changes of the same things reach the service in the order in which the reader made them. */
  function takeTurn(things: string[]) {
    const ownLine = line;
    const former = ownLine.filter((turn) => concernsSame(turn.things, things));
    const endChange = begin();
    let tell = () => {};
    const turn: Turn = {
      things,
      answered: new Promise((resolve) => {
        tell = resolve;
      }),
    };
    ownLine.push(turn);
    return {
      isWaiting: former.length > 0,
      comes: () => Promise.all(former.map(({ answered }) => answered)),
      /** The member who made the change has logged out. */
      isVoid: () => line !== ownLine,
      isOvertaken: () =>
        line !== ownLine ||
        ownLine.slice(ownLine.indexOf(turn) + 1).some((later) => concernsSame(later.things, things)),
      end() {
        ownLine.splice(ownLine.indexOf(turn), 1);
        tell();
        endChange();
      },
    };
  }

  return {
    settled,
    watch,
    takeTurn,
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
    /**
     * The same, once the earlier changes of these things are answered: the service keeps what the reader did last.
     * Gives nothing, and sends nothing, when the member has logged out by then.
     */
    async inTurn<Reply>(
      things: string[],
      request: (isOvertaken: () => boolean) => PromiseLike<Reply> | Reply,
    ): Promise<Reply | undefined> {
      const turn = takeTurn(things);
      try {
        if (turn.isWaiting) await turn.comes();
        return turn.isVoid() ? undefined : await request(turn.isOvertaken);
      } finally {
        turn.end();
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
