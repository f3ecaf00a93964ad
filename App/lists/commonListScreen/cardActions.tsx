/*
 * Turns presses on a card into navigation, store actions, changes on the list screen and tracking
 * events. createCardActions is given the host and the screen once and returns a function that
 * makes the callbacks for one item. Handlers ask host.now() when the press happens, so they work
 * with the props, list and login state of that moment and not with those of the last drawing. What
 * needs a login passes through navigateToLoginWithSuccessAction, which hands over the action to be
 * done afterwards.
 */
import { StackActions } from '@react-navigation/native';
import { EVT_ACTION, EVT_CAMPAIGN, EVT_CATEGORY } from '../../analytics/events';
import { getItemId, getTrackingItemSource, getTrackingItemType } from '../../analytics/payloads';
import type { Payload } from '../../analytics/payloads/payloadText';
import { Tracker } from '../../analytics/Tracker';
import type { ArticleRenderObject } from '../../article/renderObjects/articleRenderObject';
import type { ArticleSummary } from '../../article/renderObjects/feedRecords';
import { ZELO_COMMENT } from '../../comments/commentIdentity';
import { navigateChannelDetail } from '../../home/channelNavigation';
import { convertChannelRouteParams } from '../../home/shortcut/channelParams';
import { t } from '../../localisation/i18n';
import { bookmarkApi, toArticleBookmark } from '../../personal/bookmarkApi';
import { MyContentActions } from '../../personal/myContentState';
import { isLoggedInSelector } from '../../session/sessionSelectors';
import { updateInternalDeepLink } from '../../shell/deepLink/deepLinkState';
import { navigateToLoginHandler, pushAction } from '../../shell/navigation/navigation';
import type { RouteName, RouteTarget } from '../../shell/navigation/routeParams';
import { bottomTabRoutes } from '../../shell/navigation/tabRoutes';
import { ArticleCustomHeader } from '../cards/ArticleCustomHeader';
import {
  type CardCallbacks,
  CLICK_POSITIONS,
  type ClickPosition,
  convertLegacyClickPosition,
  type IdentityPress,
  type ReactionPress,
  type SubscribePress,
} from '../cards/cardPresses';
import { getZoneListInfoFromItems } from '../listAddressing';
import { ArticleContentType, type ListItem, ListItemType } from '../listTypes';
import {
  itemFields,
  itemPosition,
  trackCardViewBookmarkPressEvent,
  trackCardViewCommentCountPressEvent,
  trackCardViewCommentPressEvent,
  trackCardViewContentPressEvent,
  trackCardViewIdentityPressEvent,
  trackCardViewNotInterestedPressEvent,
  trackCardViewPressEvent,
  trackCardViewReactionCountPressEvent,
  trackCardViewReactionPressEvent,
  trackMyContentConfirmRemoveSubscription,
  trackMyContentToggleSubscription,
  trackSharePressEvent,
} from './listEvents';
import type { ListHost } from './listHost';
import { shareListItem } from './shareListItem';

/** What a press changes on the list screen itself. */
interface CardScreenState {
  /** Opens the choice of reactions of one card, or closes it when it was open. */
  toggleReacting(refId: string): void;
  closeReacting(): void;
  /**
   * Called only after the reader has picked the first option of the action sheet.
   */
  markNotInterested(item: ListItem): void;
}

/**
 * The rows that can open the comments.
 */
const isArticleRow = (item: ListItem) =>
  item.type === ListItemType.ARTICLE || item.type === ListItemType.VIDEO_STORY;

/**
 * An item without data gives an empty object, so callers can destructure it and find undefined.
 * The cast checks nothing: on other item types the article fields may be missing.
 */
const articleOf = (item: ListItem) => (item.data ?? {}) as Partial<ArticleRenderObject>;

/** What the list does when a card is pressed. */
export function createCardActions(host: ListHost, screen: CardScreenState) {
  // Missing and empty links are passed over, so callers may hand in optional fields unchecked.
  const openLink = (link?: string | null) => {
    if (link) host.dispatch(updateInternalDeepLink(link));
  };
  // The type parameter ties the params to the route name, so a wrong pair fails to compile.
  const push = <Name extends RouteName>(...target: RouteTarget<Name>) =>
    host.now().props.navigation.dispatch(pushAction(...target));

  // Decides by item type first and by content type after that. An item that is neither a BU card
  // nor an issue, and whose content type is neither photo story nor article, opens nothing.
  function openItem(item: ListItem) {
    const { listParams, props } = host.now();
    const source = { listParams, sourceListRouteName: props.routeName };
    if (item.type === ListItemType.BU_CARD) {
      openLink(item.data?.actionLink);
    } else if (item.type === ListItemType.ISSUE) {
      push('IssueDetail', { ...source, issueId: Number(item.data.issueId), issueUrl: item.data.ogUrl });
    } else {
      const { articleId, contentType } = articleOf(item);
      if (contentType === ArticleContentType.PHOTOSTORY) {
        push('ArticleDetail', { ...source, articleId: String(articleId) });
      } else if (contentType === ArticleContentType.ARTICLE) {
        push('ArticleDetail', { ...source, itemIndex: item.itemIndex, articleId });
      }
    }
  }

  function onPressListItem(item: ListItem, clickPosition?: ClickPosition) {
    // Taken once, so that category, fields and position in the event describe the same state of
    // the list. The event goes out before the item is opened.
    const moment = host.now();
    // Later keys win over the custom tracking params: with a custom tab 'y' and the category name
    // '熱門', the event says '熱門'. A press without a position counts as one on the text.
    Tracker.trackEvent(moment.eventCategory, EVT_ACTION.CLICK, {
      ...moment.props.customTrackingParams,
      ...itemFields(moment, item),
      item_position: itemPosition(moment, item),
      button: 'card_content',
      click_position: convertLegacyClickPosition(clickPosition ?? CLICK_POSITIONS.TEXT),
    });
    openItem(item);
  }

  function onPressGalleryImage(item: ListItem, mediaId?: string | number) {
    const { articleId, contentType } = articleOf(item);
    // Only a photo story can open at a picture. Without a usable mediaId it is treated as a normal
    // press, which opens the story at its top and sends its own event, hence the return.
    if (contentType !== ArticleContentType.PHOTOSTORY || !mediaId) {
      onPressListItem(item, CLICK_POSITIONS.GALLERY);
      return;
    }
    push('ArticleDetail', { articleId: String(articleId), mediaId, listParams: host.now().listParams });
    trackCardViewContentPressEvent(host, item, CLICK_POSITIONS.GALLERY);
  }

  function openChannel(item: ListItem, { listInfo }: IdentityPress) {
    const { props, isChannelDetail } = host.now();
    const { zone } = articleOf(item);
    // The zone is optional: without one, the second argument is undefined and only the pressed
    // channel is passed on.
    const params = convertChannelRouteParams(listInfo, zone && getZoneListInfoFromItems(zone));
    // A channel screen takes the new channel in by its own handler; elsewhere the channel screen
    // is navigated to.
    if (isChannelDetail) props.handleNavigateChannelDetail?.(params);
    else navigateChannelDetail(props.navigation, props.route ?? {}, params);
  }

  function onPressIdentity(item: ListItem, press: IdentityPress) {
    switch (item.type) {
      case ListItemType.BU_CARD:
        openLink(item.data?.meta?.appUrl);
        break;
      case ListItemType.VIDEO_STORY:
        // popTo goes back to the main tabs and selects the video tab there, rather than putting
        // another screen on top.
        host
          .now()
          .props.navigation.dispatch(StackActions.popTo('MainTab', { screen: bottomTabRoutes.video }));
        break;
      default:
        openChannel(item, press);
    }
    // Sent for all three cases, after the navigation has been asked for.
    trackCardViewIdentityPressEvent(host, item, press.pressPosition);
  }

  function onPressIssueRelatedArticle(item: ListItem, { articleId }: ArticleSummary) {
    push('ArticleDetail', { articleId });
    trackCardViewPressEvent(host, item, {
      button: 'card_content',
      button_id: articleId,
      click_position: 'article',
    });
  }

  // The login state goes to the handler along with the action. For a guest the action travels to
  // the login screen as successAction, so it must not count on running at once.
  function navigateToLoginWithSuccessAction(campaign: string, action?: () => void) {
    const { props, state } = host.now();
    const payload = { service: props.trackingCategory ?? '', campaign };
    navigateToLoginHandler(props.navigation, isLoggedInSelector(state), action, payload);
  }

  function onPressReaction(item: ListItem, { refId, reactionId, isRevoke, reactionCount }: ReactionPress) {
    // A guest is sent to the login without an action, so nothing of this press is carried over.
    // The id is compared with undefined and null rather than tested for truth, so an id of 0 still
    // counts as a reaction.
    if (!isLoggedInSelector(host.now().state)) {
      navigateToLoginWithSuccessAction(EVT_CAMPAIGN.REACTION);
    } else if (reactionId === undefined || reactionId === null) {
      screen.toggleReacting(refId);
    } else {
      screen.closeReacting();
      trackCardViewReactionPressEvent(host, item, isRevoke ? 'revoke' : reactionId, reactionCount);
    }
  }

  function openCommentPopUp(item: ListItem) {
    if (!isArticleRow(item)) return;
    const { props, listParams } = host.now();
    const article = articleOf(item);
    const { articleId, mainCategoryId, categories, comment } = article;
    // Gathered when the comments open, so that presses on their header still report the screen and
    // tab the reader came from.
    const trackingValues = {
      screen: props.trackingCategory,
      tab: props.categoryName,
      item_source: getTrackingItemSource(item),
      item_type: getTrackingItemType(item),
      item_id: getItemId(item),
    };
    // Passed to the header of the comment screen. Its events go under the comment category, not
    // under that of the list.
    const openArticle = (position: 'thumbnail' | 'title') => {
      props.navigation.navigate('ArticleDetail', { listParams, itemIndex: item.itemIndex, articleId });
      Tracker.trackEvent(EVT_CATEGORY.COMMENT, EVT_ACTION.CLICK, {
        ...trackingValues,
        button: 'card_content',
        click_position: position,
      });
    };
    // Texts the article lacks become empty strings. An article that blocks ads passes null instead
    // of ad params.
    props.navigation.navigate('Comment', {
      commentInfo: {
        appType: ZELO_COMMENT,
        mainId: String(articleId),
        commentUrl: comment?.url ?? '',
        formCategoryId: comment?.categoryId ?? '',
        commentTitle: article.title ?? '',
        renderHeader: () => <ArticleCustomHeader article={article} onClick={openArticle} />,
        article,
        adParams: article.blockAd ? null : { articleId, mainCategoryId, categories },
        trackingValues,
      },
    });
  }

  const onBookmarkClick = (item: ListItem) =>
    navigateToLoginWithSuccessAction(EVT_CAMPAIGN.BOOKMARK, () => {
      // Event and request both stand inside the action, so neither happens for a guest who gives
      // up the login.
      trackCardViewBookmarkPressEvent(host, item);
      const bookmark = [toArticleBookmark(articleOf(item).articleId ?? '')];
      // With track set to false, RTK Query keeps no entry for the result in the store, so there is
      // nothing to clean up afterwards.
      host.dispatch(bookmarkApi.endpoints.addBookmark.initiate(bookmark, { track: false }));
    });

  // Three cases: a guest follows after the login, a follower is asked before the channel is
  // removed, and otherwise the channel is followed at once.
  function onPressSubscribe(item: ListItem, press: SubscribePress) {
    const { channelType, channelId, channelName } = press;
    const { props, state } = host.now();
    // The same request serves following and unfollowing. Only the path through the login sets the
    // flag, because the subscription state seen by a guest says nothing about the account.
    const toggleSubscribe = (shouldAddAfterLogin = false) =>
      host.dispatch(
        MyContentActions.toggleChannelSubscriptionRequest(channelType, channelId, shouldAddAfterLogin),
      );

    if (!isLoggedInSelector(state)) {
      navigateToLoginWithSuccessAction(EVT_CAMPAIGN.SUBSCRIBE, () => {
        trackMyContentToggleSubscription(host, item, 'subscribe');
        toggleSubscribe(true);
      });
    } else if (press.isSubscribed) {
      trackMyContentToggleSubscription(host, item, 'unsubscribe');
      // The unsubscribe event marks the press and the confirm event the decision. On a screen
      // without an action sheet, nothing is asked and the channel stays followed.
      props.showActionSheetWithOptions?.(
        {
          title: t('myContent.removeSubscribeQuestion', { channelName }),
          options: [t('removeChannel'), t('cancel')],
          cancelButtonIndex: 1,
          destructiveButtonIndex: 0,
        },
        (choice) => {
          // The numbers are places in the options above: 0 removes, 1 cancels. Reordering the
          // options means changing this test and both button indexes.
          if (choice !== 0) return;
          trackMyContentConfirmRemoveSubscription(host);
          toggleSubscribe();
        },
      );
    } else {
      trackMyContentToggleSubscription(host, item, 'subscribe');
      toggleSubscribe();
    }
  }

  const onPressButtonMore = (item: ListItem) =>
    host
      .now()
      .props.showActionSheetWithOptions?.(
        { options: [t('iAmNotInterested'), t('cancel')], cancelButtonIndex: 1 },
        (choice) => {
          // Cancelling leaves the item as it was and sends no event.
          if (choice !== 0) return;
          trackCardViewNotInterestedPressEvent(host, item);
          screen.markNotInterested(item);
        },
      );

  // A button without a target is only tracked. The whole extra object, target included, becomes
  // part of the event.
  function pressButton(item: ListItem, extra: Payload & { target_url?: string }) {
    openLink(extra.target_url);
    trackCardViewPressEvent(host, item, extra);
  }

  /** The callbacks of one card. */
  return (item: ListItem): CardCallbacks => ({
    onPressCardItem: (clickPosition) => onPressListItem(item, clickPosition),
    onPressTitle: () => onPressListItem(item, CLICK_POSITIONS.TITLE),
    onPressViewDetails: () => onPressListItem(item, CLICK_POSITIONS.TEXT),
    onPressGalleryImage: (mediaId) => onPressGalleryImage(item, mediaId),
    onPressGalleryMore: (mediaId) => onPressGalleryImage(item, mediaId),
    // Tracks the press without opening the item.
    onPressThumbnail: () => trackCardViewContentPressEvent(host, item, CLICK_POSITIONS.THUMBNAIL),
    onPressIdentity: (press) => onPressIdentity(item, press),
    onPressIssueRelatedArticleImage: (article) => onPressIssueRelatedArticle(item, article),
    onPressIssueRelatedArticleTitle: (article) => onPressIssueRelatedArticle(item, article),
    onPressActionButton: (button, buttonId, targetUrl) =>
      pressButton(item, { button, button_id: buttonId, target_url: targetUrl }),
    onPressCardContent: (button, buttonId, targetUrl) =>
      pressButton(item, { button, button_id: buttonId, target_url: targetUrl, click_position: 'thumbnail' }),
    onPressReaction: (press) => onPressReaction(item, press),
    onPressReactionCount: () => trackCardViewReactionCountPressEvent(host, item),
    // The event is passed as a callback, because it may be sent only after the item was really
    // shared; a dismissed sheet sends none.
    onPressShare: () => shareListItem(item, () => trackSharePressEvent(host, item)),
    onPressSubscribe: (press) => onPressSubscribe(item, press),
    onPressComment: () => {
      openCommentPopUp(item);
      trackCardViewCommentPressEvent(host, item);
    },
    onPressCommentCount: () => {
      openCommentPopUp(item);
      trackCardViewCommentCountPressEvent(host, item);
    },
    onPressBookmark: () => onBookmarkClick(item),
    onPressButtonMore: () => onPressButtonMore(item),
  });
}
