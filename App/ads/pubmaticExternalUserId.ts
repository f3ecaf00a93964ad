/*
 * Adds the external user id to OpenWrap or removes it; an empty token adds nothing.
 */
import { addExternalUserId, removeExternalUserId } from '../../platform/openWrap';

export function addPubmaticExternalUserId(token: string | null | undefined): void {
  if (token) addExternalUserId(token);
}

export function removePubmaticExternalUserId(): void {
  removeExternalUserId();
}
