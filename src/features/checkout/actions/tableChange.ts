import { isSameId } from '@/constants/serverValues';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { cartSnapshotOf } from '@/features/cart/selectors/cartSync';
import { applySessionEnd } from '@/features/dine-in/actions/applySessionEnd';
import { fetchTableDetail } from '@/features/dine-in/actions/fetchTableDetail';
import { queryIsTableSettled } from '@/features/dine-in/actions/queryTable';
import { updateDineInTabSettings } from '@/features/dine-in/actions/updateDineInTabSettings';
import { outletIdOfTable } from '@/features/dine-in/rules/outletIdOfTable';
import { waitAtMost } from '@/shell/waitAtMost';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setPreviouslyScannedTable } from '@/store/setters/dineIn';
import { selectOutletId, selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

/** Resolves to true if the previous table has been settled. The cart is then for the new one, without a question. */
export const dropSettledPreviousTable = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { previouslyScannedTable: table } = getState().applicationState;
  if (!table || !(await waitAtMost(queryIsTableSettled(table)))) return false;
  dispatch(setPreviouslyScannedTable());
  return true;
};

/**
 * Checks whether the guest's table has been settled, because an order would then go to an empty table or to strangers.
 * Resolves to true if the guest has left the table. If they haven't ordered there yet, they stay, and the cart is sent
 * again for the next bill.
 */
export const leaveSettledTable = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const table = selectTableDetail(getState());
  const isForTable = Boolean(cartSnapshotOf(getState()).table);
  if (!table || !isForTable || !(await waitAtMost(queryIsTableSettled(table)))) return false;
  const isStaying = await dispatch(applySessionEnd());
  if (isStaying) await dispatch(sendLocalCartToServer('leaveSettledTable'));
  return !isStaying;
};

/** Returns the guest to the table where they were before they opened a link to another one. */
export const returnToPreviousTable = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { previouslyScannedTable: table } = getState().applicationState;
  if (!table) return;
  const mode = table.ordering_mode;
  if (mode && isSameId(outletIdOfTable(table), selectOutletId(getState()))) {
    dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', table));
    await dispatch(updateDineInTabSettings({ tableOrderingModeData: mode }));
  } else {
    // The link has also changed the outlet. Loading the table switches back to the table's outlet.
    await dispatch(fetchTableDetail({ qrData: table.code }));
  }
};
