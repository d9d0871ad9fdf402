import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { updateCartOnChangeOutletConfig } from '@/features/cart/actions/updateCartOnChangeOutletConfig';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectModals } from '@/store/slices/uiModalsState';

/**
 * The cards show what is in the cart: whenever the guest comes back to them, it is what can still be had. Who is asked
 * whether they will collect their order comes back with the answer.
 */
export const useCartCheck = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isAsked = useAppSelector((state) => selectModals(state).isVisibleTakeAwayInfoModal);
  useEffect(() => {
    if (isFocused && !isAsked) void dispatch(updateCartOnChangeOutletConfig());
  }, [isFocused, isAsked, dispatch]);
};
