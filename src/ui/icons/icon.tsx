import type { FC } from 'react';
import Svg, { Path } from 'react-native-svg';

/** Path data and the rectangle that it fills: x, y, width, height. */
export type Drawing = readonly [path: string, x: number, y: number, width: number, height: number];

/** Adds the margin of the icon set, so that all icons look equally large. */
export const withMargin = ([path]: Drawing): Drawing => [path, 0, 0, 256, 256];

export interface IconProps {
  fill?: string;
  color?: string;
  size?: number;
  width?: number;
  height?: number;
  /** Some icons have this instead of `height`. */
  heigh?: number;
}

type Size = readonly [width: number, height: number];

/**
 * Creates a component for an icon in one colour. `boxSize` is its default size, `drawnSize` the size of the drawing in
 * its centre. A larger box only adds space around the drawing, but a smaller one shrinks it.
 * Screen readers skip icons, so the button around an icon needs a label.
 */
export const icon = <Names extends keyof IconProps>(
  [path, x, y, pathWidth, pathHeight]: Drawing,
  defaultFill: string,
  boxSize: Size,
  { drawnSize = boxSize } = {},
): FC<Pick<IconProps, Names>> => {
  const [drawnWidth, drawnHeight] = drawnSize;
  const Icon = ({ fill, color, size, width, height, heigh }: IconProps) => {
    const boxWidth = width ?? size ?? boxSize[0];
    const boxHeight = height ?? heigh ?? size ?? boxSize[1];
    // At most 1. For a box without a size, 1 avoids a division by 0.
    const scale = Math.min(1, boxWidth / drawnWidth, boxHeight / drawnHeight) || 1;
    // The size of the box in the units of the path.
    const viewWidth = (pathWidth * boxWidth) / (drawnWidth * scale);
    const viewHeight = (pathHeight * boxHeight) / (drawnHeight * scale);
    const left = x - (viewWidth - pathWidth) / 2;
    const top = y - (viewHeight - pathHeight) / 2;
    return (
      <Svg
        width={boxWidth}
        height={boxHeight}
        viewBox={`${left} ${top} ${viewWidth} ${viewHeight}`}
        preserveAspectRatio="none"
        aria-hidden
      >
        <Path d={path} fill={fill ?? color ?? defaultFill} />
      </Svg>
    );
  };
  return Icon;
};
