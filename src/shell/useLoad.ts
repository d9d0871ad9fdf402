import { useState } from 'react';
import { newestRun } from '@/api/newestRun';
import { report } from '@/api/report';
import { useAppSelector } from '@/store/hooks';
import { selectIsOnline } from '@/store/slices/applicationState';
import { useLoadWhenOnline } from './useLoadWhenOnline';

interface LoadResult {
  key: string;
  outcome: 'pending' | 'loaded' | 'failed';
}

/**
 * Loads what a screen shows, and reloads it for the same reasons as `useLoadWhenOnline`. `load` resolves to false if
 * loading failed. Show a skeleton while `isLoading` is true, and `NotLoaded` if `isLost` is true. Loaded content stays
 * visible during a reload, unless `key` has changed.
 */
export const useLoad = (load: (isTryAgain: boolean) => Promise<boolean>, key = '') => {
  const isOnline = useAppSelector(selectIsOnline);
  const [result, setResult] = useState<LoadResult>({ key, outcome: 'pending' });
  const [startRun] = useState(newestRun);
  const outcome = result.key === key ? result.outcome : 'pending';

  const reload = async (isTryAgain: boolean) => {
    const isNewest = startRun();
    if (outcome === 'failed') setResult({ key, outcome: 'pending' });
    const isLoaded = await load(isTryAgain).catch((error) => {
      report('load', error);
      return false;
    });
    if (isNewest()) setResult({ key, outcome: isLoaded ? 'loaded' : 'failed' });
  };
  useLoadWhenOnline(reload, key);

  return {
    isLoading: outcome === 'pending' && isOnline,
    isLost: outcome === 'failed' || (outcome === 'pending' && !isOnline),
    tryAgain: () => reload(true),
  };
};
