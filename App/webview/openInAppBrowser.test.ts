/*
 * Checks that `openInAppBrowser` resolves to a result whether the address is refused, the browser
 * fails or a fallback steps in. The first two tests spy on the app's own wrapper; the last watches
 * the library beneath it, where the wrapper's added `showInRecents` is visible too.
 */
import { Linking } from 'react-native';
import { InAppBrowser } from 'react-native-inappbrowser-reborn';
import { inAppBrowser } from '../../platform/inAppBrowser';
import { openInAppBrowser } from './openInAppBrowser';

const URL = 'https://zelo.example/';

test('addresses that are no web pages never reach the browser', async () => {
  const isAvailable = jest.spyOn(inAppBrowser, 'isAvailable');
  // The third address has a proper scheme, so it's the separate test for a space that turns it
  // down.
  for (const url of ['', 'ftp://zelo.example/', 'https://zelo.example/a b']) {
    expect(await openInAppBrowser(url)).toEqual({ isSuccess: false, message: 'MALFORM_URL' });
  }
  expect(isAvailable).not.toHaveBeenCalled();
});

test('every outcome of the browser is a result', async () => {
  const open = jest.spyOn(inAppBrowser, 'open').mockResolvedValueOnce({ type: 'cancel' });
  expect(await openInAppBrowser(URL, { useChrome: true })).toEqual({
    isSuccess: true,
    message: '{"type":"cancel"}',
  });
  expect(open).toHaveBeenCalledWith(URL, { browserPackage: 'com.android.chrome' });
  open.mockRejectedValueOnce(new Error('busy'));
  // The inner quotes are expected: a failure to open is passed through `JSON.stringify`, while the
  // code for missing tabs below is returned bare.
  expect(await openInAppBrowser(URL)).toEqual({ isSuccess: false, message: '"busy"' });
  jest.spyOn(inAppBrowser, 'isAvailable').mockResolvedValueOnce(false);
  expect(await openInAppBrowser(URL)).toEqual({ isSuccess: false, message: 'WEBVIEW_NOT_AVAILABLE' });
});

test('a page meant for Chrome opens in another browser where there is no Chrome', async () => {
  const openTab = jest.mocked(InAppBrowser.open).mockClear();
  // Just the first call fails, so the second attempt, without a package, succeeds.
  openTab.mockRejectedValueOnce(new Error('Unable to open url.'));
  expect(await openInAppBrowser(URL, { useChrome: true })).toMatchObject({ isSuccess: true });
  expect(openTab.mock.calls).toEqual([
    [URL, { browserPackage: 'com.android.chrome', showInRecents: true }],
    [URL, { showInRecents: true }],
  ]);

  const openOutside = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  // With no tabs on offer the library's `open` isn't tried again, and the address goes to
  // `Linking` instead.
  jest.mocked(InAppBrowser.isAvailable).mockResolvedValueOnce(false);
  expect(await openInAppBrowser(URL, { useChrome: true })).toMatchObject({ isSuccess: true });
  expect(openOutside.mock.calls).toEqual([[URL]]);
});
