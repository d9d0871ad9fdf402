import { useBriefLoading } from '@/shell/useBriefLoading';
import { useAppSelector } from '@/store/hooks';
import { selectMenu, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { selectIsFindingOutlet } from '../selectors/selectIsFindingOutlet';

const selectIsLoadingMenu = ({ applicationState: state }: RootState) =>
  state.isLoadingMenu && !state.doNotShowMenuLoadingLoader;

const selectIsPreparingMenu = ({ applicationState, categoriesState }: RootState) =>
  Boolean(applicationState.menu) && categoriesState.isLoadingCategoryList && !categoriesState.menuCategoryList.length;

/**
 * True while home waits for the first menu. Only waits briefly for later menus, the category lists and the banners,
 * because home is usable without them.
 */
const useIsAwaitingMenu = () => {
  const hasMenu = useAppSelector((state) => Boolean(selectMenu(state)));
  const isLoadingMenu = useAppSelector(selectIsLoadingMenu);
  const isPreparingMenu = useAppSelector(selectIsPreparingMenu);
  const isLoadingBanners = useAppSelector((state) => state.offersBannersState.isLoadingBannerList);
  const isWaitingBriefly = useBriefLoading(isLoadingBanners || isPreparingMenu || (isLoadingMenu && hasMenu));
  return isWaitingBriefly || (isLoadingMenu && !hasMenu);
};

// How long home waits for an outlet before it shows what it has, in milliseconds.
const firstOutletTimeout = 2500;
const nextOutletTimeout = 8000;

const useIsAwaitingOutlet = () => {
  const isFindingOutlet = useAppSelector(selectIsFindingOutlet);
  const hasOutlet = useAppSelector((state) => Boolean(selectSelectedOutlet(state)));
  const isAwaitingFirst = useBriefLoading(isFindingOutlet && !hasOutlet, firstOutletTimeout);
  const isAwaitingNext = useBriefLoading(isFindingOutlet && hasOutlet, nextOutletTimeout);
  return isAwaitingFirst || isAwaitingNext;
};

/** True while home shows a skeleton in place of its content. */
export const useIsHomeLoading = () => {
  const isAwaitingMenu = useIsAwaitingMenu();
  const isAwaitingOutlet = useIsAwaitingOutlet();
  return isAwaitingMenu || isAwaitingOutlet;
};
