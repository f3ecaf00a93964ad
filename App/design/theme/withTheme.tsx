/*
 * Wraps a component so that it receives a theme and the styles that a factory has for it. The
 * theme comes from the context unless the caller passes one.
 */
import hoistStatics from 'hoist-non-react-statics';
import { type ComponentType, memo, useContext } from 'react';
import type { StyleFactory } from './StyleFactory';
import { ThemeContext } from './ThemeContext';
import type { Theme } from './themes';

export type ThemeProps<Style> = { theme: Theme; themeStyle: Style };

export function withTheme<Style>(styleFactory: StyleFactory<Style>) {
  return <Props extends ThemeProps<Style>>(Component: ComponentType<Props>) => {
    type OuterProps = Omit<Props, keyof ThemeProps<Style>> & { theme?: Theme };

    function WithTheme(props: OuterProps) {
      const contextTheme = useContext(ThemeContext);
      const theme = props.theme ?? contextTheme;
      // The computed values come after the spread, so a `themeStyle` passed in by the caller is
      // replaced.
      const innerProps = { ...props, theme, themeStyle: styleFactory.getStyle(theme) } as unknown as Props;
      return <Component {...innerProps} />;
    }
    // Memo gives a new component without the statics of the wrapped one, so they are copied onto
    // it.
    return hoistStatics(memo(WithTheme), Component);
  };
}
