/*
 * Reads the browser's dark mode preference from one shared media query, redraws the components
 * that use it when it changes, and passes the app's own scheme to the style sheets as a CSS
 * property.
 */
import { useSyncExternalStore } from 'react';

export type SystemColorScheme = 'light' | 'dark';

export const hasSystemDarkMode = true;

const darkQuery = window.matchMedia('(prefers-color-scheme: dark)');

function subscribe(onChange: () => void) {
  darkQuery.addEventListener('change', onChange);
  return () => darkQuery.removeEventListener('change', onChange);
}

/**
 * Never undefined here: whatever is not dark counts as light.
 */
export function useSystemColorScheme(): SystemColorScheme | undefined {
  return useSyncExternalStore(subscribe, () => (darkQuery.matches ? 'dark' : 'light'));
}

/** For `alertStyles`. */
export const setAppColorScheme = (scheme: SystemColorScheme | undefined): void =>
  document.documentElement.style.setProperty('--app-color-scheme', scheme ?? 'light dark');
