/*
 * Draws a photo story as one FlatList of media, ads, a heading and related articles. The props
 * become `rows`, and the rows become `layouts`, which hold one entry per row in the same order and
 * serve both the list and each scroll to a picture. Media cards register a handle under their
 * picture's original index, and through it the list makes them blink or tells them whether they
 * are in view. What comes into view runs through `followView` to the tracking, the shortcut button
 * and the parent.
 */
import { useNavigation } from '@react-navigation/native';
import {
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import {
  ActivityIndicator,
  FlatList,
  Image,
  type ListRenderItem,
  StyleSheet,
  Text,
  View,
  type ViewToken,
} from 'react-native';
import { defaultAdConfig } from '../../ads/adConfig';
import { BannerAd } from '../../ads/BannerAd';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { trackArticleDetailData } from '../../analytics/payloads';
import { Tracker } from '../../analytics/Tracker';
import { getArticleLevel } from '../../article/articleRoutes';
import type { ArticleEntry } from '../../article/articleState';
import { BackToHomeShortCutButton } from '../../article/headerButtons/BackToHomeShortCutButton';
import type { RelatedFeedItem } from '../../article/renderObjects/articleRenderObject';
import {
  trackGalleryImageView,
  trackGalleryPageView,
  trackGalleryScreenView,
} from '../../article/renderObjects/galleryTracking';
import { getMediaImageUrl, MediaSize, PHOTOSTORY_SUBVIEW } from '../../article/renderObjects/mediaImages';
import type { AllSegments } from '../../Config/appSelectors';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { useContentSize } from '../../design/styles/useContentSize';
import { ContentBoundary } from '../../design/widgets/ContentBoundary';
import { Images } from '../../Images/images';
import { NormalImageItem } from '../../lists/cards/normalItem/NormalImageItem';
import { ArticleContentType } from '../../lists/listTypes';
import { t } from '../../localisation/i18n';
import { useAppContext } from '../../shell/context/AppContext';
import { pushAction } from '../../shell/navigation/navigation';
import { useAppSelector } from '../../shell/store/hooks';
import type { IssueRecord } from '../issueRecord';
import { type MediaCardHandle, PhotoStoryMediaCard } from './PhotoStoryMediaCard';
import {
  findNamedMedia,
  getCaption,
  getMediaId,
  isVideoMedia,
  type PhotoStoryMedia,
} from './photoStoryMedia';
import {
  getRowGap,
  getRowLayouts,
  getWaterfallRows,
  HEADING_HEIGHT,
  INFO_CAPTION_HEIGHT,
  type WaterfallAd,
  type WaterfallRow,
} from './photoStoryRows';
import { placeholderTint } from './placeholderTint';

export interface WaterfallHandle {
  /** Brings a picture to the middle of the screen and marks it. */
  scrollTo(originalIndex: number): void;
}

interface PhotoStoryWaterfallListProps {
  ref?: Ref<WaterfallHandle>;
  accountId?: string;
  adSegments?: AllSegments;
  article?: ArticleEntry;
  issue?: IssueRecord;
  imageItems: PhotoStoryMedia[];
  /** The picture to open at. */
  initialMedia?: string | number;
  /**
   * While this is empty, reaching the end may ask the parent for articles; once it holds some, no
   * request is made.
   */
  relatedArticles: readonly RelatedFeedItem[];
  shouldFetchRelatedArticles?: boolean;
  onReachEndCallback: () => void;
  /**
   * Gets the first media that has just come into view, or undefined when the change brought only
   * other rows or only took rows away.
   */
  onViewableItemsChangedCallback: (media?: PhotoStoryMedia) => void;
}

/**
 * Half of a row must stay visible for half a second before it counts as seen, so rows flung past
 * are not tracked.
 */
const VIEWABILITY = { itemVisiblePercentThreshold: 50, minimumViewTime: 500 };
const BLINK_DELAY_MS = 500;
/** Screens of rows kept drawn, the one in view in their middle. */
const WINDOW_SIZE = 5;
const SHORTCUT_GAP = 25;

/**
 * Keys are positions, so when a row is inserted the cells after it are reused for other rows. The
 * card map keeps up because React calls a changed ref callback first with null and then with the
 * card.
 */
const rowKey = (_row: WaterfallRow, index: number) => String(index);

/** Every picture and video of a story one under the other, ads between them and related articles at the end. */
export function PhotoStoryWaterfallList(props: PhotoStoryWaterfallListProps) {
  const {
    accountId,
    adSegments,
    article,
    issue,
    imageItems,
    initialMedia,
    relatedArticles,
    shouldFetchRelatedArticles = true,
  } = props;
  const navigation = useNavigation();
  const { style } = useAppDesign(createStyle);
  const { adConfig } = useAppContext();
  const hasRelatedFailed = useAppSelector((state) => state.article.relatedError !== null);
  // Drives the spinner in the heading. It stops on an error or once the article has a related
  // list, even an empty one; an undefined article counts as still waiting.
  const mayRelatedCome = !hasRelatedFailed && article?.relatedArticlesFromApi === undefined;
  const list = useRef<FlatList<WaterfallRow>>(null);
  // Keyed by `media.index` and not by row number, because ads between the pictures shift the rows.
  const cards = useRef(new Map<number, MediaCardHandle>()).current;
  const [isShortcutShown, setIsShortcutShown] = useState(false);

  const hasArticle = article !== undefined;
  // Ads are shown unless the issue or the article says exactly true; a missing flag allows them.
  const hasAds = issue?.blockAd !== true && article?.blockAd !== true;
  const plan = adConfig.PHOTO_STORY_WATERFALL;
  // Kept between renders because a new object here would rebuild the rows, then the layouts, and
  // run the layout effect below. A plan without its own ads borrows the default ones, and
  // undefined means a list without ads.
  const adPlan = useMemo(
    () => (hasAds ? { ...plan, ads: plan.ads ?? defaultAdConfig.PHOTO_STORY_WATERFALL.ads } : undefined),
    [hasAds, plan],
  );
  const rows = useMemo(
    () =>
      getWaterfallRows({
        media: imageItems,
        hasArticle,
        adPlan,
        relatedArticles,
        hasRelatedArticles: shouldFetchRelatedArticles,
      }),
    [adPlan, hasArticle, imageItems, relatedArticles, shouldFetchRelatedArticles],
  );
  const { width, height } = useContentSize();
  // Starts as an estimate and is replaced when a media card reports the measured height through
  // `onInfoHeight`, which moves the rows by way of `layouts`.
  const [infoHeight, setInfoHeight] = useState(INFO_CAPTION_HEIGHT);
  const layouts = useMemo(
    () => getRowLayouts(rows, { width, height }, infoHeight),
    [rows, width, height, infoHeight],
  );
  // Turns a picture's original index into its row, or -1 when no row has it. With the rows picture
  // 0, picture 1, ad, picture 2, looking for picture 2 gives row 3.
  const findRow = (originalIndex: number) =>
    rows.findIndex((row) => row.type === 'media' && row.media.index === originalIndex);

  // A ref and not state, since it changes with the scroll events and nothing drawn depends on it.
  const scrollOffset = useRef(0);
  const drawnLayouts = useRef(layouts);
  // In another window, or once the article's text is measured, rows stand elsewhere: the one in view stays there.
  useLayoutEffect(() => {
    const before = drawnLayouts.current;
    drawnLayouts.current = layouts;
    const offset = scrollOffset.current;
    // The last row that starts at or above the offset is the one at the top edge of the screen.
    // This relies on the layouts being in ascending order.
    const row = before.findLast((layout) => layout.offset <= offset);
    // With another number of rows, the same index may name a different row, so the offset is left
    // alone.
    if (!row || before.length !== layouts.length) return;
    const { length, offset: start } = layouts[row.index];
    // Keeps the same fraction of the row above the top edge. At offset 1100, in a row that began
    // at 1000 and was 400 long, a quarter has passed; if the row now starts at 1500 and is 600
    // long, the list goes to 1650.
    const kept = start + ((offset - row.offset) / row.length) * length;
    if (kept !== offset) list.current?.scrollToOffset({ offset: kept, animated: false });
  }, [layouts]);

  useEffect(() => {
    trackGalleryPageView(PHOTOSTORY_SUBVIEW.PHOTOVIEW, article, issue);
  }, [article, issue]);

  // The handle is looked up when the timer fires, not when it is set, so a card that is drawn
  // during the scroll is still found. A card that is not drawn by then is passed over.
  const mark = useCallback(
    (originalIndex: number) => setTimeout(() => cards.get(originalIndex)?.blink(), BLINK_DELAY_MS),
    [cards],
  );
  // Has no dependency list, so the handle is renewed with each render and `findRow` searches the
  // current rows.
  useImperativeHandle(props.ref, () => ({
    scrollTo(originalIndex) {
      const index = findRow(originalIndex);
      // An unknown picture is ignored, because `scrollToIndex` throws for an index out of range.
      if (index < 0) return;
      // Can reach a row that was not drawn yet, because `getItemLayout` gives its place without
      // measuring.
      list.current?.scrollToIndex({ index, animated: true, viewPosition: 0.5 });
      mark(originalIndex);
    },
  }));

  // An original index like those in `media.index`, negative when the picture asked for is not
  // among the items.
  const firstIndex = findNamedMedia(imageItems, initialMedia);
  useEffect(() => {
    if (firstIndex >= 0) mark(firstIndex);
  }, [firstIndex, mark]);

  // `onEndReached` can fire again as the content changes length. This flag limits the parent to
  // one request for as long as the component is mounted.
  const hasAskedForRelated = useRef(false);
  const reachEnd = () => {
    if (!shouldFetchRelatedArticles || relatedArticles.length > 0 || hasAskedForRelated.current) return;
    hasAskedForRelated.current = true;
    props.onReachEndCallback();
  };

  // The index is used as a position in `imageItems`. A missing entry or a video returns early, so
  // it neither navigates nor tracks a click.
  const openImage = useCallback(
    (originalIndex: number) => {
      const media = imageItems[originalIndex];
      if (!media || isVideoMedia(media)) return;
      const mediaId = String(getMediaId(media));
      // The picture's size falls back from the original to the plain one and then to 0, so the
      // detail screen gets a number in each case.
      navigation.dispatch(
        pushAction('PhotoStoryDetail', {
          article,
          issue,
          index: media.index,
          numberOfItems: imageItems.length,
          showLCSBar: issue === undefined,
          imageItem: {
            caption: getCaption(media),
            height: media.originalHeight ?? media.height ?? 0,
            width: media.originalWidth ?? media.width ?? 0,
            imageUrl: media.cdnUrl ?? '',
            mediaId,
          },
        }),
      );
      Tracker.trackEvent(EVT_CATEGORY.ALBUM_VIEW, EVT_ACTION.CLICK, {
        article_id: article?.articleId,
        button: 'image_click',
        issue_id: issue?.issueId,
        media_id: mediaId,
      });
    },
    [article, imageItems, issue, navigation],
  );

  // `changed` holds the rows that came or went since the last call, `viewable` all those in view
  // now.
  function followView(
    changed: readonly ViewToken<WaterfallRow>[],
    viewable: readonly ViewToken<WaterfallRow>[],
  ) {
    // Runs before the early return below, so that the last card to leave the view is still told
    // so.
    for (const { item, isViewable } of changed) {
      if (item.type === 'media') cards.get(item.media.index)?.setInView(isViewable);
    }
    // With nothing in view, the shortcut button and the parent keep what they were last given.
    if (viewable.length === 0) return;
    // Rows that merely stay in view are not in `changed`, so they are tracked once per appearance;
    // scrolling away and back counts again.
    const shown = changed.filter(({ isViewable }) => isViewable);
    for (const { item, index } of shown) {
      if (item.type === 'media') {
        trackGalleryScreenView(PHOTOSTORY_SUBVIEW.PHOTOVIEW, index ?? 0, article, issue);
        trackGalleryImageView(getMediaId(item.media) ?? '', article, issue);
      } else if (item.type === 'article') {
        const { data, source } = item.item;
        Tracker.trackEvent(
          EVT_CATEGORY.RELATED_ARTICLE_LIST,
          EVT_ACTION.REACH,
          trackArticleDetailData(accountId, data, source, index ?? 0, relatedArticles.length, { navigation }),
        );
      }
    }
    // Asks `viewable` and not `changed`, or the button would vanish while an article simply stays
    // in view.
    setIsShortcutShown(viewable.some(({ item }) => item.type === 'article'));
    // The type is tested again on the next line because `find` does not narrow the row type for
    // TypeScript.
    const firstShown = shown.find(({ item }) => item.type === 'media')?.item;
    props.onViewableItemsChangedCallback(firstShown?.type === 'media' ? firstShown.media : undefined);
  }
  // The list keeps the function that it was first given.
  const latestFollowView = useRef(followView);
  // Renewed after every render, so the fixed callback below works with the current article, issue
  // and related articles.
  useEffect(() => {
    latestFollowView.current = followView;
  });
  // FlatList does not allow these pairs to change after it is mounted, so state creates them once
  // and the callback goes through the ref.
  const [viewabilityPairs] = useState(() => [
    {
      viewabilityConfig: VIEWABILITY,
      onViewableItemsChanged: (tokens: {
        changed: ViewToken<WaterfallRow>[];
        viewableItems: ViewToken<WaterfallRow>[];
      }) => latestFollowView.current(tokens.changed, tokens.viewableItems),
    },
  ]);

  const drawContent = (row: WaterfallRow, index: number) => {
    switch (row.type) {
      case 'media':
        return (
          <PhotoStoryMediaCard
            ref={(card: MediaCardHandle | null) => {
              // React passes null when the card goes away; deleting it then keeps handles of
              // unmounted cards out of the map.
              if (card) cards.set(row.media.index, card);
              else cards.delete(row.media.index);
            }}
            data={article}
            index={index}
            item={row.media}
            numberOfItems={imageItems.length}
            showAdvertisement={hasAds}
            onPressImage={openImage}
            onInfoHeight={setInfoHeight}
          />
        );
      case 'ad':
        return <WaterfallAdBox ad={row.ad} {...{ adSegments, article, issue }} />;
      case 'heading':
        // The row keeps its fixed height even with neither text nor spinner in it, so the rows
        // below do not move when the articles come.
        return (
          <View style={style.heading}>
            {relatedArticles.length > 0 && (
              <Text accessibilityRole="header" allowFontScaling={false} style={style.headingText}>
                {t('suggestArticles')}
              </Text>
            )}
            {mayRelatedCome && <ActivityIndicator size="large" />}
          </View>
        );
      case 'article':
        return <RelatedArticleRow item={row.item} index={index} />;
    }
  };
  // The gap is padding inside the cell, so it belongs to the height that the row's layout has to
  // state.
  const drawRow: ListRenderItem<WaterfallRow> = ({ item, index }) => (
    <View style={{ paddingTop: getRowGap(item) }}>
      <ContentBoundary content={item}>{drawContent(item, index)}</ContentBoundary>
    </View>
  );

  // FlatList applies `initialScrollIndex` only as it mounts, which is why its key goes from false
  // to true when the first media come. For an unknown picture `findRow` gives -1, which is raised
  // to 0, so the story opens at its top.
  return (
    <View style={style.container}>
      <FlatList
        // A story that arrives late still opens at the picture that was asked for.
        key={String(imageItems.length > 0)}
        ref={list}
        data={rows}
        renderItem={drawRow}
        keyExtractor={rowKey}
        getItemLayout={(_rows, index) => layouts[index]}
        initialScrollIndex={Math.max(0, findRow(firstIndex))}
        initialNumToRender={2}
        windowSize={WINDOW_SIZE}
        viewabilityConfigCallbackPairs={viewabilityPairs}
        onScroll={({ nativeEvent }) => {
          scrollOffset.current = nativeEvent.contentOffset.y;
        }}
        scrollEventThrottle={16}
        onEndReached={reachEnd}
        onEndReachedThreshold={0.5}
        ListFooterComponent={<View style={style.footer} />}
      />
      <BackToHomeShortCutButton
        isShow={isShortcutShown}
        navigation={navigation}
        style={style.shortcut}
        onPress={() =>
          Tracker.trackEvent(EVT_CATEGORY.ALBUM_VIEW, EVT_ACTION.CLICK, {
            article_id: article?.articleId,
            article_level: getArticleLevel({ navigation }),
            button: EVT_ACTION.BACK_TO_ARTICLE_LIST,
            category: article?.mainCategory ?? issue?.zonePublishName ?? '',
            issue_id: String(issue?.issueId ?? ''),
          })
        }
      />
    </View>
  );
}

interface WaterfallAdBoxProps {
  ad: WaterfallAd;
  adSegments?: AllSegments;
  article?: ArticleEntry;
  issue?: IssueRecord;
}

/** As big as its largest ad, so that the pictures below keep their place when one comes. */
function WaterfallAdBox({ ad, adSegments, article, issue }: WaterfallAdBoxProps) {
  const { spacing, style } = useAppDesign(createStyle);
  // The placeholder comes first and fills the box, so the banner is drawn over it. What exceeds
  // the box is cut off by its style.
  return (
    <View style={[style.ad, { width: ad.maxWidth, height: ad.maxHeight + spacing.l }]}>
      <View style={[StyleSheet.absoluteFill, style.adPlaceholder]}>
        <Image source={Images.thumbPlaceHolder_square} style={style.adPicture} />
      </View>
      <BannerAd
        adTag={ad.adTag}
        parentAdUnits={ad.parentAdUnits}
        sizes={ad.sizes}
        isAdjustable
        adSegments={adSegments}
        articleId={article && Number(article.articleId)}
        categories={article?.categories ?? issue?.zonePublishName ?? []}
        issueId={issue?.issueId}
        mainCategoryId={article?.mainCategoryId}
        tags={article?.tags ?? []}
      />
    </View>
  );
}

/**
 * `index` is the row in the whole list, pictures and ads included, not the place among the related
 * articles. Only the article's id goes to the next screen.
 */
function RelatedArticleRow({ item: { data }, index }: { item: RelatedFeedItem; index: number }) {
  const navigation = useNavigation();
  return (
    <NormalImageItem
      title={data.title}
      publishTime={data.publishTime}
      mainCategory={data.mainCategory}
      mainCategoryId={data.mainCategoryId}
      imageUri={getMediaImageUrl(data.originalImage ?? data.mainImage, MediaSize.W320)}
      imageCount={data.imageCount}
      showImageCountBadge={data.contentType === ArticleContentType.PHOTOSTORY}
      duration={data.video?.duration}
      isFeatured={data.isFeatured === 1}
      isSponsored={data.isSponsored === 1}
      listIndex={index}
      hasSeparator
      showFooter
      testIdScreenName="photo-story-list-related"
      onPressItem={() =>
        navigation.dispatch(pushAction('ArticleDetail', { articleId: String(data.articleId) }))
      }
    />
  );
}

/**
 * Shared by the list and the ad box. The heading takes its height from the module that computes
 * the layouts; if the two differed, every row after it would be drawn away from its computed
 * place.
 */
const createStyle = ({ spacing, theme, typography }: AppDesign) =>
  StyleSheet.create({
    container: { flex: 1, backgroundColor: theme.colors.background.L0 },
    footer: { height: 100 },
    heading: { height: HEADING_HEIGHT, justifyContent: 'center', paddingHorizontal: spacing.m },
    headingText: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.title.H5,
      color: theme.colors.typographyAndIcon.P1,
    },
    ad: {
      alignSelf: 'center',
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      backgroundColor: theme.colors.stroke.S1,
    },
    adPlaceholder: { alignItems: 'center', justifyContent: 'center' },
    adPicture: { width: 120, height: 120, resizeMode: 'contain', tintColor: placeholderTint(theme) },
    shortcut: { position: 'absolute', bottom: SHORTCUT_GAP, alignSelf: 'center' },
  });
