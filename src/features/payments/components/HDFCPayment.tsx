import { HDFC_OPTION, HDFC_PAYMENT } from '@/constants/appConstants';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectIsOrderDetailLoading } from '@/store/slices/orderState';
import { AppButton } from '@/ui/shapes/AppButton';
import { paymentViaHDFCGetway } from '../actions/hostedPayment';
import { MethodRow, type OptionRowProps } from './MethodRow';
import { BankSvg } from './paymentIcons';
import { useMethodChoice } from './useMethodChoice';
import { usePay } from './usePay';

/** Opens the gateway's own page, where the guest chooses how to pay. */
export const HDFCPayment = ({ isActive, disableMessage }: OptionRowProps) => {
  const label = useLabel();
  const { isPaying, pay } = usePay();
  const token = useAppSelector((state) => state.cartState.cartUUID);
  const isOrderLoading = useAppSelector(selectIsOrderDetailLoading);
  const { isSelected, choose } = useMethodChoice(HDFC_OPTION, HDFC_PAYMENT);

  return (
    <MethodRow
      picture={<BankSvg />}
      title={label('online_payment_methods', 'Online Payment Methods')}
      isCapitalised
      description={label('ccavanue_description', 'Debit Card, Credit Card, UPI, Netbanking')}
      isActive={isActive}
      disableMessage={disableMessage}
      isSelected={isSelected}
      onPress={choose}
    >
      {isSelected && (
        <AppButton
          title={label('ccavenue_process_payment', 'Proceed')}
          disabled={isPaying || isOrderLoading || !isActive}
          showLoader={isOrderLoading}
          onPress={() => void pay(paymentViaHDFCGetway({ token }))}
        />
      )}
    </MethodRow>
  );
};
