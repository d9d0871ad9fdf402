import { useGoBack } from '@/shell/useGoBack';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setPaymentMethodData } from '@/store/setters/payments';
import { leavePayment } from '../actions/leavePayment';
import { setSelectedPaymentOption } from '../actions/setSelectedPaymentOption';
import { useBackBlocking } from './useBackBlocking';
import { selectIsPaymentBusy } from '../selectors/paymentInProgress';
import { useIsFormLoading } from './useIsFormLoading';
import { useIsPaymentLate } from './useIsPaymentLate';

/** Lets guests leave the forms for new cards and UPI ids, but not during a payment, unless it takes too long. */
export const useFormBack = () => {
  const dispatch = useAppDispatch();
  const goBack = useGoBack();
  const isLate = useIsPaymentLate();
  const isBusy = useAppSelector(selectIsPaymentBusy);
  const isInitiating = useAppSelector((state) => state.paymentState.isInitiatingTransaction);
  const isLoading = useIsFormLoading();

  /**
   * If the payment is taking too long, opens home and returns true, so callers must not go back as well. Otherwise,
   * clears the selected payment method and returns false.
   */
  const endPayment = () => {
    if (isLate) {
      dispatch(leavePayment());
      return true;
    }
    dispatch(setSelectedPaymentOption({ paymentMethodId: null }));
    dispatch(setPaymentMethodData({}));
    return false;
  };
  useBackBlocking({ isBlocked: (isBusy || isInitiating || isLoading) && !isLate, onBack: endPayment });
  const onBack = () => {
    // While the form is loading, an overlay covers the arrow, so only a running payment matters here.
    if (isBusy && !isLate) return;
    if (!endPayment()) goBack();
  };
  return { isLate, onBack };
};
