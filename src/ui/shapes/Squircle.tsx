import { getSvgPath } from 'figma-squircle';
import { type ComponentRef, useLayoutEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

export interface SquircleParams {
  cornerRadius?: number;
  /** The radius of a single corner overrides `cornerRadius`. */
  topLeftCornerRadius?: number;
  topRightCornerRadius?: number;
  bottomRightCornerRadius?: number;
  bottomLeftCornerRadius?: number;
  /** From 0 for circular corners to 1 for the smoothest ones. */
  cornerSmoothing?: number;
  fillColor?: string;
  strokeColor?: string;
  strokeWidth?: number;
}

export interface Size {
  width: number;
  height: number;
}

/** Leaves room for the stroke, because its outer half would otherwise be cut off. */
export const squirclePath = (size: Size, { fillColor, strokeColor, strokeWidth = 0, ...corners }: SquircleParams) => {
  const width = size.width - strokeWidth;
  const height = size.height - strokeWidth;
  return width > 0 && height > 0 ? getSvgPath({ cornerSmoothing: 0, ...corners, width, height }) : '';
};

/** Fills its container with the shape. An `initialSize` saves measuring the container before the shape can be drawn. */
export const Squircle = ({ initialSize, ...params }: SquircleParams & { initialSize?: Size }) => {
  const [size, setSize] = useState(initialSize ?? { width: 0, height: 0 });
  const area = useRef<ComponentRef<typeof View>>(null);
  const { fillColor = '#000', strokeColor = '#000', strokeWidth = 0 } = params;

  // Don't wait for `onLayout`, because a busy phone would show the container without its shape until then.
  useLayoutEffect(() => {
    const { offsetWidth: width = 0, offsetHeight: height = 0 } = area.current ?? {};
    if (!initialSize && width && height) setSize({ width, height });
  }, [initialSize]);

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout;
    if (width !== size.width || height !== size.height) setSize({ width, height });
  };

  return (
    <View ref={area} style={[StyleSheet.absoluteFill, styles.untouchable]} onLayout={onLayout}>
      <Svg width={size.width} height={size.height}>
        <Path
          d={squirclePath(size, params)}
          transform={`translate(${strokeWidth / 2} ${strokeWidth / 2})`}
          fill={fillColor}
          stroke={strokeColor}
          strokeWidth={strokeWidth}
        />
      </Svg>
    </View>
  );
};

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
