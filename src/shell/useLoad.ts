import { useState } from 'react';
import { newestRun } from '@/api/newestRun';
import { report } from '@/api/report';
import { useAppSelector } from '@/store/hooks';
import { selectIsOnline } from '@/store/slices/applicationState';
import { useReloadOnReconnect } from './useReloadOnReconnect';

/**
 * Loads what a screen is there for, whenever `useReloadOnReconnect` has a reason to. `load` resolves to false when nobody
 * has answered: then the screen shows `NotLoaded`, as it does without a connection or when the answer breaks it. What was
 * loaded under the same `key` stays until something newer takes its place.
 */
export const useLoad = (load: (isTryAgain: boolean) => Promise<boolean>, key = '') => {
  const isOnline = useAppSelector(selectIsOnline);
  const [last, setLast] = useState({ key, state: 'loading' });
  const [startRun] = useState(newestRun);
  const state = last.key === key ? last.state : 'loading';

  const ask = async (isTryAgain: boolean) => {
    const isNewest = startRun();
    if (state === 'lost') setLast({ key, state: 'loading' });
    const isLoaded = await load(isTryAgain).catch((error) => {
      report('load', error);
      return false;
    });
    if (isNewest()) setLast({ key, state: isLoaded ? 'loaded' : 'lost' });
  };
  useReloadOnReconnect(ask, key);

  const isLoading = state === 'loading' && isOnline;
  return { isLoading, isLost: state !== 'loaded' && !isLoading, tryAgain: () => ask(true) };
};
