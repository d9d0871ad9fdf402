import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectPaymentOptions, selectSelectedPaymentOption } from '@/store/slices/paymentState';
import { setSelectedPaymentOption } from '../actions/setSelectedPaymentOption';
import { methodIdOf } from '../rules/methodIdOf';

/** Says whether a payment method is selected, and selects it. `methodId` is `null` if the outlet doesn't offer it. */
export const useMethodChoice = (provider: string, method: string) => {
  const dispatch = useAppDispatch();
  const selectedId = useAppSelector(selectSelectedPaymentOption);
  const methodId = methodIdOf(useAppSelector(selectPaymentOptions), provider, method);
  return {
    methodId,
    isSelected: methodId !== null && methodId === selectedId,
    choose: () => dispatch(setSelectedPaymentOption({ paymentMethodId: methodId, payment_type: method })),
  };
};
