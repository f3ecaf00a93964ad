import {
  crash,
  getCrashlytics,
  recordError,
  setAttributes,
  setUserId,
} from '@react-native-firebase/crashlytics';

export const crashReporter = {
  /** Texts that go with every later report. */
  setAttributes(attributes: Record<string, string>): void {
    setAttributes(getCrashlytics(), attributes);
  },
  /** Empty text for nobody. */
  setUserId(userId: string): void {
    setUserId(getCrashlytics(), userId);
  },
  recordError(error: Error): void {
    recordError(getCrashlytics(), error);
  },
  /** Ends the app, to try out the reporting. */
  crash(): void {
    crash(getCrashlytics());
  },
};
