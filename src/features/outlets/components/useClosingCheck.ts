import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import type { Outlet } from '@/constants/records/outlet';
import { isInFront } from '@/shell/navigationRef';
import { onEachMinute } from '@/shell/useNow';
import { useAppDispatch } from '@/store/hooks';
import { checkIfOutletIsClosing, debounceCheckIfOutletIsClosing } from '../actions/checkIfOutletIsClosing';

/** Updates the minutes until closing time whenever the guest opens or leaves the screen, and every minute on home. */
export const useClosingCheck = (outlet: Outlet | null, isOutletOff: boolean) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const settings = outlet?.settings;

  useEffect(() => {
    const recheck = () => {
      if (isInFront('home')) debounceCheckIfOutletIsClosing({ dispatch });
    };
    dispatch(checkIfOutletIsClosing());
    recheck();
    return onEachMinute(recheck);
  }, [dispatch, isFocused, isOutletOff, settings]);
};
