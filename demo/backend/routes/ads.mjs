import { houseAds } from '../content/houseAds.mjs';
import { route } from '../http.mjs';

/** The sizes that advertisers book most, the best paid first. */
const USUAL_SIZES = ['300x250', '336x280', '320x100', '320x50', '300x600'];

let served = 0;

/** @param {string | null} sizes for example "300x250,320x50" */
function chooseSize(sizes) {
  const allowed = (sizes ?? '').split(',').filter((size) => /^[1-9]\d*x[1-9]\d*$/.test(size));
  const size = USUAL_SIZES.find((usual) => allowed.includes(usual)) ?? allowed[0] ?? USUAL_SIZES[0];
  const [width, height] = size.split('x').map(Number);
  return { width, height };
}

/** The last part tells the places apart: "banner", or the kind of a full-screen ad. */
export const adRoutes = [
  route('GET', '/ads/:place', ({ origin, params, query }) => {
    const { scene, ...ad } = houseAds[served++ % houseAds.length];
    return {
      ...ad,
      ...chooseSize(query.get('sizes')),
      image: `${origin}/images/photo/${scene}/640${served % 100}-1200x900.svg?v=w640&ad=${params.place}`,
    };
  }),
];
