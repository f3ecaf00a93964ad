import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';

export interface NetworkReport {
  /** Kind of connection: "wifi", "cellular", "none", "unknown"… */
  type: string;
  /** Whether the internet can be reached, as far as the system knows; null while not yet known. */
  isConnected: boolean | null;
  /** Whether the system has reached the internet by this connection: it never does with many VPNs. */
  isProven: boolean;
}

let wasMobileProven = false;

/** Where the system's test page is blocked, and with many VPNs, a working connection counts as unreachable for good. */
function readReport({ type, isConnected, isInternetReachable }: NetInfoState): NetworkReport {
  const isProven = isInternetReachable === true;
  // In a lift or a tunnel the system keeps the mobile connection, though it leads nowhere for now.
  wasMobileProven = type === 'cellular' && (isProven || wasMobileProven);
  return { type, isConnected: isProven || (isConnected && !wasMobileProven), isProven };
}

/** Reports the present connection at once, then every change. Gives the function that stops it. */
export function addNetworkListener(listener: (report: NetworkReport) => void): () => void {
  return NetInfo.addEventListener((state) => listener(readReport(state)));
}
