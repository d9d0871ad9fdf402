import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { syncCartBeforePaying } from '../actions/syncCartBeforePaying';
import { selectMustSyncBeforePaying } from '../selectors/selectMustSyncBeforePaying';

/** Whoever comes back with another dish, say, pays for that, too. True while the server does not know of it. */
export const usePaymentCartSync = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isBehind = useAppSelector(selectMustSyncBeforePaying);
  useEffect(() => {
    if (isFocused && isBehind) void dispatch(syncCartBeforePaying());
  }, [isFocused, isBehind, dispatch]);
  return isBehind;
};
