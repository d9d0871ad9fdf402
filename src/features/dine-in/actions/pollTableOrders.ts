import { delay } from 'es-toolkit/promise/delay';
import { newestRun } from '@/api/newestRun';
import { report } from '@/api/report';
import { fetchDineInOrders } from '@/features/orders/actions/fetchDineInOrders';
import { resetNavigationStack } from '@/shell/navigationRef';
import { selectDineInOrders } from '@/store/slices/orderState';
import type { AppThunk } from '@/store/thunk';
import { endSession } from './endSession';

const PAUSE = 5000;

/** An earlier loop ends at its next step. */
const startLoop = newestRun();

export const stopPollingTableOrders = startLoop.stop;

const closeBill = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(endSession());
  resetNavigationStack({ screenName: 'home' });
};

/** An answer that can't be read must not end the loop: the screen would wait for ever. */
const noteError = (error: unknown): { isUnknown?: boolean } => {
  report('dineOrdersListScreen', error);
  return {};
};

/**
 * Keeps the table's orders fresh, and leads home once it is settled. No answer is no end of the session: only the
 * restaurant's word is. `onTold` hears of every other outcome.
 */
export const pollTableOrders =
  (onTold = () => {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isNewest = startLoop();
    while (isNewest()) {
      const { isUnknown } = await dispatch(fetchDineInOrders({ pageNumberToFetch: 1 })).catch(noteError);
      if (!isNewest()) return;
      if (!isUnknown && selectDineInOrders(getState()).length === 0) return dispatch(closeBill());
      onTold();
      await delay(PAUSE);
    }
  };
