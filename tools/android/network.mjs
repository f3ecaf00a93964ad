import http from 'node:http';

const { FormData, Response } = globalThis;

/** A form has a boundary of its own, which its type names. */
async function encodeForm(parts) {
  const form = new FormData();
  for (const { fieldName, string } of parts) form.append(fieldName, string);
  const encoded = new Response(form);
  return { type: encoded.headers.get('content-type'), content: Buffer.from(await encoded.arrayBuffer()) };
}

/** The modules that send requests and hand on the replies, whose texts lie here until the app reads them. */
export function createNetwork(emit) {
  const replies = new Map();
  async function sendRequest(method, url, id, headers, body, responseType) {
    const end = (error) => emit('didCompleteNetworkResponse', [id, error, false]);
    const request = http.request(url, { method, headers: Object.fromEntries(headers) }, async (response) => {
      const text = Buffer.concat(await response.toArray()).toString();
      replies.set(`reply ${id}`, text);
      const blob = { blobId: `reply ${id}`, offset: 0, size: text.length };
      emit('didReceiveNetworkResponse', [id, response.statusCode, response.headers, url]);
      emit('didReceiveNetworkData', [id, responseType === 'blob' ? blob : text]);
      end(null);
    });
    request.on('error', ({ message }) => end(message));
    if (!body?.formData) return request.end(body?.string);
    const { type, content } = await encodeForm(body.formData);
    request.setHeader('content-type', type);
    request.end(content);
  }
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
