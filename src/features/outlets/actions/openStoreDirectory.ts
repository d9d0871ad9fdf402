import { navigationRef } from '@/shell/navigationRef';
import { waitAtMost } from '@/shell/waitAtMost';
import { selectOutletList } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { findCities } from '../rules/findOutlets';
import { completeOutletList } from './completeOutletList';

const CITIES_IN_ONE_LIST = 3;
const PATIENCE_MS = 1500;

/** All outlets in one list or, where they lie in many cities, these first. That shows only in the whole list. */
export const openStoreDirectory = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await waitAtMost(dispatch(completeOutletList()), PATIENCE_MS);
  const isOneList = findCities(selectOutletList(getState())).length <= CITIES_IN_ONE_LIST;
  navigationRef.navigate(isOneList ? 'store-location-list-screen' : 'alphabetical-store-list-screen');
};
