/*
 * Serves the web pages that the app opens or links to, each built as an HTML string and wrapped by
 * document. The inbox shows the codes, mails and accounts held in the shared members object, so a
 * person can finish a login or follow a mailed link by hand. The captcha and password pages depend
 * on signed tokens, while site addresses without a page of their own end in one generic page. Text
 * that comes from data passes through html before it enters the markup in the inbox and article
 * pages.
 */
import { document, html } from '../document.mjs';
import { notFound, Reply, route } from '../http.mjs';
import { BANNED_NUMBER, CLOSED_NUMBERS } from '../members.mjs';
import { readToken, signToken } from '../tokens.mjs';
import { bridgePage } from './bridgePage.mjs';

/** @typedef {import('../http.mjs').Context} Context */

const clock = (/** @type {number} */ at) =>
  new Date(at).toLocaleTimeString('zh-HK', { timeZone: 'Asia/Hong_Kong', hour12: false });

/** What the demo has "sent" to phones and mail boxes. @param {Context} context */
function inbox({ origin, query, world: { members, appOrigin } }) {
  // Collected before any markup is made, so the JSON reply and the HTML page are built from the
  // same data. A mail whose subject is exactly the password-reset one gets a web link; any other
  // subject gets the two verification links, so changing that subject where the mail is made means
  // changing it here.
  const messages = {
    codes: members
      .listCodes()
      .map(({ number, purpose, code, at, used }) => ({ number, purpose, code, at, used })),
    mails: members.mails.map(({ address, subject, token, at }) => ({
      address,
      subject,
      at,
      token,
      links:
        subject === '重設 Zelo 密碼'
          ? [`${origin}/web/password?token=${token}`]
          : [
              `https://www.zelo.example/member/verification/${token}`,
              `zelo://membership?action=verification&token=${token}`,
            ],
    })),
  };
  // Leaves before the HTML is built, so a script can read codes and links without parsing the
  // page.
  if (query.get('format') === 'json') return messages;

  // The keys have to match the purposes that codes are issued with, or the row shows 'undefined'.
  const purposes = { authenticate: '登入', bind: '綁定', change: '更改', merge: '合併帳戶' };
  // A used code stays in the list but is struck through.
  const codes = messages.codes
    .map(
      ({ number, purpose, code, at, used }) =>
        `<tr><td>${html(number)}<br><small>${purposes[purpose]}・${clock(at)}</small></td>` +
        `<td class="code">${used ? '<s>' : ''}${code}${used ? '</s>' : ''}</td></tr>`,
    )
    .join('');
  const mails = messages.mails
    .map(({ address, subject, at, links }) => {
      const shown = links.map((link) => {
        const opened =
          appOrigin && !link.startsWith(origin) ? `${appOrigin}/?link=${encodeURIComponent(link)}` : link;
        return `<p><a target="_blank" href="${html(opened)}"><code>${html(link)}</code></a></p>`;
      });
      return `<tr><td><b>${html(subject)}</b><br><small>${html(address)}・${clock(at)}</small>${shown.join('')}</td></tr>`;
    })
    .join('');
  const accounts = [...members.accounts.values()]
    .map(
      ({ nickname, logins, password }) =>
        `<tr><td>${html(nickname || '新會員')}</td><td>${logins.map(({ authId }) => html(authId)).join('<br>')}` +
        `${password ? `<br><small>密碼 ${html(password)}</small>` : ''}</td></tr>`,
    )
    .join('');
  // Joins the keys of the closed numbers and the single banned one, so the list follows the
  // constants that members.mjs exports.
  const refusedNumbers = [...CLOSED_NUMBERS.keys(), BANNED_NUMBER]
    .map((number) => `<tr><td>${number}</td></tr>`)
    .join('');
  // The script loads the page again after 5000 ms, so new messages appear without a click. Codes
  // and mails have a row of their own for an empty list.
  return document(
    '收件箱',
    `<h1>收件箱</h1><p><small>本機示範服務「寄出」的短訊和電郵都在這裏。</small></p>
<h2>短訊驗證碼</h2><table>${codes || '<tr><td>暫時沒有。</td></tr>'}</table>
<h2>電郵</h2><table>${mails || '<tr><td>暫時沒有。</td></tr>'}</table>
<h2>帳戶</h2><table>${accounts}</table>
<h2>不能登入的號碼</h2><table>${refusedNumbers}</table><script>setTimeout(() => location.reload(), 5000)</script>`,
  );
}

/** The page ends by putting its result into the address. @param {Context} context */
function captcha({ query, origin }) {
  // The phone number is sealed into the token, as null when the query has none. The button writes
  // the token into the address with replaceState, which loads no page, so whoever hosts the page
  // has to watch the address and not wait for a request.
  const token = signToken({ kind: 'captcha', phone: query.get('phone') }, 300);
  return document(
    '驗證',
    `<h1>請確認你不是機械人</h1><img src="${origin}/images/photo/harbour/63001-1200x600.svg" alt="">
<p>圖中是香港哪個地方？</p><button id="ok">維多利亞港</button>
<script>document.getElementById('ok').onclick = () =>
  history.replaceState(null, '', '/web/captcha/result?token=${token}')</script>`,
  );
}

/** @param {Context} context */
function newPassword({ method, query, body, world: { members } }) {
  const token = query.get('token');
  // Worked out before anything is changed, because the page at the end needs it as well: a
  // readable token brings the form, any other the notice that the link has expired.
  const readable = readToken(token)?.purpose === 'password';
  // A missing password counts as '' and fails the length test. Seven characters bring the form
  // back, eight go on; the form's minlength asks for the same, so the two limits belong together.
  if (method === 'POST' && readable && String(body.password ?? '').length >= 8) {
    // redeemLink is reached after the purpose and length tests, so a password that is too short
    // does not touch the link. If it yields nothing, Number(undefined) is NaN, no account is found
    // and the page below is shown.
    const account = members.accounts.get(Number(members.redeemLink(token)?.sub));
    if (account) {
      account.password = String(body.password);
      return document('密碼已更新', '<h1>密碼已更新</h1><p>請返回應用程式登入。</p>');
    }
  }
  return document(
    '重設密碼',
    readable
      ? '<h1>重設密碼</h1><form method="post" enctype="multipart/form-data"><label>新密碼（最少八個字）' +
          '<input name="password" type="password" minlength="8" required></label><button>更新</button></form>'
      : '<h1>連結已失效</h1>',
  );
}

/** @param {Context} context */
function articlePage({ params, world }) {
  const article = world.articlesById.get(params.id);
  if (!article) return notFound();
  const image = article.mainImage ? `<img src="${article.mainImage.cdnUrl}?v=w960" alt="">` : '';
  // The teaser lines come first, then the story text, each escaped as a paragraph of its own.
  const paragraphs = [...article.teaser, ...article.source.story.text].map((text) => `<p>${html(text)}</p>`);
  return document(article.title, `<h1>${html(article.title)}</h1>${image}${paragraphs.join('')}`);
}

/** Links, a history of its own and a form: what any page on the web may have. @param {Context} context */
const ordinaryPage = ({ query }) =>
  document(
    `普通網頁 ${query.get('q') ?? ''}`.trim(),
    `<h1>普通網頁</h1><p id="place"></p>
<p><button id="next">下一步</button> <button id="back">返回</button></p>
<p><a href="#details">頁內連結</a> · <a href="/web/weather">另一頁</a> · <a href="/web/terms" target="_blank">新視窗</a>
 · <a href="mailto:editor@zelo.example">電郵</a></p>
<form action="/web/ordinary"><label>關鍵字<input name="q"></label><button>搜尋</button></form>
<h2 id="details">詳情</h2><p>這一段可以由頁內連結到達。</p>
<script>
const show = () => { place.textContent = '第 ' + ((history.state?.step ?? 0) + 1) + ' 步'; document.title = place.textContent; };
next.onclick = () => { history.pushState({ step: (history.state?.step ?? 0) + 1 }, '', '?step=' + ((history.state?.step ?? 0) + 2)); show(); };
back.onclick = () => history.back();
addEventListener('popstate', show);
show();
</script>`,
  );

/**
 * The keys are the first path part after /web; a part without an entry is titled 'Zelo'.
 */
const titles = {
  about: '關於我們',
  advertise: '廣告查詢',
  career: '加入我們',
  contact: '聯絡我們',
  coupon: '優惠券',
  events: '撲飛',
  faq: '常見問題',
  hotline: '報料熱線',
  mycoupon: '我的優惠券',
  privacy: '私隱條例',
  shop: '街市網',
  sku: '優惠券',
  skus: '優惠券',
  terms: '使用條款',
  tickets: '我的門票',
  wallet: '錢包',
  weather: '天氣',
};

/** Any other page of the service's web site. @param {Context} context */
function sitePage({ path, origin }) {
  // '/web/shop/orders' splits into '', 'web', 'shop', 'orders', so part 2 is 'shop' and deeper
  // parts do not change the page. Plain '/web' has no part 2 and falls back to ''.
  const name = path.split('/')[2] ?? '';
  const title = titles[/** @type {keyof typeof titles} */ (name)] ?? 'Zelo';
  const scene = name === 'weather' ? 'sunset' : name === 'events' ? 'stage' : 'harbour';
  return document(
    title,
    `<h1>${title}</h1><img src="${origin}/images/photo/${scene}/63010-1200x600.svg" alt="">
<p>這是本機示範網站的頁面。</p>`,
  );
}

/**
 * The four general /web patterns come last, after the particular pages they would also fit. They
 * cover up to three parts after /web.
 */
export const pageRoutes = [
  route('GET', '/', () => new Reply(302, null, { location: '/inbox' })),
  route('GET', '/inbox', inbox),
  route('GET', '/web/bridge', bridgePage),
  route('GET', '/web/ordinary', ordinaryPage),
  route('GET', '/web/captcha', captcha),
  route('GET', '/web/captcha/result', () => document('完成', '<h1>驗證完成</h1>')),
  route('GET', '/web/password', newPassword),
  route('POST', '/web/password', newPassword),
  route('GET', '/web/article/:id', articlePage),
  route('GET', '/apple/auth/authorize', ({ query }) => {
    const redirect = query.get('redirect_uri') ?? '';
    // URLSearchParams percent-encodes the Chinese names, so they can travel in the link back to
    // the app.
    const result = new URLSearchParams({
      id_token: 'demo-apple-reader',
      first_name: '小蘋',
      last_name: '陳',
    });
    return document(
      'Apple 登入',
      `<h1>以示範身分繼續</h1><a class="button" href="${html(redirect)}?${html(result)}">繼續</a>`,
    );
  }),
  ...['/web', '/web/:a', '/web/:a/:b', '/web/:a/:b/:c'].map((path) => route('GET', path, sitePage)),
];
