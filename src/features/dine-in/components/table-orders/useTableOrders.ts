import { useFocusEffect } from '@react-navigation/native';
import { delay } from 'es-toolkit/promise/delay';
import { useCallback, useState } from 'react';
import { report } from '@/api/report';
import { fetchDineInOrders } from '@/features/orders/actions/fetchDineInOrders';
import { resetNavigationStack } from '@/shell/navigationRef';
import { useAppDispatch } from '@/store/hooks';
import { setUsersSessionDetail } from '@/store/setters/dineIn';
import { clearDineInOrders } from '@/store/setters/orders';
import { selectTableDetail } from '@/store/slices/applicationState';
import { selectDineInOrders } from '@/store/slices/orderState';
import type { AppThunk } from '@/store/thunk';
import { fetchTableDetail } from '../../actions/fetchTableDetail';
import { resetDineInTableState } from '../../actions/resetDineInTableState';

const PAUSE = 5000;

const leaveTable = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(resetDineInTableState('dineInOrders'));
  dispatch(setUsersSessionDetail({ data: null }));
  resetNavigationStack({ screenName: 'home' });
};

/** Loads the first page of the table's orders. No answer is no end of the session: only the restaurant's word is. */
const loadOrders =
  (onLoaded: () => void, isCurrent: () => boolean): AppThunk<Promise<'open' | 'settled'>> =>
  async (dispatch, getState) => {
    const { isNetworkError } = await dispatch(fetchDineInOrders({ pageNumberToFetch: 1 }));
    if (!isCurrent() || isNetworkError) return 'open';
    if (selectDineInOrders(getState()).length === 0) return 'settled';
    onLoaded();
    return 'open';
  };

const followOrders =
  (onLoaded: () => void, isCurrent: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (selectTableDetail(getState())) await dispatch(fetchTableDetail());
    if (!isCurrent()) return;
    dispatch(clearDineInOrders());
    while (isCurrent()) {
      if ((await dispatch(loadOrders(onLoaded, isCurrent))) === 'settled') {
        if (isCurrent()) await dispatch(leaveTable());
        return;
      }
      await delay(PAUSE);
    }
  };

/** Keeps the table's orders fresh while the guest looks at them; one loop a visit. */
export const useTableOrders = () => {
  const dispatch = useAppDispatch();
  const [isLoading, setIsLoading] = useState(true);
  useFocusEffect(
    useCallback(() => {
      let isCurrent = true;
      setIsLoading(true);
      dispatch(
        followOrders(
          () => setIsLoading(false),
          () => isCurrent,
        ),
      ).catch((error) => report('dineOrdersListScreen', error));
      return () => {
        isCurrent = false;
      };
    }, [dispatch]),
  );
  return { isLoading, refresh: () => dispatch(fetchDineInOrders({ pageNumberToFetch: 1 })) };
};
