import { useEffect, useEffectEvent, useRef } from 'react';
import { report } from '@/api/report';
import { useAppSelector } from '@/store/hooks';
import { setTryAgainFlag } from '@/store/setters/application';
import { selectIsOnline, selectIsTryAgainCall } from '@/store/slices/applicationState';
import { store } from '@/store/store';

/** Reloads a screen, then clears the "Try again" flag. If the reload fails, the next one still counts as a retry. */
export const handleInterStatusChange = async ({ innerFunction }: { innerFunction: () => Promise<unknown> }) => {
  await innerFunction();
  store.dispatch(setTryAgainFlag(false));
};

/**
 * Calls `load` when the screen opens, when the phone reconnects, when the guest presses "Try again", and when `key`
 * changes (with the language, for example). This also happens while another screen covers this one. `isTryAgain` is
 * true if the guest has pressed "Try again". `load` should then ask the server, even if it already has an answer.
 */
export const useReloadOnReconnect = (load: (isTryAgain: boolean) => Promise<unknown>, key: string | number = '') => {
  const isOnline = useAppSelector(selectIsOnline);
  const isTryAgain = useAppSelector(selectIsTryAgainCall);
  const lastTrigger = useRef('');

  const reload = useEffectEvent(() => {
    handleInterStatusChange({ innerFunction: () => load(isTryAgain) }).catch((error) => report('reload', error));
  });

  useEffect(() => {
    const trigger = `${isOnline} ${key}`;
    const isNewTrigger = lastTrigger.current !== trigger;
    lastTrigger.current = trigger;
    // This effect also runs when a successful retry clears the flag. Don't load a second time then.
    if (isTryAgain || (isOnline && isNewTrigger)) reload();
  }, [isOnline, isTryAgain, key]);
};
