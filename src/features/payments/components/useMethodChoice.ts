import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectPaymentOptions, selectSelectedPaymentOption } from '@/store/slices/paymentState';
import { setSelectedPaymentOption } from '../actions/setSelectedPaymentOption';
import { methodIdOf } from '../rules/methodIdOf';

export const useMethodChoice = (provider: string, method: string) => {
  const dispatch = useAppDispatch();
  const selected = useAppSelector(selectSelectedPaymentOption);
  const methodId = methodIdOf(useAppSelector(selectPaymentOptions), provider, method);
  return {
    methodId,
    isSelected: selected === methodId && Boolean(methodId),
    choose: () => dispatch(setSelectedPaymentOption({ paymentMethodId: methodId, payment_type: method })),
  };
};
