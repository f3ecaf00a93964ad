import type { RelatedArticleLink } from './articleBlock';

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
