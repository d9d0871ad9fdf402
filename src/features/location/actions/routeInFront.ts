import { navigationRef } from '@/shell/navigationRef';
import type { LocationViewType } from '@/shell/routes';

interface RouteInFront {
  /** The same as before a long wait: the guest has not moved on meanwhile. */
  key: string;
  /** What the map is opened for from here. */
  params?: { viewType?: LocationViewType };
}

/** The screen that the guest sees. Sheets lie outside the navigator and can't ask it for their route. */
export const routeInFront = () =>
  (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined) as RouteInFront | undefined;
