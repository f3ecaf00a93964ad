/*
 * Builds the screen options that a stack spreads over its screens: colours, title, back button and
 * a header of its own drawing. The options are made anew at each render from the current theme and
 * the top inset, so both can change while the app runs. The `header` function then combines them
 * with what a single screen sets.
 */
import { getHeaderTitle, Header } from '@react-navigation/elements';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type AppDesign, darkColor, lightColor, useAppDesign } from '../kit';
import { Metrics } from '../styles/Metrics';
import { BackButton } from './BackButton';
import { HeaderTitle } from './HeaderTitle';

/**
 * Without the status bar: with a top inset of 24 the header is 56 + 24 = 80 high.
 */
const HEADER_HEIGHT = 56;

/** The header settings that every stack of the app shares; without a height of ours, the framework's applies. */
export function useThemedScreenOptions(noHeaderHeight = false): {
  screenOptions: NativeStackNavigationOptions;
} {
  const { style, theme } = useAppDesign(createStyle);
  const { top } = useSafeAreaInsets();
  const height = noHeaderHeight ? undefined : top + HEADER_HEIGHT;
  return {
    screenOptions: {
      headerBackButtonDisplayMode: 'minimal',
      headerShadowVisible: false,
      headerStyle: { backgroundColor: style.header.backgroundColor },
      headerTintColor: theme.colors.typographyAndIcon.P2,
      headerTitleStyle: style.title,
      // The first screen of a stack has nothing to go back to and gets no button. The type doesn't
      // name the `onPress` that the header passes in, hence the cast.
      headerLeft: ({ canGoBack, ...props }) =>
        canGoBack ? <BackButton onPress={(props as { onPress?: () => void }).onPress} /> : null,
      // The platform's own header can't have a height and a bottom line.
      header: ({ back, options }) => {
        // `headerStyle` is taken out so that it can be merged last: a screen's own background or
        // height then wins over the shared one. `headerBackTitle` isn't handed on to `Header`.
        const { headerBackTitle: _title, headerStyle, ...rest } = options;
        // A title given as a function is drawn as it is. Otherwise `HeaderTitle` draws the text
        // that `getHeaderTitle` finds, which is empty when the screen sets none.
        return (
          <Header
            {...rest}
            back={back}
            headerShadowVisible={undefined}
            headerTitle={typeof options.headerTitle === 'function' ? options.headerTitle : HeaderTitle}
            headerStyle={[style.header, { height }, headerStyle]}
            title={getHeaderTitle(options, '')}
          />
        );
      },
    },
  };
}

/**
 * Shadow and elevation are turned off, so the line at the bottom alone parts the header from the
 * screen.
 */
const createStyle = ({ theme: { colors, colorScheme }, typography }: AppDesign) => ({
  header: {
    backgroundColor: colorScheme === 'dark' ? darkColor.background.L3 : lightColor.background.L2,
    borderBottomColor: colors.stroke.S1,
    borderBottomWidth: Metrics.borderHeight,
    elevation: 0,
    shadowOffset: { width: 0, height: 0 },
    boxShadow: 'none',
  },
  title: {
    ...typography.font.medium,
    ...typography.sizeAndSpacing.title.H5,
    color: colors.typographyAndIcon.P2,
  },
});
