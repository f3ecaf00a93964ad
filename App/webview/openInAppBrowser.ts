/*
 * Opens web pages in a browser tab and turns refusals and errors into a result object instead of
 * an exception. An address passes a check first, then the question whether tabs are available,
 * then the call with the flattened options. With `useChrome` there are two fallbacks: a tab
 * without a fixed browser, then opening outside the app.
 */
import { inAppBrowser } from '../../platform/inAppBrowser';
import { isHttpProtocol } from '../shell/deepLink/webLink';
import { openOutside } from '../shell/navigation/openOutside';

/**
 * Applies only when no options are passed at all. Options aren't merged with it, so `{ useChrome:
 * true }` alone opens without these animations and styles.
 */
export const defaultNativeWebViewOptions = {
  animations: {
    startEnter: 'slide_in_right',
    startExit: 'slide_out_left',
    endEnter: 'slide_in_right',
    endExit: 'slide_out_left',
  },
  headers: { 'default-header': 'Zelo' },
  styleAndroid: {
    enableDefaultShare: true,
    enableUrlBarHiding: true,
    forceCloseOnRedirection: false,
    showTitle: true,
  },
  styleIOS: { dismissButtonStyle: 'close', readerMode: false },
};

type InAppBrowserOptions = Partial<typeof defaultNativeWebViewOptions> & { useChrome?: boolean };

interface BrowserResult {
  isSuccess: boolean;
  message: string;
}

const CHROME = 'com.android.chrome';

const getMessage = (error: unknown) => (error instanceof Error ? error.message : String(error));

export async function handleInAppBrowserOpened(
  url: string,
  options: InAppBrowserOptions = defaultNativeWebViewOptions,
): Promise<BrowserResult> {
  const { animations, headers, styleAndroid, styleIOS, useChrome } = options;
  try {
    // The groups are flattened into one object. A group that is left out adds nothing, and where
    // two share a key the later one wins.
    const look = { ...styleIOS, ...styleAndroid, ...animations, ...headers };
    const openInAny = () => inAppBrowser.open(url, look);
    // Only a rejection leads to the second attempt; a tab that the user cancels resolves and
    // counts as a success.
    const result = await (useChrome === true
      ? inAppBrowser.open(url, { ...look, browserPackage: CHROME }).catch(openInAny)
      : openInAny());
    return { isSuccess: true, message: JSON.stringify(result) ?? '' };
  } catch (error) {
    return { isSuccess: false, message: JSON.stringify(getMessage(error)) };
  }
}

async function openTab(url: string, options?: InAppBrowserOptions): Promise<BrowserResult> {
  try {
    return (await inAppBrowser.isAvailable())
      ? await handleInAppBrowserOpened(url, options)
      : { isSuccess: false, message: 'WEBVIEW_NOT_AVAILABLE' };
  } catch (error) {
    return { isSuccess: false, message: getMessage(error) };
  }
}

/**
 * Shows a web page in a browser tab over the app. Never fails. A page meant for Chrome can't be shown by the
 * app itself: where no browser offers tabs, one opens it outside the app.
 */
export async function openInAppBrowser(url: string, options?: InAppBrowserOptions): Promise<BrowserResult> {
  if (!isHttpProtocol(url) || url.includes(' ')) return { isSuccess: false, message: 'MALFORM_URL' };
  const result = await openTab(url, options);
  // Runs after any failure of a page meant for Chrome, not just for want of tabs; a success stops
  // the chain before `openOutside` is called.
  const isOpenedOutside = !result.isSuccess && options?.useChrome === true && (await openOutside(url));
  return isOpenedOutside ? { isSuccess: true, message: '' } : result;
}
