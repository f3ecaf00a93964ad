/*
 * Serves the pictures that other replies point to. Most are drawn on request as SVG and pass
 * through one helper, which adds a day of caching or answers not found when there is no drawing.
 * Member photos are instead looked up by name in world.photos and sent as JPEG.
 */
import { channels, zones } from '../content/channels.mjs';
import { notFound, Reply, route } from '../http.mjs';
import { icon, weatherIcon } from '../icons.mjs';
import { mapTile } from '../map/tile.mjs';
import { picture } from '../pictures.mjs';

/** @param {Buffer | '' | undefined} drawing */
const image = (drawing) =>
  drawing
    ? new Reply(200, drawing, { 'content-type': 'image/svg+xml', 'cache-control': 'public, max-age=86400' })
    : notFound();

/**
 * Removes only the last extension: "a.b.svg" becomes "a.b".
 */
const baseName = (/** @type {string} */ file) => file.replace(/\.\w+$/, '');

/** What stands for a channel that is shown as a web page. @param {string} id */
const placeholder = (id) => {
  // Ids are compared as text because the route's parameter is text. A channel lends the scene of
  // its first story, a zone gets the street, and an unknown id still gets the harbour.
  const channel = channels.find((candidate) => String(candidate.id) === id);
  const scene =
    channel?.content.stories[0].scene ??
    (zones.some((zone) => String(zone.id) === id) ? 'street' : 'harbour');
  return picture(scene, '1-1080x1440.svg', null);
};

/**
 * In a map address the extension hangs on y, as in "7.svg", so it is stripped before the
 * conversion to a number.
 */
export const imageRoutes = [
  route('GET', '/images/member/:name', ({ params, world }) => {
    const photo = world.photos.get(params.name);
    return photo ? new Reply(200, photo, { 'content-type': 'image/jpeg' }) : notFound();
  }),
  route('GET', '/map/:z/:x/:y', ({ params: { z, x, y } }) =>
    image(Buffer.from(mapTile(Number(z), Number(x), Number(baseName(y))))),
  ),
  route('GET', '/images/photo/:scene/:name', ({ params, query }) =>
    image(picture(params.scene, params.name, query.get('v'))),
  ),
  route('GET', '/images/icon/:name', ({ params, query }) =>
    image(icon(baseName(params.name), query.has('plain'))),
  ),
  route('GET', '/images/weather/:name', ({ params, query }) =>
    image(weatherIcon(baseName(params.name), query.has('dark'))),
  ),
  route('GET', '/images/channel/:name', ({ params }) => image(placeholder(baseName(params.name)))),
  route('GET', '/images/zone/:name', ({ params }) => image(placeholder(baseName(params.name)))),
];
