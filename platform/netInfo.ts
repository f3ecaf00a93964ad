import NetInfo from '@react-native-community/netinfo';

export interface NetworkReport {
  /** Kind of connection: "wifi", "cellular", "none", "unknown"… */
  type: string;
  /** Whether the internet can be reached, as far as the system knows; null while not yet known. */
  isConnected: boolean | null;
}

/** Reports the present connection at once, then every change. Gives the function that stops it. */
export function addNetworkListener(listener: (report: NetworkReport) => void): () => void {
  // With many VPNs, and where the system's test page is blocked, a working connection counts as unreachable for good.
  return NetInfo.addEventListener(({ type, isConnected, isInternetReachable }) =>
    listener({ type, isConnected: isInternetReachable || isConnected }),
  );
}
