import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { updateCartOnChangeOutletConfig } from '@/features/cart/actions/updateCartOnChangeOutletConfig';
import { useAppDispatch } from '@/store/hooks';

/** The cards show what is in the cart: whenever the guest comes back to them, it is what can still be had. */
export const useCartCheck = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) void dispatch(updateCartOnChangeOutletConfig());
  }, [isFocused, dispatch]);
};
