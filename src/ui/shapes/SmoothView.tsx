import type { ComponentProps } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { type Size, Squircle, type SquircleParams } from './Squircle';

interface SmoothViewProps extends ComponentProps<typeof View> {
  squircleParams?: SquircleParams;
}

/** The size in the last style with a width and a height, or `undefined` if it is in per cent. Ignores nested lists. */
export const sizeIn = (style: StyleProp<ViewStyle>): Size | undefined => {
  const styles = (Array.isArray(style) ? style : [style]) as (Partial<Size> | null | undefined)[];
  const sized = styles.findLast((entry) => entry?.width && entry.height);
  return typeof sized?.width === 'number' && typeof sized.height === 'number'
    ? { width: sized.width, height: sized.height }
    : undefined;
};

/** A view with smoothly rounded corners. */
export const SmoothView = ({ squircleParams, children, ...rest }: SmoothViewProps) => (
  <View {...rest}>
    <Squircle sizeHint={sizeIn(rest.style)} {...squircleParams} />
    {children}
  </View>
);
