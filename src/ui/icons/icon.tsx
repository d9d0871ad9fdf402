import type { FC } from 'react';
import Svg, { Path } from 'react-native-svg';

/** Path data and the rectangle that it fills: x, y, width, height. */
export type Drawing = readonly [path: string, x: number, y: number, width: number, height: number];

/** With the margin of its set, in which all icons look equally large. */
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
 * Makes an icon in one colour. `box` is the room it takes unless told otherwise, `drawn` the size of the drawing in its
 * middle. A larger box leaves room around it; only a smaller one shrinks the drawing.
 * Icons are decoration: whatever they stand in tells screen readers what it does.
 */
export const icon = <Names extends keyof IconProps>(
  [path, x, y, pathWidth, pathHeight]: Drawing,
  defaultFill: string,
  box: readonly [width: number, height: number],
  drawn = box,
): FC<Pick<IconProps, Names>> => {
  const Icon = ({ fill, color, size, width = size ?? box[0], height, heigh }: IconProps) => {
    const tall = height ?? heigh ?? size ?? box[1];
    const shrinking = Math.max(1, drawn[0] / (width || 1), drawn[1] / (tall || 1));
    const seenWidth = (pathWidth * width * shrinking) / drawn[0];
    const seenHeight = (pathHeight * tall * shrinking) / drawn[1];
    const left = x - (seenWidth - pathWidth) / 2;
    const top = y - (seenHeight - pathHeight) / 2;
    return (
      <Svg
        width={width}
        height={tall}
        viewBox={`${left} ${top} ${seenWidth} ${seenHeight}`}
        preserveAspectRatio="none"
        aria-hidden
      >
        <Path d={path} fill={fill ?? color ?? defaultFill} />
      </Svg>
    );
  };
  return Icon;
};
