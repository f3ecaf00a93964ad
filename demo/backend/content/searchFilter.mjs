/** @typedef {Readonly<Record<string, unknown>>} SearchRecord */
/** @typedef {(record: SearchRecord) => boolean} Test */

const TOKEN =
  /\s*(?:([()])|(AND|OR|NOT)(?=[\s(]|$)|([\w.]+)\s*(:|<=|>=|!=|<|>|=)\s*(?:"((?:[^"\\]|\\.)*)"|([^\s()"]+)))/y;

/** @param {string} name @param {string} operator @param {string} value @returns {Test} */
function comparison(name, operator, value) {
  if (operator === ':') {
    return (record) => [record[name]].flat().some((own) => String(own).toLowerCase() === value.toLowerCase());
  }
  const limit = Number(value);
  if (Number.isNaN(limit)) throw new SyntaxError(`no number: ${value}`);
  /** @type {Record<string, (own: number) => boolean>} */
  const tests = {
    '<': (own) => own < limit,
    '<=': (own) => own <= limit,
    '>': (own) => own > limit,
    '>=': (own) => own >= limit,
    '=': (own) => own === limit,
    '!=': (own) => own !== limit,
  };
  return (record) => tests[operator](Number(record[name]));
}

/**
 * Reads a filter expression: `name:value` and comparisons of numbers, joined by AND, OR, NOT and brackets.
 * OR binds closer than AND. Throws a SyntaxError for anything else.
 * @param {string} expression @returns {Test}
 */
export function parseFilter(expression) {
  /** @type {(string | Test)[]} */
  const tokens = [];
  const text = expression.trim();
  TOKEN.lastIndex = 0;
  while (TOKEN.lastIndex < text.length) {
    const start = TOKEN.lastIndex;
    const match = TOKEN.exec(text);
    if (!match) throw new SyntaxError(`unexpected "${text.slice(start)}"`);
    const [, bracket, word, name, operator, quoted, plain] = match;
    tokens.push(bracket ?? word ?? comparison(name, operator, quoted?.replace(/\\(.)/g, '$1') ?? plain));
  }
  if (tokens.length === 0) return () => true;

  const isNext = (/** @type {string} */ token) => tokens[0] === token && Boolean(tokens.shift());

  /** @returns {Test} */
  const readOne = () => {
    if (isNext('NOT')) {
      const inner = readOne();
      return (record) => !inner(record);
    }
    if (isNext('(')) {
      const inner = readAll();
      if (!isNext(')')) throw new SyntaxError('a bracket stays open');
      return inner;
    }
    const test = tokens.shift();
    if (typeof test !== 'function') throw new SyntaxError(`unexpected "${test ?? 'end'}"`);
    return test;
  };
  /** @returns {Test} */
  const readAny = () => {
    const tests = [readOne()];
    while (isNext('OR')) tests.push(readOne());
    return (record) => tests.some((test) => test(record));
  };
  /** @returns {Test} */
  const readAll = () => {
    const tests = [readAny()];
    while (isNext('AND')) tests.push(readAny());
    return (record) => tests.every((test) => test(record));
  };

  const filter = readAll();
  if (tokens.length > 0) throw new SyntaxError('words after the end');
  return filter;
}
