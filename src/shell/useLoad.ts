import { useState } from 'react';
import { newestRun } from '@/api/newestRun';
import { report } from '@/api/report';
import { useAppSelector } from '@/store/hooks';
import { selectIsOnline } from '@/store/slices/applicationState';
import { useLoadWhenOnline } from './useLoadWhenOnline';

/**
 * Loads what a screen shows, and reloads it for the same reasons as `useLoadWhenOnline`. `load` resolves to false if
 * loading failed. Show a skeleton while `isLoading` is true, and `NotLoaded` if `isLost` is true. Loaded content stays
 * visible during a reload, unless `key` has changed.
 */
export const useLoad = (load: (isTryAgain: boolean) => Promise<boolean>, key = '') => {
  const isOnline = useAppSelector(selectIsOnline);
  const [last, setLast] = useState({ key, state: 'loading' });
  const [startRun] = useState(newestRun);
  const state = last.key === key ? last.state : 'loading';

  const reload = async (isTryAgain: boolean) => {
    const isNewest = startRun();
    if (state === 'lost') setLast({ key, state: 'loading' });
    const isLoaded = await load(isTryAgain).catch((error) => {
      report('load', error);
      return false;
    });
    if (isNewest()) setLast({ key, state: isLoaded ? 'loaded' : 'lost' });
  };
  useLoadWhenOnline(reload, key);

  const isLoading = state === 'loading' && isOnline;
  return { isLoading, isLost: state !== 'loaded' && !isLoading, tryAgain: () => reload(true) };
};
