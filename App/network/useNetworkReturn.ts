import { useEffect, useEffectEvent, useReducer } from 'react';
import { startAppListening } from '../shell/store/listenerMiddleware';
import { networkReturned } from './networkState';

/** Calls back whenever the phone is connected again, once the screen shows it. */
export function useNetworkReturn(callback: () => void): void {
  const [returns, count] = useReducer((before: number) => before + 1, 0);
  const report = useEffectEvent(callback);
  useEffect(() => startAppListening({ actionCreator: networkReturned, effect: count }), []);
  useEffect(() => {
    if (returns > 0) report();
  }, [returns]);
}
