import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { syncCartBeforePaying } from '../actions/syncCartBeforePaying';
import { selectMustSyncBeforePaying } from '../selectors/selectMustSyncBeforePaying';

/** Sends the cart to the server if the guest has changed it before paying. Returns true until the server has it. */
export const usePaymentCartSync = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isOutOfSync = useAppSelector(selectMustSyncBeforePaying);
  useEffect(() => {
    if (isFocused && isOutOfSync) void dispatch(syncCartBeforePaying());
  }, [isFocused, isOutOfSync, dispatch]);
  return isOutOfSync;
};
