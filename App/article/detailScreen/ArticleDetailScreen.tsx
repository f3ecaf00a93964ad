/*
 * Collects what the article screen needs from the route, the store and `useOpenArticle`, and
 * passes it as props to the wrapped `ArticleDetailScreenView`. Values that depend on the state
 * alone are read together by `readStore`; those that depend on this article are selected in the
 * component. The fallbacks and the wrapped view are made once, at module level, so that they keep
 * their identity between renders.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import { shallowEqual } from 'react-redux';
import { withAppOpenAd } from '../../ads/withAppOpenAd';
import { appLinkSelector, getAllSegmentsSelector } from '../../Config/appSelectors';
import { appConfigSelector, webViewChannelsSelector } from '../../Config/configSelectors';
import { fontScaleSelector, getShouldShowTtsReminder } from '../../Config/userSetting';
import { withTheme } from '../../design/theme/withTheme';
import { connectActionSheet } from '../../design/widgets/connectActionSheet';
import { filterChannelMessageSelector } from '../../engagement/promptMessages/promptMessageState';
import { getTtsLanguageSelector } from '../../media/ttsSettingState';
import { categorySubscriptionsSelector } from '../../personal/myContentState';
import { accountIdSelector, isLoggedInSelector } from '../../session/sessionSelectors';
import { withScreenState } from '../../shell/context/withScreenState';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import type { RootState } from '../../shell/store/rootState';
import { enableVideoStickyInArticleSelector, getIsBookmarkedSelector } from '../articleState';
import type { RelatedFeedItem } from '../renderObjects/articleRenderObject';
import { ArticleDetailScreenView } from './ArticleDetailScreenView';
import type { ArticleRouteProps, ArticleStoreProps } from './articleScreenProps';
import { articleScreenStyle } from './articleScreenStyle';
import { useOpenArticle } from './useOpenArticle';

/**
 * Shared fallbacks instead of literals: a new `{}` or `[]` on each read would never equal the
 * previous one and would count as a change.
 */
const NO_HOTLINE = {};
const NO_RELATED: RelatedFeedItem[] = [];
const NO_MESSAGES: ArticleStoreProps['promptMessages'] = [];

/**
 * These props depend on the article or its channel, so `readStore` can't supply them and the
 * component adds them itself.
 */
type ArticleProps = 'isBookmarked' | 'promptMessages' | 'relatedArticlesFromApi';

/**
 * Returns a new object on each call, so it needs `shallowEqual` as its comparison: the screen is
 * then redrawn when one of the fields differs, not on every store change.
 */
function readStore(state: RootState): Omit<ArticleStoreProps, ArticleProps> {
  const config = appConfigSelector(state);
  return {
    accountId: accountIdSelector(state),
    adSegments: getAllSegmentsSelector(state),
    categorySubscriptions: categorySubscriptionsSelector(state),
    enableVideoStickyInArticle: enableVideoStickyInArticleSelector(state),
    fontScale: fontScaleSelector(state),
    hotlineEntrance: config.article?.hotlineEntrance ?? NO_HOTLINE,
    hotlineLink: appLinkSelector('hotline')(state),
    isLoggedIn: isLoggedInSelector(state),
    isReactionEnable: config.isPGCReactionEnable ?? false,
    isTtsEnabled: config.isTtsEnabled,
    popUpReviewConfig: config.popUpReview,
    remainingReviewShownDurationType: state.review.remainingReviewShownDurationType,
    shouldShowTtsReminder: getShouldShowTtsReminder(state),
    totalOpenAppDays: state.review.totalOpenAppDays,
    ttsDefaultLanguage: getTtsLanguageSelector(state),
    ttsWhitelist: config.ttsWhitelist,
    webViewBaseUrl: config.webViewBaseUrl ?? '',
    webViewChannelIds: webViewChannelsSelector(state),
  };
}

/**
 * Wrapped outside the component, because wrapping during render would make a new component type
 * each time, and React would unmount the screen and lose its state.
 */
const ArticleView = connectActionSheet(
  withTheme(articleScreenStyle)(withScreenState(withAppOpenAd(ArticleDetailScreenView))),
);

export function ArticleDetailScreen() {
  const navigation = useNavigation<ArticleRouteProps['navigation']>();
  const route = useRoute<ArticleRouteProps['route']>();
  const dispatch = useAppDispatch();
  // Makes the id a string whatever the link carried; a missing one becomes ''.
  const articleId = String(route.params.articleId ?? '');
  const openArticle = useOpenArticle(articleId);
  const { mainCategoryId, relatedArticlesFromApi = NO_RELATED } = openArticle.article;

  // The selector is built for one channel, so it is made again when the category changes. Until
  // the category is known, a selector that returns the constant empty list stands in.
  const messagesSelector = useMemo(
    () =>
      mainCategoryId === undefined
        ? () => NO_MESSAGES
        : filterChannelMessageSelector('article', 'channel', mainCategoryId),
    [mainCategoryId],
  );
  // Props written after the two spreads win over fields of the same name, which is how
  // `relatedArticlesFromApi` gets its fallback list.
  return (
    <ArticleView
      {...useAppSelector(readStore, shallowEqual)}
      {...openArticle}
      dispatch={dispatch}
      isBookmarked={useAppSelector(getIsBookmarkedSelector)(articleId)}
      navigation={navigation}
      promptMessages={useAppSelector(messagesSelector)}
      relatedArticlesFromApi={relatedArticlesFromApi}
      route={route}
    />
  );
}
