import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { appColors } from '@/ui/tokens/colors';
import { CheckMark } from './CheckMark';

const PULSE_MS = 1500;
/** From 0.5 to 0.7 of a pulse, both circles are fully visible. After that, they fade. */
const PHASES = [0, 0.5, 0.7, 1];

const useCircle = (progress: SharedValue<number>, firstOpacity: number) =>
  useAnimatedStyle(() => ({
    opacity: interpolate(progress.get(), PHASES, [firstOpacity, 1, 1, 0]),
    transform: [{ scale: interpolate(progress.get(), PHASES, [0.3, 0.5, 0.7, 1]) }],
  }));

/** The animated tick for a successful payment. */
export const RightView = () => {
  const isMotionReduced = useReducedMotion();
  // With reduced motion, show the tick and its circles without the animation.
  const pulse = useSharedValue(isMotionReduced ? 0.7 : 0);
  const arrival = useSharedValue(isMotionReduced ? 1 : 0);
  const turn = useSharedValue(isMotionReduced ? 1 : 0);
  useEffect(() => {
    if (isMotionReduced) return;
    pulse.set(withRepeat(withTiming(1, { duration: PULSE_MS, easing: Easing.linear }), -1));
    arrival.set(withTiming(1, { duration: 800 }));
    turn.set(withTiming(1, { duration: 1600 }));
  }, [isMotionReduced, pulse, arrival, turn]);
  const outer = useCircle(pulse, 1);
  const inner = useCircle(pulse, 0);
  const disc = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(arrival.get(), [0, 0.5, 1], [1, 0.3, 1]) }],
  }));
  const check = useAnimatedStyle(() => ({
    transform: [{ rotate: `${interpolate(turn.get(), [0, 1], [90, 0])}deg` }],
  }));
  return (
    <View aria-hidden style={styles.place}>
      <Animated.View style={[styles.circle, styles.outer, outer]} />
      <Animated.View style={[styles.circle, styles.inner, inner]} />
      <Animated.View style={[styles.circle, styles.disc, disc]}>
        <Animated.View style={check}>
          <CheckMark size={30} color={appColors.c36A752} />
        </Animated.View>
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  place: { width: 155, height: 155, marginTop: '5%', alignItems: 'center', justifyContent: 'center' },
  circle: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  outer: { width: 155, height: 155, borderRadius: 78, backgroundColor: appColors.c54C06C },
  inner: { width: 125, height: 125, borderRadius: 63, backgroundColor: appColors.c68C684 },
  disc: { width: 70, height: 70, borderRadius: 35, backgroundColor: appColors.cfff },
});
