/*
 * Builds the main UI: the navigation with its screens, and around it the parts that belong to no
 * screen, such as the app's reactions, overlays, deep links and theme tracking. RootContainer
 * keeps one route memory and one check for unseen notifications, and hands the same ones to
 * AppLifeCycle and to the navigation's change handler. That handler writes the focused route into
 * the memory, which AppLifeCycle passes on to the warm start ads. GlobalOverlays reads its
 * switches from the store itself.
 */
import { DarkTheme, DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StatusBar, View } from 'react-native';
import { AppMaskView } from '../../ads/AppMaskView';
import { appMask } from '../../ads/appMask';
import { InterstitialAdTypeOptions, showAd } from '../../ads/interstitials';
import { type WarmStartAppOpenAdProps, withWarmStartAppOpenAd } from '../../ads/withWarmStartAppOpenAd';
import { ThemeEventTracker } from '../../analytics/ThemeEventTracker';
import { OverlayActivityIndicator } from '../../design/activityIndicator/OverlayActivityIndicator';
import { overlayActivityIndicatorSelector } from '../../design/activityIndicator/overlayActivityIndicatorState';
import { darkColor, lightColor } from '../../design/kit';
import { setRef as setPermissionPromptRef } from '../../design/permission/handleNoPermission';
import { PermissionPrompt } from '../../design/permission/PermissionPrompt';
import { PopUpAlert } from '../../design/popUpAlert/PopUpAlert';
import { StyleFactory, useTheme } from '../../design/theme';
import { PromptFeed } from '../../engagement/promptMessages/PromptFeed';
import { PromptMessage } from '../../engagement/promptMessages/PromptMessage';
import { promptMessageHandle } from '../../engagement/promptMessages/promptMessageHandle';
import { ApiLoggerFab } from '../../settings/debug/overlays/ApiLoggerFab';
import { DebugDialog } from '../../settings/debug/overlays/DebugDialog';
import { ThemeDebugView } from '../../settings/debug/overlays/ThemeDebugView';
import {
  showApiLoggerSelector,
  showDebugDialogSelector,
  showDebugViewSelector,
} from '../../settings/debugState';
import { OverlayBoundary } from '../boundaries/OverlayBoundary';
import { DeepLinkHandler } from '../deepLink/DeepLinkHandler';
import { navigationRef } from '../navigation/navigation';
import { RootNavigator } from '../navigators/RootNavigator';
import { drawingWatch } from '../persistence/drawingWatch';
import { useAppSelector, useAppStore } from '../store/hooks';
import { AppLifeCycle } from './AppLifeCycle';
import { createRouteMemory, onNavigationStateChange } from './routeChanges';
import { Screens } from './Screens';
import { createUnseenNotificationCheck } from './unseenNotifications';

const showColdStartAd = () => showAd(InterstitialAdTypeOptions.ColdStart);

/** Screens have no addresses. The navigators would make them of names and links that can't be encoded. */
const NO_PATHS = { enabled: false, prefixes: [] };

/**
 * A component of its own, so that a switch or the indicator changing in the store redraws the
 * overlays and not the navigation.
 */
function GlobalOverlays() {
  const indicator = useAppSelector(overlayActivityIndicatorSelector);
  const isDebugViewShown = useAppSelector(showDebugViewSelector);
  const isDebugDialogShown = useAppSelector(showDebugDialogSelector);
  const isApiLoggerShown = useAppSelector(showApiLoggerSelector);

  // Later siblings are drawn over earlier ones, so the order matters, with the mask last. The refs
  // are functions that keep their identity; an arrow written here would be detached and attached
  // again at each render.
  return (
    <OverlayBoundary>
      {isDebugViewShown && <ThemeDebugView />}
      {isDebugDialogShown && <DebugDialog />}
      {isApiLoggerShown && <ApiLoggerFab />}
      <OverlayActivityIndicator {...indicator} />
      <PopUpAlert />
      <PromptMessage ref={promptMessageHandle.setRef} />
      <PromptFeed />
      <PermissionPrompt ref={setPermissionPromptRef} />
      <AppMaskView ref={appMask.setRef} />
    </OverlayBoundary>
  );
}

/** The main UI: the navigation, and over it what any screen may call up. */
export const RootContainer = withWarmStartAppOpenAd(function RootContainer({
  appOpenAd,
}: WarmStartAppOpenAdProps) {
  const store = useAppStore();
  // The constants styleFactory and navigationThemes stand further down. That works because this
  // body runs only at render, after the module has been evaluated.
  const { style, theme } = useTheme(styleFactory);
  // Kept in state for its identity and never set: it is changed in place, so no redraw follows. A
  // new object would make AppLifeCycle's effect tear down its listeners and run onMount again.
  const [routeMemory] = useState(createRouteMemory);
  // Wrapped in an arrow, so that the check is made once and not anew at each render.
  const [checkForUnseenNotification] = useState(() => createUnseenNotificationCheck(store));
  // The empty list keeps later renders from starting it again; a function returned by begin would
  // be the cleanup.
  useEffect(drawingWatch.begin, []);

  // DeepLinkHandler stands after the NavigationContainer, so at mounting its effects follow the
  // container's.
  return (
    <>
      <StatusBar
        backgroundColor={theme.colors.navigationBarBackgroundColor}
        barStyle={theme.name === 'dark' ? 'light-content' : 'dark-content'}
      />
      <View style={style.mainContainer}>
        <OverlayBoundary>
          <AppLifeCycle
            appOpenAd={appOpenAd}
            checkForUnseenNotification={checkForUnseenNotification}
            routeMemory={routeMemory}
          />
        </OverlayBoundary>
        <NavigationContainer
          documentTitle={{ enabled: false }}
          linking={NO_PATHS}
          theme={navigationThemes[theme.name]}
          ref={navigationRef}
          onReady={showColdStartAd}
          onStateChange={(state) => onNavigationStateChange(state, routeMemory, checkForUnseenNotification)}
        >
          <Screens>
            <RootNavigator />
          </Screens>
        </NavigationContainer>
        <GlobalOverlays />
        <OverlayBoundary>
          <DeepLinkHandler />
        </OverlayBoundary>
      </View>
      <OverlayBoundary>
        <ThemeEventTracker />
      </OverlayBoundary>
    </>
  );
});

/** What shows while a screen has drawn nothing yet. */
const navigationThemes = {
  light: { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: lightColor.background.L0 } },
  dark: { ...DarkTheme, colors: { ...DarkTheme.colors, background: darkColor.background.L0 } },
};

/**
 * Outside the component, so useTheme is given the same factory at each render; the colours come
 * from the theme in use.
 */
const styleFactory = StyleFactory.createStyle(({ colors }) => ({
  mainContainer: { flex: 1, backgroundColor: colors.background },
}));
