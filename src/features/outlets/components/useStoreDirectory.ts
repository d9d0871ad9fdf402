import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { Outlet } from '@/constants/records/outlet';
import { useAppDispatch } from '@/store/hooks';
import { pickOutlet } from '../actions/pickOutlet';

/**
 * How long the directory stays open while the app switches to the picked outlet. Home then shows skeletons for whatever
 * hasn't loaded yet.
 */
const CLOSING_DELAY_MS = 1000;

export interface StoreDirectory {
  /** True while the app looks for the nearest outlet or switches to the picked one. Nothing can be pressed then. */
  isBusy: boolean;
  /**
   * Called when the search for the nearest outlet starts and ends. The directory closes when the search ends, even if
   * the guest has cancelled the search.
   */
  onLocatingChange: (isLocating: boolean) => void;
  onPressOutlet: (outlet: Outlet) => void;
}

/** Selects an outlet from a screen of the store directory, and then closes the directory. */
export const useStoreDirectory = ({ screensToClose }: { screensToClose: number }): StoreDirectory => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const [isBusy, setIsBusy] = useState(false);

  const closeDirectory = () => {
    // The guest may have gone back already, or a push message may have opened another screen.
    if (!navigation.isFocused()) return setIsBusy(false);
    navigation.dispatch(StackActions.pop(screensToClose));
  };
  const onLocatingChange = (isLocating: boolean) => {
    if (isLocating) setIsBusy(true);
    else closeDirectory();
  };
  const onPressOutlet = (outlet: Outlet) => {
    const isSwitching = dispatch(pickOutlet(outlet));
    if (!isSwitching) return;
    setIsBusy(true);
    setTimeout(closeDirectory, CLOSING_DELAY_MS);
  };
  return { isBusy, onLocatingChange, onPressOutlet };
};
