import { memo } from 'react';
import type { ArticleBlock } from './articleBlock';
import type { BlockCallbacks } from './blockProps';

export interface ArticleBlockViewProps {
  articleId: string;
  block: ArticleBlock;
  fontScale: number;
  /** Base address of embedded pages; may be empty. */
  webViewBaseUrl: string;
  callbacks: BlockCallbacks;
}

/**
 * One block of an article's body: picks the renderer by the block's type. Videos never come here: the
 * page draws them itself, as it knows which of them may play.
 */
export const ArticleBlockView = memo(function ArticleBlockView(props: ArticleBlockViewProps) {
  switch (props.block.blockType) {
    default:
      return null;
  }
});
