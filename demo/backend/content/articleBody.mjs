import { seededRandom } from '../random.mjs';

/** @param {string} content */
const text = (content) => ({ type: 'text', content });

/** @param {import('./catalogue.mjs').Article} article @param {import('./catalogue.mjs').Article[]} others */
export function articleBlocks(article, _others) {
  const { story, channel, pictures, position } = article.source;
  const random = seededRandom(position + 5_000);
  const common = random.shuffle(channel.content.paragraphs).slice(0, random.integer(2, 4));
  const paragraphs = [...story.text, ...(story.text.length > 0 ? common : [])];
  return [
    ...pictures.slice(0, 1).map((image) => ({ blockType: 'image', image })),
    ...paragraphs.map((content) => ({ blockType: 'text', htmlTokens: [[text(content)]] })),
  ];
}
