/*
 * Shows one picture of a story on a black screen, where it can be zoomed, swiped away, shared and
 * reacted to. `PhotoStoryDetail` checks that the route brought a picture and goes back if not;
 * `Picture` does the rest with parameters it can rely on. The size of the picture and the room
 * left by header, insets and text go to `ZoomableView`, and loading the picture unlocks the zoom.
 * The text, the action bar and the toasts lie in one block over the bottom edge.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useState } from 'react';
import { Image, StatusBar, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import {
  trackGalleryImageView,
  trackGalleryPageView,
  trackGalleryScreenView,
} from '../../article/renderObjects/galleryTracking';
import {
  getMediaAttr,
  getPortaitDimensions,
  MediaSize,
  PHOTOSTORY_SUBVIEW,
} from '../../article/renderObjects/mediaImages';
import { HeaderLeft } from '../../design/header/HeaderLeft';
import { darkColor, lightColor } from '../../design/kit';
import { Metrics } from '../../design/styles/Metrics';
import { useContentSize } from '../../design/styles/useContentSize';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { Images } from '../../Images/images';
import type { RouteParams } from '../../shell/navigation/routeParams';
import { onPressShareButton } from '../lcsBar/barActions';
import type { LCSBarStyle } from '../lcsBar/lcsBarStyle';
import { ProgressiveImage } from '../ProgressiveImage';
import { ExpandableTextView } from './ExpandableTextView';
import { StoryLCSBar, StoryReactions } from './StoryLCSBar';
import { ZoomableView } from './ZoomableView';

/**
 * Applies only once the picture has loaded; until then the limit is 1.
 */
const MAX_SCALE = 10;

/** Lifts a picture above the text at the bottom, a tall one less. */
function getBottomAllowance(height: number, windowHeight: number): number {
  // In a window 800 high, a picture of 700 (0.875) leaves 70, one of 560 (0.7) leaves 84 and one
  // of 400 (0.5) leaves 80. Ratios of exactly 0.85 and 0.6 fall into the lower step.
  const ratio = height / windowHeight;
  if (ratio > 0.85) return height * 0.1;
  return height * (ratio > 0.6 ? 0.15 : 0.2);
}

/** One picture on black, to look at closely. */
export function PhotoStoryDetail() {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<Pick<RouteParams, 'PhotoStoryDetail'>, 'PhotoStoryDetail'>>();
  // A link may name the route, and brings no picture.
  const hasPicture = Boolean(params?.imageItem);
  // Going back changes the navigator's state, so it waits for an effect instead of happening while
  // drawing.
  useEffect(() => {
    if (!hasPicture) navigation.goBack();
  }, [hasPicture, navigation]);
  return hasPicture ? <Picture params={params} /> : null;
}

/**
 * A component of its own because it reads `imageItem` before its hooks run, which would fail on a
 * route without a picture.
 */
function Picture({ params }: { params: RouteParams['PhotoStoryDetail'] }) {
  const navigation = useNavigation();
  const { article, issue, imageItem, index, numberOfItems, showLCSBar = true } = params;
  const { caption, imageUrl, mediaId } = imageItem;
  const insets = useSafeAreaInsets();
  const window = useWindowDimensions();
  // Set by the `onLoad` of the picture; it removes the placeholder and raises the zoom limit.
  const [isLoaded, setIsLoaded] = useState(false);
  const [isReactionBarOpen, setIsReactionBarOpen] = useState(false);
  // Serves twice, as the content size that `ZoomableView` works with and as the drawn size of the
  // image, so the two must stay the same value.
  const picture = getPortaitDimensions(imageItem, useContentSize());
  // Full width, but in height only what insets, header and the allowance for the text leave over.
  const area = {
    width: window.width,
    height:
      window.height -
      insets.top -
      insets.bottom -
      Metrics.navBarHeight -
      getBottomAllowance(picture.height, window.height),
  };
  // Without it neither the action bar nor the reactions appear. The text below still gets
  // `article`, so hiding the bar does not remove the details.
  const barArticle = showLCSBar ? article : undefined;

  const trackClick = (button: string) =>
    Tracker.trackEvent(EVT_CATEGORY.ALBUM_VIEW, EVT_ACTION.CLICK, {
      article_id: article?.articleId,
      button,
      media_id: mediaId,
    });

  // A layout effect sets the black header before the screen is painted, so the default one does
  // not show first. The dependencies renew `close`, which would otherwise report an older picture.
  useLayoutEffect(() => {
    const close = () => {
      navigation.goBack();
      Tracker.trackEvent(EVT_CATEGORY.ALBUM_VIEW, EVT_ACTION.ALBUM_VIEW_TAP_CLOSE, {
        article_id: article?.articleId,
        button: 'image_close',
        issue_id: issue && String(issue.issueId),
        media_id: mediaId,
      });
    };
    navigation.setOptions({
      title: '',
      headerStyle: { backgroundColor: 'black', borderBottomWidth: 0 },
      headerLeft: () => <HeaderLeft iconSource={Images.icoBack} onPress={close} tintColor="white" />,
    });
  }, [article, issue, mediaId, navigation]);

  // Reports the screen, the picture and the page view together, on opening and again if the route
  // brings another picture or story.
  useEffect(() => {
    trackGalleryScreenView(PHOTOSTORY_SUBVIEW.SINGLEVIEW, index, article, issue);
    trackGalleryImageView(mediaId, article, issue);
    trackGalleryPageView(PHOTOSTORY_SUBVIEW.SINGLEVIEW, article, issue);
  }, [article, index, issue, mediaId]);

  // The bottom block is `box-none`: its empty parts let touches through to the picture, while its
  // buttons still work. The first picture tells about the article instead of its caption. Sharing
  // passes no image, so the link gets the ordinary tracking, and the click is reported only from
  // the callback of the share. `ProgressiveImage` gets a W480 address for the thumbnail beside the
  // W800 one.
  return (
    <View style={style.screen}>
      <StatusBar backgroundColor="black" barStyle="light-content" />
      <ZoomableView
        area={area}
        content={picture}
        maxScale={isLoaded ? MAX_SCALE : 1}
        onSwipeDown={() => navigation.goBack()}
      >
        {!isLoaded && (
          <View style={[StyleSheet.absoluteFill, style.placeholder]}>
            <Image source={Images.thumbPlaceHolder_l} />
          </View>
        )}
        <ProgressiveImage
          uri={getMediaAttr(imageUrl, MediaSize.W800).src}
          thumbnailUri={getMediaAttr(imageUrl, MediaSize.W480).src}
          style={picture}
          onLoad={() => setIsLoaded(true)}
        />
      </ZoomableView>
      <View pointerEvents="box-none" style={[style.bottom, { bottom: insets.bottom }]}>
        <ExpandableTextView
          caption={caption}
          data={article}
          index={index}
          numberOfItems={numberOfItems}
          numberOfLines={3}
          showTitle={index === 0}
          containerStyle={style.text}
          textStyle={style.white}
          iconStyle={style.whiteIcon}
        />
        {barArticle && (
          <StoryLCSBar
            article={barArticle}
            lcsBarStyle={darkBar}
            onOpenReactions={() => setIsReactionBarOpen(true)}
            onPressBookmark={() => trackClick('single_bookmark')}
            onPressComment={() => trackClick('single_comment')}
            onPressShare={() =>
              onPressShareButton(article, undefined, { mediaId }, () => trackClick('single_share'))
            }
          />
        )}
        <ToastrBar containerStyle={style.toasts} />
      </View>
      {barArticle && isReactionBarOpen && (
        <StoryReactions
          article={barArticle}
          bottom={insets.bottom}
          isDark
          onClose={() => setIsReactionBarOpen(false)}
        />
      )}
    </View>
  );
}

const white = 'white';
/**
 * Takes its colours from the dark palette whatever the theme, since the screen stays black. Being
 * made once, it is the same object at each drawing.
 */
const darkBar: LCSBarStyle = {
  innerContainer: { backgroundColor: 'black', borderTopColor: darkColor.stroke.S1 },
  button: { tintColor: white },
  highlightStyle: { tintColor: darkColor.button.P1 },
  countBadgeBackground: { backgroundColor: darkColor.background.L5 },
  countBadgeText: { color: white },
  inputContainer: { backgroundColor: darkColor.background.L2, borderColor: darkColor.typographyAndIcon.S1 },
  inputPlaceholder: { color: darkColor.typographyAndIcon.P2 },
  shareButton: { backgroundColor: darkColor.button.P1 },
};

/**
 * Needs no theme, for the same reason as the bar. The `100%` of `toasts` is measured on the bottom
 * block, so a toast sits on its upper edge however tall the text grows.
 */
const style = StyleSheet.create({
  // Above the text: without a network one stays for long.
  toasts: { bottom: '100%' },
  screen: { flex: 1, backgroundColor: 'black' },
  placeholder: { alignItems: 'center', justifyContent: 'center' },
  bottom: { position: 'absolute', right: 0, left: 0 },
  text: { backgroundColor: lightColor.typographyAndIcon.P2 },
  white: { color: white },
  whiteIcon: { tintColor: white },
});
