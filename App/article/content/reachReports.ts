import type { ArticleContentCallbacks } from './articleContentCallbacks';
import type { ArticleRow } from './articleRows';

/** A row that is on screen, with its place in the page. */
export interface VisibleRow {
  item: ArticleRow;
  index: number;
}

type ReachCallbacks = Pick<
  ArticleContentCallbacks,
  'onReachArticleBlock' | 'onReachArticleBottom' | 'onReachRelatedArticlesListItem' | 'onTrackCommentEvent'
>;

/** Tells the screen how far the reader has come: of each place only the first time. */
export function createReachReports(callbacks: ReachCallbacks) {
  const reached = new Set<string>();
  const isFirst = (key: string) => {
    const { size } = reached;
    return reached.add(key).size > size;
  };

  return (visible: readonly VisibleRow[], rows: readonly ArticleRow[]) => {
    const last = visible[visible.length - 1]?.index ?? -1;
    const isAtOrPast = (type: ArticleRow['type']) => {
      const position = rows.findIndex((row) => row.type === type);
      return position >= 0 && last >= position;
    };
    for (const { item } of visible) {
      if (item.type === 'related' && isFirst(item.key)) callbacks.onReachRelatedArticlesListItem(item.index);
    }
    callbacks.onReachArticleBottom(isAtOrPast('bodyEnd'));
    if (isAtOrPast('comments') && isFirst('comments')) callbacks.onTrackCommentEvent({ e_a: 'view' });
    for (const { item } of visible) {
      const isBlock = item.type === 'block' || item.type === 'video';
      if (isBlock && isFirst(item.key)) callbacks.onReachArticleBlock(item.number);
    }
  };
}

/** The blocks between two ads count as one section, and so do all related articles. */
const sectionTypeOf = ({ type }: ArticleRow) => (type === 'video' ? 'block' : type);

const countSections = (rows: readonly ArticleRow[]) =>
  rows.filter((row, index) => index === 0 || sectionTypeOf(row) !== sectionTypeOf(rows[index - 1])).length;

/** Whether the reader has come far enough for the related articles to be asked for. */
export function isRelatedListDue(visible: readonly VisibleRow[], rows: readonly ArticleRow[]): boolean {
  const sections = countSections(rows);
  if (sections <= 3) return true;
  const firstDuePosition = sections <= 6 ? 3 : 5;
  return visible.some(({ index }) => index >= firstDuePosition);
}

/** The ads in the middle of the screen, where a video in them may play. */
export const findCentredRows = <Row>(visible: readonly Row[]): readonly Row[] =>
  visible.length >= 3 ? visible.slice(1, -1) : visible;
