import { addNetworkListener, type NetworkReport } from '../../platform/netInfo';

/** The current state of the network. */
export const getConnection = (): Promise<NetworkReport> =>
  new Promise((resolve) => {
    const stopListening = addNetworkListener((report) => {
      resolve(report);
      // The first report may come before the listener has been handed back.
      Promise.resolve().then(() => stopListening());
    });
  });

export default getConnection;
