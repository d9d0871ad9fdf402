import { useEffect, useState } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { report } from '@/api/report';
import { restoreTapBeforeRestart } from '@/engage/actions/restart';
import { getInitialScreen } from '@/features/first-run/actions/getInitialScreen';
import { restoreOutletSettings } from '@/features/outlets/actions/restoreOutletSettings';
import { loadForceUpdate } from '@/navigation/GlobalModalHost';
import { ScreenBoundary } from '@/navigation/ScreenBoundary';
import { loadScreen } from '@/navigation/stackRoutes';
import { selectIsUpdateForced } from '@/store/slices/uiModalsState';
import { persistor, store } from '@/store/store';
import { KeyboardRoot } from '@/ui/layout/keyboard';
import { loadFonts } from '@/ui/tokens/fontFiles';
import { App } from './App';
import { onRootMount } from './onRootMount';
import { sendEarlyRequests } from './startUp';
import { checkLastKnownVersion } from './forcedUpdate';

const restoreState = async () => {
  await persistor.whenReady();
  // Do this before sending any requests, because a link to a table decides what to load.
  await restoreTapBeforeRestart();
  checkLastKnownVersion();
  sendEarlyRequests();
  store.dispatch(restoreOutletSettings());
};

const loadFirstScreen = () =>
  selectIsUpdateForced(store.getState()) ? loadForceUpdate() : loadScreen(getInitialScreen());

/**
 * Starts the app once the stored state has been restored. The splash screen stays until the code and the fonts of the
 * first screen have loaded.
 */
export const AppRoot = () => {
  const [isRestored, setIsRestored] = useState(false);
  const [canDraw, setCanDraw] = useState(false);
  useEffect(() => {
    const fonts = loadFonts();
    const prepare = async () => {
      // An error here must not lock the guest out.
      await restoreState().catch((error) => report('start', error));
      setIsRestored(true);
      await loadFirstScreen().catch((error) => report('start', error));
      await fonts;
      setCanDraw(true);
    };
    void prepare();
  }, []);
  useEffect(onRootMount, []);

  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <Provider store={store}>
        <SafeAreaProvider>
          <KeyboardRoot>
            {isRestored && (
              <ScreenBoundary>
                <App canDraw={canDraw} />
              </ScreenBoundary>
            )}
          </KeyboardRoot>
        </SafeAreaProvider>
      </Provider>
    </GestureHandlerRootView>
  );
};
