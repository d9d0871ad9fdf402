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
  heigh?: number;
}

/**
 * Creates a component for an icon in one colour. `box` is its default size, `drawn` the size of the drawing in its
 * centre. A larger icon only gets more space around the drawing, but a smaller one shrinks it.
 * Screen readers skip icons, so the button around an icon needs a label.
 */
export const icon = <Names extends keyof IconProps>(
  [path, x, y, pathWidth, pathHeight]: Drawing,
  defaultFill: string,
  box: readonly [width: number, height: number],
  drawn = box,
): FC<Pick<IconProps, Names>> => {
  const Icon = ({ fill, color, size, width = size ?? box[0], height, heigh }: IconProps) => {
    const boxHeight = height ?? heigh ?? size ?? box[1];
    const shrinkage = Math.max(1, drawn[0] / (width || 1), drawn[1] / (boxHeight || 1));
    const viewWidth = (pathWidth * width * shrinkage) / drawn[0];
    const viewHeight = (pathHeight * boxHeight * shrinkage) / drawn[1];
    const left = x - (viewWidth - pathWidth) / 2;
    const top = y - (viewHeight - pathHeight) / 2;
    return (
      <Svg
        width={width}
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
