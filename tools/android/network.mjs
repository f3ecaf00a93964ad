/*
 * Sends the app's requests over Node's `http` and turns each reply into the events that React
 * Native's networking waits for. A request is known by its `id` throughout, and its reply text is
 * stored under a key made from that, which `FileReaderModule` reads and `release` deletes.
 */
import http from 'node:http';

const BOUNDARY = 'stand-in-form';

/**
 * The empty strings make the blank line between header and value, and the line break before the
 * next boundary.
 */
const encodeForm = (parts) =>
  parts
    .map(({ fieldName, string }) =>
      [`--${BOUNDARY}`, `content-disposition: form-data; name="${fieldName}"`, '', string, ''].join('\r\n'),
    )
    .concat(`--${BOUNDARY}--`)
    .join('');

/** The modules that send requests and hand on the replies, whose texts lie here until the app reads them. */
export function createNetwork(emit) {
  const replies = new Map();
  const sendRequest = (method, url, id, headers, body, responseType) => {
    const end = (error) => emit('didCompleteNetworkResponse', [id, error, false]);
    const request = http.request(url, { method, headers: Object.fromEntries(headers) }, async (response) => {
      const text = Buffer.concat(await response.toArray()).toString();
      // Stored before the events go out, since the app may ask for the blob as soon as it hears of
      // it.
      replies.set(`reply ${id}`, text);
      const blob = { blobId: `reply ${id}`, offset: 0, size: text.length };
      emit('didReceiveNetworkResponse', [id, response.statusCode, response.headers, url]);
      emit('didReceiveNetworkData', [id, responseType === 'blob' ? blob : text]);
      end(null);
    });
    // A failed connection ends with its message in place of null.
    request.on('error', ({ message }) => end(message));
    // Has to come before `request.end`, which sends the headers.
    if (body?.formData) request.setHeader('content-type', `multipart/form-data; boundary=${BOUNDARY}`);
    request.end(body?.formData ? encodeForm(body.formData) : body?.string);
  };
  const observed = { getConstants: () => ({}), addListener() {}, removeListeners() {} };
  return {
    Networking: { ...observed, sendRequest, abortRequest() {} },
    BlobModule: {
      ...observed,
      getConstants: () => ({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: null }),
      addNetworkingHandler() {},
      createFromParts() {},
      release: (id) => replies.delete(id),
    },
    FileReaderModule: { readAsText: async ({ blobId }) => replies.get(blobId) },
  };
}
