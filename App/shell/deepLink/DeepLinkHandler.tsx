/*
 * Turns the pending link of the store into navigation, and renders nothing itself. Once the
 * navigator is ready, an effect clears the link, unwraps it and sends it one of three ways: to the
 * link service, to openURL for the configured external domains, or to routeLink and then
 * trackLink.
 */
import { useEffect, useSyncExternalStore } from 'react';
import { StatusBar } from 'react-native';
import { linkService } from '../../../platform/linkService';
import { orientation } from '../../../platform/orientation';
import { navigationRef, openURL } from '../navigation/navigation';
import { useAppSelector, useAppStore } from '../store/hooks';
import { domainExternalSelector } from './deepLinkSelectors';
import { deeplinkSelector, updateDeepLink } from './deepLinkState';
import { routeLink } from './routeLink';
import { trackLink } from './trackLink';
import { isBranchUrl, isInDomainList, unwrapLink } from './webLink';

/**
 * Kept outside the component so that its identity is stable; a new function on each render would
 * make React subscribe again each time.
 */
const subscribeToReady = (onReady: () => void) => navigationRef.addListener('ready', onReady);

/** The one place where a pending link becomes navigation. A link waits until there is something to navigate. */
export function DeepLinkHandler() {
  const store = useAppStore();
  const pending = useAppSelector(deeplinkSelector);
  const isReady = useSyncExternalStore(subscribeToReady, navigationRef.isReady);

  useEffect(() => {
    // Clearing the link changes pending, so the effect runs a second time and ends here.
    if (!pending?.link || !isReady) return;
    orientation.lockToPortrait();
    StatusBar.setHidden(false);
    // Taken first: whatever routing sets off, the link is followed once.
    store.dispatch(updateDeepLink(null));

    const link = unwrapLink(pending.link);
    if (isBranchUrl(link)) {
      linkService.openURL(link);
    } else if (isInDomainList(domainExternalSelector(store.getState()), link)) {
      openURL(link);
    } else {
      routeLink(link, pending.source, store);
      trackLink(pending, store.dispatch);
    }
  }, [pending, isReady, store]);

  return null;
}
