import { delay } from 'es-toolkit/promise/delay';
import { newestRun } from '@/api/newestRun';
import { report } from '@/api/report';
import { fetchDineInOrders } from '@/features/orders/actions/fetchDineInOrders';
import { resetNavigationStack } from '@/shell/navigationRef';
import { selectDineInOrders } from '@/store/slices/orderState';
import type { AppThunk } from '@/store/thunk';
import { applySessionEnd } from './applySessionEnd';

const PAUSE = 5000;

/** Each call of `pollTableOrders` ends the previous one. */
const startRun = newestRun();

export const stopPollingTableOrders = startRun.stop;

const endSessionAndGoHome = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(applySessionEnd());
  resetNavigationStack({ screenName: 'home' });
};

/**
 * Reports an error instead of throwing it. Otherwise, the loop would end and the screen would keep loading. Returns
 * `isUnknown`, because the session may still be open.
 */
const handleError = (error: unknown): { isUnknown?: boolean } => {
  report('dineOrdersListScreen', error);
  return { isUnknown: true };
};

/**
 * Reloads the table's orders every few seconds and calls `onUpdate` each time. Once the table is settled, goes home
 * instead. Continues if the server doesn't answer, because the session may still be open.
 */
export const pollTableOrders =
  (onUpdate = () => {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isNewest = startRun();
    while (isNewest()) {
      const { isUnknown } = await dispatch(fetchDineInOrders({ pageNumberToFetch: 1 })).catch(handleError);
      if (!isNewest()) return;
      if (!isUnknown && selectDineInOrders(getState()).length === 0) return dispatch(endSessionAndGoHome());
      onUpdate();
      await delay(PAUSE);
    }
  };
