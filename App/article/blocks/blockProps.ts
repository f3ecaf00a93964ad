import type { ArticleBlock } from '../renderObjects/articleRenderObject';

/** An article that a body block points to. */
export interface RelatedArticleLink {
  id: string | number;
  data: { title?: string; publishUrl?: string };
}

/** What the renderers of the article body call; the same functions for the life of the page. */
export interface BlockCallbacks {
  /** Opens a link of the text; tracking comes first and is the renderer's to call. */
  onPressInsideArticleLink: (url: string) => void;
  onTrackClickInsideArticleLink: (url: string) => void;
  onTrackClickFAQLink: (url: string) => void;
  onPressRelatedArticleLink: (item: RelatedArticleLink) => void;
  /** Takes an address that an embedded page may not open itself. */
  updateInternalDeepLink: (url: string) => void;
}

/** Every renderer of a body block gets these; some get a few of the callbacks as well. */
export interface BlockProps<Block extends ArticleBlock = ArticleBlock> {
  block: Block;
  fontScale: number;
}

export type InsideLinkProps = Partial<
  Pick<BlockCallbacks, 'onPressInsideArticleLink' | 'onTrackClickInsideArticleLink'>
>;
