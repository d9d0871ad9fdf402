import { AppText } from '@/ui/text/AppText';
import type { EvenLook } from '@/ui/text/EvenTexts';

export const smallLetters = { size: 10, type: 'bold', uppercase: true } as const;

interface SmallModeNameProps {
  children?: string;
  color: string;
  look: EvenLook;
}

/** An ordering mode in a narrow switch, whose names `EvenTexts` measures. Two lines of any script fit into it. */
export const SmallModeName = ({ children, color, look }: SmallModeNameProps) => (
  <AppText
    {...smallLetters}
    {...look}
    lineHeight={look.size + 5}
    color={color}
    style={{ flexShrink: 1, textAlign: 'center' }}
  >
    {children}
  </AppText>
);
