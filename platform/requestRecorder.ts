/*
 * Logs the app's HTTP requests in memory by putting wrappers around the global fetch and around
 * three methods of XMLHttpRequest's prototype. A wrapper masks the address, headers and body,
 * files them through addRecord, and gets back a function that merges the outcome into the same
 * record once it is known. Bodies are read from clones and without waiting, so the app gets its
 * reply undelayed and unread. The log, the pause switch and the listeners are shared by both
 * wrappers, and listeners are told of a change without being told which.
 */
import { maskSecret } from './maskSecret';

export interface RecordedRequest {
  id: number;
  method: string;
  url: string;
  startedAt: number;
  durationMs?: number;
  /**
   * Missing until a reply comes; while error is missing too, the request is still under way.
   */
  status?: number;
  error?: string;
  requestHeaders: Record<string, string>;
  requestBody?: string;
  responseHeaders?: Record<string, string>;
  responseBody?: string;
}

/** Far more than a start makes: what went wrong then is still there later. */
const MAX_RECORDS = 1000;
const MAX_BODY_LENGTH = 4000;
const MASK = '••••••';

/**
 * Anchored alternatives match whole names only: "code" and "verify_code" are masked, "status_code"
 * isn't. There must be no g flag, or test() would carry its position over from one name to the
 * next.
 */
const SECRET_NAME =
  /authori[sz]ation|^(comment_)?user_id$|^report_from_uid$|cookie|password|passwd|pwd|secret|signature|captcha|otp|credential|(api|response)[-_]?key|^auth_?id$|jwt|token|^code$|(auth|verif\w*|verify|merge)_?code$/i;
/** Links that log a reader in carry their token as a path segment. */
const JWT_TEXT = /eyJ[\w-]+\.[\w-]+\.[\w-]+/g;
/** An address inside another text, such as a link to follow. Looking for its scheme too takes seconds on long text. */
const ADDRESS_TEXT = /:\/\/[^\s"'<>]+/g;

/** A reply may be nothing but a token. */
const BARE_TOKEN = /^\s*"?[\w.~+/-]{16,}={0,2}"?\s*$/;

/**
 * Newest first. It is changed in place and never replaced, so a reader who compares references
 * sees no change.
 */
const records: RecordedRequest[] = [];
const listeners = new Set<() => void>();
let nextId = 1;
let isRecording = false;
let isPaused = false;

const notify = () => {
  for (const listener of listeners) listener();
};

const knownNames = new Map<string, boolean>();

/** Remembered: a reply has thousands of fields, but few names. */
function isSecretField(name: string): boolean {
  const known = knownNames.get(name);
  // False is a remembered answer too, hence the comparison with undefined.
  if (known !== undefined) return known;
  const isSecret = SECRET_NAME.test(name);
  knownNames.set(name, isSecret);
  return isSecret;
}

const maskHeaders = (headers: Headers): Record<string, string> => {
  const masked: Record<string, string> = {};
  headers.forEach((value, name) => {
    masked[name] = SECRET_NAME.test(name) ? maskSecret(value) : maskText(value);
  });
  return masked;
};

const maskText = (text: string): string =>
  text.replace(ADDRESS_TEXT, (address) => maskPairs(address)).replace(JWT_TEXT, MASK);

const maskValue = (name: string, value: unknown): unknown => {
  // Null and booleans stay readable, as they only tell whether something was there. Anything else
  // under a secret name goes as a whole, nested objects included:
  // {"token":{"a":1},"hasToken":true} keeps only the true.
  if (isSecretField(name) && value !== null && typeof value !== 'boolean') return MASK;
  if (typeof value === 'string') return maskText(value);
  // Entries have no name of their own and are judged by their content. An array under a secret
  // name doesn't get this far.
  if (Array.isArray(value)) return value.map((entry) => maskValue('', entry));
  if (value && typeof value === 'object') {
    return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, maskValue(key, entry)]));
  }
  return value;
};

/** A name is tried only from its first character: from each one, a long text would stop the app for seconds. */
const PAIR_TEXT = /(?<![^&?=#])([^&?=#]+)=([^&#]*)/g;

/**
 * Masks values by their names: "?token=abc&page=2" becomes "?token=••••••&page=2". The decoded
 * name serves for the test only, so "user%5Fid=7" is recognised but keeps its spelling; a name
 * with a malformed escape is tested as it stands.
 */
const maskPairs = (text: string) =>
  text.replace(PAIR_TEXT, (pair, name: string) => {
    let plainName = name;
    try {
      plainName = decodeURIComponent(name);
    } catch {}
    return SECRET_NAME.test(plainName) ? `${name}=${MASK}` : pair;
  });

/**
 * The pairs come first because maskText looks for them only after a "://", which a relative
 * address lacks.
 */
export const maskUrl = (url: string) => maskText(maskPairs(url));

export function maskBody(text: string): string {
  // Sixteen or more token characters without a space are masked whole; a short reply such as "ok"
  // stays.
  if (BARE_TOKEN.test(text)) return MASK;
  let masked: string;
  try {
    masked = JSON.stringify(maskValue('', JSON.parse(text)));
  } catch {
    // What isn't JSON is treated as form-encoded pairs and free text.
    masked = maskText(maskPairs(text));
  }
  // Cutting comes after masking: a shortened text would no longer parse as JSON, and a token cut
  // in half could escape its pattern.
  return masked.length > MAX_BODY_LENGTH ? `${copyText(masked.slice(0, MAX_BODY_LENGTH))}…` : masked;
}

/** A slice of a text can keep the whole of it in memory; a copy doesn't. */
const copyText = (text: string): string => JSON.parse(JSON.stringify(text));

type FormEntries = {
  getParts?: () => { fieldName: string; string?: string }[];
  entries?: () => Iterable<[string, unknown]>;
};

function describeBody(body: unknown): string | undefined {
  if (body === null || body === undefined) return undefined;
  if (typeof body === 'string') return maskBody(body);
  if (body instanceof FormData) {
    // The phone's FormData has getParts, the browser's has entries. Either way the fields become
    // one object, so that maskBody can judge them by name; of fields with the same name the last
    // one stays.
    const form = body as unknown as FormEntries;
    const fields = form.getParts
      ? form.getParts().map((part): [string, unknown] => [part.fieldName, part.string ?? '(file)'])
      : Array.from(form.entries?.() ?? []);
    return maskBody(
      JSON.stringify(
        Object.fromEntries(
          fields.map(([name, value]) => [name, typeof value === 'string' ? value : '(file)']),
        ),
      ),
    );
  }
  return '(binary)';
}

/** A body that went into the request object itself; the phone's keeps it as it was given. */
async function describeRequestBody(request: Request & { _bodyInit?: unknown }): Promise<string | undefined> {
  if (request._bodyInit) return describeBody(request._bodyInit);
  const type = request.headers.get('content-type') ?? '';
  // Reading uses the body up, so the caller has to pass a clone. An empty text becomes null and is
  // recorded as no body.
  return describeBody(type.includes('form-data') ? await request.formData() : (await request.text()) || null);
}

const isText = (type: string) => /json|text|xml|javascript/.test(type);
const describeType = (type: string) => `(${type || 'no content type'})`;

async function describeReply(response: Response): Promise<string> {
  const type = response.headers.get('content-type') ?? '';
  // Cloned because a body can be read only once and the app still needs it; this must start before
  // the app gets the response.
  return isText(type) ? maskBody(await response.clone().text()) : describeType(type);
}

type Sent = Pick<RecordedRequest, 'method' | 'url' | 'requestHeaders' | 'requestBody'>;
type Finish = (outcome: Partial<RecordedRequest>) => void;

/** Adds a request to the log; what comes of it is told later. */
function addRecord(sent: Sent): Finish {
  // Clearing the log doesn't reset the count, so an id isn't used twice.
  const record: RecordedRequest = { id: nextId++, startedAt: Date.now(), ...sent };
  records.unshift(record);
  records.length = Math.min(records.length, MAX_RECORDS);
  notify();
  // May be called several times, as status and body arrive apart. For a record that has since left
  // the log it changes nothing visible.
  return (outcome) => {
    Object.assign(record, outcome);
    notify();
  };
}

/** The phone's own fetch sends by XMLHttpRequest; such a request is recorded once. */
let isFetching = false;

function recordFetch() {
  const platformFetch = globalThis.fetch;
  const send: typeof fetch = (input, init) => {
    // True only during the synchronous part of the call. No other code gets a turn meanwhile, so
    // an XMLHttpRequest sent then belongs to this fetch.
    isFetching = true;
    try {
      return platformFetch(input, init);
    } finally {
      isFetching = false;
    }
  };

  globalThis.fetch = async (input: RequestInfo | URL, init?: RequestInit) => {
    // Asked only at the start: a request that began before the pause still gets its outcome.
    if (isPaused) return send(input, init);
    const request = input instanceof Request ? input : undefined;
    const startedAt = Date.now();
    const finish = addRecord({
      method: (init?.method ?? request?.method ?? 'GET').toUpperCase(),
      url: maskUrl(request?.url ?? String(input)),
      requestHeaders: maskHeaders(new Headers(init?.headers ?? request?.headers)),
      requestBody: describeBody(init?.body),
    });
    // A body in init takes precedence over the request's own and is recorded above. The clone has
    // to be made before sending, which uses up the original; a failure to read it leaves the field
    // unset.
    if (request && !init?.body && !['GET', 'HEAD'].includes(request.method)) {
      describeRequestBody(request.clone())
        .then((requestBody) => finish({ requestBody }))
        .catch(() => undefined);
    }
    try {
      const response = await send(input, init);
      finish({
        status: response.status,
        durationMs: Date.now() - startedAt,
        responseHeaders: maskHeaders(response.headers),
      });
      describeReply(response)
        .then((responseBody) => finish({ responseBody }))
        .catch(() => undefined);
      return response;
    } catch (error) {
      finish({ error: maskText(String(error)), durationMs: Date.now() - startedAt });
      throw error;
    }
  };
}

function parseHeaderLines(lines: string): Headers {
  const headers = new Headers();
  for (const line of lines.split(/\r?\n/)) {
    const colon = line.indexOf(':');
    // Only the first colon divides: "date: 10:30" gives "10:30". Blank lines and lines without a
    // name are skipped.
    if (colon > 0) headers.append(line.slice(0, colon).trim(), line.slice(colon + 1).trim());
  }
  return headers;
}

function describeXhrReply(request: XMLHttpRequest): Partial<RecordedRequest> {
  if (request.status === 0) return { error: 'No answer' };
  const headers = parseHeaderLines(request.getAllResponseHeaders() ?? '');
  const type = headers.get('content-type') ?? '';
  // Reading responseText throws for other response types, so those are described by content type
  // alone.
  const hasText = isText(type) && (request.responseType === '' || request.responseType === 'text');
  return {
    status: request.status,
    responseHeaders: maskHeaders(headers),
    responseBody: hasText ? maskBody(request.responseText) : describeType(type),
  };
}

/** Some packages, the search client among them, don't use fetch. */
function recordXhr() {
  const { prototype } = globalThis.XMLHttpRequest;
  const { open, send, setRequestHeader } = prototype;
  const opened = new WeakMap<XMLHttpRequest, { method: string; url: string; headers: Headers }>();

  prototype.open = function (this: XMLHttpRequest, method: string, url: string | URL, ...rest: unknown[]) {
    opened.set(this, { method: method.toUpperCase(), url: String(url), headers: new Headers() });
    // The rest is passed on exactly as given: browsers take an explicit undefined for the async
    // argument as false.
    return (open as (...given: unknown[]) => void).call(this, method, url, ...rest);
  } as typeof open;

  prototype.setRequestHeader = function (name, value) {
    // Comes first, so that a header the platform refuses with an error isn't noted.
    setRequestHeader.call(this, name, value);
    opened.get(this)?.headers.append(name, value);
  };

  prototype.send = function (body) {
    const request = opened.get(this);
    if (request && !isPaused && !isFetching) {
      const startedAt = Date.now();
      const finish = addRecord({
        method: request.method,
        url: maskUrl(request.url),
        requestHeaders: maskHeaders(request.headers),
        requestBody: describeBody(body),
      });
      // Fires after success, error, abort and timeout alike, so one listener covers them all.
      this.addEventListener('loadend', () =>
        finish({ ...describeXhrReply(this), durationMs: Date.now() - startedAt }),
      );
    }
    send.call(this, body);
  };
}

/** Records the app's HTTP requests from now on, with every secret masked before it is kept. */
export function startRequestRecorder() {
  // A second start would wrap the wrappers and record requests twice.
  if (isRecording) return;
  isRecording = true;
  recordFetch();
  if (globalThis.XMLHttpRequest) recordXhr();
}

export const getRecordedRequests = (): readonly RecordedRequest[] => records;

export function clearRecordedRequests() {
  records.length = 0;
  notify();
}

export function setRequestRecorderPaused(paused: boolean) {
  isPaused = paused;
  notify();
}

export function onRecordedRequestsChange(listener: () => void): () => void {
  // A set holds a listener once, however often it is added, so the first removal ends it.
  listeners.add(listener);
  return () => listeners.delete(listener);
}
