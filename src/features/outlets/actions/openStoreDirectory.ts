import { navigationRef, watchPage } from '@/shell/navigationRef';
import { waitAtMost } from '@/shell/waitAtMost';
import { selectOutletList } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { findCities } from '../rules/findOutlets';
import { fetchWholeOutletList } from './fetchWholeOutletList';

const CITIES_IN_ONE_LIST = 3;
const LIST_TIMEOUT_MS = 1500;

/**
 * Opens the list of all outlets or, if they are in many cities, the list of cities. Waits briefly for all outlets to
 * load, because only then is the number of cities known. Does nothing if the guest has opened another page by then.
 */
export const openStoreDirectory = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isHere = watchPage();
  await waitAtMost(dispatch(fetchWholeOutletList()), LIST_TIMEOUT_MS);
  if (!isHere()) return;
  const isOneList = findCities(selectOutletList(getState())).length <= CITIES_IN_ONE_LIST;
  navigationRef.navigate(isOneList ? 'store-location-list-screen' : 'alphabetical-store-list-screen');
};
