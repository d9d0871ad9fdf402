import { CommonActions, type NavigationState } from '@react-navigation/native';
import { label } from '@/shell/label';
import { navigationRef, routeInFront, unUpdatedNavigationRoute } from '@/shell/navigationRef';
import type { RouteParams } from '@/shell/routes';
import { showToast } from '@/shell/toast';

type Routes = NavigationState<RouteParams>['routes'];

const CATEGORY_SCREEN = 'category-detail-screen';

const hasCategoryScreen = (routes: Routes | null) => Boolean(routes?.some(({ name }) => name === CATEGORY_SCREEN));

const rootState = () => navigationRef.getRootState() as NavigationState<RouteParams>;

/** True if the stack contains the category screen, even if another screen covers it. */
export const isCategoryScreenOpen = () => navigationRef.isReady() && hasCategoryScreen(rootState().routes);

export const openCategoryScreen = () => {
  if (navigationRef.isReady()) navigationRef.navigate(CATEGORY_SCREEN, undefined, { pop: true });
};

const resetStackTo = (routes: Routes) =>
  navigationRef.dispatch(CommonActions.reset({ ...rootState(), routes, index: routes.length - 1 }));

export const showCategoryUnavailable = (categoryName: string) =>
  showToast({
    title: categoryName,
    description: label('selected_category_not_available', 'selected_category_not_available'),
  });

interface UnavailableCategory {
  categoryName: string;
  /** Remembers the stack, so that `setNavigationState` can restore it once the category is available again. */
  resetNavigationStateOnError?: boolean;
}

const rememberStack = (routes: Routes) => {
  // An earlier call may already have removed the category screen. Keep the saved stack, which still has it.
  const isAlreadySaved = hasCategoryScreen(unUpdatedNavigationRoute.current) && !hasCategoryScreen(routes);
  if (!isAlreadySaved) unUpdatedNavigationRoute.current = routes;
};

/** Removes the screen of an unavailable category from the stack, and tells the guest. */
export const onCategoryItemsFilteringError = ({ categoryName, resetNavigationStateOnError }: UnavailableCategory) => {
  if (navigationRef.isReady()) {
    const { routes } = rootState();
    if (resetNavigationStateOnError) rememberStack(routes);
    const otherRoutes = routes.filter(({ name }) => name !== CATEGORY_SCREEN);
    // The navigator can't show an empty stack.
    if (otherRoutes.length > 0) resetStackTo(otherRoutes);
  }
  showCategoryUnavailable(categoryName);
};

/** Puts the removed category screen back below the page that covered it, if that page is still in front. */
export const setNavigationState = () => {
  const saved = unUpdatedNavigationRoute.current;
  unUpdatedNavigationRoute.current = null;
  if (saved && saved.at(-1)?.key === routeInFront()?.key) resetStackTo(saved);
};
