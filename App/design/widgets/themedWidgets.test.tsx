/*
 * Checks that the themed widgets follow the theme they are given, by rendering one tree, changing
 * the provider's value and reading the props that reach the native components.
 */
import { render, screen } from '@testing-library/react-native';
import { Image, StyleSheet, Switch } from 'react-native';
import { AppDesignContext, ThemedImage as DesignedImage, darkColor, tokens } from '../kit';
import { ThemedImage, ThemedSwitch, ThemedTintImage, ThemeImages } from '../styles/themeResources';
import { ThemeProvider, themes } from '../theme';

const images = () => screen.UNSAFE_queryAllByType(Image);

test('a themed picture follows its layer and never fades in', async () => {
  const design = { ...tokens, screenSize: { width: 360, height: 640 } };
  const tree = (colorScheme?: 'dark') => (
    <AppDesignContext.Provider value={{ ...design, theme: { colorScheme, colors: darkColor } }}>
      <ThemedImage source={ThemeImages.clear} fadeDuration={300} />
      <DesignedImage source={ThemeImages.clear} fadeDuration={300} />
    </AppDesignContext.Provider>
  );
  const { rerender } = await render(tree('dark'));
  // The first picture does not read `AppDesignContext`, so it stays light although the design is
  // dark; the second takes the dark source. Both turn the given fade of 300 into 0.
  expect(images().map(({ props }) => [props.source, props.fadeDuration])).toEqual([
    [ThemeImages.clear.light, 0],
    [ThemeImages.clear.dark, 0],
  ]);
  // Without a colour scheme one picture is left, though both elements are still in the tree.
  await rerender(tree());
  expect(images()).toHaveLength(1);
});

test('tint and track colours follow the theme', async () => {
  const tree = (theme: typeof themes.light) => (
    <ThemeProvider value={theme}>
      <ThemedTintImage
        source={1}
        style={{ tintColor: 'red' }}
        tintColorMapping={({ getValue }) => getValue({ dark: 'white' })}
      />
      <ThemedSwitch customTrackColor={{ true: 'blue' }} />
    </ThemeProvider>
  );
  const look = () => [
    StyleSheet.flatten(images()[0].props.style).tintColor,
    screen.UNSAFE_getByType(Switch).props.trackColor,
  ];
  const { rerender } = await render(tree(themes.light));
  // The mapping names a colour for dark alone, so light falls back to the style's red. The custom
  // track replaces `true` and leaves `false` to the theme.
  expect(look()).toEqual(['red', { false: '#EEEEEE', true: 'blue' }]);
  await rerender(tree(themes.dark));
  expect(look()).toEqual(['white', { false: '#333333', true: 'blue' }]);
});
