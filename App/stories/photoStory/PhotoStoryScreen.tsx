/*
 * Shows the media of an article or an issue as a waterfall list, with the header, the action bar,
 * a banner and the grid around it. The route's ids select the records from the store, and
 * `getPhotoStoryMedia` turns them into the one array used by list and grid. The list reports the
 * media in view into `currentMedia`, which closing, sharing and tracking read later. Header
 * buttons, the back handler and the screen capture listener call through `latest`, so they reach
 * the current functions without being registered again at each drawing.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BannerAd } from '../../ads/BannerAd';
import { type AppOpenAdProps, withAppOpenAd } from '../../ads/withAppOpenAd';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import {
  ArticleActions,
  type ArticleEntry,
  articleSelector,
  getRelatedArticlesSelector,
} from '../../article/articleState';
import { HomeButton } from '../../article/headerButtons/HomeButton';
import { getListInfoFromArticle } from '../../article/renderObjects/articleDerivedRecords';
import { getListInfoFromIssue } from '../../article/renderObjects/feedItems';
import { ScreenCaptureHelper } from '../../article/screenCapture/ScreenCaptureHelper';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { Metrics } from '../../design/styles/Metrics';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { useAndroidBackHandler } from '../../design/widgets/useAndroidBackHandler';
import { Images } from '../../Images/images';
import { ChannelHeader } from '../../lists/channelHeader/ChannelHeader';
import {
  getChannelHeaderLeftContainerStyle,
  getEmptyHeaderTitleContainerStyle,
} from '../../lists/channelHeader/headerContainerStyles';
import { t } from '../../localisation/i18n';
import { accountIdSelector } from '../../session/sessionSelectors';
import { useAppContext } from '../../shell/context/AppContext';
import type { RouteParams } from '../../shell/navigation/routeParams';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { toIssueId } from '../issueRecord';
import { issueSelector } from '../issueState';
import { onPressShareButton, onPressShareButtonForIssue } from '../lcsBar/barActions';
import { PhotoStoryWaterfallList, type WaterfallHandle } from './PhotoStoryWaterfallList';
import { getMediaId, getPhotoStoryMedia, type PhotoStoryMedia } from './photoStoryMedia';
import { StoryLCSBar, StoryReactions } from './StoryLCSBar';

/** How much a loaded banner at the bottom pushes up what floats above it. */
const ANCHORED_AD_HEIGHT = 50;
/**
 * Sent to the grid as a route parameter.
 */
const ITEMS_PER_ROW = 3;
/** The grid slides away before the waterfall moves. */
const GRID_CLOSING_MS = 350;

function PhotoStoryScreenComponent({ canShowContent }: AppOpenAdProps) {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<Pick<RouteParams, 'PhotoStoryV3'>, 'PhotoStoryV3'>>();
  const { mediaId } = params;
  // A link may bring the id as a number or a string, and the store is asked with a string.
  // Undefined is kept apart, as `String` would turn it into the word "undefined".
  const articleId = params.articleId === undefined ? undefined : String(params.articleId);
  const issueId = toIssueId(params.issueId);
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const { style } = useAppDesign(createStyle);

  const article = useAppSelector(articleSelector(articleId));
  const issue = useAppSelector(issueSelector(issueId));
  const relatedArticles = useAppSelector(getRelatedArticlesSelector)(articleId ?? '');
  const accountId = useAppSelector(accountIdSelector);
  // Keeps the same array until the records change, so a redraw for the banner or the reactions
  // does not hand the list new items.
  const imageItems = useMemo(() => getPhotoStoryMedia(article, issue), [article, issue]);

  // A link to another picture of the story comes to this same screen.
  const [opening, setOpening] = useState({ params, count: 1 });
  // Setting state while drawing makes React start over at once, before the children are drawn with
  // the old value. The stored `params` then match, which ends the loop. The count, say from 1 to
  // 2, is the list's key, so a new list mounts and opens at the new picture.
  if (opening.params !== params) setOpening({ params, count: opening.count + 1 });

  const waterfall = useRef<WaterfallHandle>(null);
  // A ref, because it changes while the reader scrolls and nothing drawn depends on it. It is
  // undefined until the list first reports.
  const currentMedia = useRef<PhotoStoryMedia>(undefined);
  const [isBannerLoaded, setIsBannerLoaded] = useState(false);
  const [isReactionBarOpen, setIsReactionBarOpen] = useState(false);

  // Sends nothing while no media is known. `extra` comes last and can replace the fields before
  // it.
  const trackMedia = (action: string, media: PhotoStoryMedia | undefined, extra: object = {}) => {
    if (!media) return;
    Tracker.trackEvent(EVT_CATEGORY.ALBUM_VIEW, action, {
      article_id: article?.articleId,
      issue_id: issue && String(issue.issueId),
      media_id: getMediaId(media),
      ...extra,
    });
  };

  // Also serves the Android back button, where `true` says that the press has been dealt with and
  // the default must not follow.
  const close = () => {
    navigation.goBack();
    trackMedia(EVT_ACTION.ALBUM_VIEW_TAP_CLOSE, currentMedia.current, { button: 'album_close' });
    return true;
  };

  const openGrid = () => {
    navigation.navigate('PhotoStoryGrid', {
      items: imageItems,
      itemsPerRow: ITEMS_PER_ROW,
      // Runs while the grid is still on top and gets the grid's navigation to close it. The story
      // may be gone when the timer fires, hence the `?.` on the list. `index` is a position in
      // `imageItems`, the same array that the grid was given.
      onItemPress: (index, grid) => {
        grid.goBack();
        setTimeout(() => {
          waterfall.current?.scrollTo(index);
          trackMedia(EVT_ACTION.ALBUM_VIEW_TAP_THUMBNAIL, imageItems[index], { accountId });
        }, GRID_CLOSING_MS);
      },
    });
    trackMedia(EVT_ACTION.ALBUM_VIEW_TAP_THUMBNAIL_BUTTON, currentMedia.current);
  };

  // Serves the share button, which passes no screenshot, and the screen capture listener, which
  // passes the address of one. The event is prepared here but sent only when the share calls back.
  // An article goes before an issue if both are there.
  const share = (screenshot?: string) => {
    const trackShare = (payload: object) => () =>
      Tracker.trackEvent(EVT_CATEGORY.ALBUM_VIEW, EVT_ACTION.ALBUM_VIEW_TAP_SHARE, {
        button: 'share',
        media_id: mediaId,
        ...payload,
      });
    const media = currentMedia.current;
    if (article) {
      onPressShareButton(article, screenshot, media, trackShare({ article_id: article.articleId }));
    } else if (issue) {
      const payload = { issue_id: issue.issueId, list_type: 'all' };
      onPressShareButtonForIssue(issue, screenshot, media, trackShare(payload));
    }
  };

  // Only tracks. `article_level` counts the open routes of the kind below: with ArticleDetail,
  // PhotoStoryV3, ArticleDetail and PhotoStoryV3 on the stack it is 2.
  const goHome = () => {
    const routeName = issue ? 'IssueDetail' : 'ArticleDetail';
    const routes = navigation.getState()?.routes ?? [];
    Tracker.trackEvent(EVT_CATEGORY.ARTICLE, EVT_ACTION.CLICK, {
      article_id: article?.articleId,
      article_level: routes.filter(({ name }) => name === routeName).length,
      button: 'home',
      category: article?.mainCategory ?? issue?.zonePublishName ?? '',
      issue_id: issue && String(issue.issueId),
    });
  };

  // What the header and the listeners call, as of the last drawing.
  const latest = useRef({ close, goHome, openGrid, share });
  // Has no dependency list on purpose: it must run after every drawing, or a listener would go on
  // using old records.
  useEffect(() => {
    latest.current = { close, goHome, openGrid, share };
  });
  // The empty list keeps the handler the same function, while `latest` supplies the current
  // `close`.
  useAndroidBackHandler(useCallback(() => latest.current.close(), []));

  // The listener is removed with the very id it was added under, which the cleanup holds from its
  // own run. An article's id goes before an issue's.
  useEffect(() => {
    const id = articleId ?? issueId ?? '';
    ScreenCaptureHelper.addScreenCaptureListener('PhotoStoryV3', id, (uri) => latest.current.share(uri));
    return () => ScreenCaptureHelper.removeScreenCaptureListener('PhotoStoryV3', id);
  }, [articleId, issueId]);

  // Set before painting so that the default title does not show first. It runs again when the
  // records arrive, as the channel in the header comes from them.
  useLayoutEffect(() => {
    const listInfo = article ? getListInfoFromArticle(article) : issue && getListInfoFromIssue(issue);
    navigation.setOptions({
      headerTitle: () => null,
      headerTitleContainerStyle: getEmptyHeaderTitleContainerStyle(),
      headerLeftContainerStyle: getChannelHeaderLeftContainerStyle(),
      headerLeft: () => (
        <ChannelHeader listInfo={listInfo} onPressBackButton={() => latest.current.close()} />
      ),
      headerRight: () => (
        <View style={headerStyle.buttons}>
          <HomeButton onPress={() => latest.current.goHome()} />
          <GridViewButton onPress={() => latest.current.openGrid()} />
        </View>
      ),
    });
  }, [article, issue, navigation]);

  // Stands below all the hooks, since React needs them to run in the same order whether or not the
  // content may be shown.
  if (!canShowContent) return <View style={style.screen} />;
  const trackBookmark = (action: string) => () =>
    Tracker.trackEvent(EVT_CATEGORY.BOOKMARK_LIST, action, { article_id: article?.articleId });
  // Insets of 34 and a loaded banner give 34 + 50 = 84 plus the snack bar's own minimum; without
  // the banner the 50 falls away.
  const toastBottom = bottom + Metrics.snackBarMinHeight + (isBannerLoaded ? ANCHORED_AD_HEIGHT : 0);
  // The action bar, the banner and the reactions need an article, so a story of an issue alone has
  // just the list and the toasts. `onPressShare` wraps `share` so that nothing from the press can
  // arrive as a screenshot.
  return (
    <View style={[style.screen, { paddingBottom: bottom }]}>
      <PhotoStoryWaterfallList
        key={opening.count}
        ref={waterfall}
        accountId={accountId}
        article={article}
        issue={issue}
        imageItems={imageItems}
        initialMedia={mediaId}
        relatedArticles={relatedArticles}
        shouldFetchRelatedArticles={issue === undefined}
        onReachEndCallback={() => {
          // An issue has no related articles to ask for, so the end of the list requests them only
          // with an article's id.
          if (articleId) dispatch(ArticleActions.relatedArticleRequest(articleId));
        }}
        onViewableItemsChangedCallback={(media) => {
          // When no media is reported, the last one stays current, so closing and sharing still
          // have something to name.
          if (media) currentMedia.current = media;
        }}
      />
      {article && (
        <StoryLCSBar
          article={article}
          onOpenReactions={() => setIsReactionBarOpen(true)}
          onPressShare={() => share()}
          onBookmarkLogin={trackBookmark(EVT_ACTION.ACCOUNT_ID)}
          onBookmarked={trackBookmark(EVT_ACTION.TAP_ARTICLEVIEW_BOOKMARK)}
          onUnbookmarked={trackBookmark(EVT_ACTION.TAP_ARTICLEVIEW_UNBOOKMARK)}
        />
      )}
      {article && article.blockAd !== true && (
        <AnchoredBanner article={article} onLoaded={() => setIsBannerLoaded(true)} />
      )}
      {article && isReactionBarOpen && (
        <StoryReactions
          article={article}
          bottom={bottom + (isBannerLoaded ? ANCHORED_AD_HEIGHT : 0)}
          onClose={() => setIsReactionBarOpen(false)}
        />
      )}
      <ToastrBar containerStyle={{ bottom: toastBottom }} />
    </View>
  );
}

interface AnchoredBannerProps {
  article: ArticleEntry;
  /**
   * Lets the screen lift the toasts and the reactions above the banner.
   */
  onLoaded: () => void;
}

function AnchoredBanner({ article, onLoaded }: AnchoredBannerProps) {
  const { waterfallGalleryOverlayerAd: slot } = useAppContext().adConfig.BANNER;
  return (
    <BannerAd
      {...slot}
      articleId={Number(article.articleId)}
      categories={article.categories}
      mainCategoryId={article.mainCategoryId}
      tags={article.tags}
      isAdjustable
      isAnchoredAdaptive
      withAdFrame={false}
      onAdLoaded={(_width, _height, adUnitId) => {
        // Counts a load only if the unit's id ends with the tag of this slot. The first test is
        // needed because `endsWith` is true for an empty tag.
        if (slot.adTag && adUnitId.endsWith(slot.adTag)) onLoaded();
      }}
    />
  );
}

function GridViewButton({ onPress }: { onPress: () => void }) {
  // Asks for the theme alone; the size of the icon does not depend on it and comes from
  // `headerStyle`.
  const { theme } = useAppDesign(() => null);
  return (
    <TouchableOpacity
      accessibilityLabel={t('previewPhoto')}
      accessibilityRole="button"
      hitSlop={12}
      onPress={onPress}
    >
      <Image
        source={Images.icoGridViewBarInvert}
        style={[headerStyle.gridIcon, { tintColor: theme.colors.typographyAndIcon.P1 }]}
      />
    </TouchableOpacity>
  );
}

/** All pictures and videos of an article or an issue. */
export const PhotoStoryScreen = withAppOpenAd(PhotoStoryScreenComponent);

const createStyle = ({ theme }: AppDesign) => ({
  screen: { flex: 1, backgroundColor: theme.colors.background.L2 },
});

/**
 * Fixed for both modes, and so made once; `GridViewButton` adds the tint from the theme. The
 * margin on the icon keeps the last header button off the screen's edge.
 */
const headerStyle = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center' },
  gridIcon: { width: Metrics.headerIconSize, height: Metrics.headerIconSize, marginRight: 16 },
});
