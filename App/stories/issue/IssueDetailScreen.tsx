/*
 * Runs the detail page of an issue: it reads the id from the route, loads the issue, and shows a
 * skeleton until the issue is loaded, the app-open wrapper allows content and the interstitial
 * step has ended. If the load fails, the reader is offline or the id is unusable, a notice takes
 * the skeleton's place. Beside that, effects set the header, listen for screen captures, report
 * the view, write the reading history and follow a link to a single picture. Refs remember what
 * has already been done, so that later renders don't repeat it.
 */
import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import {
  InterstitialAdTypeOptions,
  requestAdWithType,
  setIssueDetailAdDismissCallBack,
} from '../../ads/interstitials';
import { type AppOpenAdProps, withAppOpenAd } from '../../ads/withAppOpenAd';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { APP_GTM_EVENT } from '../../analytics/gtmEvents';
import { screenNames } from '../../analytics/screenNames';
import { Tracker } from '../../analytics/Tracker';
import { NoSuchArticle } from '../../article/headerPieces/NoSuchArticle';
import { getIssueUrlById } from '../../article/renderObjects/feedItems';
import { ScreenCaptureHelper } from '../../article/screenCapture/ScreenCaptureHelper';
import { bucketIdSelector } from '../../Config/appSelectors';
import { HeaderLeft } from '../../design/header/HeaderLeft';
import { IssueDetailSkeleton } from '../../design/skeletons/IssueDetailSkeleton';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { LoadNotice } from '../../design/widgets/LoadNotice';
import type { ShareButtonRef } from '../../design/widgets/ShareButton';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { addBrowsingHistory } from '../../personal/browsingHistoryState';
import { useAppContext } from '../../shell/context/AppContext';
import { updateInternalDeepLink } from '../../shell/deepLink/deepLinkState';
import { shouldIssuePageSplashBeDisplay } from '../../shell/deepLink/linkOrigin';
import { pushAction } from '../../shell/navigation/navigation';
import type { RouteParams } from '../../shell/navigation/routeParams';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { type IssueRecord, toIssueId } from '../issueRecord';
import { Issue } from './Issue';
import { IssueHeaderButtons } from './IssueHeaderButtons';
import { trackIssueClick } from './issueEvents';
import { useIssue } from './useIssue';
import { useZonePromptMessage } from './useZonePromptMessage';

type IssueRoute = RouteProp<Pick<RouteParams, 'IssueDetail'>, 'IssueDetail'>;

/**
 * Reports one view in three forms: a screen view, a tag manager event and a category event. The
 * screen name is built from the id and title, so issue 7 titled Harbour ends in /7/Harbour, which
 * is why the caller waits for a title. The trackingData goes with the screen view only.
 */
function trackPageView(
  { issueId, title }: IssueRecord,
  trackingData: Readonly<Record<string, unknown>> = {},
) {
  const name = screenNames.ISSUE_DETAIL;
  Tracker.trackScreenView(`${name}/${issueId}/${title}`, trackingData);
  Tracker.trackGtmEvent(APP_GTM_EVENT.PAGE_VIEW, { ContentID: issueId, Content: title, ContentType: name });
  Tracker.trackEvent(EVT_CATEGORY.ISSUE_PAGE, EVT_ACTION.VIEW, { issue_id: issueId, list_type: 'home' });
}

/** Holds the content back while a full-screen ad comes before it. */
function useInterstitial(issue: IssueRecord | undefined, route: IssueRoute): boolean {
  // Nothing sets this back to false, so content that has been released stays visible when the
  // issue changes or loads again.
  const [hasEnded, setHasEnded] = useState(false);
  // Keeps the route of the first render, as the decision rests on how the screen was reached. New
  // params on the same screen therefore don't run the effect again.
  const origin = useRef(route);
  // The effect depends on these plain values and not on the issue object, since a reload can bring
  // a new object with equal values.
  const { issueId, blockAd, zoneId } = issue ?? {};
  // An issue that loads again under its ad asks for no other.
  useEffect(() => {
    // Until an issue has loaded no ad is requested, and hasEnded stays false, so the content waits
    // too.
    if (issueId === undefined) return undefined;
    const end = () => setHasEnded(true);
    // With ads blocked, or an origin that calls for no splash, no dismissal will follow, so the
    // content is released at once.
    if (blockAd === true || !shouldIssuePageSplashBeDisplay(origin.current)) {
      end();
      return undefined;
    }
    // The zoneId key is left out when the issue has none, because String(undefined) would send the
    // word undefined as a zone.
    const isRequested = requestAdWithType(InterstitialAdTypeOptions.IssuePage, {
      issueId,
      ...(zoneId !== undefined && { zoneId: String(zoneId) }),
    });
    // After a successful request the dismissal of the ad releases the content, and whatever the
    // setter returns serves as the cleanup of this effect. Without a request there is nothing to
    // dismiss, so the next line releases the content itself.
    if (isRequested) return setIssueDetailAdDismissCallBack(end);
    end();
    return undefined;
  }, [issueId, blockAd, zoneId]);
  return hasEnded;
}

/**
 * While canShowContent is false the skeleton stays, even if the load has already failed; the
 * notice appears once content is allowed.
 */
function IssueDetailScreenComponent({ canShowContent }: AppOpenAdProps) {
  const navigation = useNavigation();
  const style = useThemeStyle(themeStyles);
  const route = useRoute<IssueRoute>();
  const isCurrentScreen = useIsFocused();
  const dispatch = useAppDispatch();
  const { adConfig, appConfig } = useAppContext();
  const bucketId = useAppSelector(bucketIdSelector);
  const openLink = useCallback((link: string) => dispatch(updateInternalDeepLink(link)), [dispatch]);
  const { listParams, mediaId, needScrollToMenuId, trackingData } = route.params;
  // Is undefined when the param gives no usable id. The screen then adds no capture listener and
  // shows a notice without a retry, as there is nothing to ask for again.
  const issueId = toIssueId(route.params.issueId);
  const { issue, isLoaded, isOffline, hasFailed, isGone, retry } = useIssue(issueId, {
    retrieveDetail: true,
    isCurrentScreen,
  });
  // The header, the view event and the picture link make do with any issue at hand; the ad, the
  // reading history and the content wait for the loaded one.
  const loadedIssue = isLoaded ? issue : undefined;
  const hasInterstitialEnded = useInterstitial(loadedIssue, route);
  // Filled by the share button in the header and used by the capture listener, so a captured
  // screen is shared through that same button.
  const shareButton = useRef<ShareButtonRef>(null);
  useZonePromptMessage(issue?.zoneId);

  // A layout effect sets the header before the frame is painted. It runs again for a new issue,
  // because the buttons hold its id, title and address; without an issue the right side stays
  // empty.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => <HeaderLeft iconSource={Images.icoBack} />,
      headerRight: () =>
        issue && (
          <IssueHeaderButtons
            shareButton={shareButton}
            url={getIssueUrlById(issue.issueId)}
            message={issue.title ?? ''}
            needAddUtmTracking
            gaMessage={{ button: 'share', issue_id: issue.issueId, list_type: 'home' }}
            onPressHome={() =>
              Tracker.trackEvent(EVT_CATEGORY.ISSUE_PAGE, EVT_ACTION.CLICK, {
                button: 'home',
                issue_id: issue.issueId,
                list_type: listParams?.listType,
              })
            }
          />
        ),
    });
  }, [navigation, issue, listParams]);

  useEffect(() => {
    if (issueId === undefined) return;
    // Reads the ref at the moment of the capture, as the button is mounted only once there is an
    // issue. Before that the call does nothing.
    const share = (uri: string) => shareButton.current?.shareContent(uri);
    ScreenCaptureHelper.addScreenCaptureListener('IssueDetail', issueId, share);
    // Uses the id of this run, so when the issue changes, the old listener goes before the new one
    // is added.
    return () => ScreenCaptureHelper.removeScreenCaptureListener('IssueDetail', issueId);
  }, [issueId]);

  // Allows one view event for each mounted screen. The flag is set only when a title is there, so
  // an early record without one doesn't use up the event.
  const isTracked = useRef(false);
  useEffect(() => {
    if (isTracked.current || !issue?.title) return;
    isTracked.current = true;
    trackPageView(issue, trackingData);
  }, [issue, trackingData]);

  // Runs whenever loadedIssue becomes another object, so a reload sends the entry again with the
  // current title and picture.
  useEffect(() => {
    if (!loadedIssue) return;
    const { title, mainImage, zonePublishName, publishTime, isFeatured } = loadedIssue;
    dispatch(
      addBrowsingHistory({
        type: 'issue',
        itemId: String(loadedIssue.issueId),
        title,
        mainImage,
        mainCategory: zonePublishName,
        publishTime,
        isFeatured: Boolean(isFeatured),
      }),
    );
  }, [dispatch, loadedIssue]);

  // Once for each link that names a picture: a reader who has closed it isn't taken there again.
  const followedParams = useRef<typeof route.params>(undefined);
  useEffect(() => {
    // The identity of the params object marks a link as followed. A new render or a reloaded issue
    // keeps the same object and is skipped, while fresh params open the picture again even if they
    // name the same one.
    if (!mediaId || !issue || !canShowContent || followedParams.current === route.params) return;
    // Set only after all conditions have passed, so a link that arrives while content is held back
    // is followed later.
    followedParams.current = route.params;
    navigation.dispatch(pushAction('PhotoStoryV3', { issueId: issue.issueId, mediaId }));
  }, [canShowContent, issue, mediaId, navigation, route.params]);

  // A loaded issue takes precedence: losing the connection afterwards leaves the page in place
  // instead of swapping it for a notice.
  if (!loadedIssue && canShowContent && (isOffline || hasFailed || issueId === undefined)) {
    return (
      <View style={[style.screen, style.failure]}>
        {isGone ? (
          <NoSuchArticle text={t('pageRemoved')} />
        ) : (
          <LoadNotice isOffline={isOffline} onRetry={issueId === undefined ? undefined : retry} />
        )}
      </View>
    );
  }
  if (!loadedIssue || !canShowContent || !hasInterstitialEnded) {
    return (
      <View style={style.screen}>
        <IssueDetailSkeleton />
      </View>
    );
  }
  return (
    <View style={style.screen}>
      <Issue
        issue={loadedIssue}
        navigation={navigation}
        adConfig={adConfig}
        bucketId={bucketId}
        webViewBaseUrl={appConfig.webViewBaseUrl}
        updateInternalDeepLink={openLink}
        isCurrentScreen={isCurrentScreen}
        needScrollToMenuId={needScrollToMenuId}
        onNavigateToDetailCallback={() =>
          trackIssueClick(loadedIssue.issueId, {
            button: 'channel_page',
            button_id: loadedIssue.zonePublishName ?? '',
          })
        }
      />
      <ToastrBar />
    </View>
  );
}

export const IssueDetailScreen = withAppOpenAd(IssueDetailScreenComponent);

const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.foreground },
  failure: { justifyContent: 'center' },
}));
