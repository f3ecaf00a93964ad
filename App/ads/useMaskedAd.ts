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
  const showMasked = useCallback((show: () => boolean) => {
    callOff.current?.();
    callOff.current = runWhenIdle(() => {
      // Another request may have taken the ad away meanwhile.
      if (!show()) return;
      isMasked.current = true;
      appMask.show();
    });
  }, []);

  useEffect(() => hideMask, [hideMask]);
  return { showMasked, hideMask };
}
