import type { ComponentProps } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { type Size, Squircle, type SquircleParams } from './Squircle';

interface SmoothViewProps extends ComponentProps<typeof View> {
  squircleParams?: SquircleParams;
}

/**
 * The size that a style sets in points, so that the shape can be drawn before the first layout. In a list of styles,
 * the last one with a width and a height is used. Ignores nested lists.
 */
export const fixedSizeOf = (style: StyleProp<ViewStyle>): Size | undefined => {
  const styles = (Array.isArray(style) ? style : [style]) as (Partial<Size> | null | undefined)[];
  const { width, height } = styles.findLast((entry) => entry?.width && entry.height) ?? {};
  return typeof width === 'number' && typeof height === 'number' ? { width, height } : undefined;
};

/** A view with smoothly rounded corners. */
export const SmoothView = ({ squircleParams, children, ...rest }: SmoothViewProps) => (
  <View {...rest}>
    <Squircle initialSize={fixedSizeOf(rest.style)} {...squircleParams} />
    {children}
  </View>
);
