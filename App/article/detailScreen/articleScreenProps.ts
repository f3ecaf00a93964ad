/*
 * Puts together the type of the properties that the article screen and its helpers work with. They
 * are split by source: the navigator, the article being open, the store, and the wrappers for
 * action sheet, opening ad and screen state. `ArticleDetailScreenProps` joins them, and helpers
 * that need less pick a few fields from it. `getShownArticle` chooses between the loaded article
 * and what was known before.
 */
import type { NavigationAction, NavigationState, RouteProp } from '@react-navigation/native';
import type { AppOpenAdProps } from '../../ads/withAppOpenAd';
import type { PopUpReviewConfig } from '../../Config/defaultAppConfig';
import type { ActionSheetProps } from '../../design/widgets/connectActionSheet';
import type { InAppPromptMessage } from '../../engagement/promptMessages/promptMessageState';
import type { ReviewDurationType } from '../../engagement/review/reviewState';
import type { ListId } from '../../lists/listTypes';
import type { TTSLanguageValue } from '../../media/ttsSettingState';
import type { ScreenState } from '../../shell/context/withScreenState';
import type { ScreenNavigation } from '../../shell/navigation/navigation';
import type { RouteOptions } from '../../shell/navigation/routeOptions';
import type { RouteParams } from '../../shell/navigation/routeParams';
import type { AppDispatch } from '../../shell/store/hooks';
import type { ArticleEntry } from '../articleState';
import type { ArticleDetailProps } from '../content/articleDetailProps';
import type { ArticleRenderObject } from '../renderObjects/articleRenderObject';

/**
 * `dispatch` is left out of the base type because it is declared anew below, also taking a
 * function that builds the action from the current state.
 */
interface ArticleNavigation extends Omit<ScreenNavigation, 'dispatch'> {
  /**
   * The returned function removes the listener; call it when the listening component goes away.
   */
  addListener(type: 'focus' | 'blur', callback: () => void): () => void;
  dispatch(
    action:
      | NavigationAction
      | ((state: Readonly<Pick<NavigationState, 'key' | 'routes'>>) => NavigationAction),
  ): void;
  /**
   * Only the routes are promised, which is enough to count the article pages in the stack.
   */
  getState(): Readonly<Pick<NavigationState, 'routes'>>;
  goBack(): void;
  isFocused(): boolean;
  setOptions(options: RouteOptions): void;
  setParams(params: object): void;
}

/** What the navigator gives the screen. */
export interface ArticleRouteProps {
  navigation: ArticleNavigation;
  route: RouteProp<{ ArticleDetail: RouteParams['ArticleDetail'] }, 'ArticleDetail'>;
}

/** The article as the screen holds it. */
export interface OpenArticleProps extends Pick<ArticleDetailProps, 'isLoading' | 'knownArticle'> {
  /**
   * May hold little more than the id before loading is done, so check `hasDetail` before relying
   * on the body.
   */
  article: ArticleEntry;
  /** The article is there and is not being loaded again. */
  isLoaded: boolean;
}

/**
 * The picked fields take their types from `ArticleDetailProps`, so a change there reaches the
 * screen as well.
 */
export interface ArticleStoreProps
  extends Pick<
    ArticleDetailProps,
    | 'adSegments'
    | 'enableVideoStickyInArticle'
    | 'fontScale'
    | 'hotlineEntrance'
    | 'isLoggedIn'
    | 'isReactionEnable'
    | 'relatedArticlesFromApi'
    | 'webViewBaseUrl'
  > {
  /**
   * Events carry this as `account_id`, also when it is undefined.
   */
  accountId?: string;
  isBookmarked: boolean;
  /**
   * The bare address: `openHotlinePage` adds the common parameters before opening it.
   */
  hotlineLink: string;
  popUpReviewConfig?: PopUpReviewConfig;
  totalOpenAppDays: number;
  remainingReviewShownDurationType: ReviewDurationType;
  webViewChannelIds: readonly ListId[];
  /** Ids of the channels that the reader follows. */
  categorySubscriptions: readonly ListId[];
  promptMessages: readonly InAppPromptMessage[];
  /**
   * Not enough by itself for reading aloud: `getIsTtsEnabledAndContent` also checks the whitelist
   * and the article's type.
   */
  isTtsEnabled: boolean;
  ttsWhitelist: string[];
  ttsDefaultLanguage?: TTSLanguageValue;
  shouldShowTtsReminder: boolean;
}

export interface ArticleDetailScreenProps
  extends ArticleRouteProps,
    OpenArticleProps,
    ArticleStoreProps,
    ActionSheetProps,
    AppOpenAdProps,
    ScreenState {
  /**
   * This is the store's dispatch; navigation actions go through `navigation.dispatch` instead.
   */
  dispatch: AppDispatch;
}

/** What is known of the article at the moment, with or without its body. */
export const getShownArticle = ({ article, knownArticle }: OpenArticleProps): Partial<ArticleRenderObject> =>
  article.hasDetail ? article : (knownArticle ?? article);
