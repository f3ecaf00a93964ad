/*
 * Wraps a component so that it gets both configurations from the context as props, and callers no
 * longer pass them.
 */
import hoistNonReactStatics from 'hoist-non-react-statics';
import type { ComponentType } from 'react';
import { type AppContextValue, useAppContext } from './AppContext';

/** Adds the current configurations; a reference goes through to the component. */
export function withAppConfig<Props extends AppContextValue>(Component: ComponentType<Props>) {
  function WithAppConfig(props: Omit<Props, keyof AppContextValue>) {
    const { adConfig, appConfig } = useAppContext();
    // The configurations come after the spread, so they win over props of the same name.
    return <Component {...({ ...props, adConfig, appConfig } as Props)} />;
  }
  WithAppConfig.displayName = `withAppConfig(${Component.displayName ?? Component.name ?? ''})`;
  // Copies the component's own statics to the wrapper, which would otherwise hide them.
  return hoistNonReactStatics(WithAppConfig, Component);
}
