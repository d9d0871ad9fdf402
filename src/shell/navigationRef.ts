import { CommonActions, createNavigationContainerRef, type NavigationState } from '@react-navigation/native';
import type { RouteName, RouteParams } from './routes';

/** For code that is no screen. Ask `isReady()` first: there is no container before the first screen. */
export const navigationRef = createNavigationContainerRef<RouteParams>();

/** The guest may have gone far since the first screen. */
export const screenInFront = (firstScreen: RouteName): RouteName =>
  (navigationRef.isReady() && navigationRef.getCurrentRoute()?.name) || firstScreen;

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
