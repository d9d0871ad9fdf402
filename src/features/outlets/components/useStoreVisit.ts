import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { Outlet } from '@/constants/records/outlet';
import { useGoBack } from '@/shell/useGoBack';
import { useAppDispatch } from '@/store/hooks';
import { pickOutlet } from '../actions/pickOutlet';
import type { NearestOutletSearch } from './useFindNearestOutlet';

const LEAVING_MS = 1000;

export interface StoreVisit {
  nearest: NearestOutletSearch;
  /** An outlet is picked or on its way: nothing else can be pressed. */
  isEnding: boolean;
  onPressOutlet: (outlet: Outlet) => void;
  goBack: () => void;
}

/** A visit to the store directory ends with an outlet, picked or found: then this many screens go. */
export const useStoreVisit = (screenCount: number): StoreVisit => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const goBack = useGoBack();
  const [isLocatingNearestOutlet, setIsLocating] = useState(false);
  const [isPicked, setIsPicked] = useState(false);

  const leave = () => {
    // The guest may have gone back already, or a message has opened its screen above this one.
    if (navigation.isFocused()) navigation.dispatch(StackActions.pop(screenCount));
    else setIsPicked(false);
  };
  const setIsLocatingNearestOutlet = (isLocating: boolean) => {
    setIsLocating(isLocating);
    if (!isLocating) leave();
  };
  const onPressOutlet = (outlet: Outlet) => {
    if (!dispatch(pickOutlet(outlet))) return;
    setIsPicked(true);
    setTimeout(leave, LEAVING_MS);
  };
  return {
    nearest: { isLocatingNearestOutlet, setIsLocatingNearestOutlet },
    isEnding: isPicked || isLocatingNearestOutlet,
    onPressOutlet,
    goBack,
  };
};
