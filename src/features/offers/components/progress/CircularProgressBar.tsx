import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedProps,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle, Path } from 'react-native-svg';

interface CircularProgressBarProps {
  size?: number;
  strokeWidth?: number;
  startValue?: number;
  /** The value of a full ring. */
  endValue?: number;
  currentValue: number;
  duration?: number;
  color?: string;
  backgroundColor?: string;
  borderColor?: string;
  borderWidth?: number;
  /** Whether the ring turns into a disc with a check mark once it is full. */
  isUnlocked?: boolean;
}

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

const CHECK_MS = 200;
/** How much larger the border's radius is than the track's. */
const BORDER_OFFSET = 3;
/** How much wider the track is than the coloured arc on it. */
const TRACK_EXTRA_WIDTH = 1;

export const CircularProgressBar = ({
  size = 200,
  strokeWidth = 20,
  startValue = 0,
  endValue = 100,
  currentValue,
  duration = 1000,
  color = '#4CAF50',
  backgroundColor = '#E0E0E0',
  borderColor = '#fff',
  borderWidth = 8,
  isUnlocked = false,
}: CircularProgressBarProps) => {
  const isMotionReduced = useReducedMotion();
  const shownValue = useSharedValue(currentValue);
  const checkOpacity = useSharedValue(0);
  // Stays true, so that the check mark only fades in the first time.
  const [hasBeenFull, setHasBeenFull] = useState(false);

  useEffect(() => {
    shownValue.set(withTiming(currentValue, { duration }));
    if (hasBeenFull || currentValue < endValue) return;
    const onFull = () => {
      setHasBeenFull(true);
      checkOpacity.set(withTiming(1, { duration: CHECK_MS }));
    };
    const timer = setTimeout(onFull, isMotionReduced ? 0 : duration);
    return () => clearTimeout(timer);
  }, [currentValue, endValue, duration, hasBeenFull, isMotionReduced, shownValue, checkOpacity]);

  const radius = (size - strokeWidth - borderWidth) / 2;
  const circumference = 2 * Math.PI * radius;
  const filling = useAnimatedProps(() => ({
    strokeDashoffset:
      endValue > startValue
        ? interpolate(shownValue.get(), [startValue, endValue], [circumference, 0], Extrapolation.CLAMP)
        : 0,
  }));
  const fading = useAnimatedStyle(() => ({ opacity: checkOpacity.get() }));

  const isComplete = isUnlocked && currentValue >= endValue;
  // Wait until the guest has seen the ring fill up before turning it into a disc.
  const isDisc = isComplete && hasBeenFull;
  const centre = { cx: size / 2, cy: size / 2 };
  // The check mark is drawn for a ring of size 60, and has to be moved to its centre.
  const checkMarkTransform = `translate(${size / 5} ${size / 7}) scale(${size / 60})`;
  return (
    <View aria-hidden style={{ width: size, height: size }}>
      <View style={styles.fromTop}>
        <Svg width={size} height={size}>
          <Circle {...centre} r={radius + BORDER_OFFSET} fill="white" stroke={borderColor} strokeWidth={borderWidth} />
          <Circle
            {...centre}
            r={radius}
            fill="white"
            stroke={isDisc ? color : backgroundColor}
            strokeWidth={strokeWidth + TRACK_EXTRA_WIDTH}
          />
          <AnimatedCircle
            {...centre}
            r={radius}
            fill={isDisc ? color : 'white'}
            stroke={color}
            strokeWidth={strokeWidth}
            strokeLinecap="round"
            strokeDasharray={[circumference, circumference]}
            animatedProps={filling}
          />
        </Svg>
      </View>
      {isComplete && (
        <Animated.View style={[StyleSheet.absoluteFill, fading]}>
          <Svg width={size} height={size}>
            <Path d="M14 27.17L7.83 21l-2.83 2.83L14 33l18-18-2.83-2.83z" fill="white" transform={checkMarkTransform} />
          </Svg>
        </Animated.View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({ fromTop: { transform: [{ rotate: '-90deg' }] } });
