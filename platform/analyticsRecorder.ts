interface AnalyticsRecord {
  service: 'piwik' | 'firebase';
  operation: string;
  args: unknown[];
}

declare global {
  /** What the browser host offers to tests. */
  var __zelo: { analytics?: AnalyticsRecord[] } | undefined;
}

const MAX_RECORDS = 2000;

/**
 * Stands for an analytics service in the browser: keeps its calls where tests can read them, and writes them
 * to the console when the page's address asks for it with `?log=analytics`.
 */
export function recordAnalytics(service: AnalyticsRecord['service'], operation: string, ...args: unknown[]) {
  globalThis.__zelo ??= {};
  globalThis.__zelo.analytics ??= [];
  const records = globalThis.__zelo.analytics;
  records.push({ service, operation, args });
  if (records.length > MAX_RECORDS) {
    records.shift();
  }
  if (new URLSearchParams(location.search).get('log') === 'analytics') {
    console.log(`[${service}] ${operation}`, ...args);
  }
}
