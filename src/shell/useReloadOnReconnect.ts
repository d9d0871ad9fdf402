import { useEffect, useEffectEvent, useRef } from 'react';
import { report } from '@/api/report';
import { useAppSelector } from '@/store/hooks';
import { setTryAgainFlag } from '@/store/setters/application';
import { selectIsOnline, selectIsTryAgainCall } from '@/store/slices/applicationState';
import { store } from '@/store/store';

/** Reloads a screen after "try again" or a reconnect. The request to try again stands until a reload succeeds. */
export const handleInterStatusChange = async ({ innerFunction }: { innerFunction: () => Promise<unknown> }) => {
  await innerFunction();
  store.dispatch(setTryAgainFlag(false));
};

/**
 * Loads what a screen shows: when it opens, when the connection returns and when the guest presses "try again",
 * also while another screen covers it. A change of `key` (the language, say) loads again as well.
 * `load` learns whether the guest asked for it: then it should not be content with what is already there.
 */
export const useReloadOnReconnect = (load: (isTryAgain: boolean) => Promise<unknown>, key: string | number = '') => {
  const isOnline = useAppSelector(selectIsOnline);
  const isTryAgain = useAppSelector(selectIsTryAgainCall);
  const lastOccasion = useRef('');

  const reload = useEffectEvent(() => {
    handleInterStatusChange({ innerFunction: () => load(isTryAgain) }).catch((error) => report('reload', error));
  });

  useEffect(() => {
    const occasion = `${isOnline} ${key}`;
    const isNewOccasion = lastOccasion.current !== occasion;
    lastOccasion.current = occasion;
    // Once a retry is done its flag clears: that alone is no reason to load a second time.
    if (isTryAgain || (isOnline && isNewOccasion)) reload();
  }, [isOnline, isTryAgain, key]);
};
