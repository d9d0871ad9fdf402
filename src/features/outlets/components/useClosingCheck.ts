import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import type { Outlet } from '@/constants/records/outlet';
import { isInFront } from '@/shell/navigationRef';
import { useAppDispatch } from '@/store/hooks';
import { checkIfOutletIsClosing, debounceCheckIfOutletIsClosing } from '../actions/checkIfOutletIsClosing';

/** Updates the minutes until closing time whenever the guest opens or leaves the screen, and every minute on home. */
export const useClosingCheck = (outlet: Outlet | null, isOutletOff: boolean) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const settings = outlet?.settings;

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const recheck = () => {
      // Keep the timer running in any case, because the first screen mounts before the navigator knows what is in front.
      if (isInFront('home')) debounceCheckIfOutletIsClosing({ dispatch });
      timer = setTimeout(recheck, 60_000);
    };
    dispatch(checkIfOutletIsClosing());
    recheck();
    return () => clearTimeout(timer);
  }, [dispatch, isFocused, isOutletOff, settings]);
};
