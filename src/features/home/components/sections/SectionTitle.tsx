import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

export const SectionTitle = ({ children }: { children: string }) => (
  <AppText
    role="heading"
    size={18}
    type="engsemibold"
    color={appColors.c293142}
    style={{ marginHorizontal: 16, marginBottom: 10 }}
  >
    {children}
  </AppText>
);
