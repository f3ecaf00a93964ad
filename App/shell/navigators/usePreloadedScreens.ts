import { useEffect } from 'react';
import { runWhenIdle } from '../../../platform/idle';
import type { RouteName } from '../navigation/routeParams';
import { mainRoutes } from './mainRoutes';

/** What a reader opens first. */
const FIRST_OPENED: RouteName[] = ['ArticleDetail'];
/** By then the start is over and the reader looks for something to read. */
const DELAY_MS = 3000;

/** Evaluates the code of the screens that come next, so that the first of them opens as fast as the others. */
export function usePreloadedScreens(): void {
  useEffect(() => {
    let cancel: (() => void) | undefined;
    const timer = setTimeout(() => {
      cancel = runWhenIdle(() => {
        for (const { name, getComponent } of mainRoutes) if (FIRST_OPENED.includes(name)) getComponent();
      });
    }, DELAY_MS);
    return () => {
      clearTimeout(timer);
      cancel?.();
    };
  }, []);
}
