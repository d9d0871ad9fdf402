import { useState } from 'react';
import { newestRun } from '@/api/newestRun';
import { useAppSelector } from '@/store/hooks';
import { selectIsOnline } from '@/store/slices/applicationState';
import { useReloadOnReconnect } from './sharedRefs';

/**
 * Loads what a screen is there for, whenever `useReloadOnReconnect` has a reason to. `load` resolves to false when nobody
 * has answered: then the screen shows `NotLoaded`, as it does without a connection.
 */
export const useLoad = (load: (isTryAgain: boolean) => Promise<boolean>, key?: string | number) => {
  const isOnline = useAppSelector(selectIsOnline);
  const [state, setState] = useState<'loading' | 'loaded' | 'lost'>('loading');
  const [startRun] = useState(newestRun);

  const ask = async (isTryAgain: boolean) => {
    const isNewest = startRun();
    // What is there already stays until it is replaced.
    setState((last) => (last === 'lost' ? 'loading' : last));
    const isLoaded = await load(isTryAgain);
    if (isNewest()) setState(isLoaded ? 'loaded' : 'lost');
  };
  useReloadOnReconnect(ask, key);

  const isLoading = state === 'loading' && isOnline;
  return { isLoading, isLost: state !== 'loaded' && !isLoading, tryAgain: () => void ask(true) };
};
