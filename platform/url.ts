/** React Native's own URL is incomplete. */
export { URL, URLSearchParams } from 'react-native-url-polyfill';
