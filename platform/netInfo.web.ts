export interface NetworkReport {
  /** Kind of connection: "wifi", "cellular", "none", "unknown"… */
  type: string;
  /** Whether the internet can be reached, as far as the system knows; null while not yet known. */
  isConnected: boolean | null;
  /** Whether the system has reached the internet by this connection. */
  isProven: boolean;
}

function readReport(): NetworkReport {
  const isOnline = navigator.onLine;
  const { connection } = navigator as Navigator & { connection?: { type?: string } };
  // Browsers on computers don't say; theirs is as good as Wi-Fi.
  const type = isOnline ? (connection?.type ?? 'wifi') : 'none';
  return { type, isConnected: isOnline, isProven: isOnline };
}

/** Reports the present connection at once, then every change. Gives the function that stops it. */
export function addNetworkListener(listener: (report: NetworkReport) => void): () => void {
  const report = () => listener(readReport());
  window.addEventListener('online', report);
  window.addEventListener('offline', report);
  report();
  return () => {
    window.removeEventListener('online', report);
    window.removeEventListener('offline', report);
  };
}
