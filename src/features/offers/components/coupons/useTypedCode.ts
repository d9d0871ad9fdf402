import { useState } from 'react';
import { useAppSelector } from '@/store/hooks';

/** The code in the field. One that failed, wherever it came from, empties it. */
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
