import { notFound, Reply, route } from '../http.mjs';
import { picture } from '../pictures.mjs';

export const imageRoutes = [
  route('GET', '/images/photo/:scene/:name', ({ params, query }) => {
    const drawing = picture(params.scene, params.name, query.get('v'));
    return drawing
      ? new Reply(200, drawing, { 'content-type': 'image/svg+xml', 'cache-control': 'public, max-age=86400' })
      : notFound();
  }),
];
