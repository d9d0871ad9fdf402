import { useEffect, useState } from 'react';
import { useBriefLoading } from '@/shell/waitAtMost';
import { useAppSelector } from '@/store/hooks';
import { selectMenu, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { selectIsFindingOutlet } from '../selectors/selectIsFindingOutlet';

/** So long the page waits for an outlet: the guest can choose one meanwhile. */
const patience = { 'first outlet': 2500, 'another outlet': 8000 };
type Hope = keyof typeof patience;

const selectHope = (state: RootState): Hope | null => {
  if (!selectIsFindingOutlet(state)) return null;
  return selectSelectedOutlet(state) ? 'another outlet' : 'first outlet';
};

const selectIsLoadingMenu = ({ applicationState: state }: RootState) =>
  state.isLoadingMenu && !state.doNotShowMenuLoadingLoader;

const selectIsMakingLists = ({ applicationState, categoriesState }: RootState) =>
  Boolean(applicationState.menu) && categoriesState.isLoadingCategoryList && !categoriesState.menuCategoryList.length;

export const useIsHomeLoading = () => {
  const isLoadingMenu = useAppSelector(selectIsLoadingMenu);
  const hasMenu = useAppSelector((state) => Boolean(selectMenu(state)));
  const isLoadingBanners = useAppSelector((state) => state.offersBannersState.isLoadingBannerList);
  const isMakingLists = useAppSelector(selectIsMakingLists);
  // A menu that is only loaded anew can be used meanwhile.
  const isRefreshing = useBriefLoading(isLoadingBanners || isMakingLists || (isLoadingMenu && hasMenu));
  const hope = useAppSelector(selectHope);
  const [givenUp, setGivenUp] = useState<Hope | null>(null);
  if (givenUp && givenUp !== hope) setGivenUp(null);
  useEffect(() => {
    if (!hope) return;
    const timer = setTimeout(() => setGivenUp(hope), patience[hope]);
    return () => clearTimeout(timer);
  }, [hope]);
  return (isLoadingMenu && !hasMenu) || isRefreshing || (hope !== null && hope !== givenUp);
};
