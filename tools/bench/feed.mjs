import sharp from 'sharp';

const FEED = '/site-gateway/v2/rfeed';
const FIRST_PAGE = 20;
/** The feed repeats itself after that many rows, so that lists of every length end alike. */
const PERIOD = 100;

/** What the back end of the benchmarks answers. */
export async function steerBackend(origin) {
  const steer = (rule) =>
    fetch(`${origin}/__control`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(rule),
    });

  // Nothing may lie over the feed.
  for (const page of ['intro', 'splashScreen'])
    await steer({ id: page, path: `/remote-content/pages/label/${page}`, body: {} });
  // The demo draws its pictures as vectors, which cost a browser far more than the photos of a real service.
  const draw = async (picture) =>
    sharp(Buffer.from(await (await fetch(`${origin}/images/${picture}`)).arrayBuffer()));
  const photo = await (await draw('photo/ferry/0-1600x1067.svg')).resize(640).jpeg().toBuffer();
  const icon = await (await draw('icon/like.svg')).png().toBuffer();
  for (const [kind, type, file] of [
    ['photo', 'image/jpeg', photo],
    ['icon', 'image/png', icon],
  ])
    await steer({ id: kind, path: `/images/${kind}/*`, file: { type, base64: file.toString('base64') } });

  return {
    /** Every reply comes that much later. */
    delayReplies: (delayMs) =>
      steer(delayMs > 0 ? { id: 'delay', path: '/*', delayMs } : { remove: 'delay' }),

    /** Segments that a phone fetches from now on are due again at its next start. */
    outdateSegments() {
      const data = { segmentIds: ['101'], syncedSegmentIds: [], syncedSegmentWhitelist: [], refreshTime: 0 };
      return steer({ id: 'segments', path: '/asp/api/v1/segment/bloomFilter', body: { data } });
    },

    /** A feed of that many rows, made of the demo's own articles: a first page, then all others. */
    async fillFeed(count, firstPage = FIRST_PAGE) {
      const items = [];
      await steer({ remove: 'first page' });
      await steer({ remove: 'second page' });
      for (let offset; items.length < PERIOD; ) {
        const reply = await (await fetch(`${origin}${FEED}${offset ? `?offset=${offset}` : ''}`)).json();
        items.push(...reply.items);
        offset = reply.nextOffset;
      }
      const rows = Array.from({ length: count }, (_, index) => {
        const item = items[index % PERIOD];
        const id = 1_000_000 + index;
        return { ...item, id, data: item.data.articleId ? { ...item.data, articleId: id } : item.data };
      });
      const rest = { items: rows.slice(firstPage), nextOffset: null };
      await steer({ id: 'second page', path: FEED, query: { offset: String(firstPage) }, body: rest });
      const first = { items: rows.slice(0, firstPage), nextOffset: firstPage };
      await steer({ id: 'first page', path: FEED, body: first });
    },
  };
}
