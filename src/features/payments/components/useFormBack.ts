import { useNavigation } from '@react-navigation/native';
import { useGoBack } from '@/shell/useGoBack';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setPaymentMethodData } from '@/store/setters/payments';
import { leavePayment } from '../actions/leavePayment';
import { setSelectedPaymentOption } from '../actions/setSelectedPaymentOption';
import { useBackBlocking } from './useBackBlocking';
import { usePaymentCartSync } from './usePaymentCartSync';
import { selectIsPaymentBusy } from '../selectors/paymentInProgress';
import { useIsLoadingMethods } from './useIsLoadingMethods';
import { useIsPaymentLate } from './useIsPaymentLate';

/** Lets guests leave the forms for new cards and UPI ids, but not during a payment, unless it takes too long. */
export const useFormBack = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const goBack = useGoBack();
  const isLate = useIsPaymentLate();
  const isPaying = useAppSelector(selectIsPaymentBusy);
  const isInitiating = useAppSelector((state) => state.paymentState.isInitiatingTransaction);
  const isLoading = useIsLoadingMethods();
  usePaymentCartSync();

  const leave = () => {
    if (isLate) {
      dispatch(leavePayment());
      return true;
    }
    dispatch(setSelectedPaymentOption({ paymentMethodId: null }));
    dispatch(setPaymentMethodData({}));
    return !navigation.canGoBack();
  };
  useBackBlocking({ isBlocked: (isPaying || isInitiating || isLoading) && !isLate, onBack: leave });
  const onBack = () => {
    if (isPaying && !isLate) return;
    if (!leave()) goBack();
  };
  return { isLate, onBack };
};
