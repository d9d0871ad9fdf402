import { useIsFocused } from '@react-navigation/native';
import { delay } from 'es-toolkit/promise/delay';
import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectOpenPayments } from '@/store/slices/ledgerState';
import { isFollowed } from '../rules/timeouts';

const PAUSE = 5000;

/**
 * Who has just paid for a pass, and was led away from its receipt, sees it as soon as the platform has written it down.
 * Each question waits for the answer to the last one, which it would overtake on a slow line.
 */
export const useAwaitedPass = (pass: 'club' | 'voucher', load: () => Promise<unknown>) => {
  const isFocused = useIsFocused();
  const isAwaited = useAppSelector((state) =>
    selectOpenPayments(state).some((each) => each.flow === pass && isFollowed(each)),
  );
  const ask = useEffectEvent(load);
  useEffect(() => {
    if (!isFocused || !isAwaited) return;
    let isCurrent = true;
    const follow = async () => {
      await delay(PAUSE);
      if (!isCurrent) return;
      await ask();
      void follow();
    };
    void follow();
    return () => {
      isCurrent = false;
    };
  }, [isFocused, isAwaited]);
};
