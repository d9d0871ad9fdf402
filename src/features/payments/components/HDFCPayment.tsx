import { useState } from 'react';
import { HDFC_OPTION, HDFC_PAYMENT } from '@/constants/appConstants';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectIsOrderDetailLoading } from '@/store/slices/orderState';
import { selectPaymentOptions, selectSelectedPaymentOption } from '@/store/slices/paymentState';
import { AppButton } from '@/ui/shapes/AppButton';
import { paymentViaHDFCGetway } from '../actions/hostedPayment';
import { setSelectedPaymentOption } from '../actions/setSelectedPaymentOption';
import { methodIdOf } from '../rules/methodIdOf';
import { MethodRow, type OptionRowProps } from './MethodRow';
import { BankSvg } from './paymentIcons';
import { SelectedOptionMark } from './SelectedOptionMark';

/** Pays on the gateway's own page, where the guest chooses how. */
export const HDFCPayment = ({ isActive = false, disableMessage }: OptionRowProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const [isBusy, setIsBusy] = useState(false);
  const token = useAppSelector((state) => state.cartState.cartUUID);
  const isOrderLoading = useAppSelector(selectIsOrderDetailLoading);
  const methodId = methodIdOf(useAppSelector(selectPaymentOptions), HDFC_OPTION, HDFC_PAYMENT);
  const isSelected = useAppSelector(selectSelectedPaymentOption) === methodId && !!methodId;

  const pay = async () => {
    if (isBusy) return;
    setIsBusy(true);
    await dispatch(paymentViaHDFCGetway({ token })).catch(() => {});
    setIsBusy(false);
  };

  return (
    <MethodRow
      picture={<BankSvg />}
      title={label('online_payment_methods', 'Online Payment Methods')}
      isCapitalised
      description={
        isActive ? label('ccavanue_description', 'Debit Card, Credit Card, UPI, Netbanking') : disableMessage
      }
      isActive={isActive}
      isSelected={isSelected}
      onPress={() => dispatch(setSelectedPaymentOption({ paymentMethodId: methodId, payment_type: HDFC_PAYMENT }))}
      end={isActive && <SelectedOptionMark isVisible={isSelected} />}
    >
      {isSelected && (
        <AppButton
          title={label('ccavenue_process_payment', 'Proceed')}
          disabled={isBusy || isOrderLoading || !isActive}
          showLoader={isOrderLoading}
          onPress={() => void pay()}
        />
      )}
    </MethodRow>
  );
};
