import { useEffect, useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { selectIsFindingOutlet } from '../rules/selectIsFindingOutlet';

/** So long the page waits for what it can do without: an outlet that the guest can choose meanwhile, and its banners. */
const patience = { 'first outlet': 2500, 'another outlet': 8000, banners: 2500 };
type Hope = keyof typeof patience;

const selectHope = (state: RootState): Hope | null => {
  if (selectIsFindingOutlet(state)) return selectSelectedOutlet(state) ? 'another outlet' : 'first outlet';
  return state.offersBannersState.isLoadingBannerList ? 'banners' : null;
};

export const useIsHomeLoading = () => {
  const isLoadingMenu = useAppSelector(
    ({ applicationState: state }) => state.isLoadingMenu && !state.doNotShowMenuLoadingLoader,
  );
  const hope = useAppSelector(selectHope);
  const [givenUp, setGivenUp] = useState<Hope | null>(null);
  if (givenUp && givenUp !== hope) setGivenUp(null);
  useEffect(() => {
    if (!hope) return;
    const timer = setTimeout(() => setGivenUp(hope), patience[hope]);
    return () => clearTimeout(timer);
  }, [hope]);
  return isLoadingMenu || (hope !== null && hope !== givenUp);
};
