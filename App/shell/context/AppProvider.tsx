import { Children, type ReactElement, useMemo } from 'react';
import { adConfigSelector, appConfigSelector } from '../../Config/configSelectors';
import { useAppSelector } from '../store/hooks';
import { AppContext } from './AppContext';

/** Gives its one child the app and ad configuration of the moment. */
export function AppProvider({ children }: { children: ReactElement }) {
  const adConfig = useAppSelector(adConfigSelector);
  const appConfig = useAppSelector(appConfigSelector);
  const value = useMemo(() => ({ adConfig, appConfig }), [adConfig, appConfig]);
  return <AppContext value={value}>{Children.only(children)}</AppContext>;
}
