import { type ReactNode, useState } from 'react';
import type { AppTextProps } from './AppText';
import { Ruler } from './Ruler';

/** In points. Texts only get smaller than this if one of their words is too long. */
const READABLE_SIZE = 10;

/** Leaves some room, because letters are rounded to whole pixels and a text that just fits could wrap. */
const SPARE = 1.05;

/** Rounds down to half a point. `width` is the width of the text at `size`. */
const sizeThatFits = (size: number, width: number, available: number) =>
  width < available - 1 ? size : Math.floor((2 * size * available) / (width * SPARE)) / 2;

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
  const [widest, setWidest] = useState(0);
  const [widestWord, setWidestWord] = useState(0);
  const inOneLine = sizeThatFits(size, widest, maxWidth);
  const inTwoLines = sizeThatFits(READABLE_SIZE, widestWord, maxWidth);
  const look = inOneLine >= inTwoLines ? { size: inOneLine, numberOfLines: 1 } : { size: inTwoLines, numberOfLines: 2 };
  return (
    <>
      {children(look)}
      <Ruler {...letters} size={size} texts={texts} onMeasure={setWidest} />
      <Ruler
        {...letters}
        size={READABLE_SIZE}
        texts={texts.flatMap((text) => text.split(' '))}
        onMeasure={setWidestWord}
      />
    </>
  );
};
