/*
 * Checks which scheme the design kit and the older theme each arrive at for the same system and
 * settings, including the cases where they differ. The platform modules are mocked on top of one
 * shared object, `mockSystem`, which a test changes before it renders or rerenders. Report writes
 * both results into a single text, and the tests compare that.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, render, screen } from '@testing-library/react-native';
import { useContext } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import type { AppStateStatus } from '../../../platform/appState';
import { type SystemColorScheme, setAppColorScheme } from '../../../platform/colorScheme';
import { userSettingInitialState } from '../../Config/userSetting';
import { AppDesignContext, AppDesignProvider, darkColor } from '../kit';
import { AppearanceThemeProvider, ThemeContext } from '.';

/**
 * Jest lifts `jest.mock` calls above this line and lets their factories use outer variables only
 * if the name begins with `mock`, so the prefix has to stay.
 */
const mockSystem: { hasDarkMode: boolean; scheme?: SystemColorScheme; appState: AppStateStatus } = {
  hasDarkMode: true,
  appState: 'active',
};
jest.mock('../../../platform/colorScheme', () => ({
  // As a getter it reads `mockSystem` at each access; a plain property would keep the value from
  // the time the factory ran.
  get hasSystemDarkMode() {
    return mockSystem.hasDarkMode;
  },
  setAppColorScheme: jest.fn(),
  useSystemColorScheme: () => mockSystem.scheme,
}));
jest.mock('../../../platform/appState', () => ({ useAppState: () => mockSystem.appState }));

function Report() {
  // 'none' stands for an undefined scheme. The palette is compared by identity, so the second word
  // is independent of the first.
  const { colorScheme = 'none', colors } = useContext(AppDesignContext).theme;
  const { name } = useContext(ThemeContext);
  return <Text testID="report">{`${colorScheme} ${colors === darkColor ? 'dark' : 'light'} / ${name}`}</Text>;
}

/**
 * Each call makes a new store with fixed settings, since the reducer ignores its actions. The
 * component types stay the same between calls, so a rerender changes the settings while the
 * mounted components keep their state, such as the sampled scheme.
 */
function tree(isDarkModeFollowSystem: boolean, isDarkMode: boolean) {
  const userSetting = { ...userSettingInitialState, isDarkModeFollowSystem, isDarkMode };
  const store = configureStore({ reducer: { userSetting: () => userSetting } });
  return (
    <Provider store={store}>
      <AppDesignProvider>
        <AppearanceThemeProvider>
          <Report />
        </AppearanceThemeProvider>
      </AppDesignProvider>
    </Provider>
  );
}
const report = () => screen.getByTestId('report').props.children;

// In the last row the layers part: the system has no dark mode, so the older theme is light while
// it follows the system, but the kit goes by the user's own dark setting.
test.each([
  // system has a dark mode, its scheme, follows it, dark mode → design kit's scheme and palette / older theme
  [true, 'dark', true, false, 'dark dark / dark'],
  [true, 'light', true, true, 'light light / light'],
  [true, undefined, true, true, 'none light / light'],
  [true, 'dark', false, false, 'light light / light'],
  [true, 'light', false, true, 'dark dark / dark'],
  [false, 'dark', true, false, 'light light / light'],
  [false, 'light', true, true, 'dark dark / light'],
] as const)('system %s %s, follows %s, dark %s: %s', async (hasDarkMode, scheme, follows, dark, expected) => {
  Object.assign(mockSystem, { hasDarkMode, scheme, appState: 'active' });
  await render(tree(follows, dark));
  expect(report()).toBe(expected);
});

test('a system change in the background reaches the older theme once the app is active again', async () => {
  Object.assign(mockSystem, { hasDarkMode: true, scheme: 'light', appState: 'active' });
  const { rerender } = await render(tree(true, false));
  // Changing `mockSystem` does not make React render, so each change is followed by a rerender.
  const change = async (system: Partial<typeof mockSystem>) => {
    Object.assign(mockSystem, system);
    await act(async () => rerender(tree(true, false)));
  };

  // The kit turns dark at once, while the older theme keeps its sample 'light' until the app is
  // active.
  await change({ scheme: 'dark', appState: 'background' });
  expect(report()).toBe('dark dark / light');
  await change({ appState: 'active' });
  expect(report()).toBe('dark dark / dark');
});

test('the system draws in the scheme that the reader chose, and in its own again once the app follows it', async () => {
  Object.assign(mockSystem, { hasDarkMode: true, scheme: 'light', appState: 'active' });
  const { rerender } = await render(tree(false, true));
  await act(async () => rerender(tree(true, true)));
  mockSystem.scheme = 'dark';
  await act(async () => rerender(tree(true, true)));
  expect(report()).toBe('dark dark / dark');
  // Three renders give two calls: the last one changes only the system's scheme, on which the
  // effect does not depend.
  expect(jest.mocked(setAppColorScheme).mock.calls).toEqual([['dark'], [undefined]]);
});
