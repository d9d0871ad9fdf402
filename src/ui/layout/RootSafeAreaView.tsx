import { createContext, type ReactNode, use, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { system } from '@/platform/system';
import { appColors } from '@/ui/tokens/colors';
import { useIsInFront } from './OverlayHost';

const ShadeContext = createContext<(color?: string) => void>(() => {});

/** What darkens a whole page, in this colour, goes on behind Android's buttons: the page itself ends above them. */
export const useShadeBelow = (color: string, isOn = true) => {
  const setShade = use(ShadeContext);
  const isShown = useIsInFront() && isOn;
  useLayoutEffect(() => {
    if (!isShown) return;
    setShade(color);
    return () => setShade(undefined);
  }, [isShown, color, setShade]);
};

/**
 * Ends the app above Android's buttons and tells what is inside that there is nothing below to heed. On iPhones screens
 * reach to the lower edge and keep clear of the home indicator themselves.
 */
export const RootSafeAreaView = ({ children }: { children: ReactNode }) => {
  const insets = useSafeAreaInsets();
  const buttons = system === 'ios' ? 0 : insets.bottom;
  const [shade, setShade] = useState<string>();
  return (
    <View style={[styles.root, { paddingBottom: buttons }]}>
      <SafeAreaInsetsContext value={{ ...insets, bottom: insets.bottom - buttons }}>
        <ShadeContext value={setShade}>{children}</ShadeContext>
      </SafeAreaInsetsContext>
      <View style={[styles.behindButtons, { height: buttons, backgroundColor: shade }]} />
    </View>
  );
};

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: appColors.cfff },
  behindButtons: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
