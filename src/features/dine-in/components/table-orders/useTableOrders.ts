import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { report } from '@/api/report';
import { fetchDineInOrders } from '@/features/orders/actions/fetchDineInOrders';
import { waitAtMost } from '@/shell/waitAtMost';
import { useAppDispatch } from '@/store/hooks';
import { clearDineInOrders } from '@/store/setters/orders';
import { selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { fetchTableDetail } from '../../actions/fetchTableDetail';
import { pollTableOrders, stopPollingTableOrders } from '../../actions/pollTableOrders';

interface OpeningOptions {
  /** Called each time the orders have been reloaded. */
  onUpdate: () => void;
  /** Returns false once the guest has left the screen. */
  isCurrent: () => boolean;
}

/** Clears the old orders before loading new ones, because the table may have been settled since the last visit. */
const openTableOrders =
  ({ onUpdate, isCurrent }: OpeningOptions): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (selectTableDetail(getState())) {
      await waitAtMost(dispatch(fetchTableDetail()).catch((error) => report('dineOrdersListScreen', error)));
    }
    if (!isCurrent()) return;
    dispatch(clearDineInOrders());
    await dispatch(pollTableOrders(onUpdate));
  };

/** Reloads the table's orders regularly while the screen is open. */
export const useTableOrders = () => {
  const dispatch = useAppDispatch();
  const [isLoading, setIsLoading] = useState(true);
  useFocusEffect(
    useCallback(() => {
      let isCurrent = true;
      setIsLoading(true);
      dispatch(openTableOrders({ onUpdate: () => setIsLoading(false), isCurrent: () => isCurrent })).catch((error) =>
        report('dineOrdersListScreen', error),
      );
      return () => {
        isCurrent = false;
        stopPollingTableOrders();
      };
    }, [dispatch]),
  );
  return { isLoading, refresh: () => dispatch(fetchDineInOrders({ pageNumberToFetch: 1 })) };
};
