import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { system } from '@/platform/system';

interface GreyscaleProps {
  isOn: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Takes the colours out of whatever it holds. Its content needs an opaque ground: see `wash`. */
export const Greyscale = ({ isOn, style, children }: GreyscaleProps) => (
  <View style={[style, isOn && (system === 'ios' ? styles.isolated : styles.grey)]}>
    {children}
    {isOn && system === 'ios' && <View style={styles.wash} />}
  </View>
);

const styles = StyleSheet.create({
  grey: { filter: 'grayscale(1)' },
  // iOS ignores that filter. A grey layer that gives its saturation to what lies below does the same there.
  isolated: { isolation: 'isolate' },
  wash: { ...StyleSheet.absoluteFill, backgroundColor: 'grey', mixBlendMode: 'saturation', pointerEvents: 'none' },
});
