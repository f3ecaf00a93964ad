import { useEffect, useState } from 'react';
import { addNetworkListener } from '../../../platform/netInfo';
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
    let wasOffline = false;
    const endings = [
      addRetryListener(tryAgain),
      addNetworkListener(({ isConnected }) => {
        if (isConnected === false) wasOffline = true;
        else if (isConnected && wasOffline) tryAgain();
      }),
    ];
    return () => {
      for (const end of endings) end();
    };
  }, [failedUri]);
  return [failedUri, setFailedUri] as const;
}
