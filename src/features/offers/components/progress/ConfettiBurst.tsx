import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { dimensions } from '@/ui/tokens/dimensions';

interface ConfettiBurstProps {
  count: number;
  origin: { x: number; y: number };
  /** How long the explosion takes, in milliseconds. */
  explosionSpeed?: number;
  /** How long the fall takes, in milliseconds. */
  fallSpeed?: number;
  colors?: string[];
  fadeOut?: boolean;
  onAnimationComplete?: () => void;
}

/** Colours that are listed twice appear twice as often. */
const defaultColors = [
  '#FF5733',
  '#FFC300',
  '#DAF7A6',
  '#C70039',
  '#900C3F',
  '#FF5733',
  '#FFC300',
  '#581845',
  '#33FF57',
  '#3375FF',
  '#F033FF',
];

const getRandomValue = (from: number, to: number) => from + Math.random() * (to - from);
const getRandomColor = (colors: string[]) => colors[Math.floor(getRandomValue(0, colors.length))];

const newPiece = (colors: string[]) => ({
  leftDelta: getRandomValue(0, 1),
  topDelta: getRandomValue(0, 1),
  swingDelta: getRandomValue(0.2, 1),
  rotateX: getRandomValue(0.3, 1),
  rotateY: getRandomValue(0.3, 1),
  rotateZ: getRandomValue(0.3, 1),
  backgroundColor: getRandomColor(colors),
  width: getRandomValue(8, 16),
  height: getRandomValue(6, 12),
  isRound: Math.random() < 0.5,
});

interface ConfettiProps extends Required<Pick<ConfettiBurstProps, 'origin' | 'fadeOut'>> {
  piece: ReturnType<typeof newPiece>;
  /** 0 at the start, 1 after the explosion, 2 after the fall. */
  progress: SharedValue<number>;
}

const Confetti = ({ piece, progress, origin, fadeOut }: ConfettiProps) => {
  const { leftDelta, topDelta, swingDelta, rotateX, rotateY, rotateZ, isRound, ...look } = piece;
  const flying = useAnimatedStyle(() => {
    const time = progress.get();
    const rotationTo = (degrees: number) => `${(degrees * time) / 2}deg`;
    const left = leftDelta * dimensions.fullWidth;
    const top = origin.y - (topDelta * dimensions.fullHeight) / 6;
    return {
      opacity: (fadeOut ? interpolate(time, [0, 1.8, 2], [1, 1, 0]) : 1) * interpolate(time, [0, 1, 2], [1, 1, 0.5]),
      transform: [
        { translateX: interpolate(time, [0, 1], [origin.x, left], Extrapolation.CLAMP) },
        { translateY: interpolate(time, [0, 1, 1 + topDelta], [origin.y, top, origin.y], Extrapolation.CLAMP) },
        { rotateX: rotationTo(3600 * rotateX) },
        { rotateY: rotationTo(1800 * rotateY) },
        { rotate: rotationTo(720 * rotateZ) },
        // Comes after the rotations, so the pieces sway in different directions.
        { translateX: interpolate(time, [0, 0.4, 1.2, 2], [0, -30 * swingDelta, 30 * swingDelta, 0]) },
      ],
    };
  });
  return <Animated.View style={[styles.piece, look, isRound && styles.round, flying]} />;
};

/** Confetti that explodes from one point and then falls. */
export const ConfettiBurst = ({
  count,
  origin,
  explosionSpeed = 500,
  fallSpeed = 2000,
  colors = defaultColors,
  fadeOut = false,
  onAnimationComplete,
}: ConfettiBurstProps) => {
  const [pieces] = useState(() => Array.from({ length: count }, () => newPiece(colors)));
  const progress = useSharedValue(0);
  const onEnd = useEffectEvent(() => onAnimationComplete?.());
  useEffect(() => {
    progress.set(
      withSequence(
        withTiming(1, { duration: explosionSpeed, easing: Easing.out(Easing.quad) }),
        withTiming(2, { duration: fallSpeed, easing: Easing.linear }),
      ),
    );
    const timer = setTimeout(onEnd, explosionSpeed + fallSpeed);
    return () => clearTimeout(timer);
  }, [explosionSpeed, fallSpeed, progress]);
  return pieces.map((piece, index) => (
    <Confetti key={index} piece={piece} progress={progress} origin={origin} fadeOut={fadeOut} />
  ));
};

const styles = StyleSheet.create({ piece: { position: 'absolute' }, round: { borderRadius: 8 } });
