import { memo, type Ref, useContext, useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { FlatList, type ListRenderItem, View } from 'react-native';
import { RefreshControl } from '../../../platform/refreshControl';
import type { CommentPreviewHandle } from '../../comments/preview/CommentPreview';
import { ArticleDetailSkeleton } from '../../design/skeletons';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { ContentBoundary } from '../../design/widgets/ContentBoundary';
import { refreshStyle } from '../../lists/commonListScreen/refreshStyle';
import { ArticleContentType } from '../../lists/listTypes';
import type { ServiceConnectWidgetHandle } from '../../Modules/ConnectAppWidget/ServiceConnectWidget';
import { ZeloVideoViewManager } from '../../media/player/ZeloVideoViewManager';
import { TTSPlayer } from '../../media/speech/TTSPlayer';
import { isInternetReachableSelector } from '../../network/networkSelectors';
import { useAppContext } from '../../shell/context/AppContext';
import { useAppSelector } from '../../shell/store/hooks';
import { ServiceWidgetSourceType } from '../blocks/articleBlock';
import { NoSuchArticle } from '../headerPieces/NoSuchArticle';
import { type ArticlePage, ArticlePageContext } from './ArticlePageContext';
import { ArticleRowView } from './ArticleRowView';
import type { ArticleContentCallbacks } from './articleContentCallbacks';
import type { ArticleDetailHandle, ArticleDetailProps } from './articleDetailProps';
import { articlePageStyle } from './articlePageStyle';
import { type ArticleRow, getArticleRows, getPinnableVideo, getPreviewRows } from './articleRows';
import { PendingBody } from './PendingBody';
import { RowsInViewContext } from './rowsInView';
import { TopVideo } from './TopVideo';
import { useRowsInView } from './useRowsInView';

const REFRESH_SPINNER_MS = 500;
const DEFAULT_AD_INTERVAL = 4;
/** How long a video waits for its article. */
const VIDEO_WAIT_MS = 5000;
const ROWS_DRAWN_AT_FIRST = 5;
/** Longer than any article: embedded pages, maps and videos stay as the reader left them. */
const KEPT_SCREENS = 61;

const drawRow: ListRenderItem<ArticleRow> = ({ item }) => <ArticleRowView row={item} />;
const keyOf = ({ key }: ArticleRow) => key;

/** In the place of an article of which nothing is known yet. */
function PendingArticle() {
  const page = useContext(ArticlePageContext);
  const style = useThemeStyle(articlePageStyle);
  if (!page || page.outlook === 'loading') return <ArticleDetailSkeleton />;
  return (
    <View style={style.centred}>
      <PendingBody outlook={page.outlook} onRetry={page.retry} />
    </View>
  );
}

type Phase = 'waiting' | 'missing' | 'loaded';

function getPhase({ article, canShowArticleContent }: ArticleDetailProps): Phase {
  if (article.contentType === ArticleContentType.PHOTOSTORY) return 'waiting';
  if (article.hasDetail) return canShowArticleContent ? 'loaded' : 'waiting';
  return article.fetched ? 'missing' : 'waiting';
}

/**
 * Asks for the article when the page comes into view without one; a link from outside brings it afresh.
 * Tells whether the page has come to that.
 */
function useLoad({ article, articleId, getArticle, isCurrentScreen, openViaDeeplink }: ArticleDetailProps) {
  const [hasBegun, setHasBegun] = useState(false);
  const isFreshWanted = useRef(Boolean(openViaDeeplink));
  const isBodyMissing = !article.hasDetail && !article.fetched;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a failed load isn't repeated while the page stays in view
  useEffect(() => {
    if (!isCurrentScreen) return;
    if (isBodyMissing || isFreshWanted.current) getArticle(articleId);
    isFreshWanted.current = false;
    setHasBegun(true);
  }, [isCurrentScreen]);
  return hasBegun;
}

/** The page of one article: what is known of it at once, the rest as soon as it has come. */
export const ArticleDetail = memo(function ArticleDetail(
  props: ArticleDetailProps & { ref?: Ref<ArticleDetailHandle> },
) {
  const { article, articleId, getArticle, isLoading, knownArticle } = props;
  // One object for the life of the page: blocks aren't drawn anew for it.
  const [callbacks] = useState<ArticleContentCallbacks>(props);
  const { appConfig } = useAppContext();
  const isOffline = useAppSelector(isInternetReachableSelector) === false;
  const style = useThemeStyle(articlePageStyle);
  const { spinner } = useThemeStyle(refreshStyle);
  const listRef = useRef<FlatList<ArticleRow>>(null);
  const serviceCards = useRef<ServiceConnectWidgetHandle>(null);
  const commentPreview = useRef<CommentPreviewHandle>(null);
  const hasBegun = useLoad(props);

  const phase = getPhase(props);
  const shown = article.hasDetail ? article : (knownArticle ?? article);
  const pinnedVideo = props.enableVideoStickyInArticle ? getPinnableVideo(shown) : undefined;
  const isTopVideoPinned = pinnedVideo !== undefined;

  const { hotlineEntrance, isReactionEnable, relatedArticlesFromApi } = props;
  const adInterval = appConfig.articleAdInfiniteInterval || DEFAULT_AD_INTERVAL;
  const hasHotlineBanner = hotlineEntrance.isEnabled === true;
  const rows = useMemo(() => {
    if (phase === 'missing') return [];
    const settings = { adInterval, hasHotlineBanner, hasReactions: isReactionEnable, isTopVideoPinned };
    if (phase === 'loaded') return getArticleRows(shown, relatedArticlesFromApi, settings);
    return shown.title ? getPreviewRows(shown, isTopVideoPinned) : [];
  }, [
    phase,
    shown,
    relatedArticlesFromApi,
    adInterval,
    hasHotlineBanner,
    isReactionEnable,
    isTopVideoPinned,
  ]);

  const inView = useRowsInView(rows, phase === 'loaded', callbacks, () =>
    props.getRelatedArticles(articleId),
  );

  // Another article's request may have taken the place of this one's.
  const { isCurrentScreen } = props;
  const hasRelated = relatedArticlesFromApi.length > 0;
  useEffect(() => {
    if (isCurrentScreen && !hasRelated) inView.repeatRelatedRequest();
  }, [isCurrentScreen, hasRelated, inView]);

  const [refreshing, setRefreshing] = useState(false);
  useEffect(() => {
    if (!refreshing) return undefined;
    const timer = setTimeout(() => {
      setRefreshing(false);
      listRef.current?.scrollToOffset({ offset: 0, animated: true });
    }, REFRESH_SPINNER_MS);
    return () => clearTimeout(timer);
  }, [refreshing]);
  const updateServiceWidget = () =>
    serviceCards.current?.updateWidget(articleId, ServiceWidgetSourceType.ARTICLE);
  const onCardsMoved = () => serviceCards.current?.onMoved();
  const refreshCommentPreview = () => commentPreview.current?.onHandleCommentRequest(true);
  const pullToRefresh = () => {
    inView.forgetRelatedRequest();
    getArticle(articleId);
    updateServiceWidget();
    refreshCommentPreview();
    setRefreshing(true);
    TTSPlayer.stop(false);
  };

  useImperativeHandle(props.ref, () => ({
    pauseVideo: ZeloVideoViewManager.pause,
    updateServiceWidget,
    refreshCommentPreview,
  }));

  // A load that was cancelled or has failed leaves the article marked as fetching, also for the next page of it.
  const hasFailed = hasBegun && article.fetching === true && !isLoading;
  const outlook = isOffline ? 'offline' : hasFailed ? 'failed' : 'loading';
  // The article tells which ad comes before its video. Without it the video plays as it is, also during a retry.
  const [isVideoReady, setIsVideoReady] = useState(false);
  if (!isVideoReady && (article.hasDetail || outlook !== 'loading')) setIsVideoReady(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsVideoReady(true), VIDEO_WAIT_MS);
    return () => clearTimeout(timer);
  }, []);
  // Not built anew for what changes in the list alone: every row draws with it.
  const page = useMemo<ArticlePage>(
    () => ({
      ...props,
      article: shown,
      callbacks,
      isTopVideoPinned,
      canPlayVideo: props.isCurrentScreen && props.canShowArticleContent && isVideoReady,
      toggleTopVideoPinned: () => callbacks.onVideoPinnedPressed(!isTopVideoPinned),
      outlook,
      commentPreview,
      serviceCards,
      retry: () => props.getArticle(props.articleId),
    }),
    [props, callbacks, isVideoReady, shown, isTopVideoPinned, outlook],
  );

  return (
    <ArticlePageContext value={page}>
      <RowsInViewContext value={inView.rows}>
        <View style={style.screen}>
          {pinnedVideo && (
            <ContentBoundary content={pinnedVideo}>
              <TopVideo video={pinnedVideo} rowKey="top" />
            </ContentBoundary>
          )}
          <FlatList
            ref={listRef}
            data={rows}
            renderItem={drawRow}
            keyExtractor={keyOf}
            initialNumToRender={ROWS_DRAWN_AT_FIRST}
            windowSize={KEPT_SCREENS}
            overScrollMode="never"
            removeClippedSubviews={false}
            onViewableItemsChanged={inView.onViewableItemsChanged}
            onScroll={onCardsMoved}
            onContentSizeChange={onCardsMoved}
            onLayout={onCardsMoved}
            contentContainerStyle={rows.length === 0 && style.fill}
            ListEmptyComponent={phase === 'missing' ? NoSuchArticle : PendingArticle}
            ListFooterComponent={phase === 'loaded' ? <View style={style.footer} /> : undefined}
            refreshControl={
              <RefreshControl
                refreshing={refreshing}
                onRefresh={pullToRefresh}
                colors={[spinner.color]}
                progressBackgroundColor={spinner.backgroundColor}
              />
            }
          />
        </View>
      </RowsInViewContext>
    </ArticlePageContext>
  );
});
