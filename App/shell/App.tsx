/*
 * Builds the root of the app: one store, the providers around everything, and AppLoader at the
 * centre. The nesting is an order of dependence, since AppProvider and whatever lies below read
 * the store through the outermost Provider.
 */
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { pushService } from '../../platform/pushService';
import { getBuildConfig } from '../Config/buildConfig';
import { ZeloCommentUserInfoNotifier } from '../comments/ZeloCommentUserInfoNotifier';
import { AppDesignProvider } from '../design/kit';
import { AppearanceThemeProvider } from '../design/theme';
import { ActionSheetProvider } from '../design/widgets/ActionSheetProvider';
import { ScreenBoundary } from './boundaries/ScreenBoundary';
import { AppProvider } from './context/AppProvider';
import { PersistenceGate } from './persistence/PersistenceGate';
import { AppLoader } from './startup/AppLoader';
import { createAppStore } from './store/createAppStore';

/** Built once for the process: a second mount of the root view finds the same store. */
const { store, persistor } = createAppStore();

export function App() {
  // Part of the drawing itself, so it runs before anything below is drawn, and again whenever App
  // is redrawn.
  pushService.initialize(getBuildConfig('ONESIGNAL_APP_ID') ?? '');

  // Two boundaries split the failures. The inner one catches those of AppLoader and leaves the
  // providers standing; the outer one catches those of the providers and of the comment notifier,
  // which lies outside the inner one.
  return (
    <Provider store={store}>
      <PersistenceGate persistor={persistor}>
        <ScreenBoundary>
          <SafeAreaProvider>
            <ActionSheetProvider>
              <AppProvider>
                <AppDesignProvider>
                  <AppearanceThemeProvider>
                    <ZeloCommentUserInfoNotifier />
                    <ScreenBoundary>
                      <AppLoader />
                    </ScreenBoundary>
                  </AppearanceThemeProvider>
                </AppDesignProvider>
              </AppProvider>
            </ActionSheetProvider>
          </SafeAreaProvider>
        </ScreenBoundary>
      </PersistenceGate>
    </Provider>
  );
}
