import { CommonActions, createNavigationContainerRef, type NavigationState } from '@react-navigation/native';
import type { LocationViewType, RouteName, RouteParams } from './routes';

/** For code outside components. Check `isReady()` first, because there is no container before the first screen. */
export const navigationRef = createNavigationContainerRef<RouteParams>();

interface RouteInFront {
  key: string;
  name: RouteName;
  params?: { viewType?: LocationViewType };
}

/** Returns `undefined` before the first screen. Also works in sheets, which are outside the navigator. */
export const routeInFront = () =>
  (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined) as RouteInFront | undefined;

/**
 * Remembers the current page. The returned function returns true if that page is still in front, for example after a
 * slow request.
 */
export const watchPage = () => {
  const page = routeInFront()?.key;
  return () => routeInFront()?.key === page;
};

export const isInFront = (...names: RouteName[]) => names.some((name) => name === routeInFront()?.name);

/** Calls `open` as soon as there is a first screen. At launch, the app may know what to open before then. */
export const whenNavigatorReady = (open: () => void) => {
  if (navigationRef.isReady()) return open();
  const endWait = navigationRef.addListener('ready', () => {
    endWait();
    open();
  });
};

/** Name of the route after the last navigation. A screen view is only reported if the name changes. */
export const routeNameRef: { current?: string } = {};

/**
 * The navigation stack before the category screen closed because the guest switched to an ordering mode without that
 * category. If the page above the category screen is still in front when they switch to a mode that has the category,
 * the stack is restored.
 */
export const unUpdatedNavigationRoute: { current: NavigationState<RouteParams>['routes'] | null } = { current: null };

/** Replaces the whole stack with one screen. */
export const resetNavigationStack = <Name extends RouteName>({
  screenName,
  params,
}: {
  screenName: Name;
  params?: RouteParams[Name];
}) => {
  if (navigationRef.isReady()) navigationRef.reset({ index: 0, routes: [{ name: screenName, params }] });
};

/** Replaces the whole stack with home and the given screen, so that going back leads home. */
export const openAboveHome = (screenName: 'cart-detail' | 'dine-in-orders-screen') => {
  resetNavigationStack({ screenName: 'home' });
  if (navigationRef.isReady()) navigationRef.navigate(screenName);
};

/** Opens an order that was just placed. Going back from there leads home, not to the cart or the payment. */
export const navigationOnOrderCreation = ({
  destinationScreen,
}: {
  destinationScreen: 'order-placed-screen' | 'dine-in-orders-screen';
}) => {
  if (!navigationRef.isReady()) return;
  navigationRef.navigate(destinationScreen);
  // Then remove the cart and the payment screen, which are below the order.
  navigationRef.dispatch((state) =>
    CommonActions.reset({
      ...state,
      index: 1,
      routes: [
        { name: 'home', key: 'home-key' },
        { name: destinationScreen, key: `${destinationScreen}-key` },
      ],
    }),
  );
};
