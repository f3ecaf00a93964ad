import type { ArticleBlock, HtmlParagraph } from '../../article/blocks/articleBlock';
import { ArticleBlockType } from '../../article/blocks/articleBlock';
import type { ArticleRenderObject } from '../../article/renderObjects/articleRenderObject';

/** The longest text that the device's reader takes. */
const MAX_UTTERANCE_LENGTH = 4000;
const TITLE_END = '。';

type Readable = Pick<ArticleRenderObject, 'blocks' | 'teaser' | 'title'>;

/** The service may leave out any part of a text. */
const contents = (paragraphs?: readonly HtmlParagraph[] | null): string[] =>
  (paragraphs ?? []).flat().map((token) => token?.content ?? '');

/** What is read of a block; nothing for pictures, tables and the like. */
function entriesOf({ blockType, htmlTokens, questionsAndAnswers }: ArticleBlock): string[] {
  if (blockType === ArticleBlockType.TEXT) {
    const texts = contents(htmlTokens);
    return texts.length > 0 ? texts : [''];
  }
  if (blockType === ArticleBlockType.FAQ) {
    const pairs = (questionsAndAnswers ?? []).map((pair) =>
      [...contents(pair?.question?.htmlTokens), ...contents(pair?.answer?.htmlTokens)].join(''),
    );
    return [pairs.join(',')];
  }
  return [];
}

/** The text of an article as it is read aloud; nothing when there is too little or too much of it. */
export function getUtteranceTextFromArticle({ blocks, teaser, title }: Readable): string | undefined {
  const body = (blocks ?? []).flatMap(entriesOf).join(',');
  const text = `${title ?? ''}${TITLE_END}${(teaser ?? []).join(',')}${body}`;
  return text.length > TITLE_END.length && text.length <= MAX_UTTERANCE_LENGTH ? text : undefined;
}
