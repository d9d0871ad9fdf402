import { useIsFocused } from '@react-navigation/native';
import { delay } from 'es-toolkit/promise/delay';
import { useEffect, useState } from 'react';
import { newestRun } from '@/api/newestRun';
import type { ServerId } from '@/constants/records/values';
import { appState } from '@/platform/appState';
import { isInFront } from '@/shell/navigationRef';
import { useLoadWhenOnline } from '@/shell/useLoadWhenOnline';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectOrderDetail, selectShownOrder } from '@/store/slices/orderState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { clearRiderLocation } from '../../actions/clearRiderLocation';
import { fetchPlacedOrderById } from '../../actions/fetchPlacedOrderById';
import { isOrderFinished } from '../../rules/orderStatus';

const POLL_INTERVAL = 5000;

/** False once the order has ended or the guest has logged out. True while a new order hasn't been loaded yet. */
const canStillChange = (state: RootState) => {
  const order = selectShownOrder(state);
  return selectIsLoggedIn(state) && !(order && isOrderFinished(order));
};

/** Reloads the order every few seconds until it has ended, the guest leaves the screen, or a newer call takes over. */
const pollOrder =
  (orderId: ServerId, isNewestRun: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    do {
      const pause = delay(POLL_INTERVAL);
      // Errors can be ignored, because the next request may succeed. If the server refuses to return the order, the
      // screen closes by itself.
      if (appState.current() !== 'background') await dispatch(fetchPlacedOrderById(orderId)).catch(() => undefined);
      await pause;
    } while (isNewestRun() && isInFront('order-placed-screen') && canStillChange(getState()));
  };

/** Clears the rider's route again, because a late response may have restored it after the order had ended. */
const clearRouteOfFinishedOrder = (): AppThunk => (dispatch, getState) => {
  const order = selectOrderDetail(getState());
  if (order && isOrderFinished(order)) dispatch(clearRiderLocation({ orderId: order.order_id }));
};

/** Keeps the order on the screen up to date. */
export const useOrderPolling = ({ isEnabled }: { isEnabled: boolean }) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const orderId = useAppSelector((state) => state.orderState.activeOrderId);
  const [startRun] = useState(newestRun);

  useLoadWhenOnline(async () => {
    // Call this even if the order won't be polled, because it also stops the previous polling.
    const isNewestRun = startRun();
    if (!isEnabled || !isFocused || orderId === null) return;
    void dispatch(pollOrder(orderId, isNewestRun));
  }, `${orderId} ${isFocused}`);

  useEffect(() => {
    const onClose = () => {
      startRun.stop();
      dispatch(clearRouteOfFinishedOrder());
    };
    return onClose;
  }, [dispatch, startRun]);
};
