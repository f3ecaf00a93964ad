/** How a section of results is laid out. */
export const ListTypeOption = { GRID: 'grid', VERTICAL: 'vertical', VERTICALICON: 'verticalIcon' } as const;
export type ListTypeOption = (typeof ListTypeOption)[keyof typeof ListTypeOption];

/** The kinds of search hit that have a row of their own; any other is drawn as an article. */
export const SearchListItemEnum = { Article: 'article', Coupon: 'coupon', Recommend: 'recommend' } as const;

export const DEFAULT_HITS_PER_PAGE = 10;
export const MAX_NUM_OF_LINE_TITLE_ARTICLE = 3;
export const TYPE_RECOMMEND = SearchListItemEnum.Recommend;
export const HIT_TYPE_COUPON = SearchListItemEnum.Coupon;
/** Whose entry of the remote search settings this app goes by. */
export const searchConfigName = 'zelo';
