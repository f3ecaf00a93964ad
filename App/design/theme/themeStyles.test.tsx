/*
 * Tests the helpers that bring theme styles to components: the cache of StyleFactory, the growth
 * limit of getMultiplier, and the wrappers withTheme and withAppDesign. The wrapper test renders
 * without a provider, so what a component gets comes from its props or from the contexts'
 * defaults.
 */
import { render, screen } from '@testing-library/react-native';
import { createRef, type Ref } from 'react';
import { Text, View } from 'react-native';
import { type AppDesignProps, withAppDesign } from '../kit';
import { getMultiplier, StyleFactory, type ThemeProps, themes, withTheme } from '.';

const { light, dark } = themes;

test('a style factory builds once for each theme unless its cache is off', () => {
  const creator = jest.fn((theme: typeof light) => ({ text: { color: theme.colors.primaryText } }));
  const cached = new StyleFactory(creator);
  const first = cached.getStyle(light);
  expect(cached.getStyle(dark)).toEqual({ text: { color: '#FFFFFF' } });
  expect(cached.getStyle(light)).toBe(first);
  // Three calls of getStyle lead to two builds, one for each theme; the second call for light is
  // answered from the map.
  expect(creator).toHaveBeenCalledTimes(2);

  const uncached = new StyleFactory(creator, { useCache: false });
  // Compared by identity: the two sheets have equal content but are separate objects.
  expect(uncached.getStyle(light)).not.toBe(uncached.getStyle(light));

  const prepared = StyleFactory.fromThemeStyles({ light: { text: { color: 'black' } } });
  // There is no fallback from dark to light: a theme without prepared styles gets null.
  expect([prepared.getStyle(light), prepared.getStyle(dark)]).toEqual([{ text: { color: 'black' } }, null]);
});

// Worked out: (16 + 8) / 16 = 1.5 with the default growth, and (10 + 2) / 10 = 1.2. A size that is
// zero, negative or absent gives 1, which means no growth and avoids a division by zero.
test.each([
  [{ fontSize: 16 }, undefined, 1.5],
  [{ fontSize: 10 }, 2, 1.2],
  [{ fontSize: 0 }, undefined, 1],
  [{ fontSize: -4 }, undefined, 1],
  [{}, undefined, 1],
])('a text of %j grows by at most %s: %s', (style, extra, expected) => {
  expect(getMultiplier(style, extra)).toBe(expected);
});

type Style = { text: { color?: string } };
type OwnProps = { ref?: Ref<View>; label: string };

/**
 * `ref` is an ordinary prop here; withTheme passes it on with the rest.
 */
function Old({ ref, label, themeStyle }: OwnProps & ThemeProps<Style>) {
  return (
    <View ref={ref}>
      <Text style={themeStyle.text}>{label}</Text>
    </View>
  );
}
Old.screenTitle = 'title';
const factory = StyleFactory.createStyle(({ colors }) => ({ text: { color: colors.primaryText } }));
const Themed = withTheme<Style>(factory as StyleFactory<Style>)(Old);

function New({ label, style, appDesign }: OwnProps & AppDesignProps<Style>) {
  return <Text style={style.text}>{`${label} ${appDesign.theme.colorScheme}`}</Text>;
}
const Designed = withAppDesign<Style>(({ theme }) => ({ text: { color: theme.colors.button.P1 } }))(New);

test('wrapped components get their theme or design, their statics and their reference', async () => {
  const ref = createRef<View>();
  await render(
    <>
      <Themed ref={ref} label="of the caller's theme" theme={dark} />
      <Designed label="new" style={{ text: { color: 'red' } }} />
    </>,
  );
  // White is the dark theme's primary text, so the `theme` prop has won over the light default of
  // the context.
  expect(screen.getByText("of the caller's theme").props.style).toEqual({ color: '#FFFFFF' });
  // The caller's red is gone: the style made from the design replaces a `style` prop.
  expect(screen.getByText('new light').props.style).toEqual({ color: '#0033E8' });
  expect(ref.current).not.toBeNull();
  // The wrapper is a new component, and has this static only because it was copied over.
  expect(Themed).toHaveProperty('screenTitle', 'title');
});
