import { useEffect, useEffectEvent } from 'react';
import { appState } from '@/platform/appState';

/** Calls `onReturn` whenever the guest returns to the app, for example from the phone's settings. */
export const useAppReturn = (onReturn: () => unknown) => {
  const handleReturn = useEffectEvent(onReturn);
  useEffect(
    () =>
      appState.listen((state) => {
        if (state === 'active') handleReturn();
      }),
    [],
  );
};
