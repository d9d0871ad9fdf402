import { type ReactNode, useState } from 'react';
import type { AppTextProps } from './AppText';
import { Ruler } from './Ruler';

/** Guests can't read what is smaller. */
const smallest = 10;

/** The width of each letter is rounded to whole pixels, in every size anew: what should just fit would break. */
const SPARE = 1.05;

/** In half points. */
const fit = (size: number, width: number, room: number) =>
  width < room - 1 ? size : Math.floor((2 * size * room) / (width * SPARE)) / 2;

/** What they have in common. */
export type EvenLook = Required<Pick<AppTextProps, 'size' | 'numberOfLines'>>;

interface EvenTextsProps extends Pick<AppTextProps, 'type' | 'uppercase'> {
  texts: string[];
  /** The size that they have if there is room. */
  size: number;
  /** How wide each of them can be. */
  room: number;
  children: (look: EvenLook) => ReactNode;
}

/**
 * For names that stand side by side: all have the size that the longest one needs. What is still too long at 10 points
 * goes on in a second line, where that makes them larger, and is smaller only where one of its words would break.
 */
export const EvenTexts = ({ texts, size, room, children, ...letters }: EvenTextsProps) => {
  const [widest, setWidest] = useState(0);
  const [widestWord, setWidestWord] = useState(0);
  const inOneLine = fit(size, widest, room);
  const inTwoLines = fit(smallest, widestWord, room);
  const look = inOneLine >= inTwoLines ? { size: inOneLine, numberOfLines: 1 } : { size: inTwoLines, numberOfLines: 2 };
  return (
    <>
      {children(look)}
      <Ruler {...letters} size={size} texts={texts} onMeasure={setWidest} />
      <Ruler {...letters} size={smallest} texts={texts.flatMap((text) => text.split(' '))} onMeasure={setWidestWord} />
    </>
  );
};
