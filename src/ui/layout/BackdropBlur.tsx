import { BlurView } from 'expo-blur';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedProps } from 'react-native-reanimated';
import type { BackdropBlurComponent } from './BackdropBlur.types';
import { appContentRef } from './OverlayHost';

const AnimatedBlurView = Animated.createAnimatedComponent(BlurView);

/** An intensity of 5 blurs by one point. Android versions before 12 show a white veil instead. */
export const BackdropBlur: BackdropBlurComponent = ({ points, progress }) => {
  const strength = useAnimatedProps(() => ({ intensity: points * 5 * progress.get() }));
  return (
    <AnimatedBlurView
      tint="light"
      animatedProps={strength}
      blurMethod="dimezisBlurViewSdk31Plus"
      blurTarget={appContentRef}
      style={StyleSheet.absoluteFill}
    />
  );
};
