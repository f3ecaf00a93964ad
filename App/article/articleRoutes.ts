/** The routes that show one article, photo story or issue. */
export const articleRoutes = ['ArticleDetail', 'PhotoStoryV3', 'IssueDetail'];

/** What is needed of a screen's properties to tell how deep in articles the reader is. */
export interface ScreenWithNavigation {
  navigation?: { getState?: () => { routes: readonly { name: string }[] } | undefined };
}

/** How many article-type screens are stacked in the screen's navigator. */
export const getArticleLevel = (screenProps?: ScreenWithNavigation): number =>
  (screenProps?.navigation?.getState?.()?.routes ?? []).filter(({ name }) => articleRoutes.includes(name))
    .length;
