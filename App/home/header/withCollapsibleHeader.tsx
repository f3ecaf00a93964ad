/*
 * Wraps screens so that they receive a `collapsibleAnimation` prop. Both exported wrappers go
 * through `withAnimation` and differ in the hook that supplies the distances: one reads them from
 * the store and the metrics, the other takes them as fixed arguments.
 */
import hoistNonReactStatics from 'hoist-non-react-statics';
import type { ComponentType } from 'react';
import { Metrics } from '../../design/styles/Metrics';
import { useAppSelector } from '../../shell/store/hooks';
import { isShortcutListEmptySelector } from '../shortcut/shortcutSelectors';
import { type CollapsibleAnimation, useCollapsibleHeader } from './useCollapsibleHeader';

export type CollapsibleAnimationProps = { collapsibleAnimation: CollapsibleAnimation };

/**
 * `useAnimation` is called as a hook on each render of the wrapper, so it must keep the rules of
 * hooks.
 */
function withAnimation<Props extends CollapsibleAnimationProps>(
  Component: ComponentType<Props>,
  useAnimation: () => CollapsibleAnimation,
) {
  function WithCollapsibleAnimation(props: Omit<Props, keyof CollapsibleAnimationProps>) {
    const collapsibleAnimation = useAnimation();
    return <Component {...({ ...props, collapsibleAnimation } as Props)} />;
  }
  WithCollapsibleAnimation.displayName = 'WithCollapsibleAnimation';
  // Keeps the static members of the wrapped component reachable on the wrapper.
  return hoistNonReactStatics(WithCollapsibleAnimation, Component);
}

function useHomeScreenHeader(): CollapsibleAnimation {
  const fullHeight = useAppSelector(isShortcutListEmptySelector)
    ? Metrics.headerFullHeightWithEmptyShortcut
    : Metrics.headerFullHeight;
  // The slide stops short by the height of the tab bar, which therefore stays in view, while lists
  // keep the full height free.
  return useCollapsibleHeader(fullHeight - Metrics.menuBarTabHeight, fullHeight);
}

/** For the home screen: its header slides away up to the tab bar. */
export const withHomeScreenCollapsibleHeaderHOC = <Props extends CollapsibleAnimationProps>(
  Component: ComponentType<Props>,
) => withAnimation(Component, useHomeScreenHeader);

/**
 * With one argument both values are equal: 100 slides the block by 100 and keeps 100 free above
 * the list.
 */
export const withCollapsibleAnimationHOC =
  (animationDistance: number, contentPaddingTop = animationDistance) =>
  <Props extends CollapsibleAnimationProps>(Component: ComponentType<Props>) =>
    withAnimation(Component, () => useCollapsibleHeader(animationDistance, contentPaddingTop));
