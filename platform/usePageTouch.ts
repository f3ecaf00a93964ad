import { useRef } from 'react';
import { AccessibilityInfo } from 'react-native';

/** The page may first have to ask its server. */
const TOUCH_COUNTS_MS = 10_000;

/**
 * Tells whether the reader has just touched a page, which may then do what no page or ad in it may do by itself. Each
 * touch counts once: readers who return from another app aren't sent there again. For a page that the reader has
 * opened, the press that opened it is the first.
 */
export function usePageTouch(isOpenedByReader = false) {
  const touchedAt = useRef(isOpenedByReader ? Date.now() : 0);
  return {
    noteTouch: () => {
      touchedAt.current = Date.now();
    },
    takeTouch: async (): Promise<boolean> => {
      const isRecent = Date.now() - touchedAt.current < TOUCH_COUNTS_MS;
      touchedAt.current = 0;
      // Screen readers, and others that help to use the phone, press a link without touching the page.
      return isRecent || AccessibilityInfo.isAccessibilityServiceEnabled();
    },
  };
}
