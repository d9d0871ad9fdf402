import { type ReactNode, useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

interface BlinkViewProps {
  /** How long to stay visible before fading out, in milliseconds. */
  delayVisible?: number;
  /** How long to stay invisible before fading in again, in milliseconds. */
  delayInvisible?: number;
  blinking?: boolean;
  duration?: number;
  containerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export const BlinkView = ({
  delayVisible = 300,
  delayInvisible = 0,
  blinking = true,
  duration = 500,
  containerStyle,
  children,
}: BlinkViewProps) => {
  const opacity = useSharedValue(1);
  useEffect(() => {
    if (!blinking) {
      opacity.set(1);
      return;
    }
    const fade = (target: number) => withTiming(target, { duration });
    const cycle = withSequence(withDelay(delayVisible, fade(0)), withDelay(delayInvisible, fade(1)));
    opacity.set(withRepeat(cycle, -1, false, undefined, ReduceMotion.System));
  }, [blinking, delayInvisible, delayVisible, duration, opacity]);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return <Animated.View style={[containerStyle, fading]}>{children}</Animated.View>;
};
