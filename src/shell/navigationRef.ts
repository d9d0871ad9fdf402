import { CommonActions, createNavigationContainerRef, type NavigationState } from '@react-navigation/native';
import type { LocationViewType, RouteName, RouteParams } from './routes';

/** For code that is no screen. Ask `isReady()` first: there is no container before the first screen. */
export const navigationRef = createNavigationContainerRef<RouteParams>();

interface RouteInFront {
  key: string;
  name: RouteName;
  /** What the map is opened for from here. */
  params?: { viewType?: LocationViewType };
}

/** The screen that the guest sees; none before the first. Sheets lie outside the navigator and have no other way to ask. */
export const routeInFront = () =>
  (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined) as RouteInFront | undefined;

/** For what comes late: tells whether the guest is still on the page where they are now. */
export const watchPage = () => {
  const page = routeInFront()?.key;
  return () => routeInFront()?.key === page;
};

export const isInFront = (...names: RouteName[]) => names.some((name) => name === routeInFront()?.name);

/** For what the start opens: its answers may be there before the first screen is. */
export const whenNavigatorReady = (open: () => void) => {
  if (navigationRef.isReady()) return open();
  const endWait = navigationRef.addListener('ready', () => {
    endWait();
    open();
  });
};

/** The route shown before the latest change. */
export const routeNameRef: { current?: string } = {};

/** The stack as it was before the category screen was taken out of it. */
export const unUpdatedNavigationRoute: { current: NavigationState<RouteParams>['routes'] | null } = { current: null };

/** Leaves one screen, with nothing to go back to. */
export const resetNavigationStack = <Name extends RouteName>({
  screenName,
  params,
}: {
  screenName: Name;
  params?: RouteParams[Name];
}) => {
  if (navigationRef.isReady()) navigationRef.reset({ index: 0, routes: [{ name: screenName, params }] });
};

/** Opens a screen with home below it, however the guest has got here. */
export const openAboveHome = (screenName: 'cart-detail' | 'dine-in-orders-screen') => {
  resetNavigationStack({ screenName: 'home' });
  if (navigationRef.isReady()) navigationRef.navigate(screenName);
};

/** From an order that was just placed the way back leads home, not to the cart or the payment. */
export const navigationOnOrderCreation = ({
  destinationScreen,
}: {
  destinationScreen: 'order-placed-screen' | 'dine-in-orders-screen';
}) => {
  if (!navigationRef.isReady()) return;
  navigationRef.navigate(destinationScreen);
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
