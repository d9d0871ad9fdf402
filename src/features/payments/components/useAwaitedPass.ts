import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectOpenPayments } from '@/store/slices/ledgerState';
import { isFollowed } from '../rules/openPayments';

const interval = 5000;

/** Who has just paid for a pass, and was led away from its receipt, sees it as soon as the platform has written it down. */
export const useAwaitedPass = (pass: 'club' | 'voucher', load: () => unknown) => {
  const isFocused = useIsFocused();
  const isAwaited = useAppSelector((state) =>
    selectOpenPayments(state).some((each) => each.flow === pass && isFollowed(each)),
  );
  const ask = useEffectEvent(load);
  useEffect(() => {
    if (!isFocused || !isAwaited) return;
    const timer = setInterval(() => void ask(), interval);
    return () => clearInterval(timer);
  }, [isFocused, isAwaited]);
};
