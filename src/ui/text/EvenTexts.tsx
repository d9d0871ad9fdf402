import { type ReactNode, useState } from 'react';
import type { AppTextProps } from './AppText';
import { Ruler } from './Ruler';

/** In points. Texts only get smaller than this if one of their words is too long. */
const READABLE_SIZE = 10;

/** Leaves some room, because letters are rounded to whole pixels and a text that just fits could wrap. */
const SPARE = 1.05;

/** The size at which a text fits into `maxWidth`, in steps of half a point. At `size`, the text is `width` wide. */
const sizeThatFits = (size: number, width: number, maxWidth: number) => {
  if (width < maxWidth - 1) return size;
  const largestSize = (size * maxWidth) / (width * SPARE);
  return Math.floor(2 * largestSize) / 2;
};

/** The props that all the texts share. */
export type EvenLook = Required<Pick<AppTextProps, 'size' | 'numberOfLines'>>;

interface EvenTextsProps extends Pick<AppTextProps, 'type' | 'uppercase'> {
  texts: string[];
  /** The size if all texts fit. */
  size: number;
  /** The width available to each text. */
  maxWidth: number;
  children: (look: EvenLook) => ReactNode;
}

/**
 * Gives names that are next to each other the same size, so that the longest one fits. If that is less than 10 points,
 * the names may use a second line, as long as that makes them larger.
 */
export const EvenTexts = ({ texts, size, maxWidth, children, ...letters }: EvenTextsProps) => {
  const [longestText, setLongestText] = useState(0);
  const [longestWord, setLongestWord] = useState(0);
  const oneLineSize = sizeThatFits(size, longestText, maxWidth);
  const twoLineSize = sizeThatFits(READABLE_SIZE, longestWord, maxWidth);
  const look =
    oneLineSize >= twoLineSize ? { size: oneLineSize, numberOfLines: 1 } : { size: twoLineSize, numberOfLines: 2 };
  return (
    <>
      {children(look)}
      <Ruler {...letters} size={size} texts={texts} onMeasure={setLongestText} />
      <Ruler
        {...letters}
        size={READABLE_SIZE}
        texts={texts.flatMap((text) => text.split(' '))}
        onMeasure={setLongestWord}
      />
    </>
  );
};
