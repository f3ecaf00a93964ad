import { getBuildNumber, getBundleId } from '../Config/deviceIdentity';

const VERSION_LENGTH = 7;

/** What the app's web pages add to the browser's name for itself. */
export const webViewUserAgent = {
  get appInfo() {
    const version = getBuildNumber().slice(0, VERSION_LENGTH);
    return ` app/${getBundleId()} appVersion/${version} platform/android`;
  },
};
