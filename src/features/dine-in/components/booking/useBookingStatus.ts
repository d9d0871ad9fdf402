import { useEffect, useEffectEvent, useState } from 'react';
import { useBriefLoading } from '@/shell/waitAtMost';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slices/userState';
import { fetchDineTableRequestStatus } from '../../actions/fetchDineTableRequestStatus';

/** Asks for the guest's booking. `isEarly` for as long as a guest waits for the answer who can do without it. */
export const useBookingStatus = () => {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const [status, setStatus] = useState<'asked' | 'known' | 'lost'>('asked');
  const ask = () =>
    dispatch(fetchDineTableRequestStatus()).then((isAnswered) => setStatus(isAnswered ? 'known' : 'lost'));
  const start = useEffectEvent(() => void ask());
  useEffect(() => start(), [isLoggedIn]);
  const askAgain = () => {
    setStatus('asked');
    void ask();
  };
  return { status, isEarly: useBriefLoading(status === 'asked'), askAgain };
};
