import { useEffect, useEffectEvent, useState } from 'react';
import { useBriefLoading } from '@/shell/useBriefLoading';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slices/userState';
import { fetchDineTableRequestStatus } from '../../actions/fetchDineTableRequestStatus';

/** Fetches the guest's booking. `isBrieflyLoading` is true for at most two seconds, even if loading takes longer. */
export const useBookingStatus = () => {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const [status, setStatus] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const load = () =>
    dispatch(fetchDineTableRequestStatus()).then((isLoaded) => setStatus(isLoaded ? 'loaded' : 'failed'));
  const start = useEffectEvent(() => void load());
  useEffect(() => start(), [isLoggedIn]);
  const retry = () => {
    setStatus('loading');
    void load();
  };
  const isBrieflyLoading = useBriefLoading(status === 'loading');
  return { status, isBrieflyLoading, retry };
};
