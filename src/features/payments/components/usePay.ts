import { useState } from 'react';
import { useAppDispatch } from '@/store/hooks';
import type { AppThunk } from '@/store/thunk';

/**
 * Lets a button run one payment at a time. `isPaying` doesn't cover payments that other buttons have started, such as
 * RETRY. Ignores failures, because the payment itself shows them.
 */
export const usePay = () => {
  const dispatch = useAppDispatch();
  const [isPaying, setIsPaying] = useState(false);
  const pay = async (payment: AppThunk<Promise<unknown>>) => {
    if (isPaying) return;
    setIsPaying(true);
    await dispatch(payment).catch(() => {});
    setIsPaying(false);
  };
  return { isPaying, pay };
};
