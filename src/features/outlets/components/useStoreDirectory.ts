import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { Outlet } from '@/constants/records/outlet';
import { useGoBack } from '@/shell/useGoBack';
import { useAppDispatch } from '@/store/hooks';
import { pickOutlet } from '../actions/pickOutlet';
import type { NearestOutletSearch } from './useFindNearestOutlet';

/** The app switches to the picked outlet in the meantime. */
const LEAVE_DELAY_MS = 1000;

export interface StoreDirectory {
  nearest: NearestOutletSearch;
  /**
   * True once an outlet is picked or the app is looking for one. The screen is covered then, so nothing can be pressed.
   */
  isEnding: boolean;
  onPressOutlet: (outlet: Outlet) => void;
  goBack: () => void;
}

/** Handles the choice of an outlet on a screen of the store directory, and then closes `screenCount` screens. */
export const useStoreDirectory = (screenCount: number): StoreDirectory => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const goBack = useGoBack();
  const [isLocatingNearestOutlet, setIsLocating] = useState(false);
  const [isPicked, setIsPicked] = useState(false);

  const leave = () => {
    // The guest may have gone back already, or a push message may have opened another screen.
    if (navigation.isFocused()) navigation.dispatch(StackActions.pop(screenCount));
    else setIsPicked(false);
  };
  /** Also closes the directory when the search ends, with or without an outlet. */
  const onLocatingChange = (isLocating: boolean) => {
    setIsLocating(isLocating);
    if (!isLocating) leave();
  };
  const onPressOutlet = (outlet: Outlet) => {
    if (!dispatch(pickOutlet(outlet))) return;
    setIsPicked(true);
    setTimeout(leave, LEAVE_DELAY_MS);
  };
  return {
    nearest: { isLocatingNearestOutlet, setIsLocatingNearestOutlet: onLocatingChange },
    isEnding: isPicked || isLocatingNearestOutlet,
    onPressOutlet,
    goBack,
  };
};
