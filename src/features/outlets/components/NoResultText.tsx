import { useLabel } from '@/shell/label';
import { AppText } from '@/ui/text/AppText';
import { capitalize } from '@/ui/text/textCase';
import { dimensions } from '@/ui/tokens/dimensions';

export const NoResultText = () => {
  const label = useLabel();
  return (
    <AppText role="status" size={16} style={{ textAlign: 'center', marginTop: dimensions.fullHeight * 0.037 }}>
      {capitalize(label('no_result_found'))}
    </AppText>
  );
};
