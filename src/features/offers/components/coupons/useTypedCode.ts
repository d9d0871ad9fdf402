import { useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { useOnChange } from '@/ui/useOnChange';

/** The code in the text field. Cleared whenever a coupon can't be applied, even one from the list. */
export const useTypedCode = () => {
  const [code, setCode] = useState('');
  const hasFailed = useAppSelector((state) => state.cartState.isCartOfferError);
  useOnChange(hasFailed, () => {
    if (hasFailed) setCode('');
  });
  return { code, setCode };
};
