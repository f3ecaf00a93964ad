import { useEffect, useState } from 'react';
import { networkReturned } from '../../network/networkState';
import { startAppListening } from '../../shell/store/listenerMiddleware';
import { addRetryListener } from './retries';

/**
 * The address that failed to load, until another fails, the phone is connected again or the reader asks for
 * another try.
 */
export function useFailedPicture() {
  const [failedUri, setFailedUri] = useState<string | null>(null);
  useEffect(() => {
    if (failedUri === null) return;
    const tryAgain = () => setFailedUri(null);
    const endings = [
      addRetryListener(tryAgain),
      startAppListening({ actionCreator: networkReturned, effect: tryAgain }),
    ];
    return () => {
      for (const end of endings) end();
    };
  }, [failedUri]);
  return [failedUri, setFailedUri] as const;
}
