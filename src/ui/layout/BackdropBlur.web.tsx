import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import type { BackdropBlurComponent } from './BackdropBlur.types';

/** The library's own makes all colours glaring here. */
export const BackdropBlur: BackdropBlurComponent = ({ points, progress }) => {
  const strength = useAnimatedStyle(() => ({ backdropFilter: `blur(${points * progress.get()}px)` }) as object);
  return <Animated.View style={[StyleSheet.absoluteFill, strength]} />;
};
