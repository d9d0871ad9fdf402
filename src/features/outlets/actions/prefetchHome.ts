import { ApiEndpoints } from '@/api/endpoints';
import { prefetch } from '@/api/prefetch';
import { waitForStartPosition } from '@/features/location/actions/waitForStartPosition';
import { fbDeepLinkTable } from '@/shell/launchRefs';
import { selectOutletCount, selectOutletId } from '@/store/slices/applicationState';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { prefetchOutlets } from './fetchOutLetList';
import { isOutletSearched } from './outletRuns';

/**
 * Asks for what home will most probably show while the restaurant's settings are still on their way: the nearest outlet,
 * and the menu and banners of the last visit's. If these are two outlets, half of it has been asked in vain.
 */
export const prefetchHome = (): AppThunk<Promise<void>> => async (_, getState) => {
  if (fbDeepLinkTable.current) return;
  const outletId = selectOutletId(getState());
  if (outletId) {
    prefetch(ApiEndpoints.fetch_menu(outletId));
    prefetch(ApiEndpoints.fetch_offer_banners(outletId));
  }
  const fix = selectOutletCount(getState()) > 1 ? (await waitForStartPosition()).latLong : null;
  // Where the position comes late, the choice of the outlet waits for it as well.
  if (!isOutletSearched()) prefetchOutlets({ limit: 1, userLatLong: fix?.coords ?? selectUserLatLong(getState()) });
};
