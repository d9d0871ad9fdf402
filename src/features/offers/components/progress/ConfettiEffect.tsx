import { StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { dimensions } from '@/ui/tokens/dimensions';
import { ConfettiBurst } from './ConfettiBurst';

const origin = { x: dimensions.fullWidth / 2, y: -20 };

/** Shows one burst of confetti, unless the phone is set to reduce motion. */
export const ConfettiEffect = ({ setShowAnimation }: { setShowAnimation: (isShown: boolean) => void }) => {
  if (useReducedMotion()) return null;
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
