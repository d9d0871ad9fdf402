import { ApiEndpoints } from '@/api/endpoints';
import { prefetch } from '@/api/prefetch';
import { waitForLaunchPosition } from '@/features/location/actions/waitForLaunchPosition';
import { fbDeepLinkTable } from '@/shell/launchRefs';
import { selectOutletCount, selectOutletId } from '@/store/slices/applicationState';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { prefetchOutlets } from './fetchOutLetList';
import { hasOutletRunStarted } from './outletRuns';

/**
 * Requests what home will probably show, without waiting for the restaurant's settings: the nearest outlet, and the
 * menu and banners of the last visit's outlet. If these are two different outlets, the menu and banners aren't used.
 */
export const prefetchHome = (): AppThunk<Promise<void>> => async (_, getState) => {
  if (fbDeepLinkTable.current) return;
  const outletId = selectOutletId(getState());
  if (outletId) {
    prefetch(ApiEndpoints.fetch_menu(outletId));
    prefetch(ApiEndpoints.fetch_offer_banners(outletId));
  }
  const fix = selectOutletCount(getState()) > 1 ? (await waitForLaunchPosition()).latLong : null;
  // Once the app has started to choose an outlet, it sends this request itself.
  if (!hasOutletRunStarted()) prefetchOutlets({ limit: 1, userLatLong: fix?.coords ?? selectUserLatLong(getState()) });
};
