import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { wantedCart } from '@/features/cart/selectors/wantedCart';
import { endSession } from '@/features/dine-in/actions/endSession';
import { fetchTableDetail } from '@/features/dine-in/actions/fetchTableDetail';
import { isTableSettled } from '@/features/dine-in/actions/queryTable';
import { updateDineInTabSettings } from '@/features/dine-in/actions/updateDineInTabSettings';
import { waitAtMost } from '@/shell/waitAtMost';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setPreviouslyScannedTable } from '@/store/setters/dineIn';
import { selectSelectedOutlet, selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

/** The staff has settled the table where the guest was before the link: they need not say which one counts. */
export const dropSettledPreviousTable = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { previouslyScannedTable: table } = getState().applicationState;
  if (!table || !(await waitAtMost(isTableSettled(table)))) return false;
  dispatch(setPreviouslyScannedTable());
  return true;
};

/**
 * An order for a table that the staff has settled would go to an empty one, or to strangers. Resolves to whether the guest
 * has lost it: whoever stays there orders on, once the server knows that the cart is for the next bill.
 */
export const leaveSettledTable = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const table = selectTableDetail(getState());
  const isForTable = Boolean(wantedCart(getState()).table);
  if (!table || !isForTable || !(await waitAtMost(isTableSettled(table)))) return false;
  const isStaying = await dispatch(endSession());
  if (isStaying) await dispatch(sendLocalCartToServer('leaveSettledTable'));
  return !isStaying;
};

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
