import { createContext, type ReactNode, use, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { system } from '@/platform/system';
import { appColors } from '@/ui/tokens/colors';
import { useIsScreenFocused } from './useIsScreenFocused';

const BarColorContext = createContext<(color?: string) => void>(() => {});

/** Colours the area behind Android's navigation buttons, which a view that covers the whole screen doesn't reach. */
export const useAndroidBarColor = (color: string, isOn = true) => {
  const setBarColor = use(BarColorContext);
  const isShown = useIsScreenFocused() && isOn;
  useLayoutEffect(() => {
    if (!isShown) return;
    setBarColor(color);
    return () => setBarColor(undefined);
  }, [isShown, color, setBarColor]);
};

/**
 * Ends the app above Android's navigation buttons, and sets the bottom inset to 0 for everything inside. On iPhones,
 * screens reach the bottom edge and avoid the home indicator themselves.
 */
export const RootSafeAreaView = ({ children }: { children: ReactNode }) => {
  const insets = useSafeAreaInsets();
  const buttonsHeight = system === 'ios' ? 0 : insets.bottom;
  const [barColor, setBarColor] = useState<string>();
  return (
    <View style={[styles.root, { paddingBottom: buttonsHeight }]}>
      <SafeAreaInsetsContext value={{ ...insets, bottom: insets.bottom - buttonsHeight }}>
        <BarColorContext value={setBarColor}>{children}</BarColorContext>
      </SafeAreaInsetsContext>
      <View style={[styles.behindButtons, { height: buttonsHeight, backgroundColor: barColor }]} />
    </View>
  );
};

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: appColors.cfff },
  behindButtons: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
