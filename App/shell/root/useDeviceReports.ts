/*
 * Listens to the network and the orientation while the component is mounted and dispatches what
 * they report. It also locks the screen to portrait and reads the orientation once at the start.
 */
import { useEffect } from 'react';
import { addNetworkListener } from '../../../platform/netInfo';
import { orientation } from '../../../platform/orientation';
import { Tracker } from '../../analytics/Tracker';
import { AppActions } from '../../Config/appState';
import { updateConnectionType, updateIsInternetReachable } from '../../network/networkState';
import { useAppDispatch } from '../store/hooks';

/** Brings the network and the way the phone is held into the store. */
export function useDeviceReports(): void {
  const dispatch = useAppDispatch();

  useEffect(
    () =>
      addNetworkListener(({ isConnected, type }) => {
        dispatch(updateIsInternetReachable(isConnected));
        dispatch(updateConnectionType(type));
        // While disconnected the tracker keeps the last type it was given; the store gets the new
        // one either way.
        if (isConnected) Tracker.setConnectionType(type);
      }),
    [dispatch],
  );

  useEffect(() => {
    const store = (name: string) => dispatch(AppActions.updateDeviceOrientation(name));
    const stopListening = orientation.addListener(store);
    orientation.lockToPortrait();
    orientation.get().then(store);
    return stopListening;
  }, [dispatch]);
}
