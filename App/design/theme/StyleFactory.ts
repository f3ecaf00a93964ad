/*
 * Turns a function from theme to styles into a store of style sheets that fills on demand. Callers
 * ask getStyle, which builds a sheet through buildStyle when it has none to reuse; the two static
 * methods differ in where the styles come from.
 */
import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import type { Theme, ThemeName } from './themes';

type Styles = Record<string, ViewStyle | TextStyle | ImageStyle>;
type StyleOptions = { useCache: boolean };

/** Builds a style set for a theme, by default once per theme for the life of the process. */
export class StyleFactory<Style> {
  private readonly options: StyleOptions;
  /**
   * Keyed by name, so two theme objects with the same name share the sheet built from the first.
   */
  private readonly sheets = new Map<ThemeName, Style>();

  constructor(
    private readonly creator: (theme: Theme) => Style,
    options?: Partial<StyleOptions>,
  ) {
    this.options = { useCache: true, ...options };
  }

  buildStyle(theme: Theme): Style {
    return StyleSheet.create(this.creator(theme) as Styles) as Style;
  }

  getStyle(theme: Theme): Style {
    if (!this.options.useCache) {
      return this.buildStyle(theme);
    }
    // Asking `has` instead of testing the value lets a stored null count as built.
    if (!this.sheets.has(theme.name)) {
      this.sheets.set(theme.name, this.buildStyle(theme));
    }
    return this.sheets.get(theme.name) as Style;
  }

  static createStyle<Style extends StyleSheet.NamedStyles<Style>>(creator: (theme: Theme) => Style & Styles) {
    return new StyleFactory<Style>(creator);
  }

  static fromThemeStyles<Style extends StyleSheet.NamedStyles<Style>>(
    styles: {
      [Name in ThemeName]?: Style & Styles;
    },
  ) {
    return new StyleFactory<Style | null>((theme) => styles[theme.name] ?? null);
  }
}
