import { AppText } from '@/ui/text/AppText';

export const smallLetters = { size: 10, type: 'bold', uppercase: true } as const;

interface SmallModeNameProps {
  children?: string;
  color: string;
}

/** An ordering mode in a narrow switch. Smaller letters could not be read: a long name goes on in a second line. */
export const SmallModeName = ({ children, color }: SmallModeNameProps) => (
  <AppText {...smallLetters} numberOfLines={2} color={color} style={{ flexShrink: 1, textAlign: 'center' }}>
    {children}
  </AppText>
);
