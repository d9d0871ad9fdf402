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
  /** Milliseconds it stays after it has faded in. */
  delayVisible?: number;
  /** Milliseconds it stays away after it has faded out. */
  delayInvisible?: number;
  blinking?: boolean;
  duration?: number;
  containerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Fades softly in and out, for as long as it is there. */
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
