import { page } from './http.mjs';

export const html = (/** @type {unknown} */ text) =>
  String(text).replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

/**
 * The app's browser host shows pages in a frame, where only the page itself can let the app's scripts in: a
 * phone's web view runs them on its own. None but pages of this machine may ask.
 */
const FRAME_OPENING = `<script>
if (parent !== window) {
  addEventListener('message', function start({ data, origin, source }) {
    const isLocal = /^https?:\\/\\/(localhost|127(\\.\\d+){3})(:\\d+)?$/.test(origin);
    if (source !== parent || !isLocal || !data.webViewScript) return;
    removeEventListener('message', start);
    (0, eval)(data.webViewScript);
  });
  parent.postMessage({ webView: { type: 'start', url: location.href, title: '' } }, '*');
}
</script>`;

/** @param {string} title @param {string} body */
export const document = (title, body) =>
  page(`<!doctype html><html lang="zh-Hant-HK"><meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1"><title>${html(title)}</title>${FRAME_OPENING}
<style>
:root{color-scheme:light dark;--line:#8883}
body{font:16px/1.6 system-ui,"PingFang HK","Noto Sans TC",sans-serif;margin:0 auto;max-width:680px;padding:20px 16px 48px}
h1{font-size:24px;line-height:1.3;margin:8px 0 16px}h2{font-size:18px;margin:28px 0 8px}
img{width:100%;border-radius:10px}table{border-collapse:collapse;width:100%}
td,th{border-bottom:1px solid var(--line);padding:8px 6px;text-align:left;vertical-align:top}
code{font-size:14px;word-break:break-all}.code{font:600 22px ui-monospace,monospace;letter-spacing:3px}
button,.button{background:#0033e8;border:0;border-radius:20px;color:#fff;display:inline-block;font-size:16px;padding:8px 24px;text-decoration:none}
input{border:1px solid var(--line);border-radius:8px;display:block;font-size:16px;margin:8px 0 16px;padding:10px;width:100%;box-sizing:border-box}
small{opacity:.65}
[hidden]{display:none}
</style><main>${body}</main></html>`);
