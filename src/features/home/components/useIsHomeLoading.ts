import { useEffect, useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/state';
import { selectIsFindingOutlet } from '../rules/selectIsFindingOutlet';

/** So long the page waits for its banners. Without them it is a page all the same. */
const BANNER_PATIENCE_MS = 2500;

const selectIsLoadingMenu = (state: RootState) => {
  const { isLoadingMenu, doNotShowMenuLoadingLoader } = state.applicationState;
  return selectIsFindingOutlet(state) || (isLoadingMenu && !doNotShowMenuLoadingLoader);
};

export const useIsHomeLoading = () => {
  const isLoadingMenu = useAppSelector(selectIsLoadingMenu);
  const isLoadingBanners = useAppSelector((state) => state.offersBannersState.isLoadingBannerList);
  const [isPatient, setIsPatient] = useState(true);
  if (!isLoadingBanners && !isPatient) setIsPatient(true);
  useEffect(() => {
    if (!isLoadingBanners) return;
    const timer = setTimeout(() => setIsPatient(false), BANNER_PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [isLoadingBanners]);
  return isLoadingMenu || (isLoadingBanners && isPatient);
};
