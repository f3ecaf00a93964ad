/**
 * Types the start of the local back end for TypeScript callers.
 */
export function startBackend(options?: {
  port?: number;
  host?: string;
}): Promise<{ origin: string; close: () => Promise<void> }>;
