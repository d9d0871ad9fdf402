import { useIsFocused } from '@react-navigation/native';
import { delay } from 'es-toolkit/promise/delay';
import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectOpenPayments } from '@/store/slices/ledgerState';
import { isWorthPolling } from '../rules/timeouts';

const PAUSE = 5000;

/**
 * Reloads the guest's passes until the one they have just paid for appears. Waits for each response before the next
 * request, because a newer request would cancel the one that is still running.
 */
export const usePollForPass = (pass: 'club' | 'voucher', load: () => Promise<unknown>) => {
  const isFocused = useIsFocused();
  const isAwaited = useAppSelector((state) =>
    selectOpenPayments(state).some((each) => each.flow === pass && isWorthPolling(each)),
  );
  const reload = useEffectEvent(load);
  useEffect(() => {
    if (!isFocused || !isAwaited) return;
    let isCurrent = true;
    const poll = async () => {
      while (isCurrent) {
        await delay(PAUSE);
        if (isCurrent) await reload();
      }
    };
    void poll();
    return () => {
      isCurrent = false;
    };
  }, [isFocused, isAwaited]);
};
