/*
 * Keeps the history of an iframe in a list of its own and tells the app of it as a web view would.
 * Pages with the agent in them post reports, which hear checks and hands to start or follow;
 * orders go back to the page through send. Pages without it are noticed in onFrameLoad, because no
 * start report came before the frame's load event. The list and its index are shared by all of
 * this, and send takes its target from the current entry, so an entry must be up to date before
 * anything is sent.
 */
import { getPageScript, readContentHeight, shouldLoad } from '../webContent';
import type { WebViewProps, WebViewSource } from '../webViewTypes';
import { getFrameAddress, getPageUrl } from './siteAddress';
import { PAGE_OPENING, type PageOrder, type PageReport, runPageAgent } from './webPageAgent';

interface Entry {
  /** As the app knows it. */
  url: string;
  /** What the frame loads. */
  address: string;
  state: unknown;
  /** Entries of one loaded page have the same. */
  page: number;
}

/**
 * A data: address has the origin 'null' too, which is also what its messages carry, so the
 * comparison in hear works for text pages.
 */
const getOrigin = (url: string) => (URL.canParse(url) ? new URL(url).origin : 'null');

function getFirstEntry(source: WebViewSource): Entry {
  const rest = { state: null, page: 0 };
  if ('uri' in source) return { url: source.uri, address: getFrameAddress(source.uri), ...rest };
  const opening = `${source.baseUrl ? `<base href="${encodeURI(source.baseUrl)}">` : ''}${PAGE_OPENING}`;
  // The opening goes in front of the page's own content, so that the base address holds for the
  // links after it. The replacement is a function because a string would have any $& in it
  // expanded.
  const html = /<head>/i.test(source.html)
    ? source.html.replace(/<head>/i, (head) => head + opening)
    : opening + source.html;
  // An address of this kind has an origin of its own: the text can reach nothing of the app's.
  const address = `data:text/html;charset=utf-8,${encodeURIComponent(html)}`;
  return { url: source.baseUrl || 'about:blank', address, ...rest };
}

/** What a phone's web view knows of its pages: their history, addresses and titles. */
export class PageBrowser {
  /**
   * Never empty, and index stays within it, so current is always defined.
   */
  private readonly entries: Entry[];
  private index = 0;
  private title = '';
  private isLoading = true;
  /**
   * Raised before it is given out, so page 0 marks an entry whose page hasn't reported a start.
   */
  private pageCount = 0;
  /** The next page to start is the one that was asked for. */
  private isExpected = true;
  private hasStarted = false;

  constructor(
    public props: WebViewProps,
    private readonly getFrame: () => HTMLIFrameElement | null,
    private readonly onLoadChange: (outcome: 'loading' | 'loaded' | 'failed') => void,
  ) {
    this.entries = [getFirstEntry(props.source)];
  }

  get current(): Entry {
    return this.entries[this.index];
  }

  postMessage = (text: string) => this.order({ type: 'message', text });
  stopLoading = () => this.order({ type: 'stop' });
  goBack = () => this.move(-1);
  goForward = () => this.move(1);
  reload = () => this.load();

  hear = ({ data, origin, source }: MessageEvent<{ webView?: PageReport }>): void => {
    const report = data?.webView;
    if (!report || source !== this.getFrame()?.contentWindow) return;
    if (report.type === 'start') this.start(report.url, origin);
    // What the page left behind has still to say concerns nobody.
    else if (origin === getOrigin(this.current.address)) this.follow(report);
  };

  /** Called when the frame has loaded something. Pages of other sites say nothing themselves. */
  onFrameLoad = async (): Promise<void> => {
    // start sets the flag during a load; clearing it here readies it for the next one.
    const isSilent = !this.hasStarted;
    this.hasStarted = false;
    if (!isSilent) return;
    this.isExpected = false;
    const { address } = this.current;
    try {
      // The load event doesn't tell a page from a failed connection. An opaque request fails only
      // when nothing answers, so a 404 still counts as loaded.
      await fetch(address, { mode: 'no-cors', credentials: 'omit' });
      this.finishLoading();
    } catch {
      // By now another entry may be current, and this failure isn't about that one.
      if (this.current.address === address) this.onLoadChange('failed');
    }
  };

  private start(address: string, origin: string) {
    const isText = address.startsWith('data:');
    if (!isText && getOrigin(address) !== origin) return;
    this.hasStarted = true;
    this.pageCount += 1;
    if (!isText) {
      const url = getPageUrl(address, this.current.url);
      // An expected page may have been redirected: when /a was asked for and /b starts, the entry
      // becomes /b. An unexpected one was reached by a link in the frame and gets a new entry.
      if (this.isExpected || address === this.current.address) Object.assign(this.current, { address, url });
      else this.addEntry({ address, url, state: null, page: 0 });
    }
    this.isExpected = false;
    // A reload gets a new number as well, so entries pushed by the earlier load no longer count as
    // the same page and are loaded when moved to.
    this.current.page = this.pageCount;
    const start = {
      appOrigin: location.origin,
      userAgentSuffix: this.props.applicationNameForUserAgent ?? '',
      historyLength: this.entries.length,
      historyState: this.current.state,
    };
    // Only the text of runPageAgent travels, so it can use nothing from its module but its
    // arguments. The line break keeps a closing line comment in the page script from swallowing
    // the bracket.
    const webViewScript = `(${runPageAgent})(${JSON.stringify(start)}, () => {${getPageScript(this.props)}\n})`;
    this.send({ webViewScript });
    this.reportNavigation();
  }

  private follow(report: Exclude<PageReport, { type: 'start' }>) {
    const { current, props } = this;
    switch (report.type) {
      case 'message': {
        // Without a listener for heights, or without a height in the text, the message goes to the
        // app as it is.
        const height = props.onContentHeightChange && readContentHeight(report.text);
        if (height) props.onContentHeightChange?.(height);
        else props.onMessage?.({ nativeEvent: { data: report.text, url: getOrigin(current.url) } });
        return;
      }
      case 'go':
        this.move(report.delta);
        return;
      case 'open':
        this.open(report.url, report.isReplace);
        return;
      case 'push':
        // State and page come last, since describe may return the whole current entry. The shared
        // page number lets move go back here without loading.
        this.addEntry({ ...this.describe(report.url), state: report.state, page: current.page });
        break;
      case 'replace':
        Object.assign(current, this.describe(report.url), { state: report.state });
        break;
      default:
        Object.assign(current, this.describe(report.url));
    }
    this.title = report.title;
    if (report.type === 'load') this.finishLoading();
    else this.reportNavigation();
  }

  private describe(address: string): Pick<Entry, 'address' | 'url'> {
    const { current } = this;
    return address.startsWith('data:') ? current : { address, url: getPageUrl(address, current.url) };
  }

  private addEntry(entry: Entry) {
    // Drops whatever lay ahead: with A, B, C and A current, adding D leaves A, D.
    this.entries.splice(this.index + 1, Number.POSITIVE_INFINITY, entry);
    this.index += 1;
  }

  private open(address: string, isReplace: boolean) {
    const url = getPageUrl(address, this.current.url);
    // The app judges the address under the name it knows, not the one the frame loads.
    if (!shouldLoad({ url, loading: true }, this.props.onShouldStartLoadWithRequest)) return;
    const entry = { url, address: getFrameAddress(url), state: null, page: 0 };
    if (isReplace) this.entries[this.index] = entry;
    else this.addEntry(entry);
    this.load();
  }

  private move(delta: number) {
    const target = this.entries[this.index + delta];
    if (!target) return;
    // Has to be compared before index changes, because current follows it.
    const isSamePage = target.page === this.current.page;
    this.index += delta;
    if (isSamePage) this.order({ type: 'pop', url: target.address, state: target.state });
    else this.load();
  }

  private load() {
    this.isExpected = true;
    this.isLoading = true;
    this.title = '';
    this.onLoadChange('loading');
    // Replacing leaves no trace in the browser's own history.
    this.getFrame()?.contentWindow?.location.replace(this.current.address);
    this.reportNavigation();
  }

  private finishLoading() {
    this.isLoading = false;
    this.onLoadChange('loaded');
    this.reportNavigation();
  }

  private reportNavigation() {
    this.props.onNavigationStateChange?.({
      url: this.current.url,
      title: this.title,
      loading: this.isLoading,
      canGoBack: this.index > 0,
      canGoForward: this.index < this.entries.length - 1,
    });
  }

  private order(webViewOrder: PageOrder) {
    this.send({ webViewOrder });
  }

  private send(message: object) {
    const origin = getOrigin(this.current.address);
    // postMessage doesn't accept 'null' as a target, so text pages are addressed with '*'. For
    // others the browser drops the message if the frame shows another origin by then.
    this.getFrame()?.contentWindow?.postMessage(message, origin === 'null' ? '*' : origin);
  }
}
