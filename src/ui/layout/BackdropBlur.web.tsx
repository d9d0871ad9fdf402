import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import type { BackdropBlurComponent } from './BackdropBlur.types';

/** Doesn't use `expo-blur`, because that makes the colours too bright in browsers. */
export const BackdropBlur: BackdropBlurComponent = ({ points, progress }) => {
  const strength = useAnimatedStyle(() => ({ backdropFilter: `blur(${points * progress.get()}px)` }) as object);
  return <Animated.View style={[StyleSheet.absoluteFill, strength]} />;
};
