import { useContext } from 'react';
import { type AppDesign, AppDesignContext } from './AppDesignContext';

/** The current design and the caller's style set built from it, anew on every draw. */
export function useAppDesign<Style>(styleFn: (design: AppDesign) => Style): AppDesign & { style: Style } {
  const design = useContext(AppDesignContext);
  return { ...design, style: styleFn(design) };
}
