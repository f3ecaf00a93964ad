/** Hears the phone's back key, the latest listener first; one that gives true keeps the press for itself. */
export { BackHandler } from 'react-native';
