import { delay } from 'es-toolkit/promise/delay';
import { report } from '@/api/report';
import { fetchDineInOrders } from '@/features/orders/actions/fetchDineInOrders';
import { resetNavigationStack } from '@/shell/navigationRef';
import { setUsersSessionDetail } from '@/store/setters/dineIn';
import { selectDineInOrders } from '@/store/slices/orderState';
import type { AppThunk } from '@/store/thunk';
import { resetDineInTableState } from './resetDineInTableState';

const PAUSE = 5000;

/** The latest loop: an earlier one ends at its next step. */
let turn = 0;

export const stopFollowingTableOrders = () => {
  turn += 1;
};

const leaveTable = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(resetDineInTableState('dineInOrders'));
  dispatch(setUsersSessionDetail({ data: null }));
  resetNavigationStack({ screenName: 'home' });
};

/** An answer that can't be read must not end the loop: the screen would wait for ever. */
const noteError = (error: unknown): { isUnknown?: boolean } => {
  report('dineOrdersListScreen', error);
  return {};
};

/**
 * Keeps the table's orders fresh, and leaves the table once it is settled. No answer is no end of the session: only the
 * restaurant's word is. `onTold` hears of every other outcome.
 */
export const followTableOrders =
  (onTold = () => {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const own = (turn += 1);
    while (own === turn) {
      const { isUnknown } = await dispatch(fetchDineInOrders({ pageNumberToFetch: 1 })).catch(noteError);
      if (own !== turn) return;
      if (!isUnknown && selectDineInOrders(getState()).length === 0) return dispatch(leaveTable());
      onTold();
      await delay(PAUSE);
    }
  };
