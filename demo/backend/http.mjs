/**
 * @typedef {object} Context what a handler gets
 * @property {string} method
 * @property {string} path
 * @property {Record<string, string>} params parts of the path, decoded
 * @property {URLSearchParams} query
 * @property {Record<string, unknown>} body fields of a JSON or form body
 * @property {import('node:http').IncomingHttpHeaders} headers
 * @property {string} origin
 * @property {import('./world.mjs').World} world
 *
 * @typedef {(context: Context) => unknown} Handler gives a body for status 200, or a `Reply`
 * @typedef {{method: string, pattern: RegExp, names: string[], handler: Handler}} Route
 */

/** A reply that is more than a JSON body with status 200. */
export class Reply {
  /** @param {number} status @param {unknown} body @param {Record<string, string>} [headers] */
  constructor(status, body, headers = {}) {
    this.status = status;
    this.body = body;
    this.headers = headers;
  }
}

/** The services' own form of a refusal. @param {number} status @param {number} code @param {object} [data] */
export const refusal = (status, code, data) => new Reply(status, { errors: [code], ...(data && { data }) });

export const notFound = () => new Reply(404, { errors: [404], message: 'not found' });

/** @param {string} text @param {string} [type] */
export const page = (text, type = 'text/html; charset=utf-8') =>
  new Reply(200, Buffer.from(text), { 'content-type': type });

/**
 * @param {string} method @param {string} path with ":name" for a segment that varies
 * @param {Handler} handler
 * @returns {Route}
 */
export function route(method, path, handler) {
  /** @type {string[]} */
  const names = [];
  const source = path
    .split('/')
    .map((segment) => {
      if (!segment.startsWith(':')) return segment.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
      names.push(segment.slice(1));
      return '([^/]+)';
    })
    .join('/');
  return { method, pattern: new RegExp(`^${source}/?$`), names, handler };
}

/** @param {Route[]} routes @param {string} method @param {string} path */
export function findRoute(routes, method, path) {
  for (const candidate of routes) {
    if (candidate.method !== method) continue;
    const match = candidate.pattern.exec(path);
    if (!match) continue;
    const values = match.slice(1).map(decodeURIComponent);
    return {
      handler: candidate.handler,
      params: Object.fromEntries(candidate.names.map((name, index) => [name, values[index]])),
    };
  }
  return undefined;
}

/** Name and size of a sent file; its content stays out of the list of requests. @param {File} file */
const describeFile = async (file) =>
  Object.defineProperty({ file: file.name, size: file.size }, 'content', {
    value: Buffer.from(await file.arrayBuffer()),
  });

/**
 * Fields of a JSON, multipart or url-encoded body.
 * @param {import('node:http').IncomingMessage} request
 * @returns {Promise<Record<string, unknown>>}
 */
export async function readBody(request) {
  /** @type {Buffer[]} */
  const chunks = [];
  for await (const chunk of request) chunks.push(chunk);
  const raw = Buffer.concat(chunks);
  if (raw.length === 0) return {};
  const type = request.headers['content-type'] ?? '';
  try {
    if (/multipart\/form-data|x-www-form-urlencoded/.test(type)) {
      const form = await new Response(raw, { headers: { 'content-type': type } }).formData();
      const fields = [...form].map(async ([name, value]) => [
        name,
        typeof value === 'string' ? value : await describeFile(value),
      ]);
      return Object.fromEntries(await Promise.all(fields));
    }
    const parsed = JSON.parse(raw.toString('utf8'));
    return parsed !== null && typeof parsed === 'object' ? parsed : { value: parsed };
  } catch {
    return { raw: raw.toString('utf8') };
  }
}
