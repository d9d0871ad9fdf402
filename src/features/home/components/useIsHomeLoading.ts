import { useEffect, useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { selectIsFindingOutlet } from '../rules/selectIsFindingOutlet';

/** So long the page waits for what it can do without: its banners, and an outlet that the guest can choose meanwhile. */
const PATIENCE_MS = 2500;

const selectIsLoadingMenu = (state: RootState) => {
  const { isLoadingMenu, doNotShowMenuLoadingLoader } = state.applicationState;
  const isChanging = selectIsFindingOutlet(state) && Boolean(selectSelectedOutlet(state));
  return isChanging || (isLoadingMenu && !doNotShowMenuLoadingLoader);
};

const selectHope = (state: RootState) => {
  if (selectIsFindingOutlet(state) && !selectSelectedOutlet(state)) return 'outlet';
  return state.offersBannersState.isLoadingBannerList ? 'banners' : null;
};

export const useIsHomeLoading = () => {
  const isLoadingMenu = useAppSelector(selectIsLoadingMenu);
  const hope = useAppSelector(selectHope);
  const [givenUp, setGivenUp] = useState<typeof hope>(null);
  if (givenUp && givenUp !== hope) setGivenUp(null);
  useEffect(() => {
    if (!hope) return;
    const timer = setTimeout(() => setGivenUp(hope), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [hope]);
  return isLoadingMenu || (hope !== null && hope !== givenUp);
};
