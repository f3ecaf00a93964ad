import { useCallback, useEffect, useRef } from 'react';
import { runWhenIdle } from '../../platform/idle';
import { appMask } from './appMask';

/** Shows an ad with the mask behind it, between screen changes. The mask never outlives the component. */
export function useMaskedAd() {
  const callOff = useRef<() => void>(undefined);
  const isMasked = useRef(false);

  const hideMask = useCallback(() => {
    callOff.current?.();
    if (isMasked.current) appMask.hide();
    isMasked.current = false;
  }, []);
  const showMasked = useCallback((show: () => void) => {
    callOff.current?.();
    callOff.current = runWhenIdle(() => {
      isMasked.current = true;
      show();
      appMask.show();
    });
  }, []);

  useEffect(() => hideMask, [hideMask]);
  return { showMasked, hideMask };
}
