/*
 * Carries out presses on the controls around an article and reports them to analytics. Most
 * functions work from the properties as they are at the press. `toggleBookmark` and `openMoreMenu`
 * take a getter instead, because part of their work runs later, after a login or once a choice is
 * made in the sheet, when the screen's properties may have changed.
 */
import {
  EVT_ACTION,
  EVT_CAMPAIGN,
  EVT_CATEGORY,
  UTM_TRACK_SHARE_PARAM,
  UTM_TRACK_SHARE_SCREEN_CAP_PARAM,
} from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { t } from '../../localisation/i18n';
import { bookmarkApi, toArticleBookmark, willBeBookmarked } from '../../personal/bookmarkApi';
import { appendParams } from '../../shell/deepLink/webLink';
import { navigateToLoginHandler } from '../../shell/navigation/navigation';
import { type LCSButtonOption, openCommentPopUpFromActionBar } from '../../stories/lcsBar/barActions';
import { share } from '../../utilities/shareSheet';
import { getArticleCommentInfo, getArticleShareInfo } from '../renderObjects/articleDerivedRecords';
import { openHotlinePage } from './articleCallbacks';
import { trackArticleDetailClickEvent } from './articleEvents';
import type { ArticleDetailScreenProps } from './articleScreenProps';

type GetProps = () => ArticleDetailScreenProps;

/** Members only: anyone else logs in first, and has the article bookmarked then. */
export function toggleBookmark(getProps: GetProps): void {
  // These values belong to the press and decide which branch is taken; `track` asks for the
  // properties again.
  const { article, dispatch, isBookmarked, isLoggedIn, navigation } = getProps();
  const { addBookmark, removeBookmark } = bookmarkApi.endpoints;
  const bookmark = [toArticleBookmark(article.articleId)];
  const track = (button_id: string) =>
    trackArticleDetailClickEvent(getProps(), { button: 'bookmark', button_id });

  // A guest can't reach the removal, whatever `isBookmarked` says: the press falls through to
  // `add`, which waits for the login.
  if (isLoggedIn && willBeBookmarked(article.articleId, isBookmarked)) {
    // With `track: false` RTK Query keeps no record of the mutation in the store. Nothing here
    // reads its result, so there is nothing to clean up either.
    dispatch(removeBookmark.initiate(bookmark, { track: false }));
    track(EVT_ACTION.TAP_ARTICLEVIEW_UNBOOKMARK);
    return;
  }
  const add = () => {
    dispatch(addBookmark.initiate(bookmark, { track: false }));
    track(EVT_ACTION.TAP_ARTICLEVIEW_BOOKMARK);
  };
  const origin = { service: EVT_CATEGORY.ARTICLE, campaign: EVT_CAMPAIGN.BOOKMARK };
  navigateToLoginHandler(navigation, isLoggedIn, add, origin);
}

export function loginForReaction({ isLoggedIn, navigation }: ArticleDetailScreenProps): void {
  const origin = { service: EVT_CATEGORY.ARTICLE, campaign: EVT_CAMPAIGN.REACTION };
  // No follow-up is passed, so the reaction itself isn't repeated from here after the login.
  navigateToLoginHandler(navigation, isLoggedIn, undefined, origin);
}

export function openComments(props: ArticleDetailScreenProps, option: LCSButtonOption): void {
  const { article, isLoggedIn, navigation } = props;
  // The event below is sent for guests as well as members, and any option other than 'commentBox'
  // is reported as 'comment'.
  openCommentPopUpFromActionBar(getArticleCommentInfo(article), isLoggedIn, navigation, option);
  trackArticleDetailClickEvent(props, {
    button: option === 'commentBox' ? 'comment_box' : 'comment',
    comment_count: article.commentCount,
  });
}

/** Shares the article, with a picture of the screen if one is given. */
export function shareContent(props: ArticleDetailScreenProps, imageUrl?: string): void {
  const { url, message, footer } = getArticleShareInfo(props.article);
  // An empty `imageUrl` counts as no picture and gets the ordinary share parameter.
  const tracking = imageUrl ? UTM_TRACK_SHARE_SCREEN_CAP_PARAM : UTM_TRACK_SHARE_PARAM;
  share({ url: appendParams(url, tracking), imageUrl, message, footer, messageSeparator: '\n' });
  trackArticleDetailClickEvent(props, { button: 'share' });
}

export function openMoreMenu(getProps: GetProps): void {
  const { article, navigation, showActionSheetWithOptions } = getProps();
  const { articleId } = article;
  // The sheet answers with an index into this list, so labels and handlers stay together in one
  // array. Keep the cancel entry last, since its index is taken from the length.
  const choices = [
    { label: t('fontSize'), open: () => navigation.navigate('ChangeFontScale', { articleId }) },
    { label: t('hotline'), open: () => openHotlinePage(getProps()) },
    {
      label: t('feedback.feedback'),
      open: () =>
        navigation.navigate('Feedback', {
          screen: 'FeedbackForm',
          params: { articleId, entrance: 'Article' },
        }),
    },
    { label: t('cancel') },
  ];
  // With the four choices above, `cancelButtonIndex` is 3.
  const sheet = { options: choices.map(({ label }) => label), cancelButtonIndex: choices.length - 1 };
  showActionSheetWithOptions(sheet, (choice) => {
    // Cancel has a label but no `open`, so choosing it does nothing, just like a sheet that closes
    // without a choice.
    if (choice !== undefined) choices[choice]?.open?.();
  });
}

export function trackHomeButtonPress({ article, navigation }: ArticleDetailScreenProps): void {
  // The level counts the article pages in the stack: a feed with two articles opened on top of it
  // gives 2.
  const { routes } = navigation.getState();
  Tracker.trackEvent(EVT_CATEGORY.ARTICLE, EVT_ACTION.CLICK, {
    button: 'home',
    article_id: article.articleId,
    article_level: routes.filter(({ name }) => name === 'ArticleDetail').length,
    category: article.mainCategory,
  });
}
