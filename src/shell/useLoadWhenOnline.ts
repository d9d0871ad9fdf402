import { useEffect, useEffectEvent, useRef } from 'react';
import { report } from '@/api/report';
import { useAppSelector } from '@/store/hooks';
import { setTryAgainFlag } from '@/store/setters/application';
import { selectIsOnline, selectIsTryAgainCall } from '@/store/slices/applicationState';
import { store } from '@/store/store';

/** Runs a reload, then clears the "Try again" flag. If the reload throws an error, the next one is still a retry. */
export const handleInterStatusChange = async ({ innerFunction }: { innerFunction: () => Promise<unknown> }) => {
  await innerFunction();
  store.dispatch(setTryAgainFlag(false));
};

/**
 * Calls `load`
 * - when the screen opens
 * - when the phone reconnects
 * - when `key` changes, for example with the language
 * - when the guest presses "Try again". `isTryAgain` is true then, and `load` should ask the server even if it already
 *   has an answer.
 *
 * While the phone is offline, only "Try again" has an effect. A screen reloads even while another one covers it.
 */
export const useLoadWhenOnline = (load: (isTryAgain: boolean) => Promise<unknown>, key: string | number = '') => {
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
