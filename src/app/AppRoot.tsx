import { useEffect, useState } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { report } from '@/api/report';
import { recallTapped } from '@/engage/startAnew';
import { getInitialScreen } from '@/features/first-run/actions/getInitialScreen';
import { restoreOutlet } from '@/features/outlets/actions/restoreOutlet';
import { loadForceUpdate } from '@/navigation/GlobalModalHost';
import { ScreenBoundary } from '@/navigation/ScreenBoundary';
import { loadScreen } from '@/navigation/stackRoutes';
import { selectIsUpdateForced } from '@/store/slices/uiModalsState';
import { persistor, store } from '@/store/store';
import { KeyboardRoot } from '@/ui/layout/keyboard';
import { loadFonts } from '@/ui/tokens/fontFiles';
import { App } from './App';
import { onRootMount } from './onRootMount';
import { prepareReturn } from './startUp';
import { recallStoreVersion } from './storeVersion';

const restoreState = async () => {
  await persistor.whenReady();
  await recallTapped();
  recallStoreVersion();
  prepareReturn();
  store.dispatch(restoreOutlet());
};

const loadFirstScreen = () =>
  selectIsUpdateForced(store.getState()) ? loadForceUpdate() : loadScreen(getInitialScreen());

/**
 * Starts the app once the stored state is back. It draws nothing until the first screen can be shown with its texts: the
 * splash screen stays so long.
 */
export const AppRoot = () => {
  const [isRestored, setIsRestored] = useState(false);
  const [canDraw, setCanDraw] = useState(false);
  useEffect(() => {
    const fonts = loadFonts();
    const prepare = async () => {
      // What fails here must not keep the guest out for good.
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
