import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { dimensions } from '@/ui/tokens/dimensions';
import { ConfettiBurst } from './ConfettiBurst';

const origin = { x: dimensions.fullWidth / 2, y: -20 };

/** One burst of confetti beneath its neighbours. Where the phone asks for less motion there is none. */
export const ConfettiEffect = ({ setShowAnimation }: { setShowAnimation: (isShown: boolean) => void }) => {
  const isCalm = useReducedMotion();
  useEffect(() => {
    if (isCalm) setShowAnimation(false);
  }, [isCalm, setShowAnimation]);
  if (isCalm) return null;
  return (
    <View aria-hidden style={styles.layer}>
      <ConfettiBurst
        count={100}
        origin={origin}
        explosionSpeed={500}
        fallSpeed={2000}
        fadeOut
        onAnimationComplete={() => setShowAnimation(false)}
      />
    </View>
  );
};

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: -1, pointerEvents: 'none' } });
