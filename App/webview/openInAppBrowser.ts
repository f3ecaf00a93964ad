import { inAppBrowser } from '../../platform/inAppBrowser';
import { isHttpProtocol } from '../shell/deepLink/webLink';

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

export type InAppBrowserOptions = Partial<typeof defaultNativeWebViewOptions> & { useChrome?: boolean };

export interface BrowserResult {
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
    const result = await inAppBrowser.open(url, {
      ...styleIOS,
      ...styleAndroid,
      ...animations,
      ...headers,
      ...(useChrome === true ? { browserPackage: CHROME } : undefined),
    });
    return { isSuccess: true, message: JSON.stringify(result) ?? '' };
  } catch (error) {
    return { isSuccess: false, message: JSON.stringify(getMessage(error)) };
  }
}

/** Shows a web page in a browser tab over the app. Never fails. */
export async function openInAppBrowser(url: string, options?: InAppBrowserOptions): Promise<BrowserResult> {
  if (!isHttpProtocol(url) || url.includes(' ')) return { isSuccess: false, message: 'MALFORM_URL' };
  try {
    return (await inAppBrowser.isAvailable())
      ? await handleInAppBrowserOpened(url, options)
      : { isSuccess: false, message: 'WEBVIEW_NOT_AVAILABLE' };
  } catch (error) {
    return { isSuccess: false, message: getMessage(error) };
  }
}
