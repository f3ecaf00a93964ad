import { coupons } from '../content/coupons.mjs';
import { document, html } from '../document.mjs';
import { notFound, Reply, route } from '../http.mjs';

/**
 * What the services behind the app's buttons would do: each page tells what it is about and lets the reader go
 * through with it. Nothing is bought, given or deleted.
 *
 * @typedef {import('../http.mjs').Context} Context
 */

const note = '<p><small>本機示範：不會扣除積分或款項，亦不會更改帳戶。</small></p>';

/** A button that gives way to what comes of it. @param {string} caption @param {string} outcome */
const deed = (caption, outcome) => `<p><button id="deed">${html(caption)}</button></p>
<p id="outcome" role="status" hidden><b>${html(outcome)}</b></p>${note}
<script>deed.onclick = () => { deed.hidden = true; outcome.hidden = false; };</script>`;

/** @param {string} title @param {string} picture its address @param {string[]} lines @param {string} rest */
const offerPage = (title, picture, lines, rest) =>
  document(
    title,
    `<h1>${html(title)}</h1><img src="${picture}" alt="">${lines.map((line) => `<p>${html(line)}</p>`).join('')}${rest}`,
  );

/** @param {{exchange_type: number, points: string | number, cash: string | null}} offer */
function priceOf({ exchange_type: type, points, cash }) {
  const parts = [type !== 2 && `${Number(points).toLocaleString('en')} 積分`, type !== 1 && `$${cash}`];
  return parts.filter(Boolean).join(' + ');
}

/** @param {Context} context */
function offer({ params, world: { memberZone } }) {
  const found = [...memberZone.offers, ...memberZone.rewards].find(({ id }) => String(id) === params.id);
  if (!found) return notFound();
  const { button_text: caption, description, poster_display_url: picture, title } = found;
  const outcome = caption === '購買' ? '購買成功。取貨通知會以電郵寄出。' : '換領成功。換領碼：ZELO-2026';
  return offerPage(title, picture, [description, priceOf(found)], deed(caption, outcome));
}

/** @param {Context} context */
function task({ params, origin, world: { memberZone } }) {
  const found = memberZone.tasks.find(({ id }) => String(id) === params.id);
  if (!found?.outcome) return notFound();
  const { description, extend_info: info, outcome, scene, title } = found;
  const picture = `${origin}/images/photo/${scene}/${found.id}-1200x600.svg`;
  return offerPage(title, picture, [description], deed(info.button_description, outcome));
}

/** @param {Context} context */
const donation = ({ origin }) =>
  offerPage(
    '一餐飯的距離',
    `${origin}/images/photo/dish/60012-1200x600.svg`,
    ['每月一百元，讓社區飯堂多送出五份熱飯。'],
    deed('每月捐款 $100', '多謝你的支持。收據會以電郵寄出。'),
  );

const donations = () =>
  document(
    '我的捐款',
    '<h1>我的捐款</h1><table><tr><th>日期<th>項目<th>金額<tr><td>12月1日<td>一餐飯的距離<td>$100<tr><td>11月1日<td>一餐飯的距離<td>$100</table>' +
      '<p><a class="button" href="/web/charity/12">再次捐款</a></p>',
  );

const accountDeletion = () =>
  document(
    '刪除帳戶',
    '<h1>刪除帳戶</h1><p>刪除後，你的積分、優惠券、收藏和評論都不能復原。</p>' +
      deed('申請刪除帳戶', '已收到申請。帳戶會在十四日後刪除，期間登入即可取消。'),
  );

/** The app shows these without a header of its own. @param {string} title @param {string} body */
const couponDocument = (title, body) =>
  document(
    title,
    `<p><button id="back">返回</button></p><h1>${html(title)}</h1>${body}<script>
back.onclick = () => document.referrer.startsWith(location.origin) ? history.back() : ReactNativeWebView.postMessage(
  JSON.stringify({ __isBridgeEvent__: true, type: 'NAVIGATE_GO_BACK', payload: {}, requestId: 'back' }));
</script>`,
  );

const couponList = (/** @type {string} */ title, /** @type {typeof coupons} */ shown) => () =>
  couponDocument(
    title,
    shown.map(({ id, title: name }) => `<p><a href="/web/coupon/${id}">${html(name)}</a></p>`).join(''),
  );

/** @param {Context} context */
function coupon({ params, origin }) {
  const found = coupons.find(({ id }) => String(id) === params.id);
  if (!found) return notFound();
  const { id, scene, title } = found;
  const picture = `<img src="${origin}/images/photo/${scene}/${63_000 + id - 700}-1600x900.svg" alt="">`;
  return couponDocument(title, picture + deed('換領', '換領成功。請到「我的優惠券」查看。'));
}

export const servicePageRoutes = [
  route('GET', '/web/shop/orders', () =>
    document('訂單', '<h1>訂單</h1><table><tr><td>手沖咖啡體驗班<td>已付款</table>'),
  ),
  route('GET', '/web/shop/sso/transfer', ({ query }) =>
    query.get('client_id') ? new Reply(302, null, { location: query.get('redirect_uri') ?? '' }) : notFound(),
  ),
  route('GET', '/web/shop/:id', offer),
  route('GET', '/web/rewards/:id', offer),
  route('GET', '/web/tasks/:id', task),
  route('GET', '/web/charity/donations', donations),
  route('GET', '/web/charity/:id', donation),
  route('GET', '/web/account-deletion', accountDeletion),
  route('GET', '/web/skus', couponList('優惠券', coupons)),
  route('GET', '/web/mycoupon', couponList('我的優惠券', coupons.slice(0, 2))),
  route('GET', '/web/coupon/mycoupon', couponList('我的優惠券', coupons.slice(0, 2))),
  route('GET', '/web/coupon/:id', coupon),
];
