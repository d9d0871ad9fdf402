import { fetchTableDetail } from '@/features/dine-in/actions/fetchTableDetail';
import { updateDineInTabSettings } from '@/features/dine-in/actions/updateDineInTabSettings';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

/** Back to the table where the guest was before the link. */
export const returnToPreviousTable = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { previouslyScannedTable: table } = getState().applicationState;
  if (!table) return;
  const mode = table.ordering_mode;
  const outlet = selectSelectedOutlet(getState());
  const isHere = outlet?.ordering_modes?.some(
    ({ restaurant_ordering_mode_id }) => restaurant_ordering_mode_id === mode?.restaurant_ordering_mode_id,
  );
  if (mode && isHere) {
    dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', table));
    await dispatch(updateDineInTabSettings({ tableOrderingModeData: mode }));
  } else {
    // The link has changed the outlet as well: this finds the table's own again.
    await dispatch(fetchTableDetail({ qrData: table.code }));
  }
};
