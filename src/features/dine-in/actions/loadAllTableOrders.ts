import { fetchDineInOrders } from '@/features/orders/actions/fetchDineInOrders';
import { selectDineInOrders } from '@/store/slices/orderState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

const TRIES = 3;

const loadPagesFrom =
  (first: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    for (let page = first; page <= (getState().orderState.dineInOrdersLastPageToFetch ?? 1); page++) {
      const { orders } = await dispatch(fetchDineInOrders({ pageNumberToFetch: page }));
      if (!orders) return false;
    }
    return true;
  };

const hasEachOnce = (state: RootState) => {
  const ids = selectDineInOrders(state).map(({ order_id }) => order_id);
  return new Set(ids).size === ids.length;
};

/**
 * Loads what the list has not shown yet: the table's payment names every order that it is for. Resolves to whether all
 * are there. An order that somebody places meanwhile moves the others to further pages, which then come anew.
 */
export const loadAllTableOrders = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  for (let first = 2, rest = TRIES; rest > 0; first = 1, rest -= 1) {
    if (!(await dispatch(loadPagesFrom(first)))) return false;
    if (hasEachOnce(getState())) return true;
  }
  return false;
};
