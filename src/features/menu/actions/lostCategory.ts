import { CommonActions, type NavigationState } from '@react-navigation/native';
import { showBanner } from '@/shell/banner';
import { label } from '@/shell/label';
import { navigationRef, routeInFront, unUpdatedNavigationRoute } from '@/shell/navigationRef';
import type { RouteParams } from '@/shell/routes';

type Routes = NavigationState<RouteParams>['routes'];

const CATEGORY_SCREEN = 'category-detail-screen';

const hasCategoryScreen = (routes: Routes | null) => Boolean(routes?.some(({ name }) => name === CATEGORY_SCREEN));

const rootState = () => navigationRef.getRootState() as NavigationState<RouteParams>;

/** Whether it is shown, or waits below another screen. */
export const isCategoryScreenOpen = () => navigationRef.isReady() && hasCategoryScreen(rootState().routes);

const resetStackTo = (choose: (routes: Routes) => Routes) => {
  if (!navigationRef.isReady()) return;
  const state = rootState();
  const routes = choose(state.routes);
  // A stack without any screen can't be shown.
  const kept = routes.length > 0 ? routes : state.routes;
  navigationRef.dispatch(CommonActions.reset({ ...state, routes: kept, index: kept.length - 1 }));
};

export const tellCategoryIsMissing = (categoryName: string) =>
  showBanner({
    title: categoryName,
    description: label('selected_category_not_available', 'selected_category_not_available'),
  });

interface LostCategory {
  categoryName: string;
  /** Brings the screen back when a later change of the ordering mode brings the category back. */
  resetNavigationStateOnError?: boolean;
}

/** Takes the screen of a category that the menu no longer has out of the stack, and says so. */
export const onCategoryItemsFilteringError = ({ categoryName, resetNavigationStateOnError }: LostCategory) => {
  resetStackTo((routes) => {
    const isWorthKeeping = hasCategoryScreen(routes) || !hasCategoryScreen(unUpdatedNavigationRoute.current);
    if (resetNavigationStateOnError && isWorthKeeping) unUpdatedNavigationRoute.current = routes;
    return routes.filter(({ name }) => name !== CATEGORY_SCREEN);
  });
  tellCategoryIsMissing(categoryName);
};

/** Puts the stack back that had the screen of a lost category, if the guest is still on the page above it. */
export const setNavigationState = () => {
  const saved = unUpdatedNavigationRoute.current;
  unUpdatedNavigationRoute.current = null;
  if (saved && saved.at(-1)?.key === routeInFront()?.key) resetStackTo(() => saved);
};
