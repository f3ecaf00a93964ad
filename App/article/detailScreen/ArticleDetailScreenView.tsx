/*
 * Draws one article, either natively or as its page on the web, and handles what surrounds reading
 * it: header, speech, ads, prompts, history and the way back. Data comes in as props; the mount,
 * update, focus and blur handlers compare or read them and start the matching work. State holds
 * what must cause a redraw, while plain instance fields remember what has already been done.
 * Header options are a snapshot, so `setHeader` has to run again when its data changes. A back
 * press may end in the web page, in an ad or in `leave`.
 */
import { Component, createRef } from 'react';
import { Pressable, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { BackHandler } from '../../../platform/backHandler';
import { EVT_ACTION } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { getBuildConfig } from '../../Config/buildConfig';
import { updateShouldShowTtsReminder } from '../../Config/userSetting';
import { accessibilityLabels } from '../../design/accessibility/accessibilityLabels';
import type { ThemeProps } from '../../design/theme/withTheme';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { addToast } from '../../design/toast/toastrState';
import { ClosedByBackKey } from '../../design/widgets/ClosedByBackKey';
import { presentMultiplePromptMessages } from '../../engagement/promptMessages/createPromptMessage';
import {
  clearInAppPromptMessages,
  markPromptMessagesAsRead,
} from '../../engagement/promptMessages/promptMessageState';
import { checkShowPopUpReview } from '../../engagement/review/reviewPrompt';
import { setRemainingReviewShownDurationType } from '../../engagement/review/reviewState';
import { isWebViewChannel } from '../../home/homeScreen/webViewChannels';
import { ChannelHeader } from '../../lists/channelHeader/ChannelHeader';
import {
  getChannelHeaderLeftContainerStyle,
  getEmptyHeaderTitleContainerStyle,
} from '../../lists/channelHeader/headerContainerStyles';
import { getZoneListInfoFromItems } from '../../lists/listAddressing';
import { ArticleContentType } from '../../lists/listTypes';
import { t } from '../../localisation/i18n';
import { TTSBar } from '../../media/speech/TTSBar';
import type { TTSHeaderButtonHandle } from '../../media/speech/TTSHeaderButton';
import { TTSPlayer } from '../../media/speech/TTSPlayer';
import { TTSState } from '../../media/speech/ttsState';
import { updateLanguage } from '../../media/ttsSettingState';
import { addBrowsingHistory } from '../../personal/browsingHistoryState';
import { isOpenViaDeeplink } from '../../shell/deepLink/linkOrigin';
import { pushAction, replaceAction } from '../../shell/navigation/navigation';
import { getArticleRefId } from '../../stories/reactionsState';
import { FloatingReactionBar } from '../../stories/reactionWidgets/FloatingReactionBar';
import { ConnectedWebView } from '../../webview/connectedWebView/ConnectedWebView';
import type { PageNavigation } from '../../webview/connectedWebView/pageNavigation';
import { WVShareDialogAndroid } from '../../webview/webViewScreen/WVShareDialogAndroid';
import { ArticleActions } from '../articleState';
import { ArticleDetail } from '../content/ArticleDetail';
import type { ArticleDetailHandle } from '../content/articleDetailProps';
import { BackToHomeShortCutButton } from '../headerButtons/BackToHomeShortCutButton';
import { getListInfoFromArticle } from '../renderObjects/articleDerivedRecords';
import { ScreenCaptureHelper } from '../screenCapture/ScreenCaptureHelper';
import { ACTION_BAR_POSITION, ArticleActionBar } from './ArticleActionBar';
import { ArticleHeaderButtons } from './ArticleHeaderButtons';
import { openMoreMenu, shareContent, trackHomeButtonPress } from './articleActions';
import { createArticleCallbacks } from './articleCallbacks';
import {
  forgetScreenView,
  reportScreenView,
  trackArticleDetailClickEvent,
  trackViewArticle,
} from './articleEvents';
import {
  checkIfShowArticleSplashAd,
  dropAdAfterArticle,
  prepareAdAfterArticle,
  showAdAfterArticle,
  showAdBeforeArticle,
} from './articleInterstitials';
import { type ArticleDetailScreenProps, getShownArticle } from './articleScreenProps';
import type { articleScreenStyle } from './articleScreenStyle';
import { getIsTtsEnabledAndContent, prepareSpeech, warnOfSilence } from './articleSpeech';

type ScreenProps = ArticleDetailScreenProps & ThemeProps<ReturnType<typeof articleScreenStyle.getStyle>>;

interface ScreenState {
  /** The ad before the article is over, or was never due. */
  canShowContentFromArticleInSplashAd: boolean;
  /**
   * Can turn false again when the reader scrolls back up; it shows and hides the shortcut to the
   * home screen.
   */
  isReachArticleBottom: boolean;
  /** The article's page on the web stands in the place of its text. */
  isWebView: boolean;
  /**
   * Takes effect in `renderWebPage`, the one place that draws the dialog.
   */
  shouldOpenShareDialogAndroid: boolean;
  isShownFloatingReactionBar: boolean;
  /** The ad on the way back is on screen. */
  isAdShown: boolean;
}

/** One article with its header and its bar of actions. */
export class ArticleDetailScreenView extends Component<ScreenProps, ScreenState> {
  /**
   * An article that is loaded at mount shows its content at once; otherwise the content waits if
   * an ad is due before it.
   */
  state: ScreenState = {
    canShowContentFromArticleInSplashAd: this.props.isLoaded || !checkIfShowArticleSplashAd(this.props),
    isReachArticleBottom: false,
    isWebView: false,
    shouldOpenShareDialogAndroid: false,
    isShownFloatingReactionBar: false,
    isAdShown: false,
  };

  /**
   * Empty while the web page is drawn instead of the native content, hence the optional calls on
   * it.
   */
  private readonly content = createRef<ArticleDetailHandle>();
  private speechButton: TTSHeaderButtonHandle | null = null;
  private isAdBeforeArticleOver = false;
  private isViewTracked = false;
  /**
   * Also marks the end of `introduceArticle`, which returns at once when this is set.
   */
  private isBackAdPrepared = false;
  private hasShownPromptMessage = false;
  private isBottomReportDue = true;
  /** Of the link whose photo story was opened: a reader who has closed it isn't taken there again. */
  private followedParams?: ScreenProps['route']['params'];
  /**
   * Kept out of the state, so moving about in the web page doesn't redraw the screen.
   * `renderWebPage` picks up the latest address and title when something else redraws it, such as
   * opening the share dialog.
   */
  private webViewState: PageNavigation | null = null;
  /**
   * Run on unmount. `introduceArticle` may add to the list later, so it must be filled at mount
   * before any update.
   */
  private endSubscriptions: (() => void)[] = [];

  /**
   * Must stand above `callbacks`, whose initialiser uses it: class fields are set in the order
   * they are written.
   */
  private readonly getProps = () => this.props;
  /**
   * Made once for the screen, so the callbacks keep their identity across renders and read the
   * current props through `now`.
   */
  private readonly callbacks = createArticleCallbacks({
    now: this.getProps,
    setIsArticleBottomReached: (isReached) => {
      // Scrolling brings the same answer many times over; a value that equals the state is dropped
      // to avoid needless redraws.
      if (isReached !== this.state.isReachArticleBottom) this.setState({ isReachArticleBottom: isReached });
    },
    // Reading the flag also clears it: the first call returns true, later ones false. A back press
    // clears it too.
    takeBottomReport: () => {
      const isDue = this.isBottomReportDue;
      this.isBottomReportDue = false;
      return isDue;
    },
  });

  /**
   * Comes from the route and not from the loaded article, so it is there from the first render on.
   */
  private get articleId() {
    return String(this.props.route.params.articleId ?? '');
  }

  componentDidMount() {
    const { isLoaded, navigation, route } = this.props;
    // Gives the header its content before the article is loaded; with no title known yet, it is
    // marked as fetching.
    this.setHeader();
    const backKey = BackHandler.addEventListener('hardwareBackPress', this.handleAndroidHardwareBack);
    this.endSubscriptions = [
      () => backKey.remove(),
      navigation.addListener('focus', this.onFocus),
      navigation.addListener('blur', this.onBlur),
    ];
    // Registered under the route name and the article id, and `componentWillUnmount` has to pass
    // the same pair to remove it.
    ScreenCaptureHelper.addScreenCaptureListener(route.name, this.articleId, (uri) =>
      shareContent(this.props, uri),
    );
    // An article that is loaded at mount never goes from not loaded to loaded, so the check in
    // `componentDidUpdate` wouldn't record it.
    if (isLoaded) this.addBrowsingHistory();
    this.navigateToPhotoStoryIfNeed();
  }

  /**
   * Runs after changes of state as well as of props, and several of these steps set state or
   * dispatch, which leads back here. Each step therefore needs a comparison with the previous
   * props or a flag that ends it; without one, updates could follow each other without end.
   */
  componentDidUpdate(previous: ScreenProps) {
    this.updateServiceCards(previous);
    this.introduceArticle(previous);
    this.handleInAppPromptMessages();
    this.followChannelSubscriptions(previous);
    this.endSpeechReminder(previous);
    this.followSpeechText(previous);
    if (this.props.isLoaded && !previous.isLoaded) this.addBrowsingHistory();
    this.navigateToPhotoStoryIfNeed();
  }

  componentWillUnmount() {
    forgetScreenView(this.props.route.key);
    // A screen that is removed while it is in front hears of no blur.
    if (this.props.isCurrentScreen) TTSPlayer.stop(true);
    // Ends the back key, focus and blur listeners, and the wait for the ad before the article if
    // there was one.
    for (const end of this.endSubscriptions) end();
    ScreenCaptureHelper.removeScreenCaptureListener(this.props.route.name, this.articleId);
    dropAdAfterArticle(this.props);
  }

  /**
   * Runs each time the screen comes to the front, so the choice between text and web page is made
   * again with the current channels.
   */
  private onFocus = () => {
    this.updateArticle();
    prepareSpeech(this.props);
  };

  private onBlur = () => {
    forgetScreenView(this.props.route.key);
    TTSPlayer.stop(true);
  };

  private updateServiceCards({ isCurrentScreen: wasCurrentScreen }: ScreenProps) {
    // Fires in both directions, on coming to the front and on leaving it.
    if (this.props.isCurrentScreen !== wasCurrentScreen) this.content.current?.updateServiceWidget();
  }

  /** What happens once for each screen, as soon as the article is there. */
  private introduceArticle({ isLoaded: wasLoaded }: ScreenProps) {
    // Spreads the work over two updates. When `isLoaded` turns from false to true, the `else`
    // branch refreshes the screen and shows the ad before the article; the next update finds
    // `wasLoaded` true and prepares the ad for the way back. An article loaded at mount goes
    // straight to the second step.
    if (this.isBackAdPrepared || !this.props.isLoaded) return;
    if (wasLoaded) {
      // Set before the call, so an update caused by it stops at the check above.
      this.isBackAdPrepared = true;
      prepareAdAfterArticle(this.props);
    } else {
      this.updateArticle();
      const stopWaiting = showAdBeforeArticle(this.props, this.onArticleInSplashAdDismissed);
      // Kept for unmount, so that a screen that is gone doesn't go on waiting for the ad.
      if (stopWaiting) this.endSubscriptions.push(stopWaiting);
    }
  }

  private onArticleInSplashAdDismissed = () => {
    this.isAdBeforeArticleOver = true;
    this.speechButton?.setCanShowTooltipFromArticleInSplashAd();
    this.setState({ canShowContentFromArticleInSplashAd: true });
  };

  /** The header is drawn later than the screen: the ad may be over by then. */
  private attachSpeechButton = (button: TTSHeaderButtonHandle | null) => {
    // React passes null here when the button is removed, so no call goes to a button that is no
    // longer drawn.
    this.speechButton = button;
    if (this.isAdBeforeArticleOver) button?.setCanShowTooltipFromArticleInSplashAd();
  };

  private handleInAppPromptMessages() {
    const { dispatch, promptMessages } = this.props;
    if (promptMessages.length === 0 || this.hasShownPromptMessage) return;
    // Set first, because the dispatches below can change `promptMessages` and bring on another
    // update. Messages that arrive later aren't presented by this screen.
    this.hasShownPromptMessage = true;
    presentMultiplePromptMessages(promptMessages, false, (ids) => {
      dispatch(markPromptMessagesAsRead(ids));
      dispatch(clearInAppPromptMessages(ids));
    });
  }

  private followChannelSubscriptions(previous: ScreenProps) {
    const { categorySubscriptions, isCurrentScreen } = this.props;
    const isBack = isCurrentScreen && !previous.isCurrentScreen;
    // Compared as text and not by reference, so a new value that reads the same is no change.
    // Coming back to the front refreshes header and comments even then.
    if (!isBack && String(categorySubscriptions) === String(previous.categorySubscriptions)) return;
    this.setHeader();
    this.content.current?.refreshCommentPreview();
  }

  private endSpeechReminder({ shouldShowTtsReminder: wasReminding }: ScreenProps) {
    // Reacts to the change from true to false alone; the new header options no longer carry the
    // reminder.
    if (wasReminding && !this.props.shouldShowTtsReminder) this.setHeader();
  }

  private followSpeechText(previous: ScreenProps) {
    // Skips the comparison of the speech content, made with both sets of props, when the article
    // object is the same.
    if (this.props.article === previous.article) return;
    if (getIsTtsEnabledAndContent(this.props) !== getIsTtsEnabledAndContent(previous))
      prepareSpeech(this.props);
  }

  private addBrowsingHistory() {
    const { article, dispatch } = this.props;
    // Expects a loaded article. A missing `type` is recorded as 'article', and an article without
    // video gets a duration of null.
    const { articleId, mainCategory, mainImage, publishTime, title, type = 'article', video } = article;
    dispatch(
      addBrowsingHistory({
        type,
        itemId: articleId,
        title,
        mainImage,
        mainCategory,
        publishTime,
        isFeatured: article.isFeatured,
        duration: video?.duration ?? null,
      }),
    );
  }

  private navigateToPhotoStoryIfNeed() {
    const { article, canShowContent, isCurrentScreen, isLoaded, navigation, route } = this.props;
    // Params are compared by reference: a new link brings a new object and is followed, even when
    // its values are the same as before.
    if (!canShowContent || !isLoaded || this.followedParams === route.params) return;
    const { articleId } = article;
    const { deepLinkQuery, mediaId } = route.params;
    const isPhotoStory = article.contentType === ArticleContentType.PHOTOSTORY;
    // A picture of the article waits until the screens over it are closed.
    if (!isPhotoStory && !(mediaId && isCurrentScreen)) return;
    // Noted before the dispatch, since navigating can update this screen and lead here again.
    this.followedParams = route.params;
    // A photo story replaces this screen, so going back skips it. A single picture is pushed on
    // top, and going back returns to the article.
    navigation.dispatch(({ key }) =>
      isPhotoStory
        ? replaceAction(key, 'PhotoStoryV3', { articleId, mediaId, deepLinkQuery })
        : pushAction('PhotoStoryV3', { articleId, mediaId }),
    );
  }

  private updateArticle() {
    const { article, webViewChannelIds } = this.props;
    // Needs both an address to open and a channel that is set to open on the web; an article
    // without a category is looked up as ''.
    const isWebView =
      Boolean(article.publishUrl) && isWebViewChannel(webViewChannelIds, article.mainCategoryId ?? '');
    this.setHeader();
    // Forgets the page along with its address and title, so nothing of it is reused if a web page
    // is drawn later.
    if (!isWebView) this.webViewState = null;
    if (isWebView !== this.state.isWebView) this.setState({ isWebView });
    // `reportScreenView` stands first because it must run on each call; the flag limits just
    // `trackViewArticle` to once per screen.
    if (reportScreenView(this.props) && !this.isViewTracked) {
      this.isViewTracked = true;
      trackViewArticle(this.props);
    }
  }

  private setHeader() {
    const { navigation, shouldShowTtsReminder } = this.props;
    // What is drawn from here on is fixed until the next call: `listInfo`, `shown` and `speech`
    // are captured by the render functions below. The handlers, in contrast, read `this.props`
    // when pressed.
    const shown = getShownArticle(this.props);
    const listInfo = { ...getListInfoFromArticle(shown), fetching: shown.title === undefined };
    // Any falsy speech content leaves the speech entry out; `speech || undefined` below turns it
    // into a plain absence.
    const speech = getIsTtsEnabledAndContent(this.props) && {
      shouldShowReminder: shouldShowTtsReminder,
      // Once the prop turns false, `endSpeechReminder` sets the header again without the reminder.
      onReminderDismissed: () => this.props.dispatch(updateShouldShowTtsReminder(false)),
      onPressCallback: this.onPressTtsHeader,
      onStateChangeCallback: this.onTtsStateChange,
    };
    navigation.setOptions({
      headerTitleContainerStyle: getEmptyHeaderTitleContainerStyle(),
      headerLeftContainerStyle: getChannelHeaderLeftContainerStyle(),
      headerLeft: () => (
        <ChannelHeader
          listInfo={listInfo}
          zoneListInfo={shown.zone && getZoneListInfoFromItems(shown.zone)}
          onPressBackButton={this.onBackPress}
          onNavigateToDetailCallback={() =>
            this.trackClick({ button: 'channel_page', button_id: listInfo.listName ?? '' })
          }
        />
      ),
      headerRight: () => (
        <ArticleHeaderButtons
          speech={speech || undefined}
          speechButtonRef={this.attachSpeechButton}
          onPressHome={() => trackHomeButtonPress(this.props)}
          onPressMore={this.onPressMoreButton}
        />
      ),
    });
  }

  private getArticle = (articleId: string) => this.props.dispatch(ArticleActions.articleRequest(articleId));
  private getRelatedArticles = (articleId: string) =>
    this.props.dispatch(ArticleActions.relatedArticleRequest(articleId));

  private trackClick = (extra: object) => trackArticleDetailClickEvent(this.props, extra);

  /**
   * Serves the header button and the audio control of `TTSBar` alike, so using either pauses a
   * video in the article.
   */
  private onPressTtsHeader = () => {
    warnOfSilence(this.props);
    this.content.current?.pauseVideo();
  };

  private onTtsStateChange = (state: TTSState) => {
    if (state !== TTSState.NotEnoughSpace) return;
    this.props.dispatch(addToast({ title: t('tts.notEnoughSpace'), toastrType: 'SUCCESS' }));
  };

  private onPressMoreButton = () => {
    // The web page has its own share dialog, opened through state. The native menu gets the
    // getter, so it can read props that change while it is open.
    if (this.state.isWebView) this.setState({ shouldOpenShareDialogAndroid: true });
    else openMoreMenu(this.getProps);
  };

  private handleAndroidHardwareBack = () => {
    // Screens lower in the stack stay mounted and keep their listeners. Returning false passes the
    // key on to another listener; true says it has been dealt with.
    if (!this.props.navigation.isFocused()) return false;
    this.onBackPress();
    return true;
  };

  private onBackPress = () => {
    // Set when the web page has a history to step back through; otherwise the press is about
    // leaving the screen.
    const webPage = this.state.isWebView && this.webViewState?.canGoBack ? this.webViewState : null;
    // With a page to step back in, null is passed instead of `leave`, so the reader stays on this
    // screen and the method ends after `onPressBack`.
    const isAdShown = showAdAfterArticle(this.props, webPage ? null : this.leave);
    if (webPage) {
      webPage.onPressBack();
      return;
    }
    this.askForReview();
    this.trackClick({ button: EVT_ACTION.TAP_BACK });
    // The reader is leaving, so reaching the bottom no longer counts: `takeBottomReport` now
    // returns false.
    this.isBottomReportDue = false;
    // With an ad on screen, going back is left to `leave`, which was handed over above. The state
    // makes the content beneath count as not in front, as `renderContent` combines both.
    if (isAdShown) this.setState({ isAdShown: true });
    else this.leave();
    // Speech ends at the press, even if the screen stays a while under the ad.
    TTSPlayer.stop(true);
  };

  /** Unless the reader has left by another way meanwhile. */
  private leave = () => {
    if (this.props.navigation.isFocused()) this.props.navigation.goBack();
  };

  private askForReview() {
    const { dispatch, navigation, popUpReviewConfig, remainingReviewShownDurationType, totalOpenAppDays } =
      this.props;
    // The review check gets the remaining duration type from the store and a callback that writes
    // the new one back; another callback opens the feedback form.
    checkShowPopUpReview(
      popUpReviewConfig,
      totalOpenAppDays,
      remainingReviewShownDurationType,
      (durationType) => dispatch(setRemainingReviewShownDurationType({ durationType })),
      () => navigation.navigate('Feedback', { screen: 'FeedbackForm', params: { entrance: 'Rating' } }),
      Tracker,
    );
  }

  /**
   * Uses the updater form so that two toggles in quick succession each start from the latest value
   * instead of the same old one.
   */
  private toggleReactions = () =>
    this.setState(({ isShownFloatingReactionBar: isShown }) => ({ isShownFloatingReactionBar: !isShown }));

  private renderWebPage() {
    const { accountId, article, navigation } = this.props;
    // Both stay empty until the page has reported its first navigation.
    const { title = '', url = '' } = this.webViewState ?? {};
    return (
      <>
        <ConnectedWebView
          url={article.publishUrl}
          navigation={navigation}
          isOpenedByReader
          showBackButton
          onNavigationStateChange={(state) => {
            this.webViewState = state;
          }}
        />
        {this.state.shouldOpenShareDialogAndroid && (
          <WVShareDialogAndroid
            accountId={accountId}
            url={url}
            webviewTitle={title}
            onCloseShareDialog={() => this.setState({ shouldOpenShareDialogAndroid: false })}
          />
        )}
      </>
    );
  }

  private renderContent() {
    // The named props below come after `{...this.props}` on purpose: they narrow `isCurrentScreen`
    // by the ad on the way back, and content is allowed only when both the screen's
    // `canShowContent` and the ad before the article permit it.
    const { article, canShowContent, isCurrentScreen, route } = this.props;
    const { canShowContentFromArticleInSplashAd, isAdShown } = this.state;
    return (
      <ArticleDetail
        {...this.props}
        ref={this.content}
        articleId={this.articleId}
        getArticle={this.getArticle}
        getRelatedArticles={this.getRelatedArticles}
        openViaDeeplink={isOpenViaDeeplink(route) ? this.articleId : null}
        canShowArticleContent={canShowContent && canShowContentFromArticleInSplashAd}
        isCurrentScreen={isCurrentScreen && !isAdShown}
        commentCount={article.commentCount ?? 0}
        {...this.callbacks}
      />
    );
  }

  private renderShortcuts() {
    const { navigation, themeStyle } = this.props;
    return (
      <View style={themeStyle.shortcut}>
        <BackToHomeShortCutButton
          isShow={this.state.isReachArticleBottom}
          navigation={navigation}
          onPress={() => this.trackClick({ button: EVT_ACTION.BACK_TO_ARTICLE_LIST })}
        />
        {this.state.isShownFloatingReactionBar && (
          <FloatingReactionBar
            style={themeStyle.reactionBar}
            appId={getBuildConfig('SOCIAL_REACTION_CONFIG_APP_ID_PGC')}
            refId={getArticleRefId(this.articleId)}
            onPress={(reactionId, _onLoggedIn, isRevoke) => {
              const report = isRevoke ? this.callbacks.onRevokeReaction : this.callbacks.onAddReaction;
              report(reactionId, ACTION_BAR_POSITION);
              // Closes the floating bar once a reaction is chosen.
              this.toggleReactions();
            }}
          />
        )}
      </View>
    );
  }

  render() {
    // The lower bars wait for a loaded article. `TTSBar` also needs speech content that isn't
    // `undefined`, and the action bar is left out over a web page. While the floating reactions
    // are open, an overlay catches presses beside them and, like the back key, closes them.
    const { article, dispatch, isLoaded, themeStyle, ttsDefaultLanguage } = this.props;
    const { isShownFloatingReactionBar, isWebView } = this.state;
    return (
      <SafeAreaView
        edges={['bottom']}
        style={themeStyle.container}
        accessibilityLabel={accessibilityLabels.ARTICLE_DETAIL.SCREEN}
      >
        <View style={themeStyle.content}>
          {isWebView ? this.renderWebPage() : this.renderContent()}
          {isShownFloatingReactionBar && (
            <Pressable
              importantForAccessibility="no"
              style={themeStyle.overlay}
              onPress={this.toggleReactions}
            >
              <ClosedByBackKey onClose={this.toggleReactions} />
            </Pressable>
          )}
          {this.renderShortcuts()}
          {isLoaded && getIsTtsEnabledAndContent(this.props) !== undefined && (
            <TTSBar
              article={article}
              defaultLanguage={ttsDefaultLanguage}
              onLanguageChange={(language) => dispatch(updateLanguage(language))}
              onPressAudioControl={this.onPressTtsHeader}
            />
          )}
          <ToastrBar containerStyle={{ bottom: 0 }} />
        </View>
        {isLoaded && !isWebView && (
          <ArticleActionBar
            getProps={this.getProps}
            callbacks={this.callbacks}
            onLongPressLikeButton={this.toggleReactions}
          />
        )}
      </SafeAreaView>
    );
  }
}
