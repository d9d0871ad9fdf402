import { useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectCartItems } from '@/store/slices/cartState';

/** Keeps the old items while the server is handling a press, so that they match the prices. */
export const useShownCartItems = () => {
  const cartItems = useAppSelector(selectCartItems);
  const isBlocked = useAppSelector((state) => state.uiModalsState.isShowCartUpdateModal);
  const [shownItems, setShownItems] = useState(cartItems);
  if (!isBlocked && shownItems !== cartItems) setShownItems(cartItems);
  return shownItems;
};
