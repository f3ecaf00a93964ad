/*
 * Builds the whole gallery page: a store made from the app's own reducer, the providers the
 * widgets read from, and a board of section cards. The theme is put into the store while the
 * module loads, before anything renders. `Board` then deals the sections into as many columns as
 * the window holds, and `Overlays` draws the alerts, prompts and indicator that the sections ask
 * for.
 */
import { configureStore } from '@reduxjs/toolkit';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider, useSelector } from 'react-redux';
import { toggleDarkMode } from '../../../App/Config/userSetting';
import { OverlayActivityIndicator } from '../../../App/design/activityIndicator/OverlayActivityIndicator';
import { overlayActivityIndicatorSelector } from '../../../App/design/activityIndicator/overlayActivityIndicatorState';
import { type AppDesign, AppDesignProvider, useAppDesign } from '../../../App/design/kit';
import { setRef } from '../../../App/design/permission/handleNoPermission';
import { PermissionPrompt } from '../../../App/design/permission/PermissionPrompt';
import { PopUpAlert } from '../../../App/design/popUpAlert/PopUpAlert';
import { AppearanceThemeProvider } from '../../../App/design/theme';
import { ToastrBar } from '../../../App/design/toast/ToastrBar';
import { ActionSheetProvider } from '../../../App/design/widgets/ActionSheetProvider';
import { listenerMiddleware } from '../../../App/shell/store/listenerMiddleware';
import { rootReducer } from '../../../App/shell/store/rootReducer';
import { ActionSheets } from './ActionSheets';
import { Buttons, Shadows } from './Buttons';
import { Dialogs } from './Dialogs';
import { Headers } from './Headers';
import { Notices } from './Notices';
import { Rows } from './Rows';
import { SECTION_WIDTH } from './Section';
import { Selection } from './Selection';
import { Settings } from './Settings';
import { MemberZoneSkeletons, PageSkeletons, Skeletons } from './Skeletons';
import { TabBars } from './TabBars';
import { Toasts } from './Toasts';

/**
 * Lives at module level, so rendering `Gallery` again keeps the same state.
 */
const store = configureStore({
  reducer: rootReducer,
  // Both development checks are off; the serializable one would report the callbacks that alert
  // actions carry.
  middleware: (getDefaultMiddleware) =>
    getDefaultMiddleware({ immutableCheck: false, serializableCheck: false }).concat(
      listenerMiddleware.middleware,
    ),
});
/**
 * Presence is what counts, so `?dark` and `?dark=1` both give the dark theme.
 */
const isDark = new URLSearchParams(location.search).has('dark');
store.dispatch(toggleDarkMode(isDark));

/** Every shared widget on one page. The address sets the theme (`?dark`) and the text size (`?text=1.3`). */
export function Gallery() {
  // `Board` is a component of its own because it reads the design, and a hook finds just the
  // providers above the component that calls it.
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <ActionSheetProvider>
          <AppDesignProvider>
            <AppearanceThemeProvider>
              <Board />
            </AppearanceThemeProvider>
          </AppDesignProvider>
        </ActionSheetProvider>
      </SafeAreaProvider>
    </Provider>
  );
}

/**
 * The order decides the place on the board: neighbours here land in neighbouring columns. With
 * three columns the first one gets indexes 0, 3, 6, 9 and 12, from `Toasts` down to `Shadows`.
 */
const SECTIONS = [
  Toasts,
  Dialogs,
  ActionSheets,
  Headers,
  Notices,
  TabBars,
  Rows,
  Selection,
  Buttons,
  MemberZoneSkeletons,
  Skeletons,
  PageSkeletons,
  Shadows,
];

function Board() {
  const { screenSize, spacing, style } = useAppDesign(createStyle);
  // A row of n cards needs n widths plus n + 1 gaps, hence one gap is taken off first. With a gap
  // of 16, a window of 1200 gives 1184 / 377, so 3 columns. The minimum of 1 keeps a narrow window
  // from getting no column and so no sections.
  const columnCount = Math.max(1, Math.floor((screenSize.width - spacing.m) / (SECTION_WIDTH + spacing.m)));
  return (
    <View style={style.page}>
      <Settings />
      <ScrollView contentContainerStyle={style.board}>
        {Array.from({ length: columnCount }, (_, column) => (
          <View key={column} style={style.column}>
            {SECTIONS.filter((_section, index) => index % columnCount === column).map((Part) => (
              <Part key={Part.name} />
            ))}
          </View>
        ))}
      </ScrollView>
      <ToastrBar />
      <Overlays />
    </View>
  );
}

/**
 * Subscribes to the indicator apart from `Board`, so showing or hiding it doesn't render the
 * sections again. `setRef` receives the mounted prompt and comes from the same module as
 * `handleNoPermission`, which `Dialogs` calls.
 */
function Overlays() {
  const indicator = useSelector(overlayActivityIndicatorSelector);
  return (
    <>
      <OverlayActivityIndicator {...indicator} />
      <PopUpAlert />
      <PermissionPrompt ref={setRef} />
    </>
  );
}

const createStyle = ({ spacing, theme }: AppDesign) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: theme.colors.background.L1 },
    board: {
      flexDirection: 'row',
      alignItems: 'flex-start',
      justifyContent: 'center',
      gap: spacing.m,
      padding: spacing.m,
      paddingBottom: 96,
    },
    column: { gap: spacing.m },
  });
