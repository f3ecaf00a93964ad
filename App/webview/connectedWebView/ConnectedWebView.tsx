/*
 * Decides what a web page inside the app may ask for, carries the request out or has it done, and
 * sends the answer back to the page. A request enters at onRequest, passes grantAccess and, for
 * links, mayFollow, then goes to answer, whose result leaves through replyToWebView. Requests that
 * need the reader, the account service or WeChat are parked in unfinishedRequest and completed
 * later by finish. Pages that want controlled requests must first send INIT, which fills the
 * accessPass that grantAccess reads. The store connection at the end supplies tokens, phone state
 * and the actions used here.
 */
import isPlainObject from 'lodash/isPlainObject';
import pickBy from 'lodash/pickBy';
import { Component, createRef } from 'react';
import { connect } from 'react-redux';
import type { WebViewLoadRequest } from '../../../platform/webView';
import { type WeChatReport, weChat } from '../../../platform/weChat';
import { defaultAppConfig } from '../../Config/defaultAppConfig';
import { accountsApi } from '../../session/accountsApi';
import { authApi } from '../../session/authApi';
import { isExpired } from '../../session/jwt';
import { accessTokenSelector, loggedInPhoneSelector } from '../../session/sessionSelectors';
import { type AccountStatus, setBindingStatus } from '../../session/sessionState';
import { renewTokensForPage } from '../../session/tokens/renewal';
import type { AppContextValue } from '../../shell/context/AppContext';
import { withAppConfig } from '../../shell/context/withAppConfig';
import { type ScreenState, withScreenState } from '../../shell/context/withScreenState';
import { actsForMember } from '../../shell/deepLink/actsForMember';
import { updateInternalDeepLink } from '../../shell/deepLink/deepLinkState';
import { takesToken } from '../../shell/deepLink/getSourceWithToken';
import { readIntentLink } from '../../shell/deepLink/readIntentLink';
import {
  isInDomainList,
  isInternalLink,
  isOwnScheme,
  isPrivateLink,
  parseLink,
} from '../../shell/deepLink/webLink';
import type { AppDispatch } from '../../shell/store/hooks';
import type { RootState } from '../../shell/store/rootState';
import { type AccessPass, parseAppKey } from '../appKey';
import type { BridgeRequest, EventName } from '../bridge/bridgeNames';
import { WeChatEvent } from '../weChatPayment';
import type { PageNavigation } from './pageNavigation';
import {
  type Answer,
  type PageOwnerNavigation,
  pageRequests,
  type RequestPayload,
  toText,
} from './pageRequests';
import { isLoggedInWithJwtsSelector, pageTokensSelector, pickGranted } from './pageTokens';
import { WebViewComponent, type WebViewComponentProps } from './WebViewComponent';

/**
 * The omitted props are filled in by the container, from the store, its own state and its
 * wrappers, so an owner can't set them.
 */
interface OwnerProps
  extends Omit<WebViewComponentProps, 'accessToken' | 'enableBackButton' | 'isCurrentScreen' | 'onRequest'> {
  navigation: PageOwnerNavigation;
  /** The page's latest address, when the owner keeps track of it. */
  currentUrl?: string;
  /** The back key walks the page's history, unless the page says otherwise. */
  showBackButton?: boolean;
  /** Nothing is drawn while it is false. */
  canShowContent?: boolean;
  /** May replace any answer before it goes out. */
  customWebviewEventReply?: (
    type: string,
    requestId: string | undefined,
    answer: Answer,
  ) => Answer | null | undefined;
}

interface StoreProps {
  accessToken?: string;
  /**
   * Holds more than a page may see; getTokens narrows it to the tokens that the page's pass
   * grants.
   */
  JWTs: Record<string, unknown>;
  isLoggedInWithJwts: boolean;
  hasPhone: boolean;
  /**
   * While this is true a parked request stays parked, since componentDidUpdate returns early.
   */
  phoneBinding: boolean;
  isFetchingAccountStatus: boolean;
}

interface StoreActions {
  startPhoneBinding: () => void;
  fetchAccountStatus: () => Promise<AccountStatus>;
  /** Gives what the store holds once tokens that had run out are renewed. */
  renewTokens: () => Promise<StoreProps>;
  logout: () => void;
  openLink: (link: string) => void;
}

type WebViewProps = OwnerProps & StoreProps & StoreActions & AppContextValue & ScreenState;

interface WebViewState {
  /**
   * Starts as showBackButton and then changes only when the page asks; a later change of that prop
   * has no effect here.
   */
  enableBackButton?: boolean;
  shouldHideWebview: boolean;
  /** The page is loaded with a token that has run out, and waits for the new one. */
  isWaitingForToken: boolean;
}

/** Gives the header time to settle after the page that asks has been drawn. */
const NAVIGATION_OPTIONS_DELAY_MS = 500;
/**
 * The only members a page can set on its screen, and only with true or false; setNavigationOptions
 * drops the rest.
 */
const NAVIGATION_OPTIONS = ['disableDismissGesture', 'hideHeader'];

/**
 * Sent both for a refused request and for an unknown one, so the page can't tell the two apart.
 */
const UNHANDLED: Answer = { error: 'UNHANDLED_EVENT' };

/** Decides what a web page may ask of the app, and answers it. */
class WebView extends Component<WebViewProps, WebViewState> {
  /**
   * Read once, at construction: an access token that runs out later doesn't take a page that is
   * already drawn off the screen.
   */
  state: WebViewState = {
    enableBackButton: this.props.showBackButton,
    shouldHideWebview: false,
    isWaitingForToken: takesToken(this.props.url) && isExpired(this.props.accessToken),
  };

  /**
   * Empty while render returns null, in which case replyToWebView sends nothing.
   */
  private readonly view = createRef<WebViewComponent>();
  /**
   * Each INIT replaces it, with null if it fails. It needn't be cleared when the page moves on,
   * because grantAccess compares its domains with the current address on each controlled request.
   */
  private accessPass: AccessPass | null = null;
  /** The address that the view itself reported last. */
  private navigationUrl?: string;
  /** The one request whose answer waits for the reader or for a service; a newer one takes its place. */
  private unfinishedRequest: BridgeRequest | null = null;
  /**
   * The payment's own id, set only while GET_PAYMENT_RESULT_FROM_WECHAT_SDK is parked; both defer
   * and finish clear it.
   */
  private unfinishedWeChatRequestId: string | null = null;
  /** Waits until no request is left unfinished. */
  private navigationParams: RequestPayload | null = null;
  private removeWeChatListener?: () => void;

  componentDidMount() {
    this.removeWeChatListener = weChat.addListener(WeChatEvent.onWeChatEvent, this.handleWeChatEvent);
    // WebViewComponent fixes its source, token included, when it is created. Drawing it before the
    // renewal would therefore load the page with the old token and keep it.
    if (this.state.isWaitingForToken) {
      this.props.renewTokens().then(() => this.setState({ isWaitingForToken: false }));
    }
  }

  /**
   * Completes a parked GET_JWT or BIND_PHONE once the store shows that the reader is done. The
   * other parked types have no case here: checkAccountStatus and handleWeChatEvent finish those
   * themselves.
   */
  componentDidUpdate() {
    const { hasPhone, isFetchingAccountStatus, isLoggedInWithJwts, phoneBinding } = this.props;
    if (phoneBinding || isFetchingAccountStatus) return;
    switch (this.unfinishedRequest?.type) {
      // While the reader isn't logged in the request stays parked, until a login or until a newer
      // request takes its place. The right to the tokens is checked again, as a login leaves time
      // for the page to change.
      case 'GET_JWT':
        // Another page may stand there by now.
        if (isLoggedInWithJwts) this.finish(this.grantAccess('GET_JWT') ? this.getTokens() : UNHANDLED);
        break;
      case 'BIND_PHONE':
        this.finish({ payload: { binded: hasPhone } });
        break;
    }
  }

  componentWillUnmount() {
    this.removeWeChatListener?.();
  }

  /** Takes the page off the screen; it loads afresh when it comes back. */
  cleanWebview = () => this.setState({ shouldHideWebview: true });
  restoreWebview = () => this.setState({ shouldHideWebview: false });
  getHiddenState = () => this.state.shouldHideWebview;

  /**
   * The access checks rest on this address. Until the view has reported one, the owner's
   * currentUrl counts, then the address the page was opened with.
   */
  private getPageUrl = () => this.navigationUrl || this.props.currentUrl || this.props.url;

  private replyToWebView({ requestId, type }: BridgeRequest, answer: Answer) {
    // The owner's callback sees each answer, refusals included; null or undefined from it keeps
    // the original.
    const reply = this.props.customWebviewEventReply?.(type, requestId, answer) ?? answer;
    // Only top-level members are dropped: an undefined error disappears, but { payload: { jwt:
    // null } } goes out whole, so the page still sees that jwt is null.
    const present = pickBy(reply, (member) => member !== null && member !== undefined);
    try {
      this.view.current?.reply({ type, requestId, ...present });
    } catch (error) {
      // A page gets no answer rather than one that it doesn't expect.
      console.warn(`The page's request ${type} was not answered.`, error);
    }
  }

  /**
   * A request that was parked before is dropped without an answer. The WeChat id goes with it, so
   * a payment result can't complete the wrong request.
   */
  private defer(request: BridgeRequest) {
    this.unfinishedRequest = request;
    this.unfinishedWeChatRequestId = null;
  }

  /**
   * Answers the parked request, if there is one, and then applies the navigation options that were
   * held back for it.
   */
  private finish(answer: Answer) {
    const request = this.unfinishedRequest;
    // Cleared before the reply goes out, so an update that the reply sets off finds nothing left
    // to answer.
    this.unfinishedRequest = null;
    this.unfinishedWeChatRequestId = null;
    if (request) this.replyToWebView(request, answer);
    if (this.navigationParams) this.applyNavigationParams(this.navigationParams);
    this.navigationParams = null;
  }

  private applyNavigationParams(params: RequestPayload) {
    setTimeout(() => this.props.navigation.setParams(params), NAVIGATION_OPTIONS_DELAY_MS);
  }

  /**
   * Both the page and the frame that asks must be private links; a private frame in another page
   * isn't enough, nor the reverse.
   */
  private isPrivate = (sender?: string) => isPrivateLink(this.getPageUrl()) && isPrivateLink(sender);

  /** What is done in the member's name, only the service's own pages may ask for. */
  private mayFollow = (link: string, sender = this.getPageUrl()) =>
    !actsForMember(link) ||
    (this.isPrivate(sender) && isInternalLink(this.getPageUrl()) && isInternalLink(sender));

  /** `sender` is the page or frame that asks; the answer goes to the page. Both must be of the pass's sites. */
  private grantAccess(type: string, sender = this.getPageUrl()): boolean {
    // The app's configuration decides which types need a pass, and the built-in list steps in only
    // when the configuration has none. An empty configured list is kept and leaves GET_JWT as the
    // sole controlled type.
    const { accessControl } = this.props.appConfig;
    const controlled =
      accessControl?.webviewEventsEnabled ?? defaultAppConfig.accessControl.webviewEventsEnabled;
    // GET_JWT never takes this shortcut, so leaving it out of the list doesn't open it.
    if (type !== 'GET_JWT' && !controlled?.includes(type)) return true;
    if (type === 'GET_JWT' && !this.isPrivate(sender)) return false;
    // Without a pass the scopes are empty, and each type that gets this far is refused.
    // Object.hasOwn matters because the type comes from the page: a name such as "constructor"
    // would otherwise find an inherited member.
    const { domains, scopes } = this.accessPass ?? { domains: [], scopes: {} as AccessPass['scopes'] };
    return Boolean(
      Object.hasOwn(scopes, type) &&
        scopes[type] &&
        isInDomainList(domains, this.getPageUrl()) &&
        isInDomainList(domains, sender),
    );
  }

  /**
   * The pass is parsed against the page's address, and its domains must also cover the sender. A
   * failed INIT takes away the pass that an earlier one had gained.
   */
  private accessInitialize(appKey: string, sender = this.getPageUrl()): Answer {
    const pass = parseAppKey(appKey, this.props.appConfig.accessControl?.webviewEvents, this.getPageUrl());
    this.accessPass = pass && isInDomainList(pass.domains, sender) ? pass : null;
    return this.accessPass ? {} : { error: 'INIT_FAILED' };
  }

  /**
   * Uses the current props unless the caller has fresher values. An empty access token is sent as
   * null.
   */
  private getTokens({ JWTs, accessToken }: StoreProps = this.props): Answer {
    return { payload: { jwt: pickGranted(JWTs, this.accessPass?.JWTs), accessToken: accessToken || null } };
  }

  /**
   * Renews first, then checks access, then looks at the login. Unless withLogin is exactly true, a
   * reader who isn't logged in yields null tokens at once; with it, the login screen opens and
   * componentDidUpdate answers later. The text "true" doesn't count.
   */
  private async answerWithTokens(request: BridgeRequest, payload: RequestPayload, sender?: string) {
    // Taken from the store directly, as this component's props may not carry the renewed tokens
    // yet.
    const held = await this.props.renewTokens();
    // Another page may stand there by now.
    if (!this.grantAccess('GET_JWT', sender)) return UNHANDLED;
    if (held.isLoggedInWithJwts) return this.getTokens(held);
    if (payload.withLogin !== true) return { payload: { jwt: null, accessToken: null } };
    // Parked before the login screen opens, so that the update after the login finds it.
    this.defer(request);
    this.props.navigation.navigate('Auth', { screen: 'Login', params: { payload } });
    return undefined;
  }

  /**
   * Parks the request while the status is fetched, so a newer one can displace it. An errorCode of
   * 5 goes out as "5", a missing one as null.
   */
  private async checkAccountStatus(request: BridgeRequest) {
    this.defer(request);
    const { accountStatusCode = null, errorCode, forceLogout } = await this.props.fetchAccountStatus();
    // Another request may have been parked during the fetch, and finish would give it this answer.
    if (this.unfinishedRequest !== request) return;
    this.finish({
      payload: {
        accountStatusCode,
        forceLogout,
        errorCode: errorCode === undefined ? null : String(errorCode),
      },
    });
  }

  /** The answer to give at once, if there is one. */
  private answer(request: BridgeRequest, payload: RequestPayload, sender?: string) {
    // Undefined from any case means that nothing is sent now; for parked requests the reply comes
    // through finish.
    const { navigation, startPhoneBinding } = this.props;
    switch (request.type) {
      case 'INIT':
        return this.accessInitialize(toText(payload.appKey), sender);
      case 'GET_JWT':
        return this.answerWithTokens(request, payload, sender);
      case 'BIND_PHONE':
        // startPhoneBinding sets the binding flag, which holds componentDidUpdate back until the
        // binding ends. Without the flag the next update would answer at once with the old phone
        // state.
        this.defer(request);
        startPhoneBinding();
        navigation.navigate('Auth', { screen: 'LoginWithPhoneNumber', params: {} });
        return undefined;
      case 'CHECK_ACCOUNT_STATUS':
        // Not awaited: the method sends its own answer through finish.
        this.checkAccountStatus(request);
        return undefined;
      case 'GET_PAYMENT_RESULT_FROM_WECHAT_SDK':
        // This is the payment's id inside the payload, not the bridge request's own id. Without it
        // the page gets no answer.
        if (!payload.requestId) return undefined;
        this.defer(request);
        // Must follow defer, which clears this field.
        this.unfinishedWeChatRequestId = toText(payload.requestId);
        return undefined;
      case 'SET_ENABLE_ANDROID_HARDWARE_BACK_POP_STACK':
        // Resolves in the setState callback, so the page hears back only after the new back
        // behaviour is in place.
        return new Promise<Answer>((resolve) => {
          this.setState({ enableBackButton: payload.enable === true }, () => resolve({}));
        });
      case 'SET_NAVIGATION_OPTIONS':
        this.setNavigationOptions(payload);
        return {};
      default: {
        const { type } = request;
        // The type is the page's text, so only the table's own members count; an inherited one
        // would be called as a handler.
        const handle = Object.hasOwn(pageRequests, type) && pageRequests[type as EventName];
        return handle ? handle(payload, this.props, request.requestId ?? '') : UNHANDLED;
      }
    }
  }

  private setNavigationOptions(payload: RequestPayload) {
    // A page has no say in its screen's address and title.
    const options = pickBy(
      payload,
      (value, name) => NAVIGATION_OPTIONS.includes(name) && typeof value === 'boolean',
    );
    // Options that arrive while a request is parked are merged, the later value winning: {
    // hideHeader: true } followed by { hideHeader: false } leaves false for finish to apply.
    if (this.unfinishedRequest) this.navigationParams = { ...this.navigationParams, ...options };
    else this.applyNavigationParams(options);
  }

  private onRequest = async (request: BridgeRequest, sender?: string) => {
    // A payload that isn't a plain object, such as a text or a list, becomes an empty one, so
    // handlers can read members without checking.
    const payload = isPlainObject(request.payload) ? (request.payload as RequestPayload) : {};
    const isLink = request.type === 'NAVIGATE_TO_APP_VIA_DEEPLINK';
    // Links need both checks: the right to send the request at all, and the right to follow this
    // particular address.
    if (
      !this.grantAccess(request.type, sender) ||
      (isLink && !this.mayFollow(toText(payload.link), sender))
    ) {
      this.replyToWebView(request, UNHANDLED);
      return;
    }
    // Handlers may answer directly or with a promise; await takes both.
    const answer = await this.answer(request, payload, sender);
    if (answer) this.replyToWebView(request, answer);
  };

  /**
   * Events of other types, and payment results that nobody waits for, are ignored. The stored id
   * is written after the event's data, so it wins over a requestId in there.
   */
  private handleWeChatEvent = ({ data, eventType }: WeChatReport) => {
    const requestId = this.unfinishedWeChatRequestId;
    if (requestId && eventType === WeChatEvent.onWeChatPaymentResponse) {
      this.finish({ payload: { ...data, requestId } });
    }
  };

  /**
   * An address of the app's own, which another can hold, leads out of the page and back into the app, like a link
   * that it asks to open.
   */
  private mayMoveTo = (address: string) =>
    readIntentLink(address)?.every((link) => this.mayFollow(link)) ??
    (!isOwnScheme(parseLink(address)?.protocol ?? '') || this.mayFollow(address));

  /**
   * The owner is asked only about addresses that mayMoveTo lets through, so it can narrow that
   * decision but not widen it. Without an owner's callback the load goes ahead.
   */
  private onShouldStartLoadWithRequest = (request: WebViewLoadRequest) =>
    this.mayMoveTo(request.url) && (this.props.onShouldStartLoadWithRequest?.(request) ?? true);

  private onNavigationStateChange = (navigation: PageNavigation) => {
    // A refused address is neither stored nor passed on, so access is still judged by the last one
    // accepted.
    if (navigation.url && !this.mayMoveTo(navigation.url)) return;
    this.navigationUrl = navigation.url || this.navigationUrl;
    this.props.onNavigationStateChange?.(navigation);
  };

  render() {
    // Both members are taken out because they steer this container and mean nothing to the view.
    const { canShowContent, showBackButton: _, ...props } = this.props;
    const { enableBackButton, isWaitingForToken, shouldHideWebview } = this.state;
    // Returning null unmounts the view, which is why a page loads afresh when it is shown again.
    // An undefined canShowContent counts as permission to draw.
    if (shouldHideWebview || isWaitingForToken || canShowContent === false) return null;
    // The container's own handlers come after the spread props; in the other order the owner's
    // callbacks would replace them and skip the checks.
    return (
      <WebViewComponent
        {...props}
        ref={this.view}
        enableBackButton={enableBackButton}
        onRequest={this.onRequest}
        onNavigationStateChange={this.onNavigationStateChange}
        onShouldStartLoadWithRequest={this.onShouldStartLoadWithRequest}
      />
    );
  }
}

/**
 * What an owner can call through a ref; the connection forwards the ref for this.
 */
export type ConnectedWebViewHandle = Pick<WebView, 'cleanWebview' | 'getHiddenState' | 'restoreWebview'>;

/**
 * Also called directly by renewTokens below, so it must depend on the state alone.
 */
const mapState = (state: RootState): StoreProps => ({
  accessToken: accessTokenSelector(state),
  JWTs: pageTokensSelector(state),
  isLoggedInWithJwts: isLoggedInWithJwtsSelector(state),
  hasPhone: Boolean(loggedInPhoneSelector(state)),
  phoneBinding: state.session.binding,
  isFetchingAccountStatus: state.session.accountStatus.isFetching,
});

const mapDispatch = (dispatch: AppDispatch): StoreActions => ({
  startPhoneBinding: () => dispatch(setBindingStatus(true)),
  fetchAccountStatus: () =>
    dispatch(async (_dispatch: AppDispatch, getState: () => RootState) => {
      const { initiate } = accountsApi.endpoints.getAccountStatus;
      // Fetches even when a cached result exists, and leaves no subscription behind. The status is
      // then read from the session state, not from the query's result.
      await dispatch(initiate(undefined, { forceRefetch: true, subscribe: false }));
      return getState().session.accountStatus;
    }),
  renewTokens: () =>
    dispatch(async (_dispatch: AppDispatch, getState: () => RootState) => {
      await renewTokensForPage({ dispatch, getState });
      // Read after the renewal, so the caller gets the new values without waiting for a redraw.
      return mapState(getState());
    }),
  logout: () => dispatch(authApi.endpoints.logout.initiate()),
  openLink: (link) => dispatch(updateInternalDeepLink(link)),
});

/** The one container for web pages of the service. */
export const ConnectedWebView = connect(mapState, mapDispatch, null, { forwardRef: true })(
  withScreenState(withAppConfig(WebView)),
);
