import { useLabel } from '@/shell/label';
import { useGoBack } from '@/shell/useGoBack';
import { useAppSelector } from '@/store/hooks';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { selectBillOffer } from '../selectors/selectBillFigures';

export const BillPaymentTermsScreen = () => {
  const label = useLabel();
  const goBack = useGoBack();
  const terms = useAppSelector((state) => selectBillOffer(state).terms_and_conditions);
  return (
    <ScreenFrame
      header={
        <DrawerScreensHeader title={label('bill_payment_offer_terms', 'bill_payment_offer_terms')} onBack={goBack} />
      }
      contentStyle={{ padding: 16 }}
    >
      <AppText lineHeight={22} color={appColors.c474b5c}>
        {terms}
      </AppText>
    </ScreenFrame>
  );
};
