import { useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectCartItems } from '@/store/slices/cartState';

/** What lies in the cart. While the server prices a press, the lines stay as they were before it, like their bill. */
export const useSettledItems = () => {
  const cartItems = useAppSelector(selectCartItems);
  const isBlocked = useAppSelector((state) => state.uiModalsState.isShowCartUpdateModal);
  const [settled, setSettled] = useState(cartItems);
  if (isBlocked) return settled;
  if (settled !== cartItems) setSettled(cartItems);
  return cartItems;
};
