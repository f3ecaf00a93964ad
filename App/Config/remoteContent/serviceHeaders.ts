/**
 * Request headers that ask caches to revalidate and declare JSON.
 */
export const SERVICE_HEADERS = { 'Cache-Control': 'no-cache', 'Content-Type': 'application/json' };
