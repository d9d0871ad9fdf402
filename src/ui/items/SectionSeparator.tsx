import { View } from 'react-native';
import { appColors } from '@/ui/tokens/colors';

interface SectionSeparatorProps {
  separatorHeight?: number;
  separatorColor?: string;
}

/** The grey band between the sections of a long screen. */
export const SectionSeparator = ({ separatorHeight, separatorColor }: SectionSeparatorProps) => (
  <View style={{ height: separatorHeight || 8, backgroundColor: separatorColor || appColors.cf8f8f8 }} />
);
