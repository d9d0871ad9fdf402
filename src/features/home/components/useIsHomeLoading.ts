import { useEffect, useState } from 'react';
import { useBriefLoading } from '@/shell/waitAtMost';
import { useAppSelector } from '@/store/hooks';
import { selectMenu, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { selectIsFindingOutlet } from '../selectors/selectIsFindingOutlet';

/** How long home waits for an outlet before it shows what it has, in milliseconds. */
const outletTimeout = { 'first outlet': 2500, 'another outlet': 8000 };
type AwaitedOutlet = keyof typeof outletTimeout;

const selectAwaitedOutlet = (state: RootState): AwaitedOutlet | null => {
  if (!selectIsFindingOutlet(state)) return null;
  return selectSelectedOutlet(state) ? 'another outlet' : 'first outlet';
};

const selectIsLoadingMenu = ({ applicationState: state }: RootState) =>
  state.isLoadingMenu && !state.doNotShowMenuLoadingLoader;

const selectIsPreparingMenu = ({ applicationState, categoriesState }: RootState) =>
  Boolean(applicationState.menu) && categoriesState.isLoadingCategoryList && !categoriesState.menuCategoryList.length;

export const useIsHomeLoading = () => {
  const isLoadingMenu = useAppSelector(selectIsLoadingMenu);
  const hasMenu = useAppSelector((state) => Boolean(selectMenu(state)));
  const isLoadingBanners = useAppSelector((state) => state.offersBannersState.isLoadingBannerList);
  const isPreparingMenu = useAppSelector(selectIsPreparingMenu);
  // These only count as loading for up to two seconds, because home is usable without them.
  const isRefreshing = useBriefLoading(isLoadingBanners || isPreparingMenu || (isLoadingMenu && hasMenu));
  const awaitedOutlet = useAppSelector(selectAwaitedOutlet);
  const [timedOutOutlet, setTimedOutOutlet] = useState<AwaitedOutlet | null>(null);
  if (timedOutOutlet && timedOutOutlet !== awaitedOutlet) setTimedOutOutlet(null);
  useEffect(() => {
    if (!awaitedOutlet) return;
    const timer = setTimeout(() => setTimedOutOutlet(awaitedOutlet), outletTimeout[awaitedOutlet]);
    return () => clearTimeout(timer);
  }, [awaitedOutlet]);
  return (isLoadingMenu && !hasMenu) || isRefreshing || (awaitedOutlet !== null && awaitedOutlet !== timedOutOutlet);
};
