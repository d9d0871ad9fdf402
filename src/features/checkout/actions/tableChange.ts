import { report } from '@/api/report';
import { isSameId } from '@/constants/serverValues';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { cartSnapshotOf } from '@/features/cart/selectors/cartSync';
import { mustAskWhichTable } from '@/features/cart/selectors/mustAskWhichTable';
import { applySessionEnd } from '@/features/dine-in/actions/applySessionEnd';
import { fetchTableDetail } from '@/features/dine-in/actions/fetchTableDetail';
import { queryIsTableSettled } from '@/features/dine-in/actions/queryTable';
import { updateDineInTabSettings } from '@/features/dine-in/actions/updateDineInTabSettings';
import { outletIdOfTable } from '@/features/dine-in/rules/outletIdOfTable';
import { endOutletSearch, startOutletRun } from '@/features/outlets/actions/outletRuns';
import { waitAtMost } from '@/shell/waitAtMost';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setPreviouslyScannedTable, setUsersSessionDetail } from '@/store/setters/dineIn';
import { selectOutletId, selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

/** Resolves to true if the previous table has been settled. The cart is then for the new one, without a question. */
export const dropSettledPreviousTable = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { previouslyScannedTable: previousTable } = getState().applicationState;
  if (!previousTable || !(await waitAtMost(queryIsTableSettled(previousTable)))) return false;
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
  const { previouslyScannedTable: previousTable } = getState().applicationState;
  if (!previousTable) return;
  const mode = previousTable.ordering_mode;
  if (mode && isSameId(outletIdOfTable(previousTable), selectOutletId(getState()))) {
    dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', previousTable));
    await dispatch(updateDineInTabSettings({ tableOrderingModeData: mode }));
    // Don't switch to the link's outlet if that is still loading.
    startOutletRun().claim();
    dispatch(endOutletSearch());
  } else {
    // The link has also changed the outlet. Loading the table switches back to the table's outlet.
    await dispatch(fetchTableDetail({ qrData: previousTable.code }));
  }
};

/**
 * Sends the cart for the table that the guest has chosen. If they are moving, keeps the previous table until the server
 * has accepted the cart for the new one. If they are staying, but their table doesn't load, they have to be asked again.
 */
export const sendForChosenTable =
  (isMoving: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (isMoving) {
      // Storing the table again also confirms the move, so that the guest isn't asked a second time.
      dispatch(setPreviouslyScannedTable({ data: getState().applicationState.previouslyScannedTable }));
    } else {
      await dispatch(returnToPreviousTable()).catch((error) => report('showCartShiftAlert', error));
      if (mustAskWhichTable(getState())) return;
      dispatch(setPreviouslyScannedTable());
    }
    await dispatch(sendLocalCartToServer('showCartShiftAlert'));
    dispatch(setUsersSessionDetail({ data: null }));
  };
