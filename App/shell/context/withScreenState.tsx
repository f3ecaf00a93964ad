import { useIsFocused } from '@react-navigation/native';
import hoistNonReactStatics from 'hoist-non-react-statics';
import type { ComponentType } from 'react';
import { getActiveTabName, getNavigationRootState } from '../navigation/navigation';

export interface ScreenState {
  /** The screen that holds the component is focused. */
  isCurrentScreen: boolean;
  /** The focused bottom tab, as of the last drawing. */
  currentTabName?: string | null;
}

/** Tells a component whether its screen is in front; a reference goes through to the component. */
export function withScreenState<Props extends ScreenState>(Component: ComponentType<Props>) {
  function WithScreenState(props: Omit<Props, keyof ScreenState>) {
    const isCurrentScreen = useIsFocused();
    const currentTabName = getActiveTabName(getNavigationRootState()) ?? null;
    return <Component {...({ ...props, isCurrentScreen, currentTabName } as Props)} />;
  }
  WithScreenState.displayName = 'withIsFocused';
  return hoistNonReactStatics(WithScreenState, Component);
}
