import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { alignCart } from '../actions/alignCart';
import { selectIsCartBehind } from '../selectors/isCartBehind';

/** Whoever comes back with another dish, say, pays for that, too. True while the server does not know of it. */
export const useCartInStep = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isBehind = useAppSelector(selectIsCartBehind);
  useEffect(() => {
    if (isFocused && isBehind) void dispatch(alignCart());
  }, [isFocused, isBehind, dispatch]);
  return isBehind;
};
