import { useGoBack } from '@/shell/useGoBack';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setPaymentMethodData } from '@/store/setters/payments';
import { leavePayment } from '../actions/leavePayment';
import { setSelectedPaymentOption } from '../actions/setSelectedPaymentOption';
import { useBackBlocking } from './useBackBlocking';
import { selectIsPaymentBusy } from '../selectors/paymentInProgress';
import { useIsLoadingMethods } from './useIsLoadingMethods';
import { useIsPaymentLate } from './useIsPaymentLate';

/** Lets guests leave the forms for new cards and UPI ids, but not during a payment, unless it takes too long. */
export const useFormBack = () => {
  const dispatch = useAppDispatch();
  const goBack = useGoBack();
  const isLate = useIsPaymentLate();
  const isPaying = useAppSelector(selectIsPaymentBusy);
  const isInitiating = useAppSelector((state) => state.paymentState.isInitiatingTransaction);
  const isLoading = useIsLoadingMethods();

  /** Returns true if it has opened home, so that nothing goes back as well. */
  const endPayment = () => {
    if (isLate) {
      dispatch(leavePayment());
      return true;
    }
    dispatch(setSelectedPaymentOption({ paymentMethodId: null }));
    dispatch(setPaymentMethodData({}));
    return false;
  };
  useBackBlocking({ isBlocked: (isPaying || isInitiating || isLoading) && !isLate, onBack: endPayment });
  const onBack = () => {
    // While the form is loading, an overlay covers the arrow, so only a running payment matters here.
    if (isPaying && !isLate) return;
    if (!endPayment()) goBack();
  };
  return { isLate, onBack };
};
