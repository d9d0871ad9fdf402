import { useEffect, useState } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { persistor, store } from '@/store/store';
import { KeyboardRoot } from '@/ui/layout/keyboard';
import { loadFonts } from '@/ui/tokens/fontFiles';
import { App } from './App';
import { onRootMount } from './onRootMount';

/** Draws nothing until the stored state is back and the first texts can be shown: the splash screen stays so long. */
export const AppRoot = () => {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    void Promise.all([persistor.whenReady(), loadFonts()]).then(() => setIsReady(true));
  }, []);
  useEffect(onRootMount, []);

  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <Provider store={store}>
        <SafeAreaProvider>
          <KeyboardRoot>{isReady && <App />}</KeyboardRoot>
        </SafeAreaProvider>
      </Provider>
    </GestureHandlerRootView>
  );
};
