import { type ReactNode, useState } from 'react';
import type { AppTextProps } from './AppText';
import { Ruler } from './Ruler';

/** Guests can't read what is smaller. */
const smallest = 10;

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
 * goes on in a second line.
 */
export const EvenTexts = ({ texts, size, room, children, ...letters }: EvenTextsProps) => {
  const [widest, setWidest] = useState(0);
  const fitting = widest > room ? Math.floor((size * room) / widest) : size;
  return (
    <>
      {children({ size: Math.max(fitting, smallest), numberOfLines: fitting < smallest ? 2 : 1 })}
      <Ruler {...letters} size={size} texts={texts} onMeasure={setWidest} />
    </>
  );
};
