import { useLabel } from '@/shell/label';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

/** The server did not tell the guest's addresses: what is shown may be out of date, and an empty list means nothing. */
export const ListNotLoaded = () => {
  const label = useLabel();
  return (
    <AppText role="alert" lineHeight={20} color={appColors.cdb2323}>
      {label('something_is_wrong_try_again_later', 'Something went wrong. Please try again later.')}
    </AppText>
  );
};
