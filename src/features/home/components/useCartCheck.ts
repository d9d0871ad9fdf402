import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { updateCartOnChangeOutletConfig } from '@/features/cart/actions/updateCartOnChangeOutletConfig';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectModals } from '@/store/slices/uiModalsState';

/**
 * Checks the cart whenever the guest returns to home, because the dishes there show how many are in the cart. While the
 * takeaway notice is open, waits for the guest's answer.
 */
export const useCartCheck = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isNoticeOpen = useAppSelector((state) => selectModals(state).isVisibleTakeAwayInfoModal);
  useEffect(() => {
    if (isFocused && !isNoticeOpen) void dispatch(updateCartOnChangeOutletConfig());
  }, [isFocused, isNoticeOpen, dispatch]);
};
