/*
 * Serves the player's side of a video: its details and track addresses, subtitles, the clip
 * itself, an ad answer and an embedding page. The details route hands out addresses ending in a
 * width or language name, which the file route splits again to choose between captions and a clip.
 * Details and clip turn to one lookup by id, so title, scene and length come from the same
 * article.
 */
import { clip, SHOT_SECONDS } from '../clips.mjs';
import { notFound, page, Reply, route } from '../http.mjs';

/** @typedef {import('../http.mjs').Context} Context */

/** A multiple of 16 each. @type {Record<string, number>} */
const widths = { auto: 640, low: 320, high: 960 };

/** Said under every clip, in the language of each track. @type {Record<string, string[]>} */
const subtitles = {
  'zh-hk': ['大家好，歡迎收看Zelo短片。', '我們來到現場看看。', '慢慢看，不用趕。', '多謝收看，下次再見。'],
  'zh-cn': ['大家好，欢迎收看Zelo短片。', '我们来到现场看看。', '慢慢看，不用赶。', '谢谢收看，下次再见。'],
  en: [
    'Hello, and welcome to Zelo.',
    'Let us have a look around.',
    'No need to rush.',
    'Thanks for watching.',
  ],
};

/**
 * The ad answer links to this id, and the lookup gives it a single shot.
 */
const AD_VIDEO_ID = '1';

/** What the player asks for by a video's id. @param {Context} context */
function video({ params: { id }, world: { articles } }) {
  const article = articles.find((candidate) => candidate.video?.videoId === id);
  // An id without an article, the ad's aside, still gets a clip: the harbour in three shots. The
  // seed is the id's last four digits, so 60012 gives 12, while 20000 or an id that is no number
  // falls back to 1.
  return {
    title: article?.title ?? '',
    isLive: article?.video?.videoType === 'live',
    scene: article?.source.story.scene ?? 'harbour',
    seed: Number.parseInt(id, 10) % 10_000 || 1,
    shots: id === AD_VIDEO_ID ? 1 : Math.round((article?.video?.duration || 3 * SHOT_SECONDS) / SHOT_SECONDS),
  };
}

/** The part of a file that a request asks for. @param {Buffer} file @param {string | undefined} range @param {string} type */
function media(file, range, type) {
  const headers = { 'content-type': type, 'accept-ranges': 'bytes' };
  // A missing header, a suffix such as bytes=-500 or a list of ranges does not match, and the
  // whole file goes out with 200.
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(range ?? '') ?? [];
  if (first === undefined) return new Reply(200, file, headers);
  const start = Number(first);
  // Both ends are inclusive: bytes=900- on 1000 bytes gives 900 to 999, hence the + 1 for
  // subarray.
  const end = Math.min(last ? Number(last) : file.length - 1, file.length - 1);
  if (start > end) return new Reply(416, Buffer.alloc(0), { 'content-range': `bytes */${file.length}` });
  return new Reply(206, file.subarray(start, end + 1), {
    ...headers,
    'content-range': `bytes ${start}-${end}/${file.length}`,
  });
}

/**
 * Cuts the time out of the ISO form: 7 seconds give 00:00:07.000, the start of the second cue.
 */
const cueTime = (/** @type {number} */ seconds) => new Date(seconds * 1000).toISOString().slice(11, 23);

/** @param {string[]} lines */
const captions = (lines) =>
  lines.map((line, index) => `${cueTime(index * 6 + 1)} --> ${cueTime(index * 6 + 6)}\n${line}`).join('\n\n');

/** Without sound where the browser wants a press first. */
const PLAY_SCRIPT = `<script>
const video = document.querySelector('video');
video.play().catch(() => { video.muted = true; video.play(); });
</script>`;

/** One video in four has an ad before it. @param {Context} context */
function videoAd({ origin, query }) {
  // cust_params is a query string inside the query, so it is parsed once more. A video_id of 7
  // leaves 3 and gets the ad; without one the number is 0 and the VAST answer stays empty.
  const videoId = Number(new URLSearchParams(query.get('cust_params') ?? '').get('video_id'));
  const film = `<Ad id="${AD_VIDEO_ID}"><InLine><AdTitle>Zelo</AdTitle><Creatives><Creative><Linear>
<Duration>00:00:08</Duration><MediaFiles><MediaFile delivery="progressive" type="video/webm" width="640" height="360">
<![CDATA[${origin}/video/${AD_VIDEO_ID}/auto.webm]]></MediaFile></MediaFiles></Linear></Creative></Creatives></InLine></Ad>`;
  return page(`<VAST version="3.0">${videoId % 4 === 3 ? film : ''}</VAST>`, 'text/xml; charset=utf-8');
}

export const videoRoutes = [
  route('GET', '/video/ads', videoAd),
  route('GET', '/video/:id', (context) => {
    const { isLive, title } = video(context);
    const address = `${context.origin}/video/${context.params.id}`;
    return {
      title,
      isLive,
      videoTracks: Object.keys(widths).map((id) => ({ id, url: `${address}/${id}.webm` })),
      textTracks: [
        ...Object.keys(subtitles).map((id) => ({ id, trackName: id, url: `${address}/${id}.vtt` })),
        { id: 'off', trackName: 'off' },
      ],
    };
  }),
  route('GET', '/video/:id/:file', async (context) => {
    const [name, type] = context.params.file.split('.');
    if (type === 'vtt' && subtitles[name]) {
      return page(`WEBVTT\n\n${captions(subtitles[name])}\n`, 'text/vtt; charset=utf-8');
    }
    if (type !== 'webm' || !widths[name]) return notFound();
    const { scene, seed, shots } = video(context);
    return media(await clip(scene, seed, shots, widths[name]), context.headers.range, 'video/webm');
  }),
  route('GET', '/youtube/embed/:id', ({ origin, params, query }) =>
    page(`<!doctype html><html lang="zh-Hant-HK"><meta charset="utf-8"><title>影片</title>
<style>body{margin:0;background:#000;color:#fff;font:14px system-ui}video{position:fixed;width:100%;height:100%}
p{position:fixed;top:0;margin:0;padding:12px;pointer-events:none;text-shadow:0 0 4px #000}</style>
<video controls playsinline src="${origin}/video/${encodeURIComponent(params.id)}/auto.webm"></video>
<p>外部影片（示範）</p>
${query.has('autoplay') ? PLAY_SCRIPT : ''}</html>`),
  ),
];
