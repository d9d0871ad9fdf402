import { AppText } from '@/ui/text/AppText';
import type { EvenLook } from '@/ui/text/EvenTexts';

export const modeNameFont = { size: 10, type: 'bold', uppercase: true } as const;

interface SmallModeNameProps {
  children?: string;
  color: string;
  look: EvenLook;
}

/** The name of an ordering mode in a narrow switch, in the size that `EvenTexts` has calculated. */
export const SmallModeName = ({ children, color, look }: SmallModeNameProps) => (
  <AppText
    {...modeNameFont}
    {...look}
    lineHeight={look.size + 5}
    color={color}
    style={{ flexShrink: 1, textAlign: 'center' }}
  >
    {children}
  </AppText>
);
