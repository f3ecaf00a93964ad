import type { BlockCallbacks } from './blockProps';

export type InsideLinkProps = Partial<
  Pick<BlockCallbacks, 'onPressInsideArticleLink' | 'onTrackClickInsideArticleLink'>
>;

/** A press on a link of the text: recorded first, then followed. */
export function pressInsideLink(
  url: string,
  { onPressInsideArticleLink, onTrackClickInsideArticleLink }: InsideLinkProps,
): void {
  onTrackClickInsideArticleLink?.(url);
  onPressInsideArticleLink?.(url);
}
