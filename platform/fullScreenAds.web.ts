/*
 * Plays the part of both ad networks with house ads, behind the interface of the native modules.
 * An ad is loaded by its kind, waits in a map until it is shown, then covers the page in a modal
 * dialog. Interstitials and app open ads each have a listener set of their own, shared by the two
 * networks, so every report but the app event carries the network's name.
 */
import { BackHandler } from './backHandler.web';
import { drawHouseAd, fetchHouseAd, getAdAction, type HouseAd } from './browser/houseAds';
import type { AdNetwork, AppOpenAdModule, FullScreenAdListener, InterstitialAdModule } from './fullScreenAds';

export type { AdNetwork, AppOpenAdModule, FullScreenAdListener, InterstitialAdModule };

/** Covers the page until the reader closes the ad or follows it. */
function showFullScreen(ad: HouseAd, onPress: () => void, onClosed: () => void): void {
  const dialog = document.createElement('dialog');
  dialog.className = 'zelo-ad-screen';
  dialog.setAttribute('aria-label', '廣告');
  // The button, the back key, Escape and following the ad all end here, so the key handler goes
  // away together with the dialog.
  const close = () => {
    backKey.remove();
    dialog.remove();
    onClosed();
  };
  const backKey = BackHandler.addEventListener('hardwareBackPress', () => {
    close();
    return true;
  });
  const closeButton = document.createElement('button');
  closeButton.type = 'button';
  closeButton.className = 'zelo-ad-close';
  closeButton.textContent = '✕';
  closeButton.setAttribute('aria-label', '關閉廣告');
  closeButton.addEventListener('click', close);
  // Escape raises `cancel` on a modal dialog. The browser's own closing is held back, as it would
  // leave the element and the key handler behind.
  dialog.addEventListener('cancel', (event) => {
    event.preventDefault();
    close();
  });
  const follow = () => {
    // Closes first, so listeners get `onClosed` before `onAppEvent`.
    close();
    onPress();
  };
  dialog.append(drawHouseAd(ad, true, follow), closeButton);
  document.body.append(dialog);
  dialog.showModal();
  closeButton.focus();
}

/** One SDK's ads of one sort, by their kind. */
function createAds(network: AdNetwork, listeners: Set<FullScreenAdListener>) {
  const units = new Map<string, string>();
  const loads = new Map<string, Promise<HouseAd>>();
  const ready = new Map<string, HouseAd>();
  const report = (tell: (listener: FullScreenAdListener) => void) => listeners.forEach(tell);

  return {
    setCustomParams: (id: string, unit: string) => void units.set(id, unit),
    loadAd(id: string) {
      ready.delete(id);
      // The unit comes from the last `setCustomParams` for this kind, so that has to run before
      // the load; otherwise it is empty text.
      const load = fetchHouseAd(id, units.get(id) ?? '');
      loads.set(id, load);
      // Lets only the latest load speak. If a second `loadAd` for a kind starts while the first is
      // under way, the map holds the second promise, and the first finds a mismatch and reports
      // nothing.
      const ifWanted = (tell: () => void) => {
        if (loads.get(id) === load) tell();
      };
      load.then(
        (ad) =>
          ifWanted(() => {
            ready.set(id, ad);
            report((listener) => listener.onLoaded(id, network));
          }),
        () => ifWanted(() => report((listener) => listener.onLoadFailed(id, network))),
      );
    },
    showAd(id: string) {
      const ad = ready.get(id);
      // One load serves one showing: a second `showAd` without a new load ends in `onShowFailed`.
      ready.delete(id);
      if (!ad) {
        // Put off, so `showAd` has returned before its caller hears of the failure.
        setTimeout(() => report((listener) => listener.onShowFailed(id, network)));
        return;
      }
      showFullScreen(
        ad,
        () => report((listener) => listener.onAppEvent?.(getAdAction(ad))),
        () => report((listener) => listener.onClosed(id, network)),
      );
    },
    cleanup(id: string) {
      // Forgetting the promise also silences a load still on its way.
      loads.delete(id);
      ready.delete(id);
    },
  };
}

const interstitialListeners = new Set<FullScreenAdListener>();
const appOpenListeners = new Set<FullScreenAdListener>();
const interstitials: Record<AdNetwork, InterstitialAdModule> = {
  google: createAds('google', interstitialListeners),
  tradplus: createAds('tradplus', interstitialListeners),
};
const appOpenAds: Record<AdNetwork, AppOpenAdModule> = {
  google: createAds('google', appOpenListeners),
  tradplus: createAds('tradplus', appOpenListeners),
};

const listenIn = (listeners: Set<FullScreenAdListener>) => (listener: FullScreenAdListener) => {
  // A listener added twice to the set is still called once, and the first removal ends it.
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};
export const addInterstitialAdListener = listenIn(interstitialListeners);
export const addAppOpenAdListener = listenIn(appOpenListeners);
export const getInterstitialAds = (network: AdNetwork): InterstitialAdModule | undefined =>
  interstitials[network];
export const getAppOpenAds = (network: AdNetwork): AppOpenAdModule | undefined => appOpenAds[network];
