import { useEffect, useState } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { report } from '@/api/report';
import { getInitialScreen } from '@/features/first-run/actions/getInitialScreen';
import { restoreOutlet } from '@/features/outlets/actions/restoreOutlet';
import { ScreenBoundary } from '@/navigation/ScreenBoundary';
import { loadScreen } from '@/navigation/stackRoutes';
import { initialInternetStatusRef } from '@/shell/launchRefs';
import { setAppInternetStatus } from '@/store/setters/application';
import { persistor, store } from '@/store/store';
import { KeyboardRoot } from '@/ui/layout/keyboard';
import { loadFonts } from '@/ui/tokens/fontFiles';
import { App } from './App';
import { onRootMount } from './onRootMount';

const prepareFirstScreen = async () => {
  await persistor.whenReady();
  // Without it home would first be drawn as after a start offline.
  store.dispatch(setAppInternetStatus(initialInternetStatusRef.current?.isConnected));
  store.dispatch(restoreOutlet());
  await loadScreen(getInitialScreen());
};

/** Draws nothing until the stored state is back and the first texts can be shown: the splash screen stays so long. */
export const AppRoot = () => {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    // What fails here must not keep the guest out for good.
    const firstScreen = prepareFirstScreen().catch((error) => report('start', error));
    void Promise.all([firstScreen, loadFonts()]).then(() => setIsReady(true));
  }, []);
  useEffect(onRootMount, []);

  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <Provider store={store}>
        <SafeAreaProvider>
          <KeyboardRoot>
            {isReady && (
              <ScreenBoundary>
                <App />
              </ScreenBoundary>
            )}
          </KeyboardRoot>
        </SafeAreaProvider>
      </Provider>
    </GestureHandlerRootView>
  );
};
