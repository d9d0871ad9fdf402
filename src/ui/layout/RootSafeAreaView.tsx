import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { system } from '@/platform/system';
import { appColors } from '@/ui/tokens/colors';

/**
 * Ends the app above Android's buttons and tells what is inside that there is nothing below to heed. On iPhones screens
 * reach to the lower edge and keep clear of the home indicator themselves.
 */
export const RootSafeAreaView = ({ children }: { children: ReactNode }) => {
  const insets = useSafeAreaInsets();
  const buttons = system === 'ios' ? 0 : insets.bottom;
  return (
    <View style={[styles.root, { paddingBottom: buttons }]}>
      <SafeAreaInsetsContext value={{ ...insets, bottom: insets.bottom - buttons }}>{children}</SafeAreaInsetsContext>
    </View>
  );
};

const styles = StyleSheet.create({ root: { flex: 1, backgroundColor: appColors.cfff } });
