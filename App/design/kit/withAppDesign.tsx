/*
 * Wraps a component so that it receives the current design, and a style set built from it, as
 * props; the style function is given first, the component second.
 */
import hoistStatics from 'hoist-non-react-statics';
import { type ComponentType, useContext } from 'react';
import { type AppDesign, AppDesignContext } from './AppDesignContext';

export type AppDesignProps<Style> = { appDesign: AppDesign; style: Style };

export function withAppDesign<Style>(styleFn: (design: AppDesign) => Style) {
  return <Props extends AppDesignProps<Style>>(Component: ComponentType<Props>) => {
    type OuterProps = Omit<Props, keyof AppDesignProps<Style>> & { style?: unknown };

    function WithAppDesign(props: OuterProps) {
      const appDesign = useContext(AppDesignContext);
      // The computed `style` comes after the spread and so replaces one passed by the caller.
      const innerProps = { ...props, appDesign, style: styleFn(appDesign) } as unknown as Props;
      return <Component {...innerProps} />;
    }
    WithAppDesign.displayName = 'WithAppDesign';
    // Copies the component's own static members to the wrapper, where they would otherwise be
    // missing.
    return hoistStatics(WithAppDesign, Component);
  };
}
