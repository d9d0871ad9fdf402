import { isReliableReply } from '@/api/answers';
import { report } from '@/api/report';
import { retryOnSilence } from '@/api/retryOnSilence';
import type { ProvisionalTable } from '@/constants/records/table';
import { isSameId } from '@/constants/serverValues';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { mustAskWhichTable } from '@/features/cart/selectors/mustAskWhichTable';
import { askToMove } from '@/features/dine-in/actions/askToMove';
import { hasSessionEnded, queryTable } from '@/features/dine-in/actions/queryTable';
import { updateDineInTabSettings } from '@/features/dine-in/actions/updateDineInTabSettings';
import { outletIdOfTable } from '@/features/dine-in/rules/outletIdOfTable';
import { fetchOutletDetail } from '@/features/outlets/actions/fetchOutletDetail';
import { hideOutletSearch, startOutletRun } from '@/features/outlets/actions/outletRuns';
import { waitAtMost } from '@/shell/waitAtMost';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setPreviouslyScannedTable, setUsersSessionDetail } from '@/store/setters/dineIn';
import { selectOutletId } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

// If a link opens another table while the guest is at one, the app switches to the new table at once and remembers
// the previous one. The cart screen then asks whether the guest is moving.

/**
 * Loads the previous table. Resolves to `null` if the guest can't return there, because the table no longer exists or
 * the staff have settled it.
 */
const loadPreviousTable =
  (isWanted: () => boolean): AppThunk<Promise<ProvisionalTable | null>> =>
  async (_, getState) => {
    const { previouslyScannedTable: previousTable } = getState().applicationState;
    if (!previousTable) return null;
    const session = previousTable.current_session?.id;
    const query = () => queryTable(previousTable.code, session);
    // If the guest opened the previous table with a link, the phone may only know the table's code so far. They can't
    // return there until the table has loaded. If it is already known, a slow response doesn't hold them up.
    const isKnown = previousTable.id !== undefined;
    const reply = await (isKnown ? waitAtMost(query()) : retryOnSilence(query, { isWanted }));
    if (!reply || !isReliableReply(reply)) return previousTable;
    const loaded = reply.data?.outlets;
    if (!loaded || hasSessionEnded(loaded, session)) return null;
    return { ...loaded, ...previousTable };
  };

/** The link's outlet may still be loading. It must no longer replace the selected one. */
const cancelOutletSwitch = (): AppThunk => (dispatch) => {
  startOutletRun().overtakeEarlier();
  dispatch(hideOutletSearch());
};

/** Returns the guest to the table where they were before they opened the link, and to its outlet. */
export const returnToTable =
  (table: ProvisionalTable): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', table));
    if (table.ordering_mode) dispatch(updateDineInTabSettings({ tableOrderingModeData: table.ordering_mode }));
    const outletId = outletIdOfTable(table);
    if (isSameId(outletId, selectOutletId(getState()))) dispatch(cancelOutletSwitch());
    else await dispatch(fetchOutletDetail({ outletId }));
  };

/**
 * If the guest can still return to their previous table, asks which table the cart is for. Then sends the cart. Does
 * nothing if `isWanted` returns false before the question would appear.
 */
export const sendForChosenTable =
  (isWanted: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const mustAsk = () => isWanted() && mustAskWhichTable(getState());
    const previousTable = await dispatch(loadPreviousTable(mustAsk));
    if (!mustAsk()) return;
    const isReturning = previousTable !== null && !(await askToMove());
    const send = async () => {
      if (isReturning) {
        await dispatch(returnToTable(previousTable)).catch((error) => report('showCartShiftAlert', error));
        dispatch(setPreviouslyScannedTable());
      } else {
        // Keep the previous table, because the guest returns there if the server refuses the cart for the new one.
        dispatch(setPreviouslyScannedTable({ data: previousTable, isShowTableChangeAlert: false }));
      }
      await dispatch(sendLocalCartToServer('showCartShiftAlert'));
      dispatch(setUsersSessionDetail({ data: null }));
    };
    // This key makes the cart show a skeleton until it has been priced for the chosen table.
    await dispatch(whileCartIsBusy('VALIDATING_CART', send, { isBlocking: false }));
  };
