/**
 * Keeps error reports in the page's memory, each with the user and attributes of that moment, and
 * prints the error as a warning.
 */
interface CrashReport {
  error: Error;
  userId: string;
  attributes: Record<string, string>;
}

let userId = '';
let attributes: Record<string, string> = {};

/** The reports of this page, for tests. */
const crashReports: CrashReport[] = [];

export const crashReporter = {
  setAttributes(added: Record<string, string>): void {
    // Makes a new object, so reports already kept hold on to the attributes they were recorded
    // with.
    attributes = { ...attributes, ...added };
  },
  setUserId(id: string): void {
    userId = id;
  },
  recordError(error: Error): void {
    crashReports.push({ error, userId, attributes });
    console.warn(error);
  },
  crash(): void {
    throw new Error('Test crash');
  },
};
