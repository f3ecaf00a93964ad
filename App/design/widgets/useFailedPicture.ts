import { useEffect, useState } from 'react';
import { addNetworkListener } from '../../../platform/netInfo';

/** The address that failed to load, until another fails or the phone is connected again. */
export function useFailedPicture() {
  const [failedUri, setFailedUri] = useState<string | null>(null);
  useEffect(() => {
    if (failedUri === null) return;
    let wasOffline = false;
    return addNetworkListener(({ isConnected }) => {
      if (isConnected === false) wasOffline = true;
      else if (isConnected && wasOffline) setFailedUri(null);
    });
  }, [failedUri]);
  return [failedUri, setFailedUri] as const;
}
