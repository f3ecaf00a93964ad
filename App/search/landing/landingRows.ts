/*
 * Turns the content of the search landing into one flat array of rows, each with a kind, a key and
 * the data for that kind. News and business cards come first, then the popular tags, then the
 * history. The news header and the history appear only when they have entries, while the tag
 * header and the tag row are there even without tags.
 */
import type { BuCardListItem, ListItem } from '../../lists/listTypes';
import { t } from '../../localisation/i18n';
import type { Prediction } from '../searchApi';

export const ListKey = {
  Header: 'header',
  HotItems: 'hotItems',
  HotBuCards: 'hotBuCards',
  LimitedHotTags: 'limitedHotTags',
  PreviousSearchTerms: 'previousSearchTerms',
} as const;

interface RowDataByKind {
  header: string;
  hotItems: { hotItem: ListItem; index: number; length: number; tab: string };
  hotBuCards: { hotBuCard: BuCardListItem; index: number; tab: string };
  limitedHotTags: string[];
  previousSearchTerms: string[];
}

/**
 * A union with one member for each kind, so a check of kind also narrows data to the matching
 * type.
 */
export type LandingRow = {
  [Kind in keyof RowDataByKind]: { kind: Kind; key: string; data: RowDataByKind[Kind] };
}[keyof RowDataByKind];

interface LandingContent extends Partial<Prediction> {
  hotTags: string[];
  hotTagLimit: number;
  previousSearchTerms: string[];
}

/**
 * The title is part of the key, so two headers of one landing need different titles.
 */
const header = (title: string): LandingRow => ({ kind: 'header', key: `header-${title}`, data: title });

/** The landing from top to bottom. */
export function getLandingRows(content: LandingContent): LandingRow[] {
  const { items = [], buCards = [], hotTags, hotTagLimit, previousSearchTerms } = content;
  const tab = t('popularNewsList');
  return [
    ...(items.length > 0 ? [header(tab)] : []),
    ...items.map((hotItem, index): LandingRow => {
      // Here index and length count the hot items alone, not the rows of the landing.
      const data = { hotItem, index, length: items.length, tab };
      return { kind: 'hotItems', key: `hotItem-${index}-${hotItem.id}`, data };
    }),
    ...buCards
      .filter((card) => card.type === 'buCard')
      .map((hotBuCard, index): LandingRow => {
        // The index is taken after the filter, so cards of another type leave no gaps in it.
        const data = { hotBuCard, index, tab };
        return { kind: 'hotBuCards', key: `buCard-${index}-${hotBuCard.id}`, data };
      }),
    header(t('popularSearch')),
    { kind: 'limitedHotTags', key: 'hotTags', data: hotTags.slice(0, hotTagLimit) },
    ...(previousSearchTerms.length > 0
      ? [
          header(t('searchHistory')),
          { kind: 'previousSearchTerms', key: 'history', data: previousSearchTerms } as const,
        ]
      : []),
  ];
}
