import { setupURLPolyfill, URL, URLSearchParams } from 'react-native-url-polyfill';

// React Native's own URL is incomplete. Packages that rely on the global one get this one too.
setupURLPolyfill();

export { URL, URLSearchParams };
