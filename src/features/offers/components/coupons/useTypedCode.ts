import { useState } from 'react';
import { useAppSelector } from '@/store/hooks';

/** The code in the text field. Cleared whenever a coupon can't be applied, even one from the list. */
export const useTypedCode = () => {
  const [code, setCode] = useState('');
  const hasFailed = useAppSelector((state) => state.cartState.isCartOfferError);
  const [hadFailed, setHadFailed] = useState(hasFailed);
  if (hasFailed !== hadFailed) {
    setHadFailed(hasFailed);
    if (hasFailed) setCode('');
  }
  return { code, setCode };
};
