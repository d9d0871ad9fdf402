import { type ReactNode, useState } from 'react';
import type { AppTextProps } from './AppText';
import { Ruler } from './Ruler';

/** In points. Labels only shrink below this if one of their words is too long. */
const READABLE_SIZE = 10;

/** Leaves some room, because letters are rounded to whole pixels and a label that just fits could wrap. */
const SPARE = 1.05;

/** The size at which a label fits into `maxWidth`, in steps of half a point. At `size`, the label is `width` wide. */
const sizeThatFits = (size: number, width: number, maxWidth: number) => {
  // Leave at least one point free, because `width` may be rounded.
  if (width < maxWidth - 1) return size;
  const largestSize = (size * maxWidth) / (width * SPARE);
  return Math.floor(2 * largestSize) / 2;
};

/** The props that all the labels share. */
export type EvenLook = Required<Pick<AppTextProps, 'size' | 'numberOfLines'>>;

interface EvenTextsProps extends Pick<AppTextProps, 'type' | 'uppercase'> {
  texts: string[];
  /** The text size, unless a label is too wide for it. */
  size: number;
  /** The width available to each label. */
  maxWidth: number;
  children: (look: EvenLook) => ReactNode;
}

/**
 * Gives labels that are next to each other the same size, so that the longest one fits. If that size is less than 10
 * points, the labels may use a second line, as long as this makes them larger.
 */
export const EvenTexts = ({ texts, size, maxWidth, children, ...letters }: EvenTextsProps) => {
  const [longestTextWidth, setLongestTextWidth] = useState(0);
  const [longestWordWidth, setLongestWordWidth] = useState(0);
  const oneLineSize = sizeThatFits(size, longestTextWidth, maxWidth);
  const twoLineSize = sizeThatFits(READABLE_SIZE, longestWordWidth, maxWidth);
  const look =
    oneLineSize >= twoLineSize ? { size: oneLineSize, numberOfLines: 1 } : { size: twoLineSize, numberOfLines: 2 };
  return (
    <>
      {children(look)}
      <Ruler {...letters} size={size} texts={texts} onMeasure={setLongestTextWidth} />
      <Ruler
        {...letters}
        size={READABLE_SIZE}
        texts={texts.flatMap((text) => text.split(' '))}
        onMeasure={setLongestWordWidth}
      />
    </>
  );
};
