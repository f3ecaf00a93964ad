/**
 * Steering of replies by tests and by people trying things out. A rule matches requests by method, path
 * and query and says what happens to their replies.
 *
 * @typedef {object} Rule
 * @property {string} [id] name of the rule; made up when missing
 * @property {string} [method] HTTP method; any when missing
 * @property {string} path path with its first segment, as "/newsfeed/feed/hot"; "*" stands for anything
 * @property {Record<string, string>} [query] query members that must be there with these texts
 * @property {number} [skip] leave this many matching requests alone first
 * @property {number} [times] act on this many requests only
 * @property {number} [delayMs] answer this much later
 * @property {number} [status] answer with this status instead of the real reply
 * @property {unknown} [body] answer with this body instead of the real one
 * @property {{type: string, base64: string}} [file] answer with this file instead of the real reply
 * @property {boolean} [drop] cut the connection without a reply
 * @property {boolean} [hold] keep the reply back until it is released
 * @property {number} [reverse] keep replies back until there are this many, then send the newest first
 */

/** @param {string} pattern */
function pathMatcher(pattern) {
  const escaped = pattern.split('*').map((part) => part.replace(/[.+?^${}()|[\]\\]/g, '\\$&'));
  return new RegExp(`^${escaped.join('.*')}$`);
}

export function createControl() {
  /** @type {(Rule & {matcher: RegExp, seen: number})[]} */
  let rules = [];
  /** @type {{requestId: number, ruleId: string, path: string, send: () => void}[]} */
  let held = [];
  /** @type {{method: string, path: string}[]} */
  let requests = [];
  let ruleCount = 0;

  const releaseWhere = (/** @type {(entry: {requestId: number, ruleId: string}) => boolean} */ wanted) => {
    const released = held.filter(wanted);
    held = held.filter((entry) => !released.includes(entry));
    for (const entry of released) entry.send();
    return released.length;
  };

  return {
    /** @param {Rule} rule */
    addRule(rule) {
      if (typeof rule?.path !== 'string') throw new Error('a rule needs a path');
      const id = rule.id ?? `rule-${++ruleCount}`;
      rules = rules.filter((other) => other.id !== id);
      rules.push({ ...rule, id, matcher: pathMatcher(rule.path), seen: 0 });
      return id;
    },
    /** Also lets go of what the rule still holds back. @param {string} id */
    removeRule(id) {
      rules = rules.filter((rule) => rule.id !== id);
      return releaseWhere((entry) => entry.ruleId === id);
    },
    /**
     * The first rule that applies to a request; counts the request for `skip` and `times`.
     * @param {string} method @param {string} path @param {URLSearchParams} query
     */
    take(method, path, query) {
      for (const rule of rules) {
        if (rule.method && rule.method.toUpperCase() !== method) continue;
        if (!rule.matcher.test(path)) continue;
        if (Object.entries(rule.query ?? {}).some(([name, value]) => query.get(name) !== String(value)))
          continue;
        rule.seen += 1;
        const number = rule.seen - (rule.skip ?? 0);
        if (number >= 1 && number <= (rule.times ?? Number.POSITIVE_INFINITY)) return rule;
      }
      return undefined;
    },
    /** @param {Rule} rule @param {number} requestId @param {string} path @param {() => void} send */
    hold(rule, requestId, path, send) {
      held.push({ requestId, ruleId: String(rule.id), path, send });
      if (!rule.reverse) return;
      const waiting = held.filter((entry) => entry.ruleId === rule.id);
      if (waiting.length < rule.reverse) return;
      held = held.filter((entry) => entry.ruleId !== rule.id);
      // A pause between them, so that the order on the wire is also the order of arrival.
      for (const [index, entry] of waiting.reverse().entries()) setTimeout(entry.send, index * 30);
    },
    /**
     * "all", the id of a rule, or numbers of requests, which are answered in the order given.
     * @param {string | number | number[]} which
     */
    release(which) {
      if (which === 'all') return releaseWhere(() => true);
      if (typeof which === 'string') return releaseWhere((entry) => entry.ruleId === which);
      return [which].flat().reduce((count, id) => count + releaseWhere((entry) => entry.requestId === id), 0);
    },
    listHeld: () => held.map(({ requestId, ruleId, path }) => ({ requestId, ruleId, path })),
    listRules: () => rules.map(({ matcher: _matcher, ...rule }) => rule),
    /** @param {{method: string, path: string}} request */
    record(request) {
      requests.push(request);
      if (requests.length > 5000) requests = requests.slice(-4000);
    },
    listRequests: () => requests,
    clearRequests() {
      requests = [];
    },
    reset() {
      rules = [];
      requests = [];
      releaseWhere(() => true);
    },
  };
}
