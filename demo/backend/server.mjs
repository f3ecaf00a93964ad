/*
 * Runs a local HTTP back end whose replies can be steered while it runs. In `answer`, preflights
 * and `/__control` paths are dealt with first; other requests are matched against the control's
 * rules and, where no rule supplies the reply, passed to a route handler. `send` turns the result
 * into bytes. `control` lasts as long as the server, whereas a reset replaces `world`, so handlers
 * are given the current one with each request.
 */
import { createServer } from 'node:http';
import { gzipSync } from 'node:zlib';
import { createControl } from './control.mjs';
import { findRoute, notFound, Reply, readBody } from './http.mjs';
import { createLiveFeed } from './liveFeed.mjs';
import { routes } from './routes/index.mjs';
import { createWorld } from './world.mjs';

/**
 * @typedef {import('./control.mjs').Rule} Rule
 * @typedef {Partial<Rule> & {rules?: Rule[], remove?: string, release?: string | number | number[],
 *   tokenLifetimes?: Record<string, number>, clearRequests?: boolean, prompt?: object}} ControlRequest one rule,
 *   several, or orders; a `prompt` is sent live to every member whose app is in use
 */

const LOOPBACK_ORIGIN = /^https?:\/\/(localhost|127(\.\d+){3}|\[::1\])(:\d+)?$/;

/** @param {import('node:http').IncomingMessage} request @returns {Record<string, string>} */
function corsHeaders(request) {
  const { origin } = request.headers;
  if (!origin || !LOOPBACK_ORIGIN.test(origin)) return {};
  // The caller's own origin is echoed, as browsers refuse `*` for requests with credentials.
  // `vary` keeps a cache from giving one origin's reply to another.
  return {
    'access-control-allow-origin': origin,
    'access-control-allow-credentials': 'true',
    'access-control-expose-headers': '*, authorization',
    vary: 'origin',
  };
}

/**
 * Starts the local back end.
 * @param {{port?: number, host?: string}} [options] port 0 takes any free one
 * @returns {Promise<{origin: string, close: () => Promise<void>}>}
 */
export async function startBackend({ port = 0, host = '127.0.0.1' } = {}) {
  const control = createControl();
  // Filled in once the server listens, since port 0 leaves the choice to the system; `world` needs
  // it and follows.
  let origin = '';
  /** @type {import('./world.mjs').World} */
  let world;
  // Goes on across resets, so that a request's id, by which `control.hold` is told of it, isn't
  // given twice.
  let requestCount = 0;

  /** @param {import('node:http').IncomingMessage} request @param {URL} url */
  async function answerControl(request, url) {
    const { method } = request;
    if (method === 'GET' && url.pathname === '/__control') {
      return { rules: control.listRules(), held: control.listHeld() };
    }
    if (method === 'GET' && url.pathname === '/__control/requests') {
      const path = url.searchParams.get('path');
      const all = control.listRequests();
      return { requests: path ? all.filter((entry) => entry.path.startsWith(path)) : all };
    }
    if (method !== 'POST') return notFound();
    /** @type {ControlRequest} */
    const body = await readBody(request);
    if (url.pathname === '/__control/reset') {
      control.reset();
      world = createWorld(origin);
      return { ok: true };
    }
    if (url.pathname !== '/__control') return notFound();
    try {
      // A body with a `path` is itself the one rule, and its `rules` are then ignored. The orders
      // below run from top to bottom, so rules are added before `remove` and `release` are carried
      // out.
      const added = body.path ? [/** @type {Rule} */ (body)] : (body.rules ?? []);
      return {
        ids: added.map((rule) => control.addRule(rule)),
        ...(body.tokenLifetimes
          ? { lifetimes: Object.assign(world.members.lifetimes, body.tokenLifetimes) }
          : {}),
        removed: body.remove === undefined ? 0 : control.removeRule(String(body.remove)),
        released: body.release === undefined ? 0 : control.release(body.release),
        ...(body.prompt ? { reached: liveFeed.send(body.prompt) } : {}),
        ...(body.clearRequests ? { cleared: control.clearRequests() ?? true } : {}),
      };
    } catch (error) {
      return new Reply(400, { message: String(error) });
    }
  }

  /**
   * @param {import('node:http').IncomingMessage} request
   * @param {import('node:http').ServerResponse} response
   * @param {unknown} result
   */
  function send(request, response, result) {
    // A held or delayed reply may come after the client has gone.
    if (response.destroyed || response.writableEnded) return;
    // Handlers may return plain data, which goes out with status 200. `undefined` becomes `null`,
    // as `JSON.stringify(undefined)` gives no text to make a buffer from.
    const reply = result instanceof Reply ? result : new Reply(200, result ?? null);
    /** @type {Record<string, string | number>} */
    const headers = { 'cache-control': 'no-store', ...corsHeaders(request), ...reply.headers };
    const isJson = !Buffer.isBuffer(reply.body);
    let payload = Buffer.isBuffer(reply.body) ? reply.body : Buffer.from(JSON.stringify(reply.body));
    if (isJson) {
      headers['content-type'] = 'application/json; charset=utf-8';
    }
    // A payload of 2048 bytes goes out plain, one of 2049 is packed if the client accepts gzip.
    // The length is taken afterwards, as it must count the bytes sent.
    if (payload.length > 2048 && /\bgzip\b/.test(String(request.headers['accept-encoding']))) {
      payload = gzipSync(payload, { level: 4 });
      headers['content-encoding'] = 'gzip';
    }
    response.writeHead(reply.status, { ...headers, 'content-length': payload.length });
    response.end(payload);
  }

  /**
   * @param {import('node:http').IncomingMessage} request
   * @param {import('node:http').ServerResponse} response
   */
  async function answer(request, response) {
    const method = request.method ?? 'GET';
    const url = new URL(`${origin}/${String(request.url).replace(/^\/+/, '')}`);
    // With the leading slashes dropped above, `//v2///rfeed` is looked up as `/v2/rfeed`.
    const path = url.pathname.replace(/\/{2,}/g, '/');

    if (method === 'OPTIONS') {
      response.writeHead(204, {
        ...corsHeaders(request),
        'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE, HEAD',
        'access-control-allow-headers': request.headers['access-control-request-headers'] ?? '*',
        'access-control-allow-private-network': 'true',
        'access-control-max-age': '600',
      });
      response.end();
      return;
    }
    // Handled before recording and `control.take`, so control requests neither show up among the
    // recorded ones nor meet a rule.
    if (path.startsWith('/__control')) {
      send(request, response, await answerControl(request, url));
      return;
    }

    const { origin: caller } = request.headers;
    // Pages of the back end itself send an origin too, which must not replace the app's.
    if (caller && caller !== origin && LOOPBACK_ORIGIN.test(caller)) world.appOrigin = caller;
    const body = await readBody(request);
    const id = ++requestCount;
    // The status stays 0 until `finish` runs, and for good if a rule drops the connection.
    const entry = {
      id,
      at: Date.now(),
      method,
      path,
      query: Object.fromEntries(url.searchParams),
      headers: request.headers,
      body,
      status: 0,
    };
    if (!path.startsWith('/images/')) control.record(entry);

    const rule = control.take(method, path, url.searchParams);
    // The socket is closed without a reply, so the client sees a network failure and not an HTTP
    // status.
    if (rule?.drop) {
      setTimeout(() => response.destroy(), rule.delayMs ?? 0);
      return;
    }

    let result;
    if (rule?.file) {
      const headers = { 'content-type': rule.file.type, 'cache-control': 'public, max-age=86400' };
      result = new Reply(200, Buffer.from(rule.file.base64, 'base64'), headers);
    } else if (rule && (rule.status !== undefined || rule.body !== undefined)) {
      // A rule with just a body gives 200; one with just status 503 gets a body whose `errors` is
      // `[503]`. A rule with neither, such as a mere delay, leaves the reply to the route below.
      result = new Reply(rule.status ?? 200, rule.body ?? { errors: [rule.status], message: 'as told' });
    } else {
      // HEAD uses the GET route, though the handler still sees `HEAD`; Node leaves the body out of
      // the reply.
      const found = findRoute(routes, method === 'HEAD' ? 'GET' : method, path);
      result = found
        ? await found.handler({
            method,
            path,
            params: found.params,
            query: url.searchParams,
            body,
            headers: request.headers,
            origin,
            world,
          })
        : notFound();
    }
    // The handler has already run by now, so a hold or delay puts off the reply but not the
    // handler's changes to `world`.
    const finish = () => {
      entry.status = result instanceof Reply ? result.status : 200;
      send(request, response, result);
    };
    if (rule?.hold || rule?.reverse) control.hold(rule, id, path, finish);
    else if (rule?.delayMs) setTimeout(finish, rule.delayMs);
    else finish();
  }

  const server = createServer((request, response) => {
    answer(request, response).catch((error) => {
      // Decoding a broken percent sequence such as `%E0%A4` throws this error: the address is at
      // fault, so 400 and not 500.
      if (error instanceof URIError) {
        send(request, response, new Reply(400, { errors: [400], message: 'malformed address' }));
        return;
      }
      console.error(error);
      send(request, response, new Reply(500, { errors: [500], message: String(error) }));
    });
  });
  server.keepAliveTimeout = 30_000;
  const liveFeed = createLiveFeed(server);

  // A port already in use rejects the start.
  await new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, host, () => resolve(undefined));
  });
  const address = server.address();
  origin = `http://${host}:${typeof address === 'object' ? address?.port : port}`;
  world = createWorld(origin);

  return {
    origin,
    // `server.close` waits for open connections, so these are cut at once; otherwise a kept-alive
    // one could hold up the promise.
    close: () =>
      new Promise((resolve) => {
        liveFeed.close();
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}
