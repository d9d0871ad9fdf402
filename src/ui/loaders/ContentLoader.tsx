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
const Sketch = Loader as ComponentType<ContentLoaderProps>;

/** A sketch of what is about to arrive. It shimmers, but for guests who want no movement. */
export const ContentLoader = ({ animate = true, ...sketch }: ContentLoaderProps) => {
  const isCalm = useReducedMotion();
  // Browsers make a drawing smaller, and with it all that is on it, where there is not room enough for its height.
  return <Sketch animate={animate && !isCalm} style={styles.sketch} {...sketch} />;
};

const styles = StyleSheet.create({
  sketch: { flexShrink: 0 },
});
