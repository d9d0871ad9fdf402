import { useNavigation } from '@react-navigation/native';
import { useAppDispatch } from '@/store/hooks';
import { setPaymentMethodData } from '@/store/setters/payments';
import { setSelectedPaymentOption } from '../actions/setSelectedPaymentOption';

/** Opens the form for a new card or UPI id, and deselects the current payment method. */
export const useOpenForm = (form: 'add-new-payment-card' | 'add-new-upi-id-screen') => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  return () => {
    dispatch(setSelectedPaymentOption({ paymentMethodId: null }));
    dispatch(setPaymentMethodData({}));
    navigation.navigate(form);
  };
};
