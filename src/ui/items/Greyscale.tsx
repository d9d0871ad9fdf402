import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { system } from '@/platform/system';

interface GreyscaleProps {
  isOn: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Shows its content in shades of grey. The content needs an opaque background for that to work on iOS. */
export const Greyscale = ({ isOn, style, children }: GreyscaleProps) => (
  <View style={[style, isOn && (system === 'ios' ? styles.isolated : styles.grey)]}>
    {children}
    {isOn && system === 'ios' && <View style={styles.greyLayer} />}
  </View>
);

const styles = StyleSheet.create({
  grey: { filter: 'grayscale(1)' },
  // iOS ignores the greyscale filter. Blending a grey layer over the content has the same effect.
  isolated: { isolation: 'isolate' },
  greyLayer: { ...StyleSheet.absoluteFill, backgroundColor: 'grey', mixBlendMode: 'saturation', pointerEvents: 'none' },
});
