import { shareRun } from '@/api/shareRun';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { selectHasWholeOutletList } from '../selectors/selectHasWholeOutletList';
import { fetchOutLetList } from './fetchOutLetList';

const request = shareRun<void>();

/** Fetches all outlets of the restaurant, unless the list is already complete. */
export const fetchWholeOutletList = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (selectHasWholeOutletList(getState())) return;
  await request.join(() => dispatch(fetchOutLetList({ userLatLong: selectUserLatLong(getState()) })));
};
