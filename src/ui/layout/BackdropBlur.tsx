import { BlurView } from 'expo-blur';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedProps } from 'react-native-reanimated';
import type { BackdropBlurComponent } from './BackdropBlur.types';
import { appBehind } from './OverlayHost';

const AnimatedBlurView = Animated.createAnimatedComponent(BlurView);

/** A point is five steps of the library's hundred. Phones that are too old for it get a white veil. */
export const BackdropBlur: BackdropBlurComponent = ({ points, progress }) => {
  const strength = useAnimatedProps(() => ({ intensity: points * 5 * progress.get() }));
  return (
    <AnimatedBlurView
      tint="light"
      animatedProps={strength}
      blurMethod="dimezisBlurViewSdk31Plus"
      blurTarget={appBehind}
      style={StyleSheet.absoluteFill}
    />
  );
};
