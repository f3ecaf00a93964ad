/*
 * Builds the set of callbacks that the article's content calls when the reader presses or reaches
 * something. Each one asks the host for the current properties, then dispatches to the store,
 * navigates or sends an event, often more than one of these. The host also holds the only state
 * involved: whether the bottom is reached and whether that is still to be reported.
 */
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { screenNames } from '../../analytics/screenNames';
import { Tracker } from '../../analytics/Tracker';
import { getDeviceId } from '../../Config/deviceIdentity';
import { addToast } from '../../design/toast/toastrState';
import { ArticleContentType } from '../../lists/listTypes';
import { t } from '../../localisation/i18n';
import { navigateToLoginWithPromise } from '../../session/loginGate';
import { updateInternalDeepLink } from '../../shell/deepLink/deepLinkState';
import { parseUrl } from '../../shell/deepLink/parseUrl';
import { withCommonParams } from '../../shell/deepLink/webLink';
import { navigateToLoginHandler, openURL, pushAction } from '../../shell/navigation/navigation';
import { openCommentPopUp } from '../../stories/lcsBar/barActions';
import { ArticleActions } from '../articleState';
import type { ArticleContentCallbacks } from '../content/articleContentCallbacks';
import { getArticleCommentInfo } from '../renderObjects/articleDerivedRecords';
import {
  trackArticleBlock,
  trackArticleDetailClickEvent,
  trackClickFAQLink,
  trackRelatedArticle,
} from './articleEvents';
import type { ArticleDetailScreenProps } from './articleScreenProps';

/** The screen as the callbacks need it: its properties at the moment of the press. */
interface ArticleScreenHost {
  /**
   * The callbacks keep the host, not the properties, so one set can serve many renders. A value
   * read from here and stored outside a callback would go stale.
   */
  now(): ArticleDetailScreenProps;
  setIsArticleBottomReached(isReached: boolean): void;
  /** Whether the first arrival at the end of the article is still to be reported; it counts as told then. */
  takeBottomReport(): boolean;
}

export function openHotlinePage({ hotlineLink, navigation }: ArticleDetailScreenProps): void {
  navigation.navigate('WebView', {
    url: withCommonParams(hotlineLink),
    title: t('hotline'),
    screenName: screenNames.HOTLINE,
  });
}

function trackReaction(props: ArticleDetailScreenProps, reactionId: string, position: string): void {
  // An article without reactions is reported with a count of 0; reactions with totals of 3 and 4
  // give 7.
  const socialReactions = props.article.socialReactions ?? [];
  trackArticleDetailClickEvent(props, {
    button: 'reaction',
    button_id: reactionId,
    button_position: position,
    reaction_count: socialReactions.reduce((sum, { totalCount }) => sum + totalCount, 0),
  });
}

/** What follows when the reader presses or reaches something in the article. */
export function createArticleCallbacks(host: ArticleScreenHost): ArticleContentCallbacks {
  const trackClick = (extra: object) => trackArticleDetailClickEvent(host.now(), extra);
  // Leaves the link in the store as the deep link to follow; nothing is opened directly here.
  const openLink = (url: string) => host.now().dispatch(updateInternalDeepLink(url));
  const openArticle = (articleId: string | number) =>
    host.now().navigation.dispatch(pushAction('ArticleDetail', { articleId }));

  return {
    onPressInsideArticleLink(url) {
      const { article, dispatch } = host.now();
      // A link that can't be matched to a route has no name to compare, so it goes on to
      // `openLink` like any other.
      const route = parseUrl(url);
      const { articleId } = (route?.params ?? {}) as { articleId?: string | number };
      // The parsed id may be a number while the article's is a string, so 7 has to become '7'
      // before they are compared.
      const isThisArticle = route?.name === 'ArticleDetail' && String(articleId) === article.articleId;
      if (isThisArticle) dispatch(addToast({ title: t('navigateToSameArticle'), toastrType: 'SUCCESS' }));
      else openLink(url);
    },
    onTrackClickInsideArticleLink: (url) =>
      trackClick({ target_url: url, button: EVT_ACTION.CLICK_INSIDE_ARTICLE_LINK }),
    onTrackClickFAQLink: (url) => trackClickFAQLink(host.now(), url),
    updateInternalDeepLink: openLink,

    onPressRelatedArticleLink({ id, data }) {
      trackClick({ button: 'RelatedArticle', target_url: data?.publishUrl });
      openArticle(id);
    },
    onPressRelatedArticlesListItem(position = 'Text', _layout, index = -1) {
      const props = host.now();
      // A missing index becomes -1, which finds no item. The same happens when the list is now
      // shorter than the one that was pressed, and then nothing is reported or opened.
      const item = props.relatedArticlesFromApi[index];
      if (!item) return;
      // The position becomes part of the action's name, so a press on 'Image' and one on 'Text'
      // are separate actions.
      trackRelatedArticle(props, index, `${EVT_ACTION.TAP_ARTICLE_LEFT_IMAGE}_${position}`);
      const { articleId, contentType } = item.data;
      // A photo story's id is passed on as a string, 9 becoming '9'; other articles keep the id as
      // it came.
      openArticle(contentType === ArticleContentType.PHOTOSTORY ? String(articleId) : articleId);
    },
    onReachRelatedArticlesListItem: (index) => trackRelatedArticle(host.now(), index),
    onReachArticleBlock: (blockNumber) => trackArticleBlock(host.now(), blockNumber),
    onReachArticleBottom(isReached) {
      // The state follows every change, also when the reader scrolls away from the end again.
      host.setIsArticleBottomReached(isReached);
      // Keep `isReached` first: asking `takeBottomReport` uses the report up, so asking while the
      // end isn't reached would lose it.
      if (isReached && host.takeBottomReport()) trackClick({ button: EVT_ACTION.REACH_BACK_TO_ARTICLE_LIST });
    },

    onPressHotlineBanner: () => openHotlinePage(host.now()),
    onServiceConnectAppWidgetTrackEvent({ category, action, payload }) {
      // The payload is spread after these fields, so a widget that sends its own `uid` or
      // `account_id` replaces them.
      const reader = { uid: getDeviceId(), account_id: host.now().accountId };
      Tracker.trackEvent(category, action, { ...reader, ...payload });
    },
    onServiceConnectAppWidgetItemClicked({ url, isPopUp }) {
      if (!url) return;
      if (isPopUp) openURL(url);
      else openLink(url);
    },

    openCommentPopUpFromPreview(targetComment) {
      const { article, isLoggedIn, navigation } = host.now();
      // Only answering a given comment needs a login. No follow-up is passed, so the comment isn't
      // opened from here afterwards.
      if (targetComment && !isLoggedIn) navigateToLoginHandler(navigation, isLoggedIn);
      else
        openCommentPopUp(getArticleCommentInfo(article), navigation, Boolean(targetComment), targetComment);
    },
    // The payload may name its own action in `e_a`; otherwise the event is a click. Its fields
    // come last and replace `screen` or `item_id` if it has them.
    onTrackCommentEvent: (payload) =>
      Tracker.trackEvent(EVT_CATEGORY.COMMENT, payload.e_a ?? EVT_ACTION.CLICK, {
        screen: EVT_CATEGORY.ARTICLE,
        item_id: host.now().article.articleId,
        ...payload,
      }),

    onAddReaction: (reactionId, position) => trackReaction(host.now(), reactionId, position),
    // The event says only that a reaction was taken back, not which one.
    onRevokeReaction: (_reactionId, position) => trackReaction(host.now(), 'revoke', position),
    onPressSocialReactionButton(reactionId, _position, onLoggedIn) {
      const { isLoggedIn, navigation } = host.now();
      // Nothing is left to do for a member: this callback deals with the login alone.
      if (isLoggedIn) return;
      // `onLoggedIn(reactionId)` runs at once, while the login is still open, and what it returns
      // becomes the handler for a failed login. Wrapping the call in an arrow function would delay
      // it until the failure.
      navigateToLoginWithPromise(navigation).catch(onLoggedIn(reactionId));
    },
    onVideoPinnedPressed(isPinned) {
      const { article, dispatch } = host.now();
      dispatch(ArticleActions.toggleVideoStickyInArticle(isPinned));
      trackClick({
        button: isPinned ? 'pin' : 'unpin',
        video_id: article.video?.videoId ?? '',
        ts: Date.now(),
      });
    },
  };
}
