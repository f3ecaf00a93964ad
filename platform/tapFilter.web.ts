import { useEffect, useEffectEvent } from 'react';
import type { ViewProps } from 'react-native';
import type { Tap } from './tapFilter';

/** Props of the app's outermost view; what `isIgnored` gives true for presses nothing inside. */
export function useTapFilter(isIgnored: (tap: Tap) => boolean): ViewProps {
  const filter = useEffectEvent((event: MouseEvent) => {
    // A press of a key comes as a click without a place.
    const isKey = event.detail === 0;
    if (isKey || !isIgnored({ x: event.pageX, y: event.pageY, timeInMs: event.timeStamp })) return;
    event.preventDefault();
    event.stopPropagation();
  });
  useEffect(() => {
    const listener = (event: MouseEvent) => filter(event);
    document.addEventListener('click', listener, true);
    return () => document.removeEventListener('click', listener, true);
  }, []);
  return {};
}
