/*
 * Decides from the values handed in whether a renewal is due and leaves the request itself to the
 * caller's callback.
 */
import type { AppConfig } from '../../Config/defaultAppConfig';

interface ServiceTokensAge {
  appConfig: Partial<Pick<AppConfig, 'serviceTokensValidForMs'>> | undefined;
  isLoggedIn: boolean;
  /** Milliseconds since 1970. */
  tokensLastUpdated: number | undefined;
  generateTokensRequest?: () => void;
  refreshToken: string | null | undefined;
}

/** Asks for new service tokens when the member's are older than their validity. */
export function updateServiceTokensIfNeeded(age: ServiceTokensAge): void {
  const { appConfig, isLoggedIn, tokensLastUpdated, generateTokensRequest, refreshToken } = age;
  const validForMs = appConfig?.serviceTokensValidForMs ?? 0;
  // Without a configured validity the limit is 0, so tokens are due a millisecond after they came.
  // A time of 0 counts as none.
  const isDue = !tokensLastUpdated || Date.now() - tokensLastUpdated > validForMs || !refreshToken;
  if (isLoggedIn && isDue) {
    generateTokensRequest?.();
  }
}
