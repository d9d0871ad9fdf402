import { selectOutletCount, selectOutletList } from '@/store/slices/applicationState';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { fetchOutLetList } from './fetchOutLetList';

/** A search for the nearest outlet, as at the start, leaves that one alone in the list. */
export const selectHasWholeOutletList = (state: RootState) => {
  const { length } = selectOutletList(state);
  return length > 1 || (length === 1 && selectOutletCount(state) <= 1);
};

let request: Promise<void> | undefined;

/** Fetches all outlets of the restaurant, to be listed, unless they are there. */
export const completeOutletList = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (selectHasWholeOutletList(getState())) return;
  request ??= dispatch(fetchOutLetList({ userLatLong: selectUserLatLong(getState()) })).finally(() => {
    request = undefined;
  });
  await request;
};
