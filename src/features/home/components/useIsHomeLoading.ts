import { useBriefLoading } from '@/shell/useBriefLoading';
import { useAppSelector } from '@/store/hooks';
import { selectMenu, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { selectIsFindingOutlet } from '../selectors/selectIsFindingOutlet';

// How long home waits for an outlet before it shows what it has, in milliseconds.
const firstOutletTimeout = 2500;
const nextOutletTimeout = 8000;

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
  const isFindingOutlet = useAppSelector(selectIsFindingOutlet);
  const hasOutlet = useAppSelector((state) => Boolean(selectSelectedOutlet(state)));
  const isAwaitingFirstOutlet = useBriefLoading(isFindingOutlet && !hasOutlet, firstOutletTimeout);
  const isAwaitingNextOutlet = useBriefLoading(isFindingOutlet && hasOutlet, nextOutletTimeout);

  return (isLoadingMenu && !hasMenu) || isRefreshing || isAwaitingFirstOutlet || isAwaitingNextOutlet;
};
