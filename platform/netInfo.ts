import NetInfo from '@react-native-community/netinfo';

export interface NetworkReport {
  /** Kind of connection: "wifi", "cellular", "none", "unknown"… */
  type: string;
  isConnected: boolean | null;
  /** null while not yet known. */
  isInternetReachable: boolean | null;
}

/** Reports the present connection at once, then every change. Gives the function that stops it. */
export function addNetworkListener(listener: (report: NetworkReport) => void): () => void {
  return NetInfo.addEventListener(({ type, isConnected, isInternetReachable }) =>
    listener({ type, isConnected, isInternetReachable: isInternetReachable ?? null }),
  );
}
