import { useEffect, useEffectEvent, useState } from 'react';
import { useBriefLoading } from '@/shell/waitAtMost';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slices/userState';
import { fetchDineTableRequestStatus } from '../../actions/fetchDineTableRequestStatus';

/** Fetches the guest's booking. `isBrieflyLoading` is true for at most two seconds, even if loading takes longer. */
export const useBookingStatus = () => {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const [status, setStatus] = useState<'asked' | 'known' | 'lost'>('asked');
  const load = () =>
    dispatch(fetchDineTableRequestStatus()).then((isAnswered) => setStatus(isAnswered ? 'known' : 'lost'));
  const start = useEffectEvent(() => void load());
  useEffect(() => start(), [isLoggedIn]);
  const retry = () => {
    setStatus('asked');
    void load();
  };
  return { status, isBrieflyLoading: useBriefLoading(status === 'asked'), retry };
};
