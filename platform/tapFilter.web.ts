import { useEffect } from 'react';
import type { TapPlace } from './tapFilter';

export type { TapPlace };

/** A browser presses buttons by its own clicks, whoever holds the touch. */
export function useTapFilter(isRefused: (place: TapPlace) => boolean) {
  useEffect(() => {
    const filter = (event: MouseEvent) => {
      const isByKeyOrScript = event.detail === 0;
      if (isByKeyOrScript || !isRefused(event)) return;
      event.preventDefault();
      event.stopImmediatePropagation();
    };
    document.addEventListener('click', filter, { capture: true });
    return () => document.removeEventListener('click', filter, { capture: true });
  }, [isRefused]);
  return {};
}
