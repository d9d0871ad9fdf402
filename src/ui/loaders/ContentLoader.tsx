import type { ComponentType, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Loader, { type IContentLoaderProps } from 'react-content-loader/native';
import { useReducedMotion } from 'react-native-reanimated';

export { Circle, Rect } from 'react-content-loader/native';

interface ContentLoaderProps extends IContentLoaderProps {
  width: number;
  height: number;
  viewBox?: string;
  'aria-hidden'?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The library's types differ between phone and browser. */
const Skeleton = Loader as ComponentType<ContentLoaderProps>;

/** A shimmering skeleton. Doesn't move if the guest has turned on reduced motion. */
export const ContentLoader = ({ animate = true, ...skeleton }: ContentLoaderProps) => {
  const isMotionReduced = useReducedMotion();
  return <Skeleton animate={animate && !isMotionReduced} style={styles.skeleton} {...skeleton} />;
};

const styles = StyleSheet.create({
  // Browsers would otherwise shrink the whole skeleton if there isn't enough height.
  skeleton: { flexShrink: 0 },
});
