/*
 * Hands an external user ID to the native OpenWrapDfp module, and does nothing where that module
 * isn't registered.
 */
import { NativeModules } from 'react-native';

interface OpenWrapModule {
  addExternalUserId(token: string): void;
  removeExternalUserId(): void;
}

const openWrap: OpenWrapModule | undefined = NativeModules.OpenWrapDfp;

export const addExternalUserId = (token: string): void => openWrap?.addExternalUserId(token);
export const removeExternalUserId = (): void => openWrap?.removeExternalUserId();
